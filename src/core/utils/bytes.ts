import { hmac } from '@noble/hashes/hmac.js'
import { md5 as hash } from '@noble/hashes/legacy.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'
import { inflateSync } from 'fflate'

/** In lower-case hexadecimal digits; with a key, as an HMAC. */
export function md5(text: string, key?: string) {
  const bytes = utf8ToBytes(text)
  return bytesToHex(key === undefined ? hash(bytes) : hmac(hash, utf8ToBytes(key), bytes))
}

/** Unpacks raw DEFLATE data. Throws when they are damaged, or unpack to more bytes than the caller can use. */
export function inflate(bytes: Uint8Array, limit?: number) {
  if (limit === undefined) return inflateSync(bytes)
  // Unpacking ends where the room does.
  const unpacked = inflateSync(bytes, { out: new Uint8Array(limit + 1) })
  if (unpacked.length > limit) throw new RangeError(`Packed data hold more than ${limit} bytes`)
  return unpacked
}

/** A text file's text. */
export function uint8ToString(bytes: Uint8Array) {
  return new TextDecoder().decode(bytes)
}
