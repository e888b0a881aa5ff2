import { type ApiReply, succeeded } from '@/common/net/Service'

/** A reply with its figures as they stand on the screen; nothing where it brings none. */
export const drawn = <Figures, Drawn>(
  reply: ApiReply<Figures | null>,
  draw: (figures: Figures) => Drawn,
): ApiReply<Drawn | null> => ({ ...reply, data: succeeded(reply) && reply.data ? draw(reply.data) : null })
