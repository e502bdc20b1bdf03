import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../../content/tables/places'
import { TestClient } from '../../../../test/client'
import { gameData } from '../../../core/app'
import { MS } from '../../../core/utils/times'
import { ClubJob } from '../../../data/club/ClubJob'
import { row } from '../../../data/tables/templateFile'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import {
  WareHouseAnswer,
  WareHouseDestroyRequest,
  WareHouseDonateRequest,
  WareHouseEntry,
  WareHouseExchangeRequest,
  WareHouseHistoryAnswer,
  WareHouseRequest,
} from '../../../net/club/clubGoodsMessages'
import { ClubOwnDataAnswer, ClubResultAnswer, RoleClubAnswer } from '../../../net/club/clubMessages'
import { ClubResult } from '../../../net/club/clubResults'
import { ItemGrid } from '../../../ui/grids/ItemGrid'
import { RichLabel } from '../../../ui/text/RichLabel'

const PILL = 175_003
// Template ids consist of career, stage, quality and slot
const SPEAR = 1_040_510
const BEST_SPEAR = 1_080_710
const CANNON = 2_040_410
const RING = 4_040_407

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 300, career: 1, warehouseCapacity: 100 })
  client.receive(RoleClubAnswer, { roleId: 1, clubId: 7, clubName: '听雨楼', clubJob: 1, clubLevel: 1 })
})

const cells = () => client.nodes.filter((node) => node instanceof ItemGrid)
const shown = () => cells().flatMap((cell) => cell.getItemInfo()?.id ?? [])
const marked = () => cells().flatMap((cell) => (cell.getSelectState() ? (cell.getItemInfo()?.id ?? []) : []))
function tapItem(id: number) {
  const cell = cells().findLast((cell) => cell.getItemInfo()?.id === id)
  if (!cell) throw new Error(`No cell shows ${id}`)
  client.tap(cell)
}

const become = (selfJob: number, wareHouseScore = 0) =>
  client.receive(ClubOwnDataAnswer, row(ClubOwnDataAnswer, { selfJob, wareHouseScore }))
/** Puts pieces into the warehouse, with ids from `first` on. */
function store(first: number, ...templateIds: number[]) {
  const changed = templateIds.map((templateId, i) => ({ id: first + i, templateId, rollProperties: [] }))
  client.receive(WareHouseAnswer, { change: { operation: 1, changed } })
  client.tick(5)
}
function open(selfJob: number, wareHouseScore = 0) {
  become(selfJob, wareHouseScore)
  client.open(MODULETYPE.club, PANELTABTYPE.clubWareHouse, PANELTABTYPE.clubWareHouse)
  store(1, SPEAR, BEST_SPEAR, CANNON, RING)
}

it('sells pieces and pills for points, if the bag has room', () => {
  open(ClubJob.member, 300)
  const take = (id: number, ...before: string[]) => {
    tapItem(id)
    client.tapNamed(...before)
    client.tapText('兑 换')
  }
  const refusals = ['仓库积分不足', '背包空间不足']
  take(1)
  take(PILL, 'addBtn', 'addBtn')
  expect(client.textsAfter(() => take(2), ...refusals)).toEqual(['仓库积分不足'])
  client.seconds(5)
  gameData.selfPlayerInfo.warehouseCapacity = 0
  expect(client.textsAfter(() => take(1), ...refusals)).toEqual(['背包空间不足'])
  expect(client.sent(WareHouseExchangeRequest)).toEqual([
    { itemId: 1, count: 1 },
    { itemId: PILL, count: 3 },
  ])
})

it('filters by the own career, and loads everything again when it reopens', () => {
  open(ClubJob.elder)
  expect([client.sees('批量处理', '仓库容量：4/120'), shown()]).toEqual([['仓库容量：4/120'], [PILL, 1, 2, 3, 4]])
  client.tapNamed('checkBox')
  client.tick(5)
  expect(shown()).toEqual([PILL, 1, 2, 4])
  client.tapNamed('closeBtn')
  client.open(MODULETYPE.club, PANELTABTYPE.clubWareHouse, PANELTABTYPE.clubWareHouse)
  expect([shown(), client.sent(WareHouseRequest)]).toEqual([[], [{}, {}]])
})

it('lets leaders destroy the marked pieces, but none that arrive meanwhile', () => {
  open(ClubJob.deputy)
  client.tapText('批量处理')
  expect(client.textsAfter(() => client.tapText('销毁装备'), '请先选择可销毁的装备')).toHaveLength(1)
  client.tapText('筛选装备', '四阶以内', '橙色以内', '确 定')
  client.tick(5)
  expect([shown(), marked()]).toEqual([
    [PILL, 1, 3, 4],
    [1, 3, 4],
  ])
  tapItem(3)
  client.tapText('销毁装备')
  store(5, SPEAR)
  client.tapText('确 认')
  expect(client.sent(WareHouseDestroyRequest)).toEqual([{ itemIds: [1, 4] }])
  client.tapText('退出清理')
  client.tick(5)
  expect([shown(), marked(), client.sees('筛选装备', '捐献装备')]).toEqual([[PILL, 1, 2, 3, 4, 5], [], ['捐献装备']])
})

it('keeps what leaders have marked and unmarked when somebody donates', () => {
  open(ClubJob.deputy)
  client.tapText('批量处理', '筛选装备', '四阶以内', '橙色以内', '确 定')
  client.tick(5)
  tapItem(3)
  store(5, BEST_SPEAR)
  expect([shown(), marked()]).toEqual([
    [PILL, 1, 3, 4],
    [1, 4],
  ])
})

it('leaves the cleaning mode when the player stops being a leader', () => {
  open(ClubJob.leader)
  client.tapText('批量处理')
  become(ClubJob.member)
  client.tick(5)
  expect(client.sees('退出清理', '销毁装备', '捐献装备')).toEqual(['捐献装备'])
})

it('offers good pieces for donation until the guild has them', () => {
  const good = { starCount: 1 }
  const given = [1, 2, 3].map((id) => client.give(SPEAR, { id, ...good }))
  const others = [{}, { ...good, isBound: true }, { ...good, qhLevel: 1 }]
  for (const [i, values] of others.entries()) client.give(SPEAR, { id: 11 + i, ...values })
  client.give(1_030_510, { id: 14, ...good })
  open(ClubJob.member)
  client.tapText('捐献装备')
  client.tick(5)
  const offer = () => shown().slice(5)
  expect(offer()).toEqual([1, 2, 3])
  for (const { id } of given.slice(0, 2)) {
    tapItem(id)
    client.tapText('捐 献')
  }
  expect([offer(), client.sent(WareHouseDonateRequest)]).toEqual([
    [1, 2, 3],
    [{ itemId: 1 }, { itemId: 2 }],
  ])
  gameData.bagInfo.itemsById.delete(1)
  client.receive(ClubResultAnswer, { type: ClubResult.donated, clubName: '' })
  client.tick(5)
  expect(offer()).toEqual([3])
})

it('lists who did what, whatever the name, and shows the piece', () => {
  open(ClubJob.member)
  const entry = (operation: number, donateName: string) =>
    row(WareHouseEntry, {
      templateId: SPEAR,
      operation,
      donateName,
      donateTime: Date.UTC(2026, 2, 7, 1, 5) / MS.second,
    })
  client.receive(WareHouseHistoryAnswer, { operation: 0, entries: [entry(-1, '柳三更'), entry(0, '[0xff0000]沈')] })
  client.receive(WareHouseHistoryAnswer, { operation: 1, entries: [entry(1, '顾长风')] })
  client.tick(5)
  const records = client.texts.filter((text) => text.startsWith('[03-07')).map((text) => text.replace('\u2060', ''))
  const piece = gameData.templates.itemTemplateList.getItem(SPEAR)?.name ?? ''
  expect(records).toEqual(
    ['顾长风兑换了', '柳三更销毁了', '[0xff0000]沈捐献了'].map((deed) => `[03-07 09:05]  ${deed}${piece}`),
  )
  // The tappable area covers the words of the link.
  const { nodes } = client
  const first = nodes.findIndex((node) => node instanceof RichLabel && node.getString().startsWith('[03-07'))
  client.tap(nodes.slice(first).find(({ touch }) => touch) ?? client.scene)
  expect(client.sees(piece, '兑 换')).toEqual([piece])
})
