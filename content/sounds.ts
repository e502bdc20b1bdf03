import { readFileSync } from 'node:fs'
import { createMp3Encoder } from 'wasm-media-encoders'
import { effects } from './sounds/effects'
import { RATE, type Track } from './sounds/Track'
import { music } from './sounds/tunes'
import { filesIn, type Workshop } from './Workshop'

/** Plays every sound and every tune into its file. */
export async function makeSounds(workshop: Workshop) {
  const sheetMusic = ['content/sounds.ts', ...filesIn('content/sounds')].map((file) => readFileSync(file))
  await workshop.product('sounds', sheetMusic, async () => {
    const files: Record<string, Uint8Array> = {}
    for (const [id, play] of Object.entries({ ...effects, ...music })) {
      files[`res/music/${id}.mp3`] = await encoded(play())
    }
    return files
  })
}

async function encoded(track: Track) {
  const encoder = await createMp3Encoder()
  encoder.configure({ sampleRate: RATE, channels: 1, vbrQuality: 9 })
  // The encoder reuses its memory from call to call.
  return Buffer.concat([encoder.encode([track.finish()]).slice(), encoder.finalize().slice()])
}
