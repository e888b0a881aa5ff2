import { expect, test } from 'vitest'
import { faultsIn } from './settings'

const sound = {
  VITE_SERVER_URL: 'https://api.test:8443/',
  VITE_STATIC_URL: 'https://www.test/',
  VITE_BROKER_HOST: 'broker.test',
  VITE_BROKER_USER: 'app',
  VITE_BROKER_PASSWORD: 'secret',
  VITE_DEFAULT_PASSWORD: '123456',
}

test.each([
  [{}, []],
  [{ VITE_BROKER_HOST: '' }, ['VITE_BROKER_HOST is not set']],
  [{ VITE_SERVER_URL: '/api/' }, ['VITE_SERVER_URL must be an https address with a "/" at its end']],
  [{ VITE_SERVER_URL: 'https://api.test' }, ['VITE_SERVER_URL must be an https address with a "/" at its end']],
  [{ VITE_FILE_URL: 'http://files.test/' }, ['VITE_FILE_URL must be an https address with a "/" at its end']],
])('a deployment with %o', (change, faults) => {
  expect(faultsIn({ ...sound, ...change })).toEqual(faults)
})
