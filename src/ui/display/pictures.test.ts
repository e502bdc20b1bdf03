import { beforeEach, expect, test, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { app } from '../../core/app'
import { ColorMode } from '../../platform/engine/colorModes'
import { spriteFrameCache } from '../../platform/engine/SpriteFrameCache'
import { type TextEdge, TextPicture } from '../../platform/engine/TextPicture'
import { StarBar } from './StarBar'

const BUTTON = { width: 125, height: 51 }

let client: TestClient
beforeEach(async () => {
  client = await TestClient.start()
})

test('keeps the last picture even if an earlier one finishes loading later', async () => {
  const changed = app.uiFactory.newNxSprite()
  const patient = app.uiFactory.newNxSprite()
  for (const sprite of [changed, patient]) sprite.loadOutPic('loadingBg0.jpg')
  changed.setFrame('btnNew/ui_btn2_1.png')
  const width = () => {
    client.tick()
    return patient.width
  }
  await expect.poll(width).toBeGreaterThan(0)
  expect(changed).toMatchObject(BUTTON)
})

test('a widget whose picture is missing has no size', () => {
  const sprite = app.uiFactory.newNxSprite()
  sprite.setFrame('btnNew/ui_btn2_1.png')
  sprite.loadTexture('lost.png')
  expect(sprite).toMatchObject({ width: 0, height: 0 })
})

test('a reused label has no fixed size any more and stays sharp', () => {
  const label = app.uiFactory.newNxLabel(22, false, [100, 50])
  /** Letters are blurred unless the renderer rounds their position to whole pixels, which is the value 1. */
  const rounding = () => Reflect.get(label, 'view').item.roundPixels
  expect(rounding()).toBe(1)
  label.setMaxWidth(10)
  label.setColorMode(ColorMode.gray)
  label.dispose()
  expect(app.uiFactory.newNxLabel()).toBe(label)
  expect(label).toMatchObject({ width: 0, height: 0 })
  label.setString('云中鹤')
  expect(label.scaleX).toBe(1)
  expect(rounding()).toBe(1)
})

test.each([
  [5, 0, '00000'],
  [5, 3, '11100'],
  [5, 7, '22111'],
  [3, 16, '655'],
  [5, 99, '66666'],
])('%i places for %i stars have the colors %s', (slots, value, colors) => {
  const bar = new StarBar()
  bar.setViewData(4, 2)
  bar.setViewData(slots, value)
  const frames = Array.from({ length: 7 }, (_, color) => spriteFrameCache.get(`iconNew/ui_startIcon${color}.png`))
  expect(bar.children.map((star) => frames.indexOf(Reflect.get(star, 'texture'))).join('')).toBe(colors)
  const first = bar.children[0]
  const last = bar.children.at(-1)
  expect([first?.x, last?.x]).toEqual([-20 * (slots - 1), 20 * (slots - 1)])
})

test('an outline enlarges the picture of a text on all sides', () => {
  const picture = new TextPicture()
  const place = (edge: TextEdge) => {
    picture.write([{ text: '99', x: 0, y: 0, size: 22 }], 24, 28, edge)
    picture.fits()
    const { minX, maxX, minY, maxY } = picture.item.bounds
    return [minX, maxX, minY, maxY]
  }
  const [left = 0, right = 0, top = 0, bottom = 0] = place({})
  expect(place({ outline: { color: 0, width: 2 } })).toEqual([left - 2, right + 2, top - 2, bottom + 2])
})

test('paints a shared name once and frees it with its last user', () => {
  const write = (text: string, isShared = true) => {
    const picture = new TextPicture()
    picture.setShared(isShared)
    picture.write([{ text, x: 0, y: 0, size: 18 }], 60, 24)
    picture.fits()
    return picture
  }
  const first = write('灰狼')
  const second = write('灰狼')
  const other = write('竹叶青')
  const alone = write('灰狼', false)
  const { texture } = first
  const unload = vi.spyOn(texture.source, 'unload')
  expect([second, other, alone].map((picture) => picture.texture === texture)).toEqual([true, false, false])
  first.free()
  expect(unload).not.toHaveBeenCalled()
  second.write([{ text: '恶狼', x: 0, y: 0, size: 18 }], 60, 24)
  second.fits()
  expect([unload.mock.calls.length, write('灰狼').texture === texture]).toEqual([1, false])
})

test('after the font has grown, repaints only texts with missing characters', () => {
  const write = (text: string, isShared: boolean) => {
    const picture = new TextPicture()
    picture.setShared(isShared)
    picture.write([{ text, x: 0, y: 0, size: 18 }], 60, 24)
    picture.fits()
    return picture
  }
  const [plain, rare, ...shared] = [write('Ab 江湖', false), write('江鑫', false), write('鑫', true), write('鑫', true)]
  const repaints = [plain, rare].map((picture) => vi.spyOn(picture.texture.source, 'update'))
  const { texture } = shared[0] ?? plain
  TextPicture.fontHasGrown('江湖')
  for (const picture of [plain, rare, ...shared]) picture.fits()
  expect(repaints.map(({ mock }) => mock.calls.length)).toEqual([0, 1])
  const textures = new Set(shared.map((picture) => picture.texture))
  expect([textures.size, textures.has(texture)]).toEqual([1, false])
})

test('texts on the screen are drawn again when the font has grown', async () => {
  const view = Reflect.get(client.show(app.uiFactory.newNxLabel()), 'view')
  view.didViewUpdate = false
  vi.spyOn(client.platform, 'growFont').mockResolvedValue(true)
  await app.scene.growFont('game')
  expect(view.didViewUpdate).toBe(true)
})

test('a picture with a set size keeps it when its frame changes', () => {
  const image = app.uiFactory.newNxImageView()
  image.setFrame('btnNew/ui_btn2_1.png')
  expect(image).toMatchObject(BUTTON)
  image.setContentSize(300, 60)
  image.setFrame('btnNew/ui_closeBtn.png')
  expect(image).toMatchObject({ width: 300, height: 60 })
  image.dispose()
  expect(app.uiFactory.newNxImageView()).toMatchObject({ width: 0, height: 0 })
})
