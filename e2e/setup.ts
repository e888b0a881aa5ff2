import { type BrowserServer, chromium } from 'playwright-core'
import { preview } from 'vite'
import type { TestProject } from 'vitest/node'
import { chromium as browserPath } from '../build/chromium'
import { pagesIn } from '../build/pageFiles'
import { load, standInLoader } from '../build/standIn'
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
  const server = await preview({
    preview: { port: Number(process.env.PORT ?? 0), host: '127.0.0.1' },
    logLevel: 'warn',
  })
  const demo = await standInLoader()
  const { allVisits, sessions } = await load(demo)
  const visits = await allVisits()
  const browser: BrowserServer = await chromium.launchServer({
    executablePath: browserPath(),
    args: [
      '--disable-quic',
      '--no-first-run',
      '--disable-background-networking',
      '--disable-component-update',
      '--disable-sync',
    ],
  })
  project.provide('address', server.resolvedUrls!.local[0]!)
  project.provide('browser', browser.wsEndpoint())
  project.provide('pages', pagesIn('src/pages'))
  project.provide('visits', visits)
  project.provide('sessions', sessions())
  await demo.close()
  return async () => {
    await browser.close()
    await server.close()
  }
}
