import { beforeEach, expect, test } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { app } from '../../core/app'
import { MODULETYPE } from '../../data/types/ModuleType'
import { HongbaoClaimRequest, HongbaoRainAnswer } from '../../net/activity/sceneActivityMessages'
import { HongbaoDropItem } from './HongbaoDropItem'

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town)
})

const packets = () => client.nodes.filter((node) => node instanceof HongbaoDropItem)
const rain = (kind: number) => client.receive(HongbaoRainAnswer, { kind })

test('claims each red packet with a tap, while it rises and afterwards', async () => {
  rain(6)
  client.seconds(1)
  const [first, second, third] = packets()
  await new Promise(setImmediate)
  client.tick()
  for (const packet of [first, second]) if (packet) client.tap(packet.icon)
  client.seconds(10)
  expect(third?.y).toBeGreaterThan(100)
  expect(third?.y).toBeLessThanOrEqual(400)
  if (third) client.tap(third.icon)
  expect(client.sent(HongbaoClaimRequest)).toEqual([{ kind: 6 }, { kind: 6 }, { kind: 6 }])
  expect(packets()).toEqual([])
})

test('a new rain replaces the last one, and nothing is left for the next player', () => {
  rain(6)
  rain(3)
  expect(packets()).toHaveLength(3)
  rain(0)
  expect(packets()).toEqual([])
  rain(3)
  app.resetGameState()
  expect(packets()).toEqual([])
})

test.each<[string, () => void]>([
  ['an open window', () => client.open(MODULETYPE.bag)],
  ['the list of fight modes', () => app.sceneModule?.panelController?.showPkModePanel()],
])('red packets take no taps that are meant for %s', (_, open) => {
  rain(6)
  client.seconds(2)
  const rained = packets()
  open()
  for (const packet of rained) {
    packet.setPosition(550, 280)
    client.tap(packet.icon)
  }
  expect(client.sent(HongbaoClaimRequest)).toEqual([])
})
