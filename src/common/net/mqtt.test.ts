// @vitest-environment node
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { Aedes, type AedesPublishPacket } from 'aedes'
import mqtt, { type IClientOptions } from 'mqtt'
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { createWebSocketStream, WebSocketServer } from 'ws'
import { endSharedClient, initMqttClient, listenToBusiness, startDevice } from './mqtt'

/** A broker of our own stands at the address that the settings name. */
const broker = await Aedes.createBroker()
const server = createServer()
const sockets = new WebSocketServer({ server, path: '/wss/ws' })

vi.mock('./settings', () => ({
  mqtt_url_app: 'wxs://broker.test/wss/ws',
  mqtt_username: 'app',
  mqtt_password: 'secret',
}))
const here = () => `ws://127.0.0.1:${(server.address() as AddressInfo).port}`
const { connect } = mqtt
vi.spyOn(mqtt, 'connect').mockImplementation((address, options) =>
  connect(`${address}`.replace('wss://broker.test', here()), options as IClientOptions),
)
vi.stubGlobal('localStorage', { getItem: () => '7', clear() {} })

/** Connections take their time on a busy machine. */
const settled = (check: () => void) => vi.waitFor(check, 15_000)

const online: string[] = []
let published: AedesPublishPacket[] = []

beforeAll(async () => {
  broker.authenticate = (_, user, password, done) => done(null, user === 'app' && `${password}` === 'secret')
  broker.on('clientReady', client => online.push(client.id))
  broker.on('clientDisconnect', client => online.splice(online.indexOf(client.id), 1))
  broker.on('publish', (packet, client) => client && published.push(packet))
  sockets.on('connection', socket => broker.handle(createWebSocketStream(socket)))
  await new Promise<void>(resolve => server.listen(0, resolve))
})
beforeEach(() => {
  published = []
  vi.spyOn(console, 'log').mockReset().mockReturnValue()
})
afterEach(async () => {
  endSharedClient()
  await settled(() => expect(online.filter(id => id !== 'WEAPP-V0-abc')).toEqual([]))
})
afterAll(() => {
  broker.close()
  server.close()
})

const tell = (user: number, payload: string) =>
  new Promise<void>(resolve =>
    broker.publish(
      { cmd: 'publish', topic: `.business.pub.${user}.b.app.data.down`, payload, qos: 1, retain: false, dup: false },
      () => resolve(),
    ),
  )

test('the client has one connection, whoever asks for it again', async () => {
  initMqttClient('abc')
  initMqttClient('def')
  await settled(() => expect(online).toEqual(['WEAPP-V0-abc']))
})

test('the shared connection hears what concerns its user, until it is ended', async () => {
  const subscribed = vi.fn()
  broker.on('subscribe', subscribed)
  listenToBusiness()
  listenToBusiness()
  await settled(() => expect(subscribed).toHaveBeenCalled())
  expect(online.filter(id => /^WEAPP-V0-\d{6}$/.test(id))).toHaveLength(1)

  await tell(8, 'for somebody else')
  await tell(7, 'no JSON')
  await settled(() => expect(console.log).toHaveBeenCalledWith('message  == ', 'no JSON'))
  expect(console.log).not.toHaveBeenCalledWith('message  == ', 'for somebody else')

  endSharedClient()
  await settled(() => expect(online).toEqual(['WEAPP-V0-abc']))
})

test('a broker that refuses the first connection is asked again', async () => {
  vi.spyOn(broker, 'authenticate').mockImplementationOnce((_, __, ___, done) => done(null, false))
  listenToBusiness()
  await settled(() => expect(online).toHaveLength(2))
})

test('a device is told to start once, over a connection that opens for it', async () => {
  startDevice('P1', 'https://example.com/#/a')
  for (const code of ['D1', 'D1', 'D2']) startDevice('P1', code)
  await settled(() => expect(published).toHaveLength(2))
  expect(published[1]!.topic).toContain('D2')
  expect(published[0]).toMatchObject({ topic: '/device/sub/P1/D1/model/down', qos: 1 })
  expect(`${published[0]!.payload}`).toBe('{"method":"control","data":{"content":"FAFA02D2FF63ED"}}')
})
