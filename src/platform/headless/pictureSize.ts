const PNG = 0x89504e47
const JPEG = 0xffd8

/** Pixels of a PNG or JPEG file, from its header. Anything else throws. */
export function pictureSize(bytes: Uint8Array) {
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength)
  if (view.getUint32(0) === PNG) return { width: view.getUint32(16), height: view.getUint32(20) }
  if (view.getUint16(0) !== JPEG) throw new Error('This is no picture')
  // Segments follow each other, and one of the "start of frame" kind tells the size.
  for (let at = 2; ; at += 2 + view.getUint16(at + 2)) {
    const kind = view.getUint16(at)
    const isFrame = kind >= 0xffc0 && kind <= 0xffcf && kind !== 0xffc4 && kind !== 0xffc8 && kind !== 0xffcc
    if (isFrame) return { width: view.getUint16(at + 7), height: view.getUint16(at + 5) }
  }
}
