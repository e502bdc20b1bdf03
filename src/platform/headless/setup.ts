import './navigator'
import { fileURLToPath } from 'node:url'
import { createCanvas, GlobalFonts, Image } from '@napi-rs/canvas'
import { DOMAdapter } from 'pixi.js'
import { fontName } from '../engine/textMetrics'

// Lets the engine's nodes run in Node.js. Texts are measured with the page's own font.

const file = '@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-400-normal.woff2'

if (!GlobalFonts.has(fontName)) GlobalFonts.registerFromPath(fileURLToPath(import.meta.resolve(file)), fontName)

DOMAdapter.set({
  ...DOMAdapter.get(),
  createCanvas: (width = 1, height = 1) => createCanvas(width, height) as never,
  createImage: () => new Image() as never,
})
