import type { AudioPlayer } from './AudioPlayer'
import type { BoneAnimations } from './BoneAnimations'
import type { Files } from './Files'
import type { FontPart } from './FontPart'
import type { Shell } from './Shell'
import type { TextInput } from './TextInput'

/** Everything that the client needs from its environment. Browsers and tests have their own implementations. */
export interface Platform {
  readonly clock: Clock
  /** A random number from 0 up to, but not including, 1. */
  random(): number
  readonly files: Files
  /**
   * Loads more characters of the font, or only those that `text` needs. Until then, they are shown in the device's font.
   * Resolves to false if nothing was added.
   */
  growFont(part: FontPart, text?: string): Promise<boolean>
  readonly store: KeyValueStore
  readonly audio: AudioPlayer
  readonly shell: Shell
  /** Only available in native engines. */
  readonly bones?: BoneAnimations
  readonly textInput: TextInput
  /** Never calls the listener before returning. */
  openSocket(ip: string, port: number, listener: SocketListener): SocketConnection
  /** Resolves with any status that the server sends. Rejects if the server cannot be reached. */
  request(url: string, options?: HttpOptions): Promise<HttpAnswer>
  /** Downloads a file. Rejects if it does not exist or does not arrive completely. */
  download(url: string, progress?: DownloadProgress): Promise<Uint8Array>
  /** Decodes a picture file. Rejects if it is damaged. */
  decodePicture(bytes: Uint8Array): Promise<DecodedPicture>
}

export interface Clock {
  /** Milliseconds since an arbitrary start. Never goes back. */
  elapsed(): number
  /** The device's time, in milliseconds since 1970. */
  now(): number
}

export interface SocketListener {
  opened(): void
  received(bytes: Uint8Array): void
  /** Called once, even if the connection was never opened. */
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

/** In bytes. `total` is 0 if the server does not send it. */
export type DownloadProgress = (received: number, total: number) => void

/** A picture that the renderer can draw, with its size in pixels. Tests have only the size. */
export interface DecodedPicture {
  readonly width: number
  readonly height: number
}

/** Stores texts permanently. Reading is synchronous. */
export interface KeyValueStore {
  /** Returns "" if there is none. */
  readKV(key: string): string
  writeKV(key: string, value: string): void
}

/** The platform of the running client. */
export let platform: Platform

export function setPlatform(services: Platform) {
  platform = services
}
