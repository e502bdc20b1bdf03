import { expect, test } from 'vitest'
import { pieces } from './pieces'

test('what a player sees first is drawn first: the way in, the usual windows, the next land, all others', () => {
  const files = pieces().map(({ files: [file = ''] }) => file)
  const wanted = [
    'verticalScrollBg@2x',
    'loginBtn.png',
    'map/wood/',
    'mainPanelBg.png',
    'worldMap/worldMap.png',
    'map/town/',
    'map/pines/',
  ]
  const places = wanted.map((part) => files.findIndex((file) => file.includes(part)))
  expect(places).toEqual(places.toSorted((a, b) => a - b))
})
