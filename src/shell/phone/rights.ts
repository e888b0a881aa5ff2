/** Rights that a phone grants while the app runs. Where choosing from the album needs none, it counts as granted. */
export type Right = 'camera' | 'photos'

export async function hasRight(right: Right) {
  const { Camera } = await import('@capacitor/camera')
  return ['granted', 'limited'].includes((await Camera.checkPermissions())[right])
}

/** Ends when the user has answered, whatever the answer. */
export async function requestRight(right: Right) {
  const { Camera } = await import('@capacitor/camera')
  await Camera.requestPermissions({ permissions: [right] })
}
