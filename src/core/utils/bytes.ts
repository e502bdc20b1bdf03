import { hmac } from '@noble/hashes/hmac.js'
import { md5 as hash } from '@noble/hashes/legacy.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'
import { inflateSync } from 'fflate'

/** Returns the hash in lower-case hex. With a key, returns the HMAC. */
export function md5(text: string, key?: string) {
  const bytes = utf8ToBytes(text)
  return bytesToHex(key === undefined ? hash(bytes) : hmac(hash, utf8ToBytes(key), bytes))
}

/** Unpacks raw DEFLATE data. Throws if it is damaged or unpacks to more than `limit` bytes. */
export function inflate(bytes: Uint8Array, limit?: number) {
  if (limit === undefined) return inflateSync(bytes)
  // Unpacking stops when this buffer is full.
  const unpacked = inflateSync(bytes, { out: new Uint8Array(limit + 1) })
  if (unpacked.length > limit) throw new RangeError(`The unpacked data have more than ${limit} bytes`)
  return unpacked
}

/** Decodes UTF-8. */
export function uint8ToString(bytes: Uint8Array) {
  return new TextDecoder().decode(bytes)
}
