// The worker of `fonts.ts`: gives the font with these characters, and with all that are no Chinese ones. Those have widths
// of their own, which thus never depend on how much of the font a page has.
import { readFileSync } from 'node:fs'
import { parentPort, workerData } from 'node:worker_threads'
import subsetFont from 'subset-font'

const codes = (first, last) => String.fromCharCode(...Array.from({ length: last - first }, (_, i) => first + i))
const text = workerData.characters + codes(0x20, 0x3040) + codes(0xfb00, 0xfffe)
const options = { targetFormat: 'woff2', noLayoutClosure: true }
parentPort?.postMessage(await subsetFont(readFileSync(workerData.file), text, options))
