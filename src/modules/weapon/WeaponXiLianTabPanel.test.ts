import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { gameData } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { XiLianAnswer, XiLianLockRequest, XiLianOpenRequest, XiLianRequest } from '../../net/forge/forgeMessages'
import type { NxCheckBox } from '../../ui/display/NxCheckBox'

const STONE = 210_001
const [WEAPON, HELMET] = [10, 5]
const [ATTACK, LIFE_SHARE] = [3, 9]

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 200, xiLianFreeNum: 3 })
  for (const category of [WEAPON, HELMET]) {
    client.give(1_050_500 + category, { bagType: BAGTYPE.worn })
  }
})

type Line = [value: number, id?: number, isLock?: boolean]
/** Sends the lines of a slot. */
const receive = (categoryId: number, ...lines: Line[]) =>
  client.receive(XiLianAnswer, {
    xiLianOpenLv: 56,
    categories: [
      {
        categoryId,
        isOpenXiLian: true,
        lines: lines.map(([value, id = ATTACK, isLock = false], i) => ({
          lineIndex: i + 1,
          quality: 4,
          id,
          value,
          maxValue: 200,
          isLock,
        })),
      },
    ],
  })
const open = () => client.open(MODULETYPE.weapon, PANELTABTYPE.weaponXiLian)
const shownLocks = () => client.nodes.filter(({ name }) => /^cbs\d$/.test(name)) as NxCheckBox[]
const rolls = () => client.sent(XiLianRequest)
const costsOf = (category: number) => {
  const { openCostMoney = 0, needYBLst: [ingots = 0] = [] } =
    gameData.templates.xiLianTemplateList.getInfo(category) ?? {}
  return { line: openCostMoney, ingots }
}

it('opens a slot with a tap on its lock, and further lines for money', () => {
  const { line } = costsOf(WEAPON)
  Object.assign(gameData.selfPlayerInfo.moneyInfo, { yb: 10, bindYb: line - 1 })
  receive(HELMET)
  open()
  const [first] = client.nodes.filter(({ name }) => name === 'btnOpen')
  if (first) client.tap(first)
  expect(client.sent(XiLianOpenRequest)).toEqual([{ category: WEAPON, line: 1 }])
  receive(WEAPON, [120])
  client.tapNamed('btp2')
  client.tapText('确 认')
  expect(client.sees('元宝不足够!')).toHaveLength(1)
  gameData.selfPlayerInfo.moneyInfo.bindYb = line
  client.tapNamed('btp2')
  client.tapText('确 认')
  expect(client.sent(XiLianOpenRequest).slice(1)).toEqual([{ category: WEAPON, line: 2 }])
})

it('rolls unlocked lines, one request at a time, and shows the change', () => {
  receive(WEAPON, [120], [300, LIFE_SHARE], [40])
  open()
  expect(client.sees('攻击+120(40-200)', '生命加成+3%(1-5%)', '未开启')).toHaveLength(3)
  client.tapNamed('cbs1')
  expect(client.sent(XiLianLockRequest)).toEqual([{ category: WEAPON, line: 2, isLock: true }])
  client.tapText('洗 炼', '洗 炼')
  expect(rolls()).toEqual([{ category: WEAPON, payIngots: false, lockedLines: [2] }])
  receive(WEAPON, [150], [300, LIFE_SHARE, true], [40])
  expect([client.textOf('txtSub'), client.sees('攻击+150(40-200)').length]).toEqual(['300', 1])
  client.seconds(2.1)
  expect(client.textOf('txtSub')).toBe('')
  client.tapText('洗 炼')
  expect(rolls()).toHaveLength(2)
})

it('rolls once for a double tap, even if the result arrives between the taps', () => {
  receive(WEAPON, [120])
  open()
  client.doubleTap(client.named('btn0'), () => receive(WEAPON, [200]))
  expect(rolls()).toHaveLength(1)
})

it('shows the best possible lines next to the piece, percentages included', () => {
  receive(WEAPON, [120])
  open()
  const { x, y } = client.named('cell1').toWorld()
  client.tapAt({ x: x + 40, y: y + 40 })
  client.seconds(0.5)
  expect(client.sees('攻击+200\n暴击+150\n破甲+150\n攻击加成+5%')).toHaveLength(1)
})

it('keeps one line unlocked and cannot lock missing ones', () => {
  receive(WEAPON, [120], [40])
  open()
  client.tapNamed('cbs3')
  expect([shownLocks().length, client.sent(XiLianLockRequest)]).toEqual([4, []])
  client.tapNamed('cbs0')
  expect(shownLocks().map(({ name }) => name)).toEqual(['cbs0'])
  client.tapNamed('cbs0')
  expect(shownLocks()).toHaveLength(4)
})

it('keeps all lines that the player has locked, even if the last lock is not confirmed yet', () => {
  const lock = (first: boolean, second: boolean) =>
    receive(WEAPON, [120, ATTACK, first], [90, ATTACK, second], [40 + rolls().length])
  lock(false, false)
  open()
  client.tapNamed('cbs0', 'cbs1')
  lock(true, false)
  client.tapText('洗 炼')
  lock(true, true)
  // Later changes by the server count.
  lock(true, false)
  client.tapText('洗 炼')
  expect(rolls().map(({ lockedLines }) => lockedLines)).toEqual([[1, 2], [1]])
})

it('costs stones when no free rolls are left, and ingots for better lines', () => {
  Object.assign(gameData.selfPlayerInfo, { xiLianFreeNum: 0 })
  const { ingots } = costsOf(WEAPON)
  Object.assign(gameData.selfPlayerInfo.moneyInfo, { yb: ingots - 1 })
  receive(HELMET, [40])
  receive(WEAPON, [120])
  open()
  client.tapText('洗 炼')
  expect(client.sees('背包洗炼石不足够！')).toHaveLength(1)
  client.give(STONE, { count: 9 })
  client.tapNamed('checkBox1')
  client.tapText('洗 炼')
  expect([client.sees('元宝不足够!').length, rolls()]).toEqual([1, []])
  gameData.selfPlayerInfo.moneyInfo.yb = ingots
  client.tapText('洗 炼')
  expect(rolls()).toEqual([{ category: WEAPON, payIngots: true, lockedLines: [] }])
})

it('does not select a slot without a piece', () => {
  receive(WEAPON, [120])
  open()
  client.tapText('副手')
  expect(client.sees('当前部位没有装备!', '攻击+120(40-200)')).toHaveLength(2)
})
