import { type ApiReply, succeeded } from './Service'

/** A reply with what the page makes of its data; nothing where it brings none. */
export const drawn = <Data, Drawn>(
  reply: ApiReply<Data | null>,
  draw: (data: Data) => Drawn,
): ApiReply<Drawn | null> => ({ ...reply, data: succeeded(reply) && reply.data ? draw(reply.data) : null })
