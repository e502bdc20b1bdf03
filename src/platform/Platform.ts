import type { AudioPlayer } from './AudioPlayer'
import type { BoneAnimations } from './BoneAnimations'
import type { Files } from './Files'
import type { FontPart } from './FontPart'
import type { Shell } from './Shell'
import type { TextInput } from './TextInput'

/** What the client stands on and does not own. The browser's in play, a test's own in tests. */
export interface Platform {
  readonly clock: Clock
  /** From 0 up to, but not including, 1. */
  random(): number
  readonly files: Files
  /** Texts show from the beginning; rarer characters look right once their part of the font is there. False if nothing came. */
  growFont(part: FontPart): Promise<boolean>
  readonly store: KeyValueStore
  readonly audio: AudioPlayer
  readonly shell: Shell
  /** Only where the engine is a native one. */
  readonly bones?: BoneAnimations
  readonly textInput: TextInput
  /** Never calls back before it returns. */
  openSocket(ip: string, port: number, listener: SocketListener): SocketConnection
  /** Rejects when the server cannot be reached; any answer of its own is one. */
  request(url: string, options?: HttpOptions): Promise<HttpAnswer>
  /** The file at an address. Rejects when there is none, and when it does not arrive whole. */
  download(url: string, progress?: DownloadProgress): Promise<Uint8Array>
  /** Out of a picture file; rejects a damaged one. */
  decodePicture(bytes: Uint8Array): Promise<DecodedPicture>
}

export interface Clock {
  /** Milliseconds since some start; never goes back. */
  elapsed(): number
  /** The device's own time in milliseconds since 1970. */
  now(): number
}

export interface SocketListener {
  opened(): void
  received(bytes: Uint8Array): void
  /** Once, also when the connection never opened. */
  closed(): void
}
export interface SocketConnection {
  send(bytes: Uint8Array): void
  close(): void
}

export interface HttpOptions {
  method?: 'GET' | 'POST'
  headers?: Record<string, string>
  body?: string
}
export interface HttpAnswer {
  status: number
  text: string
}

/** In bytes; the total is 0 when the server does not tell it. */
export type DownloadProgress = (received: number, total: number) => void

/** What the renderer can draw from; without a screen only its size. In pixels. */
export interface DecodedPicture {
  readonly width: number
  readonly height: number
}

/** Texts that outlive the run. Reading is immediate. */
export interface KeyValueStore {
  /** "" when there is none. */
  readKV(key: string): string
  writeKV(key: string, value: string): void
}

/** The services of the client that runs now. */
export let platform: Platform

export function setPlatform(services: Platform) {
  platform = services
}
