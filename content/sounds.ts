import { createMp3Encoder } from 'wasm-media-encoders'
import type { Piece } from './Backlog'
import { stampOf } from './IncrementalBuild'
import { effects } from './sounds/effects'
import { fights } from './sounds/fights'
import { RATE, type Track } from './sounds/Track'
import { music } from './sounds/tunes'

/** Returns every sound and every tune, each as a file. */
export function soundPieces(): Piece[] {
  const stamp = stampOf([['content/sounds'], ['content', 'sounds.ts']])
  return Object.entries({ ...effects, ...fights, ...music }).map(([id, play]) => {
    const file = `res/music/${id}.mp3`
    const make = async () => ({ [file]: await encoded(play()) })
    return { files: [file], stamp, draw: (maker) => maker.product(file, [stamp], make) }
  })
}

async function encoded(track: Track) {
  const encoder = await createMp3Encoder()
  encoder.configure({ sampleRate: RATE, channels: 1, vbrQuality: 9 })
  // Copy the results, because the encoder reuses its memory.
  return Buffer.concat([encoder.encode([track.finish()]).slice(), encoder.finalize().slice()])
}
