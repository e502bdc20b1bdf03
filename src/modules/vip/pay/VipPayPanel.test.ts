import { beforeEach, expect, it, vi } from 'vitest'
import { places } from '../../../../content/tables/places'
import { TestClient } from '../../../../test/client'
import { gameData } from '../../../core/app'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { PayInfoAnswer } from '../../../net/vip/vipMessages'
import { IngotGiftAnswer, IngotGiftRequest } from '../../../net/welfare/welfareMessages'

let client: TestClient
let server: { payOpen: boolean }
beforeEach(async () => {
  client = await TestClient.onMap(places.town, {}, undefined, { settings: { hasOperatorLogin: true } })
  server = { payOpen: true }
  vi.spyOn(gameData.loginInfo, 'getSelectedServer').mockReturnValue(server as never)
  client.open(MODULETYPE.vip, PANELTABTYPE.pay)
})

const bonuses = () => client.texts.filter((text) => text === '加送').length

it('adds a bonus only to the first purchase of a product', () => {
  const offered = bonuses()
  client.tapText('6元')
  expect(client.platform.shell.payOrders).toMatchObject([{ price: 6, count: 60, productId: 'ingots.6' }])
  expect(bonuses()).toBe(offered)
  client.receive(PayInfoAnswer, { purchases: [{ productId: 1, count: 1 }] })
  expect(bonuses()).toBe(offered - 1)
})

it.each([
  { isClaimable: 0, daysLeft: 0, reads: '28元', claims: 0, orders: 1 },
  { isClaimable: 1, daysLeft: 30, reads: '剩余30天', claims: 1, orders: 0 },
  { isClaimable: 1, daysLeft: 0, reads: '28元', claims: 1, orders: 0 },
  { isClaimable: 0, daysLeft: 29, reads: '剩余29天', claims: 0, orders: 0 },
])('shows the gift with $daysLeft days left as $reads', ({ isClaimable, daysLeft, reads, claims, orders }) => {
  client.receive(IngotGiftAnswer, { isClaimable, daysLeft })
  // Fast taps send one request.
  client.tapText('绑元礼包')
  if (!orders) client.tapText('绑元礼包')
  expect(client.sees(reads)).toEqual([reads])
  expect(client.sent(IngotGiftRequest)).toHaveLength(claims)
  expect(client.platform.shell.payOrders).toHaveLength(orders)
})

it("sells nothing if the server does not allow it, without an operator, or before the player's age is known", () => {
  server.payOpen = false
  const refusals = () => client.textsAfter(() => client.tapText('6元'), '充值未开放，敬请期待！')
  expect(refusals()).toHaveLength(1)
  server.payOpen = true
  const operator = vi.spyOn(gameData.gameConfig, 'isNoSdkOrTestSdk').mockReturnValue(true)
  expect(refusals()).toHaveLength(1)
  operator.mockRestore()
  gameData.indulgingState = 0
  const check = vi.spyOn(client.platform.shell, 'popIndulgingView')
  client.tapText('6元')
  expect(client.sees('注 意')).toEqual(['注 意'])
  client.tapText('确 认')
  expect(check).toHaveBeenCalledOnce()
  expect(client.platform.shell.payOrders).toEqual([])
})
