import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { WelcomeGiftRequest } from '../../net/activity/activityMessages'
import { LuckyDrawDoneRequest, LuckyDrawResultAnswer } from '../../net/player/playerMessages'
import { WheelSpin } from './WheelSpin'

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town)
})

it.each([
  { end: 'a tap', act: () => client.tapNamed('getBtn') },
  { end: 'ten seconds', act: () => client.seconds(10) },
])('claims the welcome gift once, after $end', ({ act }) => {
  gameData.vipInfo.announce(gameData.eventTypes.show_welcomePanel)
  client.tick(2)
  expect(client.sees('收下礼物 10')).toHaveLength(1)
  act()
  client.seconds(11)
  expect(client.sent(WelcomeGiftRequest)).toHaveLength(1)
})

it.each([
  [0, 148],
  [324, 180],
])('spins the arrow from the top to %i degrees in the right time', (target, frames) => {
  const spin = new WheelSpin(0, target)
  let passed = 1
  for (; !spin.step(); passed++) spin.endTurn()
  expect([spin.angle, passed]).toEqual([target, frames])
})

it('the ring does not stop at the late result of a draw whose window was closed', () => {
  const draw = () => {
    app.panelManager.showPanel('XydbPanel')
    client.tapNamed('btn1')
    client.tapText('确 认')
  }
  gameData.selfPlayerInfo.moneyInfo.yb = 60
  draw()
  client.tapNamed('closeBtn')
  app.panelManager.showPanel('XydbPanel')
  client.receive(LuckyDrawResultAnswer, { cell: 5 })
  draw()
  client.seconds(6)
  expect(client.sent(LuckyDrawDoneRequest)).toEqual([])
  client.receive(LuckyDrawResultAnswer, { cell: 9 })
  client.seconds(6)
  expect(client.sent(LuckyDrawDoneRequest)).toHaveLength(1)
})

it('the wheel spins without a prize, one turn at a time', () => {
  app.eventBus.announce(gameData.eventTypes.show_happyGoldPanel)
  client.tick(2)
  const arrow = client.named('arrowsImg')
  client.tapNamed('onceBtn')
  client.tick(60)
  client.tapNamed('onceBtn')
  client.tick(120)
  const place = arrow.rotation
  client.tick(10)
  expect([arrow.rotation, place % 36]).toEqual([place, 0])
})
