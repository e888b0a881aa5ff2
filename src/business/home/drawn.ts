import { type ApiReply, succeeded } from '@/common/net/Service'

/** A reply with its figures as they stand on the screen. An answer without any is one where nothing is known. */
export const drawn = <Figures, Drawn>(
  reply: ApiReply<Figures | null>,
  draw: (figures: Figures) => Drawn,
): ApiReply<Drawn | null> => ({ ...reply, data: succeeded(reply) ? draw(reply.data ?? ({} as Figures)) : null })
