/** What was written by hand, its lines as SVG paths, as the address of a picture that shows anywhere: all of it, or the part `from` a point on. */
export function pictureOfInk(
  lines: string[],
  { width, height }: { width: number; height: number },
  from = { x: 0, y: 0 },
) {
  const canvas = Object.assign(document.createElement('canvas'), { width: width * 2, height: height * 2 })
  const pen = canvas.getContext('2d')!
  pen.fillStyle = '#FFF'
  pen.fillRect(0, 0, canvas.width, canvas.height)
  pen.scale(2, 2)
  pen.translate(-from.x, -from.y)
  Object.assign(pen, { strokeStyle: '#1F2430', lineWidth: 4, lineCap: 'round', lineJoin: 'round' })
  for (const line of lines) pen.stroke(new Path2D(line))
  return canvas.toDataURL('image/png')
}
