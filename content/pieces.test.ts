import { expect, test } from 'vitest'
import { pieces } from './pieces'

test('draws first what players see first: the login, common windows, the next land, then the rest', () => {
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
