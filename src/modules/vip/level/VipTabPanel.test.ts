import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../../content/tables/places'
import { TestClient } from '../../../../test/client'
import { app, gameData } from '../../../core/app'
import { SECONDS } from '../../../core/utils/times'
import { GUIDECLICKTYPE } from '../../../data/types/GuideClickType'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { VipCardRequest, VipInfoAnswer, VipLevelAnswer, VipTrialRequest } from '../../../net/vip/vipMessages'
import { VipExperiencePanel } from './VipExperiencePanel'
import { VipRenewView } from './VipRenewView'

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town)
})

const open = (tab: number = PANELTABTYPE.vip) => client.open(MODULETYPE.vip, tab)
const isOpen = (Panel: typeof VipExperiencePanel | typeof VipRenewView) =>
  client.nodes.some((node) => node instanceof Panel)
/** Sends the player's VIP state. */
function become(level: number, exp = 0, leftTime = 1000, trialState = 0) {
  client.receive(VipInfoAnswer, { level, exp, leftTime, trialState })
  client.receive(VipLevelAnswer, { level })
}
const page = () => client.sees('开 通', '续 期', '6元')

it('shows the right page for the VIP level, whichever tab was open when it changed', () => {
  open()
  expect(page()).toEqual(['开 通'])
  become(1)
  expect(page()).toEqual(['续 期'])
  open(PANELTABTYPE.pay)
  expect(page()).toEqual(['6元'])
  become(0, 0, 0)
  expect(page()).toEqual(['6元'])
  open()
  expect(page()).toEqual(['开 通'])
})

it.each([
  { level: 1, exp: 5, reads: '5/10' },
  { level: 3, exp: 0, reads: '0/25' },
  { level: 15, exp: 99, reads: 'Max' },
])('shows level $level with $exp points as $reads', ({ level, exp, reads }) => {
  become(level, exp)
  open()
  expect([client.textOf('vipLevelLabel'), client.textOf('expLabel')]).toEqual([`${level}`, reads])
})

it('counts the remaining time down, and offers a renewal when the page opens after its end', () => {
  const time = 'VIP剩余时间：'
  const login = '（每天登录增加 5 点VIP经验）'
  const spending = '每日消费 100 元宝获得 1 点VIP经验'
  become(2, 12, 62)
  open()
  expect(client.sees(`${time}00天00小时01分02秒 ${login}`, spending)).toHaveLength(2)
  client.seconds(63)
  expect(client.sees(`${time}已过期 `, spending)).toEqual([`${time}已过期 `])
  expect(isOpen(VipRenewView)).toBe(false)
  become(2, 12, 5)
  expect(client.sees(spending)).toHaveLength(1)
  client.seconds(6)
  client.tapNamed('closeBtn')
  open()
  expect(isOpen(VipRenewView)).toBe(true)
})

it('a double tap buys one card, even if the answer arrives between the taps', () => {
  gameData.selfPlayerInfo.moneyInfo.yb = 10_000
  become(1, 0, 0)
  open()
  client.tapText('续 期')
  client.doubleTap(client.named('buyBtn1'), () => become(1, 0, 7 * SECONDS.day))
  expect(client.sent(VipCardRequest)).toHaveLength(1)
})

it("shows the cards and an invitation when the client's countdown of a trial ends", () => {
  become(0, 0, 0)
  app.eventBus.announce(gameData.eventTypes.showVipExperiencePanel)
  app.eventBus.announce(gameData.eventTypes.guide_click_btn, GUIDECLICKTYPE.CLICK_BIG_SKILL)
  expect(client.sent(VipTrialRequest)).toHaveLength(0)
  app.eventBus.announce(gameData.eventTypes.guide_click_btn, GUIDECLICKTYPE.CLICK_VIP)
  expect([client.sent(VipTrialRequest).length, isOpen(VipExperiencePanel)]).toEqual([1, false])
  open()
  become(4, 0, 3, 1)
  expect(page()).toEqual(['续 期'])
  client.seconds(4)
  expect([page(), isOpen(VipExperiencePanel)]).toEqual([['开 通'], true])
  client.tapNamed('closeBtn')
  expect([client.sent(VipTrialRequest).length, isOpen(VipExperiencePanel)]).toEqual([1, false])
})

it('invites a player once who returns after the trial, and sends nothing when that is closed', () => {
  become(0, 5, 0)
  become(0, 5, 0, 2)
  expect(isOpen(VipExperiencePanel)).toBe(true)
  client.tapNamed('closeBtn')
  become(0, 5, 0, 2)
  expect([isOpen(VipExperiencePanel), client.sent(VipTrialRequest).length]).toEqual([false, 0])
})
