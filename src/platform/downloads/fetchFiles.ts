import { sha256 } from '@noble/hashes/sha2.js'
import { bytesToHex } from '@noble/hashes/utils.js'
import { type DownloadProgress, platform } from '../Platform'
import { tryAgain } from './tryAgain'
import { unpack } from './unpack'

/** What a file on the download server must be like: its bytes, and their SHA-256 digest in hexadecimal digits. */
export type Seal = readonly [size: number, digest: string]

interface Wanted {
  /** Where the download server's files begin. */
  address: string
  /** "res/face.zip" */
  path: string
  seal?: Seal | undefined
  progress?: DownloadProgress
}

/**
 * A file of the download server under its path, or a pack's files, which lie in the folder of the pack. What arrives
 * damaged counts as not arrived.
 */
export const fetchFiles = (wanted: Wanted): Promise<Map<string, Uint8Array>> => tryAgain(() => tryToFetch(wanted))

async function tryToFetch({ address, path, seal, progress }: Wanted) {
  // The number keeps old copies between here and the server out of the way.
  const bytes = await platform.download(`${address}${path}?${platform.random()}`, progress)
  if (seal && !fits(bytes, seal)) throw new Error(`${path} is not what the server announced`)
  if (!path.endsWith('.zip')) return new Map([[path, bytes]])
  const folder = path.slice(0, path.lastIndexOf('/') + 1)
  return new Map(Array.from(await unpack(bytes), ([name, file]) => [folder + name, file]))
}

const fits = (bytes: Uint8Array, [size, digest]: Seal) => bytes.length === size && bytesToHex(sha256(bytes)) === digest
