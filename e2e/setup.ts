import { chromium } from 'playwright-core'
import { preview } from 'vite'
import type { TestProject } from 'vitest/node'
import { launching } from '../build/chromium'
import { ahead, setClock } from '../build/clock'
import { pagesAt } from '../build/pageFiles'
import type { Visits } from '../demo/kit'

declare module 'vitest' {
  interface ProvidedContext {
    address: string
    browser: string
    pages: string[]
    visits: Visits
    /** What the phone keeps of a sample account that has signed in, by role. */
    sessions: Record<string, Record<string, string>>
  }
}

/** Serves the built app beside the stand-in server, and starts one browser for all tests. */
export default async function setup(project: TestProject) {
  setClock(ahead)
  const server = await preview({
    preview: { port: Number(process.env.PORT ?? 0), host: '127.0.0.1' },
    logLevel: 'warn',
  })
  const address = server.resolvedUrls!.local[0]!
  const { visits, sessions } = await (await fetch(`${address}api/demo/visits`)).json()
  const browser = await chromium.launchServer(launching())
  project.provide('address', address)
  project.provide('browser', browser.wsEndpoint())
  project.provide('pages', pagesAt(process.env.ONLY || 'src/pages'))
  project.provide('visits', visits)
  project.provide('sessions', sessions)
  return async () => {
    await browser.close()
    await server.close()
  }
}
