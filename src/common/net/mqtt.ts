import type { MqttClient } from 'mqtt'
import { read } from '@/shell'
import { endsWithSession } from '../handler/userDataHandler'
import { mqtt_password, mqtt_url_app, mqtt_username } from './settings'

/** Connections to the platform's message broker. What carries them is loaded with the first one. */

const qos = 1
const START = 'FAFA02D2FF63ED'

async function open(id: string | number = 100_000 + Math.floor(Math.random() * 900_000)): Promise<MqttClient> {
  // without a broker among the settings the connection never comes up
  if (mqtt_url_app.startsWith('wxs:///')) return new Promise(() => {})
  const { connect } = await import('mqtt')
  return connect(mqtt_url_app.replace('wxs:', 'wss:'), {
    keepalive: 30,
    username: mqtt_username,
    password: mqtt_password,
    clientId: `WEAPP-V0-${id}`,
    // a broker that is starting refuses for a while
    reconnectOnConnackError: true,
    // the library's own timers are a script that the content policy refuses
    timerVariant: 'native',
  })
}

let own: Promise<MqttClient> | undefined

/** Opens the client's own connection; there is one in a run of the app. */
export function initMqttClient(clientId?: string) {
  own ??= open(clientId).then(client => {
    connectMqtt(client)
    return client
  })
}

export function connectMqtt(client: MqttClient) {
  client.on('connect', acknowledged => console.log('mqtt server connected success.', acknowledged))
  client.on('message', (_, payload) => {
    const text = payload.toString()
    console.log('message  == ', text)
    dispatchEvent(new CustomEvent('msg', { detail: text }))
  })
  client.on('reconnect', () => console.log('mqtt client reconnecting..........'))
  client.on('close', () => console.log('mqtt client connection close.'))
  client.on('error', error => console.log('mqtt client happen error.', error))
}

export function subscribeTopic(topic: string) {
  console.log('topic  = ', topic)
  void own?.then(client => client.subscribe(topic, { qos }))
}

export function publishMessage(topic: string, payload: string) {
  void own?.then(client => client.publish(topic, payload, { qos }))
}

/** The connection that the signed-in user's pages share. */
export let mqtt_Client: Promise<MqttClient> | undefined

/** Ends the shared connection: with the sign-out, and before another account signs in. */
export function endSharedClient() {
  // one that is still connecting would stay open after a gentle end
  void mqtt_Client?.then(client => client.end(!client.connected))
  mqtt_Client = undefined
  waiting.clear()
}
endsWithSession.add(endSharedClient)

/** Opens the shared connection anew and listens to what the platform has to tell the signed-in user. */
export function listenToBusiness() {
  endSharedClient()
  mqtt_Client = open().then(client => {
    client.on('connect', () => client.subscribe(`.business.pub.${read('userId')}.b.app.data.down`, { qos }))
    client.on('message', (_, payload) => console.log('message  == ', payload.toString()))
    return client
  })
}

/** Devices whose start the broker hasn't taken yet, and until when it may. */
const waiting = new Map<string, number>()
/** Nobody stands beside the device any more. */
const TOO_LATE = 60_000

/** Tells a device to start. The command goes out as soon as there is a connection, once; nobody waits for it. */
export function startDevice(productKey: string, deviceCode: string) {
  // any code may have been scanned; in a topic these signs would mean something else than a device
  if (/[/+#]/.test(productKey + deviceCode)) return
  const topic = `/device/sub/${productKey}/${deviceCode}/model/down`
  const isWaiting = waiting.has(topic)
  waiting.set(topic, Date.now() + TOO_LATE)
  if (isWaiting) return
  mqtt_Client ??= open()
  const command = JSON.stringify({ method: 'control', data: { content: START } })
  void mqtt_Client.then(client => {
    const start = () => {
      const until = waiting.get(topic) ?? 0
      waiting.delete(topic)
      if (Date.now() < until) client.publish(topic, command, { qos })
    }
    if (client.connected) start()
    else client.once('connect', start)
  })
}
