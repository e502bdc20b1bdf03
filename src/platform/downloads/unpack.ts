import { type Unzipped, unzip } from 'fflate'

/** Bytes. More than any pack of the game holds. */
const MOST_UNPACKED = 2 ** 28

/** Would the file lie anywhere but below the folder of its pack? */
const leadsOut = (name: string) =>
  /[\\:]/.test(name) || name.split('/').some((part) => part === '' || part === '.' || part === '..')

/** The files of a pack, by their names in it. Rejects one that is damaged, too big or would write elsewhere. */
export async function unpack(pack: Uint8Array, mostBytes = MOST_UNPACKED): Promise<Map<string, Uint8Array>> {
  let size = 0
  const filter = ({ name, originalSize }: { name: string; originalSize: number }) => {
    if (name.endsWith('/')) return false
    if (leadsOut(name)) throw new Error(`The pack leads out of its folder: ${name}`)
    size += originalSize
    if (size > mostBytes) throw new RangeError(`The pack holds more than ${mostBytes} bytes`)
    return true
  }
  const files = await new Promise<Unzipped>((resolve, reject) =>
    unzip(pack, { filter }, (error, unpacked) => (error ? reject(error) : resolve(unpacked))),
  )
  return new Map(Object.entries(files))
}
