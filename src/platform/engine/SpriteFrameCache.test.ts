import { ImageSource, Texture } from 'pixi.js'
import { expect, test } from 'vitest'
import type { SheetFrame } from './SheetDescription'
import { SpriteFrameCache } from './SpriteFrameCache'
import { textureCache } from './TextureCache'

const whole: SheetFrame = { x: 0, y: 0, width: 20, height: 10, left: 0, top: 0, sourceWidth: 20, sourceHeight: 10 }
const trimmed: SheetFrame = { x: 20, y: 0, width: 8, height: 6, left: 3, top: 1, sourceWidth: 16, sourceHeight: 12 }

function sheet(frames: Record<string, SheetFrame>, pixelsPerPoint = 1) {
  const resource = { width: 64 * pixelsPerPoint, height: 32 * pixelsPerPoint } as ImageBitmap
  textureCache.add('a.png', new Texture({ source: new ImageSource({ resource, resolution: pixelsPerPoint }) }))
  const cache = new SpriteFrameCache()
  cache.describe('a.plist', { pixelsPerPoint, frames })
  cache.add('a.plist', 'a.png')
  return cache
}

test.each([1, 2])('frames have the same size in points in a sheet with %i pixels per point', (pixelsPerPoint) => {
  const cache = sheet({ trimmed: { ...trimmed, insets: { x: 5, y: 4, width: 2, height: 1 } } }, pixelsPerPoint)
  const { orig, trim, uvs, defaultBorders } = cache.get('trimmed') ?? Texture.EMPTY
  expect(orig).toMatchObject({ width: 16, height: 12 })
  expect(trim).toMatchObject({ x: 3, y: 1, width: 8, height: 6 })
  expect(uvs).toMatchObject({ x0: 20 / 64, y0: 0, x2: 28 / 64, y2: 6 / 32 })
  expect(defaultBorders).toEqual({ left: 5, top: 4, right: 9, bottom: 7 })
})

test('a removed sheet can be added again, and its pictures stay usable meanwhile', () => {
  const cache = sheet({ whole })
  const shown = cache.get('whole')
  cache.remove('a.plist')
  expect(cache.get('whole')).toBeUndefined()
  expect(shown?.source.resource).toBeTruthy()
  cache.add('a.plist', 'a.png')
  expect(cache.get('whole')?.width).toBe(20)
})

test('a name in two sheets is available until both are removed', () => {
  const cache = sheet({ both: whole })
  cache.describe('b.plist', { pixelsPerPoint: 1, frames: { both: trimmed } })
  cache.add('b.plist', 'a.png')
  expect(cache.get('both')?.width).toBe(16)
  cache.remove('b.plist')
  expect(cache.get('both')?.width).toBe(20)
  cache.remove('a.plist')
  expect(cache.get('both')).toBeUndefined()
})
