const PNG = 0x89504e47
const JPEG = 0xffd8

const RIFF = 0x52494646
const LOSSY = 0x56503820
const LOSSLESS = 0x5650384c

/** Reads the size in pixels from the header of a PNG, JPEG or WebP file. Throws for any other file. */
export function pictureSize(bytes: Uint8Array) {
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength)
  if (view.getUint32(0) === PNG) return { width: view.getUint32(16), height: view.getUint32(20) }
  if (view.getUint32(0) === RIFF) return webpSize(view)
  if (view.getUint16(0) !== JPEG) throw new Error('Not a PNG, JPEG or WebP file')
  // The size is in the "start of frame" segment, so skip all segments before it.
  for (let at = 2; ; at += 2 + view.getUint16(at + 2)) {
    const kind = view.getUint16(at)
    const isFrame = kind >= 0xffc0 && kind <= 0xffcf && kind !== 0xffc4 && kind !== 0xffc8 && kind !== 0xffcc
    if (isFrame) return { width: view.getUint16(at + 7), height: view.getUint16(at + 5) }
  }
}

function webpSize(view: DataView) {
  const kind = view.getUint32(12)
  if (kind === LOSSY) return { width: view.getUint16(26, true) & 0x3fff, height: view.getUint16(28, true) & 0x3fff }
  if (kind === LOSSLESS) {
    const bits = view.getUint32(21, true)
    return { width: (bits & 0x3fff) + 1, height: ((bits >> 14) & 0x3fff) + 1 }
  }
  // Files with extra features, such as transparency, start with the size of the canvas.
  return { width: (view.getUint32(24, true) & 0xffffff) + 1, height: (view.getUint32(26, true) >>> 8) + 1 }
}
