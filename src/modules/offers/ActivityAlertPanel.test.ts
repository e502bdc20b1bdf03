import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { dataOf } from '../../../test/events'
import { app } from '../../core/app'
import { EVENTTYPE } from '../../data/types/EventType'

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town)
})

const show = (type: number) => {
  app.eventBus.announce(EVENTTYPE.show_activityAlertPanel, type)
  client.tick()
}
const isOpen = () => app.panelManager.getPanelByType('ActivityAlertPanel') !== undefined

it('closes after ten seconds, or at once when the player taps it away', () => {
  show(3)
  client.seconds(9.5)
  expect(isOpen()).toBe(true)
  client.seconds(1)
  expect(isOpen()).toBe(false)
  show(3)
  client.tapNamed('closeBtn')
  client.tick(10)
  expect(isOpen()).toBe(false)
})

it('does not count down while it is hidden', () => {
  show(3)
  app.layerManager.setNPCPanelShow(true)
  client.seconds(20)
  app.layerManager.setNPCPanelShow(false)
  client.seconds(5)
  expect(isOpen()).toBe(true)
  client.seconds(6)
  expect(isOpen()).toBe(false)
})

it.each([
  [1, EVENTTYPE.show_LuckyRechargePanel],
  [2, EVENTTYPE.show_hundredTimesReturnPanel],
  [3, EVENTTYPE.show_sevenInvestMentPanel],
])('offer %i opens its popup', (type, event) => {
  const asked = dataOf(app.eventBus, event)
  show(type)
  client.tapText('立即前往')
  expect([asked.length, isOpen()]).toEqual([1, false])
})
