import { beforeEach, expect, it } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { SECONDS } from '../../src/core/utils/times'
import { BAGTYPE } from '../../src/data/bag/BagType'
import { LONGWENTYPE } from '../../src/data/forge/LongWenItemInfo'
import { MODULETYPE } from '../../src/data/types/ModuleType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { ItemGrid } from '../../src/ui/grids/ItemGrid'
import { bagOf } from '../bag/bagOf'
import { patternMoneyOf, patternsOf } from '../forge/patternBag'
import type { Role } from '../Role'
import { give } from '../testing/gifts'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'

const { jpxbPanelTab: EQUIPMENT, lwxbPanelTab: PATTERNS } = PANELTABTYPE
const EQUIPMENT_TOKEN = 181_001
const PATTERN_TOKEN = 181_100

let host: TestRealm
let player: WholeClient
let role: Role
beforeEach(async () => {
  host = await TestRealm.open({ isGrown: true })
  player = await WholeClient.inGame(host)
  role = host.newestRole
})

const open = (tab: number, client = player) => client.open(MODULETYPE.xunBao, tab)
const found = () => [bagOf(role).in(BAGTYPE.treasure).length, patternsOf(role).bags[LONGWENTYPE.pattern]?.length ?? 0]
async function holdTokens(token: number, count: number) {
  const bag = bagOf(role)
  bag.take(token, bag.count(token))
  give(role, token, count)
  await player.answered()
}

it.each([
  ['equipment for tokens', EQUIPMENT, EQUIPMENT_TOKEN, 50, 'ftenBtn', 0, [50, 0]],
  ['equipment for tokens and ingots', EQUIPMENT, EQUIPMENT_TOKEN, 4, 'tenBtn', 120, [10, 0]],
  ['equipment for ingots', EQUIPMENT, EQUIPMENT_TOKEN, 0, 'onceBtn', 20, [1, 0]],
  ['a free pattern', PATTERNS, PATTERN_TOKEN, 0, 'onceBtn', 0, [0, 1]],
  ['patterns for tokens and ingots', PATTERNS, PATTERN_TOKEN, 7, 'tenBtn', 150, [0, 10]],
])('%s: several quick taps pay once', async (_, tab, token, held, button, ingots, gains) => {
  await holdTokens(token, held)
  const money = role.money.yb
  const before = found()
  open(tab)
  if (ingots) {
    player.tapNamed(button)
    expect(player.reads(`是否花费${ingots}元宝`)).toBe(true)
    player.tapNamed('btn1')
  } else player.tapNamed(button, button, button)
  await player.answered()
  expect(found().map((count, i) => count - (before[i] ?? 0))).toEqual(gains)
  expect(money - role.money.yb).toBe(ingots)
  expect(player.reads('再寻')).toBe(true)
})

it('without the question, two quick taps pay once, and the next draw pays again', async () => {
  await holdTokens(EQUIPMENT_TOKEN, 0)
  player.act(() => app.alertRemindKeys.saveRemindTime(app.alertRemindKeys.QMXB_BUY3))
  const money = role.money.yb
  open(EQUIPMENT)
  player.tapNamed('onceBtn', 'onceBtn')
  await player.answered()
  player.tapNamed('againBtn', 'againBtn')
  await player.answered()
  expect([money - role.money.yb, found()[0]]).toEqual([40, 2])
})

it("a draw that is shown as free costs nothing, even if the player's clock is a little ahead", async () => {
  await holdTokens(PATTERN_TOKEN, 1)
  open(PATTERNS)
  patternMoneyOf(role).longWenTime = host.realm.seconds - SECONDS.day + 1
  player.tapNamed('onceBtn')
  await player.answered()
  expect([bagOf(role).count(PATTERN_TOKEN), player.reads('再寻一次')]).toEqual([1, true])
})

it('the warehouse shows the remaining finds when the bag is full', async () => {
  await holdTokens(EQUIPMENT_TOKEN, 45)
  open(EQUIPMENT)
  player.tapNamed('ftenBtn')
  await player.answered()
  player.tapNamed('outBtn', 'bagBtn')
  await player.answered()
  const shown = () =>
    player.act((client) => client.nodes.flatMap((node) => (node instanceof ItemGrid && node.getItemInfo()?.id) || []))
  const held = () => player.act(() => gameData.bagInfo.bagLists[BAGTYPE.treasure].map(({ id }) => id))
  const [first = 0] = held()
  expect(shown()).toContain(first)
  player.tapText('一键取出')
  await player.answered()
  expect(held()).not.toContain(first)
  // Four rows of four are visible. The other cells belong to the window behind.
  expect(shown().slice(-16)).toEqual(held().slice(0, 16))
})

it('players with an open window see the new finds of others', async () => {
  const other = await WholeClient.inGame(host, '柳三更')
  open(EQUIPMENT, other)
  open(EQUIPMENT)
  await player.answered()
  expect(other.reads('[云中鹤]通过寻宝获得')).toBe(false)
  player.tapNamed('onceBtn')
  await player.answered()
  player.tapNamed('btn1')
  await player.answered()
  await other.until(() => other.reads('[云中鹤]通过寻宝获得'))
})

it('a draw whose answer is lost is paid once, and the find is in the warehouse', async () => {
  await holdTokens(EQUIPMENT_TOKEN, 1)
  open(EQUIPMENT)
  player.tapNamed('onceBtn')
  player.act(() => app.messageManager.close())
  await host.enterAgain(role)
  expect([bagOf(role).count(EQUIPMENT_TOKEN), found()[0]]).toEqual([0, 1])
})
