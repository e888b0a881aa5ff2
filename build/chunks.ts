/**
 * A page brings its own file and finds the rest in a few big ones: on a phone each further file costs more than the
 * code in it. The first that fits a module takes it, with all that it imports.
 */
export const chunks = [
  { name: 'start', tags: ['$initial' as const] },
  { name: 'entrance', test: /src\/pages\/(splash\/splash|singStore-login\/index)\.vue/ },
  { name: 'kit', test: /src\/components\/|node_modules\/(vant|@vant|@lucide)\//, minShareCount: 3 },
  {
    debugName: 'business',
    name: (module: string) => /src\/business\/(\w+)/.exec(module)?.[1] ?? null,
    minShareCount: 2,
  },
]
