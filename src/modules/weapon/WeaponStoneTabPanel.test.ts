import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { framesIn } from '../../../test/framesIn'
import { type ReceivedItem, receiveItems } from '../../../test/receiveItems'
import { gameData } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import { ICONPATHTYPE } from '../../data/types/IconPathType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { GemInlayRequest, GemLevelsAnswer, GemLevelUpRequest } from '../../net/forge/forgeMessages'
import type { EngineNode } from '../../platform/engine/EngineNode'
import { BattlePowerView } from '../../ui/bars/BattlePowerView'
import { WeaponStoneItemView } from './WeaponStoneItemView'
import { WeaponStoneView } from './WeaponStoneView'

// Template ids consist of career, stage, quality and slot
const SPEAR = 1_050_510
const OLD_SPEAR = 1_010_210
const HELMET = 1_050_505
/** Adding a level gives the id of an attack gem. */
const GEM = 250_000
const [WEAPON, HEAD] = [10, 5]

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 200, vipLevel: 0 })
  gameData.selfPlayerInfo.moneyInfo.yb = 1_000_000
})

const receive = (...items: ReceivedItem[]) => receiveItems(client, ...items)
const gems = (level: number, count = 1) => ({ id: 100 + level, templateId: GEM + level, count, bagType: BAGTYPE.main })
function inlaid(category: number, ...levels: number[]) {
  client.receive(GemLevelsAnswer, { levels: new Map([[category, new Map(levels.map((level, i) => [i + 1, level]))]]) })
  client.tick()
}
const open = () => client.open(MODULETYPE.weapon, PANELTABTYPE.weaponStone)
function tapPlace(position: number) {
  const place = client.nodes.filter((node) => node instanceof WeaponStoneView)[position - 1]
  if (place) client.tapAt(place.toWorld())
}
const inlays = () => client.sent(GemInlayRequest).map(({ position, templateId }) => [position, templateId - GEM])
const levelUps = () => client.sent(GemLevelUpRequest).map(({ position, payIngots }) => [position, payIngots])

it('puts the best gem into an empty place or in place of a smaller one, once', () => {
  receive({ id: 1, templateId: SPEAR }, gems(3), gems(4), gems(1))
  open()
  tapPlace(3)
  tapPlace(3)
  expect(inlays()).toEqual([[3, 4]])
  inlaid(WEAPON, 2, 10, 4)
  tapPlace(1)
  tapPlace(2)
  expect([inlays(), client.sees('已达最高级!').length]).toEqual([
    [
      [3, 4],
      [1, 4],
    ],
    1,
  ])
})

it('raises an inlaid gem when the bag has enough gems', () => {
  receive({ id: 1, templateId: SPEAR }, gems(1, 6))
  inlaid(WEAPON, 2)
  open()
  tapPlace(1)
  tapPlace(1)
  expect(levelUps()).toEqual([[1, false]])
})

it('opens places for better pieces or VIP levels', () => {
  receive({ id: 1, templateId: OLD_SPEAR }, gems(1))
  open()
  expect(client.sees('装备3阶开启', '装备5阶开启', 'V4开启')).toHaveLength(3)
  for (const position of [2, 3, 4]) tapPlace(position)
  expect(inlays()).toEqual([])
  receive({ id: 1, templateId: OLD_SPEAR, bagType: BAGTYPE.main }, { id: 2, templateId: SPEAR })
  tapPlace(3)
  expect([client.sees('装备5阶开启'), inlays()]).toEqual([[], [[3, 1]]])
})

it('the list shows gems in the order in which they surround the piece', () => {
  receive({ id: 1, templateId: OLD_SPEAR })
  inlaid(WEAPON, 3)
  open()
  const fromLeft = <T extends EngineNode>(nodes: readonly T[]) =>
    nodes.toSorted((a, b) => a.toWorld().x - b.toWorld().x)
  const places = client.nodes.filter((node) => node instanceof WeaponStoneView)
  const row = client.nodes.find((node) => node instanceof WeaponStoneItemView)
  const small = client.nodes.filter((node) => node.getParent() === row && /^cell\d$/.test(node.name))
  const gem = ICONPATHTYPE.getStonePath(WEAPON)
  expect(fromLeft(small).map((node) => framesIn(node, gem).length)).toEqual(
    fromLeft(places).map(({ level }) => (level ? 1 : 0)),
  )
})

it.each([
  ['a small gem reaches the level that the shop sells', 1, 1, 3],
  ['54 units cost as much as 6 gems of the shop', 4, 6, 5],
])('raises a gem for ingots: %s', (_, level, sold, next) => {
  receive({ id: 1, templateId: SPEAR })
  inlaid(WEAPON, level)
  open()
  tapPlace(1)
  expect(client.sees('升级宝石')).toHaveLength(1)
  client.tapText('升 级')
  const { shopTemplateList, stoneTemplateList } = gameData.templates
  const price = sold * (shopTemplateList.getShopItemByTypeAndTempId(3, GEM + 3)?.price ?? 0)
  const value = stoneTemplateList.getStoneByTypeAndLevel(1419, next)?.propertyList[0]?.value
  expect([price > 0, client.textOf('txtCost'), client.textOf('txtValue1')]).toEqual([true, `${price}`, `攻击:${value}`])

  gameData.selfPlayerInfo.moneyInfo.yb = price - 1
  client.tapText('升 级')
  expect([client.sees('元宝不足').length, levelUps()]).toEqual([1, []])
  gameData.selfPlayerInfo.moneyInfo.yb = price
  client.tapText('升 级')
  expect([levelUps(), client.sees('升级宝石')]).toEqual([[[1, true]], []])
  // The answer has not arrived yet.
  tapPlace(1)
  client.tapText('升 级', '升 级')
  expect(levelUps()).toHaveLength(1)
})

it('an offer closes when a late answer raises the gem, because the next level costs more', () => {
  receive({ id: 1, templateId: SPEAR })
  inlaid(WEAPON, 4)
  open()
  const offer = () => {
    tapPlace(1)
    return client.sees('升级宝石', '升 级')
  }
  expect(offer()).toHaveLength(2)
  inlaid(WEAPON, 5)
  expect(client.sees('升 级')).toEqual([])
  offer()
  client.tapText('升 级')
  inlaid(WEAPON, 6)
  expect(client.sees('升 级')).toEqual([])
})

it('leads to the shop if there are no gems', () => {
  receive({ id: 1, templateId: HELMET })
  open()
  client.tapText('惊雷战盔')
  tapPlace(1)
  expect(client.sees('宝石购买', '3级绿宝石')).toHaveLength(2)
})

it('selects the piece that should get the next gem', () => {
  receive({ id: 1, templateId: SPEAR }, { id: 2, templateId: HELMET }, { ...gems(1), templateId: 251_001 })
  inlaid(HEAD, 0, 5, 5)
  open()
  tapPlace(1)
  expect(client.sent(GemInlayRequest)).toEqual([{ category: HEAD, position: 1, templateId: 251_001 }])
})

it('selects a piece even without suitable gems and without a weapon', () => {
  receive({ id: 2, templateId: HELMET })
  open()
  expect(client.nodes.filter((node) => node instanceof WeaponStoneView)).toHaveLength(4)
})

it('shows the battle power of gems once their slot has a piece', () => {
  receive({ id: 1, templateId: SPEAR })
  inlaid(HEAD, 5)
  open()
  // The main screen shows one, too.
  const powers = () => client.nodes.filter((node) => node instanceof BattlePowerView).length
  expect(powers()).toBe(1)
  receive({ id: 2, templateId: HELMET })
  expect(powers()).toBe(2)
})
