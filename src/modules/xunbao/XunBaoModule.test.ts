import { beforeEach, describe, expect, it, vi } from 'vitest'
import { patternId } from '../../../content/tables/goods'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { SECONDS } from '../../core/utils/times'
import { BAGTYPE } from '../../data/bag/BagType'
import { LONGWENTYPE, LongWenItemInfo } from '../../data/forge/LongWenItemInfo'
import { COPYTYPE } from '../../data/types/CopyType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { HUNTTYPE } from '../../data/vip/TreasureHuntInfo'
import { BagMoveRequest } from '../../net/bag/bagMessages'
import {
  EquipmentFindsAnswer,
  EquipmentHuntRequest,
  HuntRecordsAnswer,
  HuntScoreAnswer,
  PatternFindsAnswer,
  PatternHuntRequest,
} from '../../net/vip/huntMessages'
import { ItemGrid } from '../../ui/grids/ItemGrid'
import { RichLabel } from '../../ui/text/RichLabel'
import { JiPinXunBaoAwardPanel } from './JiPinXunBaoAwardPanel'
import { JpxbWarehousePanel } from './JpxbWarehousePanel'
import { LongWenCollectItem } from './LongWenCollectItem'
import { LongWenCollectPanel } from './LongWenCollectPanel'
import { XunBaoModulePanel } from './XunBaoModulePanel'

const { jpxbPanelTab: EQUIPMENT, lwxbPanelTab: PATTERNS, socrePanelTab: SHOP } = PANELTABTYPE
const EQUIPMENT_TOKEN = 181_001
const PATTERN_TOKEN = 181_100
const STONE = 210_001
const { pattern } = LONGWENTYPE
const ONE = { templateId: patternId(1, 5), level: 1, count: 1 }
const FULL = { [EQUIPMENT]: '你的仓库满了，请先前往整理！', [PATTERNS]: '你的龙纹背包已满，请先前往整理！' }

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 300, warehouseCapacity: 80 })
  setFreeIn(SECONDS.day)
})

const open = (...tabs: number[]) => client.open(MODULETYPE.xunBao, ...tabs)
function setFreeIn(seconds: number) {
  const { furnaceInfo, serverTime } = gameData
  furnaceInfo.longWenTime = serverTime.getServerTimeSec() - SECONDS.day + seconds
}
function hold(token: number, count: number) {
  if (count) client.give(token, { count })
}
function fill(tab: number, count: number) {
  if (tab === EQUIPMENT) for (let id = 1; id <= count; id++) client.give(STONE, { id, bagType: BAGTYPE.treasure })
  else for (let i = 0; i < count; i++) gameData.furnaceInfo.longWenBagItemLst.push(LongWenItemInfo.of(pattern, ONE))
}
const draws = () => [...client.sent(EquipmentHuntRequest), ...client.sent(PatternHuntRequest)].map(({ count }) => count)

describe('the window', () => {
  it('loads its own background first, and no pictures of the other hunt', () => {
    const loaded = vi.spyOn(app.loadManager, 'loadImage')
    open(PATTERNS)
    const pictures = loaded.mock.calls.map(([path]) => path.split('/').at(-1))
    const captions = pictures.filter((name) => /^(free)?xunBao/i.test(name ?? ''))
    expect(captions).toEqual(['freeXunBao.png', 'xunBaoTen.png'])
    expect(pictures.indexOf('jpxbBg1.jpg')).toBeLessThan(pictures.indexOf('freeXunBao.png'))
  })

  it.each([
    ['equipment if there are tokens for it, even if patterns are free', 300, 1, 0, -1, EQUIPMENT],
    ['equipment without any token', 300, 0, 0, SECONDS.day, EQUIPMENT],
    ['patterns if only they have tokens', 300, 0, 1, SECONDS.day, PATTERNS],
    ['patterns if only they are free', 300, 0, 0, -1, PATTERNS],
    ['equipment in the second in which patterns become free', 300, 0, 0, 0, EQUIPMENT],
    ['patterns for beginners', 149, 1, 0, SECONDS.day, PATTERNS],
  ])('opens %s', (_, level, equipmentTokens, patternTokens, freeIn, tab) => {
    gameData.selfPlayerInfo.level = level
    hold(EQUIPMENT_TOKEN, equipmentTokens)
    hold(PATTERN_TOKEN, patternTokens)
    setFreeIn(freeIn)
    app.moduleManager.openModule(MODULETYPE.xunBao)
    const [window, ...others] = client.nodes.filter((node) => node instanceof XunBaoModulePanel)
    expect([window?.getCurrentTabPanel()?.tabId, others]).toEqual([tab, []])
    open(SHOP)
    expect(client.nodes.filter((node) => node instanceof XunBaoModulePanel)).toEqual([window])
    expect(window?.getCurrentTabPanel()?.tabId).toBe(SHOP)
  })
})

describe('a draw', () => {
  it.each([
    [EQUIPMENT, 'onceBtn', 199],
    [EQUIPMENT, 'tenBtn', 190],
    [EQUIPMENT, 'ftenBtn', 150],
    [PATTERNS, 'onceBtn', 199],
    [PATTERNS, 'tenBtn', 190],
  ])('in tab %i with %s needs room next to %i finds', (tab, button, most) => {
    hold(tab === EQUIPMENT ? EQUIPMENT_TOKEN : PATTERN_TOKEN, 50)
    fill(tab, most + 1)
    open(tab)
    client.tapNamed(button)
    expect([client.sees(FULL[tab] ?? '').length, draws()]).toEqual([1, []])
    client.tapNamed('btn2')
    gameData.bagInfo.bagLists[BAGTYPE.treasure].pop()
    gameData.furnaceInfo.longWenBagItemLst.pop()
    client.tapNamed(button)
    expect(draws()).toHaveLength(1)
  })

  it('is free once a day, without tokens and ingots', () => {
    setFreeIn(3)
    open(PATTERNS)
    expect(client.textOf('daojishi')).toBe('00分03秒')
    expect(client.textsAfter(() => client.tapNamed('onceBtn'), '元宝不足')).toHaveLength(1)
    client.seconds(3)
    client.tapNamed('onceBtn')
    expect(draws()).toEqual([1])
    setFreeIn(SECONDS.day)
    client.tick()
    expect(client.textOf('daojishi')).toBe('24时')
  })

  it('offers to buy missing tokens, and does nothing if the player can no longer pay', () => {
    const { moneyInfo } = gameData.selfPlayerInfo
    moneyInfo.yb = 120
    hold(EQUIPMENT_TOKEN, 4)
    open(EQUIPMENT)
    client.tapNamed('tenBtn')
    const question = '当前道具装备寻宝令不足\n是否花费120元宝立即补充6个?'
    expect(client.sees(question)).toHaveLength(1)
    moneyInfo.yb = 119
    expect(client.textsAfter(() => client.tapNamed('btn1'), '元宝不足')).toHaveLength(1)
    expect(draws()).toEqual([])
  })
})

it('lists finds of other players in this hunt and removes the oldest', () => {
  const report = (roleName: string, time: number) => ({ roleName, templateId: STONE, count: 1, time })
  const tell = (kind: number, ...records: ReturnType<typeof report>[]) => {
    client.receive(HuntRecordsAnswer, { kind, records })
    client.tick(20)
  }
  const lines = () => client.texts.flatMap((text) => /\[(.*)\]通过寻宝获得洗炼石/.exec(text)?.[1] ?? [])
  open(EQUIPMENT)
  tell(HUNTTYPE.equipment, report('[0xff0000]柳三更', 2), report('顾长风', 1))
  tell(HUNTTYPE.patterns, report('叶孤鸿', 3))
  expect(lines().map((name) => name.replace(/\u2060/g, ''))).toEqual(['顾长风', '[0xff0000]柳三更'])
  // The other hunt has its own list and record numbers.
  open(PATTERNS)
  tell(HUNTTYPE.patterns, report('苏晚晴', 4))
  expect(lines()).toEqual(['苏晚晴'])
  tell(HUNTTYPE.patterns, ...Array.from({ length: 30 }, (_, i) => report(`${30 - i}`, 5 + i)))
  expect(lines()).toEqual(Array.from({ length: 30 }, (_, i) => `${i + 1}`))
  const texts = client.nodes.filter((node) => node instanceof RichLabel && node.getString().includes('通过寻宝获得'))
  expect(new Set(texts.map(({ y }) => y)).size).toBe(30)
  open(EQUIPMENT)
  expect(lines()).toHaveLength(2)
})

describe('finds', () => {
  const find = (templateId: number) => ({ templateId, count: 1, isBound: false })
  const panels = () => client.nodes.filter((node) => node instanceof JiPinXunBaoAwardPanel)
  const findPatterns = (count: number) =>
    client.receive(PatternFindsAnswer, { finds: Array.from({ length: count }, () => find(patternId(1, 5))) })

  it('show the gained points and are replaced by the next ones', () => {
    client.receive(HuntScoreAnswer, { score: 70 })
    const finds = [{ ...find(STONE), rollProperties: [] }]
    client.receive(EquipmentFindsAnswer, { finds, isShown: true })
    client.tick()
    expect(client.textOf('scoreLabel')).toBe('0')
    client.receive(HuntScoreAnswer, { score: 80 })
    client.seconds(1)
    expect(client.textOf('scoreLabel')).toBe('10')
    const [panel] = panels()
    findPatterns(10)
    client.tick(5)
    expect([panels(), client.sees('再寻十次').length]).toEqual([[panel], 1])
    client.tapNamed('outBtn')
    expect(panels()).toEqual([])
  })

  it.each([
    [10, 8, 0, [], [10]],
    [10, 7, 1200, ['是否花费1200元宝购买8个龙纹寻宝令?'], []],
    [10, 7, 1199, ['元宝不足'], []],
    [9, 10, 0, [], []],
  ])('of %i patterns, with %i tokens and %i ingots, lead to %j and draws %j', (count, tokens, ingots, texts, sent) => {
    hold(PATTERN_TOKEN, tokens)
    gameData.selfPlayerInfo.moneyInfo.yb = ingots
    findPatterns(count)
    client.tick()
    expect(client.textsAfter(() => client.tapNamed('againBtn'), ...texts)).toEqual(texts)
    expect(draws()).toEqual(sent)
  })

  it('a double tap pays for one more draw, even if its finds arrive between the taps', () => {
    hold(PATTERN_TOKEN, 50)
    findPatterns(10)
    client.seconds(1)
    client.doubleTap(client.named('againBtn'), () => findPatterns(10))
    expect(draws()).toEqual([10])
  })
})

describe('the warehouse', () => {
  const takeAll = () => client.tapText('一键取出')

  it('gives as many items as the bag has room for', () => {
    new JpxbWarehousePanel().show()
    expect(client.textsAfter(takeAll, '快去寻宝获得物品吧!')).toHaveLength(1)
    fill(EQUIPMENT, 7)
    gameData.selfPlayerInfo.warehouseCapacity = 0
    expect(client.textsAfter(takeAll, '背包空间不足!')).toHaveLength(1)
    gameData.selfPlayerInfo.warehouseCapacity = 3
    takeAll()
    const fromBagType = BAGTYPE.treasure
    const toBagType = BAGTYPE.main
    expect(client.sent(BagMoveRequest)).toEqual([{ fromBagType, toBagType, itemIds: [1, 2, 3] }])
  })

  it('has a cell per index, whatever the ids of the items', () => {
    fill(EQUIPMENT, 7)
    new JpxbWarehousePanel().show()
    client.tick(5)
    const cells = () => client.nodes.filter((node) => node instanceof ItemGrid)
    const held = () => cells().flatMap((cell) => cell.getItemInfo()?.id ?? [])
    const places = new Set(cells().map(({ x, y }) => `${x} ${y}`))
    expect([held(), places.size]).toEqual([[1, 2, 3, 4, 5, 6, 7], cells().length])
    gameData.bagInfo.bagLists[BAGTYPE.treasure].shift()
    gameData.bagInfo.markCountsChanged()
    client.seconds(1)
    expect(held()).toEqual([2, 3, 4, 5, 6, 7])
  })

  it('stays where the player has scrolled to while the bags change', () => {
    const panel = new JpxbWarehousePanel()
    panel.show()
    const list = panel.getChildByName('itemListView__1')
    list.scrollBy(300)
    gameData.bagInfo.markCountsChanged()
    client.seconds(1)
    expect(list.getOffset()).toBe(300)
  })
})

it.each([
  [0, 1],
  [1, 1],
  [9, 1],
  [17, 2],
  [25, 3],
  [99, 4],
])('at stage %i of the tower, shows the patterns of %i tiers', (stage, tiers) => {
  const maxMissionId = stage && COPYTYPE.COPY_LONG_WEN_FIRST_MISSION_ID + stage - 1
  gameData.vipInfo.getCopyInfo(COPYTYPE.COPY_LONG_WEN).maxMissionId = maxMissionId
  new LongWenCollectPanel().show()
  client.tick(5)
  expect(client.nodes.filter((node) => node instanceof LongWenCollectItem)).toHaveLength(tiers)
})
