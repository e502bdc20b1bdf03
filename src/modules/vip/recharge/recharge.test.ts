import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../../content/tables/places'
import { TestClient } from '../../../../test/client'
import { app, gameData } from '../../../core/app'
import { beginServerDay } from '../../../gallery/beginServerDay'
import { BetterEquipPanel } from '../../../hud/prompts/BetterEquipPanel'
import { ActivityAwardRequest, ActivityRecordsAnswer } from '../../../net/activity/activityMessages'
import type { BasePanel } from '../../../ui/panels/BasePanel'
import { VipModulePanel } from '../VipModulePanel'
import { ActivityMRLCPanel } from './ActivityMRLCPanel'
import { LuckyRechargePanel } from './LuckyRechargePanel'
import { LuckyRechargeView } from './LuckyRechargeView'

const GIFT = 270002
/** A bit of the state flags from the server. */
const FIGHTING = 1 << 1

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 60 })
})

const isOpen = (...panels: (new (...options: never[]) => BasePanel)[]) =>
  panels.map((Panel) => client.nodes.some((node) => node instanceof Panel))
const claims = () => client.sent(ActivityAwardRequest).map(({ id }) => id)
const recharge = (ingots: number) => {
  gameData.selfPlayerInfo.moneyInfo.totalRecharge = ingots
}

it.each([
  { ingots: 0, claimed: [], opensRecharge: true },
  { ingots: 60, claimed: [2], opensRecharge: false },
])(
  'claims the first recharge reward after buying $ingots ingots, or opens the recharge window',
  ({ ingots, claimed, opensRecharge }) => {
    recharge(ingots)
    app.eventBus.announce(gameData.eventTypes.show_LuckyRechargePanel)
    client.tick(2)
    client.tapNamed('okBtn')
    expect([claims(), ...isOpen(VipModulePanel, LuckyRechargePanel)]).toEqual([claimed, opensRecharge, false])
  },
)

it('shows the invitation only when nothing else is open', () => {
  app.eventBus.announce(gameData.eventTypes.show_LuckyRechargePanel)
  app.eventBus.announce(gameData.eventTypes.show_LuckyRecharge_View)
  client.tick(2)
  expect(isOpen(LuckyRechargePanel, LuckyRechargeView)).toEqual([true, false])
  app.eventBus.announce(gameData.eventTypes.common_closePopups)
  client.tick()
  expect(isOpen(LuckyRechargePanel, LuckyRechargeView)).toEqual([false, true])
})

it.each([
  [24, LuckyRechargeView],
  [40, LuckyRechargePanel],
])('the offer for reaching level %i waits for the end of a fight', (level, Offer) => {
  const { actionState } = client.sceneModule.sceneInfo.roleList.selfRole ?? {}
  actionState?.setStateFlags(FIGHTING)
  app.createMainPopTester()
  gameData.selfPlayerInfo.setLevel(level)
  client.seconds(1)
  expect(isOpen(Offer)).toEqual([false])
  actionState?.setStateFlags(0)
  client.tick()
  expect(isOpen(Offer)).toEqual([true])
})

it('the invitation covers no other popup', () => {
  app.createMainPopTester()
  app.mainPopTester?.quickUseAdd(client.give(GIFT))
  app.eventBus.announce(gameData.eventTypes.show_LuckyRecharge_View)
  client.tick()
  expect(isOpen(BetterEquipPanel, LuckyRechargeView)).toEqual([true, false])
  client.tapText('使 用')
  client.tick()
  expect(isOpen(BetterEquipPanel, LuckyRechargeView)).toEqual([false, true])
})

/** Returns the selected tabs, and the result of taps on the main button. */
function daily(ingots: number, day: number, claimed: readonly number[] = []) {
  recharge(ingots)
  beginServerDay(day)
  gameData.openActivityInfo.refreshOpenActivityState()
  const records = (ids: readonly number[]) => ({ records: ids.map((id) => ({ id, time: 0, count: 1 })) })
  client.receive(ActivityRecordsAnswer, records(claimed))
  app.eventBus.announce(gameData.eventTypes.show_activityMRLCPanel)
  client.tick(2)
  for (let taps = 0; taps < 3; taps++) {
    client.tapNamed('chargeBtn')
    // A second tap does nothing before the answer.
    if (isOpen(ActivityMRLCPanel)[0]) client.tapNamed('chargeBtn')
    client.receive(ActivityRecordsAnswer, records(claims()))
    if (!isOpen(ActivityMRLCPanel)[0]) break
  }
  return [claims(), ...isOpen(VipModulePanel)]
}

it.each([
  { ingots: 59, day: 2, claimed: [], expected: [[], true] },
  { ingots: 60, day: 2, claimed: [], expected: [[65], true] },
  { ingots: 100, day: 2, claimed: [65], expected: [[], true] },
  { ingots: 300, day: 2, claimed: [], expected: [[66, 65], false] },
  { ingots: 300, day: 2, claimed: [66], expected: [[65], false] },
  { ingots: 300, day: 2, claimed: [65, 66], expected: [[], false] },
])('$ingots ingots today, with $claimed claimed, bring $expected', ({ ingots, day, claimed, expected }) => {
  expect(daily(ingots, day, claimed)).toEqual(expected)
})

it("gives rewards for the player's level from the eighth day on", () => {
  gameData.selfPlayerInfo.level = 150
  expect(daily(300, 7)).toEqual([[66, 65], false])
  app.layerManager.closeAllPanels()
  expect(daily(300, 8)[0]).toEqual([66, 65, 68, 67])
})

it('pays each reward for days with a recharge once', () => {
  gameData.selfPlayerInfo.lcDay = 2
  daily(0, 2)
  app.layerManager.closeAllPanels()
  app.eventBus.announce(gameData.eventTypes.show_activityMRLCPanel)
  client.tick(2)
  expect(client.sees('累计(2/2)天充值60元宝', '累计(2/4)天充值60元宝')).toHaveLength(2)
  client.tapNamed('getBtn1', 'getBtn1', 'getBtn2')
  expect(claims()).toEqual([71])
  client.receive(ActivityRecordsAnswer, { records: [{ id: 71, time: 0, count: 1 }] })
  client.tapNamed('getBtn1')
  expect([claims(), client.sees('已领取')]).toEqual([[71], ['已领取']])
})
