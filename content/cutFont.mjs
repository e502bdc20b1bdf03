// The worker of `fonts.ts`. Returns the font with these Chinese characters and all others. The others have individual
// widths, which must not depend on how much of the font is loaded.
import { readFileSync } from 'node:fs'
import { parentPort, workerData } from 'node:worker_threads'
import subsetFont from 'subset-font'

const codes = (first, last) => String.fromCharCode(...Array.from({ length: last - first }, (_, i) => first + i))
const text = workerData.characters + codes(0x20, 0x3040) + codes(0xfb00, 0xfffe)
const options = { targetFormat: 'woff2', noLayoutClosure: true }
parentPort?.postMessage(await subsetFont(readFileSync(workerData.file), text, options))
