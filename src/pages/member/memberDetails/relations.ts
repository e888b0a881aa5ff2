import type { ArchivalRelation } from '@/common/net/records/member'

const colours = [
  ...['#8663FC', '#FA6D0E', '#FF48A4', '#00aa00', '#00ff00', '#aaff00', '#00007f', '#aa007f', '#00557f', '#aa557f'],
  ...['#00aa7f', '#00ff7f', '#aaff7f', '#5500ff', '#ff00ff', '#55aaff', '#55ffff', '#55557f', '#55007f', '#ffff00'],
]

/** Oldest first. Each kind gets the next colour where it first comes up. */
export function coloured(relations: ArchivalRelation[]) {
  const sorted = [...relations].sort((one, other) => Number(one.id) - Number(other.id))
  const kinds = [...new Set(sorted.map(({ type }) => type))]
  return sorted.map(relation => ({ ...relation, colour: colours[kinds.indexOf(relation.type) % colours.length]! }))
}
