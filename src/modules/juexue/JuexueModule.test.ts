import { readFileSync } from 'node:fs'
import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import type { SelfPlayerInfo } from '../../data/player/SelfPlayerInfo'
import { GUIDECLICKTYPE } from '../../data/types/GuideClickType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import {
  JuexueAnswer,
  MeridianActiveRequest,
  MeridianBreachRequest,
  ZhaoshiActiveRequest,
  ZhaoshiUpdateRequest,
} from '../../net/juexue/juexueMessages'
import type { ScrollContainer } from '../../ui/scroll/ScrollContainer'
import { JuexueItem } from './JuexueItem'
import { JuexuePanel } from './JuexuePanel'
import { ZhaoshiItem } from './ZhaoshiItem'

const { xiulianView, zhaoshiView } = PANELTABTYPE
const PAGE = 240_203

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 60, yueliNum: 100 })
  app.descriptionTable.init(readFileSync('dist/content/res/data/descriptC.txt'))
})

interface Record {
  stage?: number
  progress?: number
  moves?: readonly number[]
  level?: number
  experience?: number
}
function learn(juexueId: number, { stage = 0, progress = 0, moves = [], level = 1, experience = 0 }: Record = {}) {
  const zhaoshi = moves.map((move) => ({ zhaoshi: move, level, count: experience }))
  client.receive(JuexueAnswer, { manuals: [{ juexueId, juexueExp: progress, juexueStage: stage, zhaoshi }] })
}
function open(data?: readonly number[], player: Partial<SelfPlayerInfo> = {}) {
  Object.assign(gameData.selfPlayerInfo, player)
  app.moduleManager.openModule(MODULETYPE.juexue, data)
  client.tick(2)
}
const shown = (...names: string[]) => names.filter((name) => client.nodes.some((node) => node.name === name))
const cards = () => client.nodes.filter((node) => node instanceof JuexueItem)
const card = (manual: number) => cards().find(({ groupId }) => groupId === manual) as JuexueItem
const moves = () => client.nodes.filter((node) => node instanceof ZhaoshiItem)
const isOpen = () => client.nodes.some((node) => node instanceof JuexuePanel)

it('opens a manual from the list and returns to the list when it closes', () => {
  learn(1)
  learn(2)
  open()
  expect(client.sees('招式', '修炼')).toEqual([])
  client.tap(card(2))
  expect(client.sees('暂未开启，敬请期待')).toHaveLength(1)
  expect(cards()).not.toEqual([])
  // An update from the server must not reopen the window.
  learn(2)
  client.tap(card(1))
  expect([cards(), client.sees('韦驮献杵：', '修炼')]).toEqual([[], ['韦驮献杵：', '修炼']])
  open([zhaoshiView, 5])
  expect(client.sees('韦驮献杵：')).toHaveLength(1)
  client.tapText('修炼')
  expect(client.sees('易筋经', '第一重 初学乍练')).toHaveLength(2)
  client.tapNamed('closeBtn')
  expect(client.sees('招式', '易筋经')).toEqual([])
  client.tapNamed('closeBtn')
  expect(isOpen()).toBe(false)
  // The selected manual is remembered.
  learn(5)
  open([zhaoshiView, 5, 2])
  expect(client.sees('正阳：')).toHaveLength(1)
  gameData.selfPlayerInfo.level = 19
  client.tapText('修炼')
  expect(client.sees('当前秘籍修炼条件不足！', '正阳：')).toHaveLength(2)
  app.layerManager.closeAllPanels()
  open([xiulianView], { level: 60 })
  expect(client.sees('九阳神功')).toHaveLength(1)
})

it('the arrows scroll the manuals and wrap around', () => {
  open()
  const offset = () => Math.round(-(cards()[0]?.getParent()?.x ?? Number.NaN))
  const offsets = ['rightArrowBtn', 'rightArrowBtn', 'leftArrowBtn', 'leftArrowBtn'].map((arrow) => {
    client.tapNamed(arrow)
    client.tapNamed(arrow)
    client.tick(12)
    return offset()
  })
  expect(offsets).toEqual([250, 0, 250, 0])

  // From a place between two manuals, the list continues to the last one.
  const list = client.named('listView__1') as ScrollContainer
  list.scrollBy(100)
  client.tapNamed('rightArrowBtn')
  client.tick(12)
  expect(offset()).toBe(250)
})

it('the arrows scroll the moves and hide at the ends', () => {
  open([zhaoshiView, 1])
  expect(shown('leftArrowBtn', 'rightArrowBtn')).toEqual(['rightArrowBtn'])
  for (let i = 0; i < 4; i++) {
    client.tapNamed('rightArrowBtn')
    client.tick(12)
  }
  expect(Math.round(moves()[0]?.getParent()?.x ?? 0)).toBe(-4 * 181)
  expect(shown('leftArrowBtn', 'rightArrowBtn')).toEqual(['leftArrowBtn'])
  app.layerManager.closeAllPanels()
  open([zhaoshiView, 2])
  expect([moves().length, shown('leftArrowBtn', 'rightArrowBtn')]).toEqual([4, []])
})

it('learns a move for pages, once or level by level', () => {
  learn(1)
  learn(2, { moves: [1] })
  open([zhaoshiView, 1])
  const pressed = () => {
    client.tapNamed('upBtn')
    client.tick(30)
    return [client.sent(ZhaoshiActiveRequest).length, client.sent(ZhaoshiUpdateRequest).length]
  }
  expect([client.textOf('needCountLabel'), pressed(), client.sees('领 悟', '材料不足')]).toEqual([
    '0/1',
    [0, 0],
    ['领 悟', '材料不足'],
  ])
  client.give(PAGE, { count: 2 })
  gameData.bagInfo.announce(gameData.eventTypes.common_bagItemsChange)
  expect([client.textOf('needCountLabel'), pressed()]).toEqual(['2/1', [1, 0]])
  learn(1, { moves: [1] })
  expect(shown('upBtn', 'hasActivedFlag')).toEqual(['hasActivedFlag'])
  app.eventBus.announce(gameData.eventTypes.guide_click_btn, GUIDECLICKTYPE.CLICK_LINGWU)
  expect(client.sent(ZhaoshiUpdateRequest)).toEqual([])

  app.layerManager.closeAllPanels()
  open([zhaoshiView, 2])
  expect([client.textOf('needCountLabel'), client.sees('升 级'), pressed()]).toEqual(['2/2', ['升 级'], [1, 1]])
  learn(2, { moves: [1], level: 5 })
  expect([client.sees('已满级'), pressed()]).toEqual([['已满级'], [1, 1]])
})

it('unlocks the first move of the fifth manual with a VIP level', () => {
  learn(5)
  open([zhaoshiView, 5], { vipLevel: 3 })
  expect([client.sees('成为VIP4'), shown('needCountLabel', 'expNode')]).toEqual([['成为VIP4'], []])
  client.tap(moves()[1] as ZhaoshiItem)
  expect(shown('upBtn', 'hasActivedFlag')).toEqual([])

  app.layerManager.closeAllPanels()
  open([zhaoshiView, 5], { vipLevel: 4 })
  expect([shown('upBtn'), client.textOf('getPathTxt'), client.textOf('curPropertyLabel')]).toEqual([[], '0', '+0'])
  const { effectParams, costItems } = gameData.templates.skillTemplateList.getSkill(7601) ?? {}
  const needed = Math.floor((costItems?.[3]?.[0]?.[0] ?? 0) / 100)
  learn(5, { moves: [1], level: 3, experience: 5099 })
  expect(needed).toBeGreaterThan(0)
  expect([client.textOf('getPathTxt'), client.textOf('nextPropertyLabel')]).toEqual([
    '3',
    `+${effectParams?.[3]?.[0]?.value}`,
  ])
  expect(client.sees(`50/${needed}`)).toHaveLength(1)
  learn(5, { moves: [1], level: 10 })
  expect(client.textOf('nextPropertyLabel')).toBe('已满级')
})

it.each([
  ['the first step', { stage: 0 }, '第一重 初学乍练', '20', MeridianActiveRequest],
  ['a step that is too expensive', { stage: 8 }, '第一重 初学乍练', '180', '阅历不足，终止修炼。'],
  ['a breakthrough without pages', { stage: 9 }, '第一重 初学乍练', '1', '材料不足'],
  ['a breakthrough', { stage: 19, progress: 50 }, '第二重 小窥门径', '2', MeridianBreachRequest],
  ['the highest stage', { stage: 50 }, '第六重 已然大成', '5', '当前已达最高境界。'],
])('cultivation: %s', (_, record, title, cost, outcome) => {
  if (outcome === MeridianBreachRequest) client.give(PAGE, { count: 2 })
  learn(1, record)
  open([xiulianView])
  const isBreakthrough = record.stage % 10 === 9
  expect([client.textOf('jingmaiTitle'), client.textOf(isBreakthrough ? 'breakNeedCount' : 'upNeedCount')]).toEqual([
    title,
    cost,
  ])
  expect(client.sees('25%')).toHaveLength('progress' in record ? 1 : 0)
  // A double tap sends one request.
  client.tapNamed(...(isBreakthrough ? ['breakBtn', 'breakBtn'] : ['xiulianBtn', 'xiulianBtn']))
  client.tick(30)
  if (typeof outcome === 'string') expect(client.sees(outcome)).toHaveLength(1)
  const sent = [client.sent(MeridianActiveRequest), client.sent(MeridianBreachRequest)].flat()
  expect(sent).toHaveLength(typeof outcome === 'string' ? 0 : 1)
})

it('counts the insight that auto-fight brings behind the window', () => {
  learn(1, { stage: 8 })
  open([xiulianView])
  gameData.selfPlayerInfo.updateXiLianFreeNum({ yueliNum: 180, freeNum: 0, unlockedIds: [], lcDay: 0 })
  client.tapNamed('xiulianBtn')
  expect(client.sent(MeridianActiveRequest)).toHaveLength(1)
})

it('shows the next stage next to the present one', () => {
  const valueAt = (stage: number) =>
    gameData.templates.xiulianTemplateList.getTempInfo(1, stage)?.propertyList[0]?.value
  learn(1)
  open([xiulianView])
  expect(client.sees('0', `${valueAt(1)}`)).toHaveLength(2)
  learn(1, { stage: 12 })
  expect(client.sees(`${valueAt(12)}`, `${(valueAt(13) ?? 0) - (valueAt(12) ?? 0)}`)).toHaveLength(2)
  learn(1, { stage: 50 })
  expect(client.nodes.filter(({ name }) => name === 'picJianTou')).toEqual([])
})
