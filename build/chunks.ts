const ENDPOINTS = /src\/common\/net\/(general\/|\w+Api\.ts)/

/**
 * A page brings its own file and finds the rest in a few big ones: on a phone each further file costs more than the
 * code in it. The first that fits a module takes it, with all that it imports.
 */
export const chunks = [
  { name: 'start', tags: ['$initial' as const] },
  { name: 'endpoints', test: ENDPOINTS, minShareCount: 2 },
  {
    name: 'kit',
    test: /src\/(components|common)\/|node_modules\/(vant|@vant|@lucide|big\.js|dayjs)\//,
    minShareCount: 3,
  },
  // a list of bookings would bring all of billing for it
  { name: 'selectStore', test: /src\/business\/store\/selectStore/, minShareCount: 2 },
  {
    debugName: 'business',
    name: (module: string) => /src\/business\/(\w+)/.exec(module)?.[1] ?? null,
    minShareCount: 2,
  },
]

/** A page takes the endpoints that it calls, not all that come from the same file or are passed on by it. */
export const sideEffects = [{ test: ENDPOINTS, sideEffects: false }]
