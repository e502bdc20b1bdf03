import { sha256 } from '@noble/hashes/sha2.js'
import { bytesToHex } from '@noble/hashes/utils.js'
import { type DownloadProgress, platform } from '../Platform'
import { tryAgain } from './tryAgain'
import { unpack } from './unpack'

/** The expected size of a downloaded file in bytes, and its SHA-256 hash in hex. */
export type Seal = readonly [size: number, digest: string]

interface Wanted {
  /** The base URL of the download server. */
  address: string
  /** For example "res/face.zip". */
  path: string
  seal?: Seal | undefined
  progress?: DownloadProgress
}

/**
 * Downloads a file and returns it under its path. A zip is unpacked into its own folder. Damaged files are downloaded
 * again.
 */
export const fetchFiles = (wanted: Wanted): Promise<Map<string, Uint8Array>> => tryAgain(() => tryToFetch(wanted))

async function tryToFetch({ address, path, seal, progress }: Wanted) {
  // The random number prevents cached copies.
  const bytes = await platform.download(`${address}${path}?${platform.random()}`, progress)
  if (seal && !fits(bytes, seal)) throw new Error(`${path} does not have the expected size and hash`)
  if (!path.endsWith('.zip')) return new Map([[path, bytes]])
  const folder = path.slice(0, path.lastIndexOf('/') + 1)
  return new Map(Array.from(await unpack(bytes), ([name, file]) => [folder + name, file]))
}

const fits = (bytes: Uint8Array, [size, digest]: Seal) => bytes.length === size && bytesToHex(sha256(bytes)) === digest
