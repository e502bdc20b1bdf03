import { type Unzipped, unzip } from 'fflate'

/** Bytes. All packs of the game are smaller. */
const MAX_UNPACKED = 2 ** 28

/** Whether a file would end up outside the folder of its pack. */
const isOutside = (name: string) =>
  /[\\:]/.test(name) || name.split('/').some((part) => part === '' || part === '.' || part === '..')

/** Unpacks a zip and returns its files by name. Rejects if it is damaged, too large or has files outside its folder. */
export async function unpack(pack: Uint8Array, maxBytes = MAX_UNPACKED): Promise<Map<string, Uint8Array>> {
  let size = 0
  const filter = ({ name, originalSize }: { name: string; originalSize: number }) => {
    if (name.endsWith('/')) return false
    if (isOutside(name)) throw new Error(`The pack contains a file outside of its folder: ${name}`)
    size += originalSize
    if (size > maxBytes) throw new RangeError(`The pack contains more than ${maxBytes} bytes`)
    return true
  }
  const files = await new Promise<Unzipped>((resolve, reject) =>
    unzip(pack, { filter }, (error, unpacked) => (error ? reject(error) : resolve(unpacked))),
  )
  return new Map(Object.entries(files))
}
