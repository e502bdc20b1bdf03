import './navigator'
import { fileURLToPath } from 'node:url'
import { createCanvas, GlobalFonts, Image } from '@napi-rs/canvas'
import { DOMAdapter } from 'pixi.js'
import { fontName } from '../engine/textMetrics'

// Makes the engine's nodes work in Node.js. Texts are measured with the same font as in the browser.

const file = '@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-400-normal.woff2'

if (!GlobalFonts.has(fontName)) GlobalFonts.registerFromPath(fileURLToPath(import.meta.resolve(file)), fontName)

DOMAdapter.set({
  ...DOMAdapter.get(),
  createCanvas: (width = 1, height = 1) => createCanvas(width, height) as never,
  createImage: () => new Image() as never,
})
