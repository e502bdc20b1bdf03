import { beforeEach, describe, expect, test, vi } from 'vitest'
import { TestClient } from '../../../../test/client'
import { app, gameData } from '../../../core/app'
import type { GameEvent } from '../../../core/GameEvent'
import { BAGTYPE } from '../../../data/bag/BagType'
import { updateXiLianInfos, type XiLianPropertyInfo } from '../../../data/forge/XiLianPropertyInfo'
import { ItemInfo } from '../../../data/items/ItemInfo'
import { PropertyValueInfo } from '../../../data/items/PropertyValueInfo'
import { PlayerRoleInfo } from '../../../data/player/PlayerRoleInfo'
import type { SelfPlayerInfo } from '../../../data/player/SelfPlayerInfo'
import { EquipTemplateInfo } from '../../../data/tables/EquipTemplateInfo'
import { ItemTemplateInfo } from '../../../data/tables/ItemTemplateInfo'
import { fill, fillList, row } from '../../../data/tables/templateFile'
import { TriggerInfo } from '../../../data/triggers/TriggerInfo'
import { CATEGORYTYPE } from '../../../data/types/CategoryType'
import { COLORTYPE } from '../../../data/types/ColorType'
import { EVENTTYPE } from '../../../data/types/EventType'
import { BagMoveRequest, EquipWearRequest, ItemSellRequest, ItemUseRequest } from '../../../net/bag/bagMessages'
import {
  MarketBuyRequest,
  MarketListing,
  MarketQueryAnswer,
  MarketTakeDownRequest,
} from '../../../net/market/marketMessages'
import { HorseWearRequest, PartnerWearRequest } from '../../../net/upgrade/upgradeMessages'
import { ItemRecord } from '../../../net/wire/ItemRecord'
import type { EngineNode } from '../../../platform/engine/EngineNode'
import { BasePanel } from '../../panels/BasePanel'
import { ScrollContainer } from '../../scroll/ScrollContainer'
import { contrast, legibleColor } from '../../text/legibleColor'
import { EquipFacts } from './EquipFacts'
import { equipSections } from './equipSections'
import { TIPPLACE } from './itemActions'
import { isKnown } from './KnownItem'

const { WUQI, YIFU, HORSE_CLAW, PARTNER_MOE, EXP_DRUG, STONEATTACK, EXP_DAN_RATE } = CATEGORYTYPE
const SWORD = 1
const FINE_SWORD = 2
const ROBE = 3
const SADDLE = 4
const WINE = 5
const GEM = 6
const INCENSE = 7
const BELT = 8
const [LIFE, ATTACK, ATTACK_SHARE, CRITICAL_DAMAGE] = [1, 3, 10, 15]
const BAND = 0xe8cf97
const OWN_ID = 9
const OTHERS_ID = 8

let client: TestClient
let player: SelfPlayerInfo

beforeEach(async () => {
  client = await TestClient.inGame()
  const values = { roleId: OWN_ID, career: 2, level: 100, careerLevel: 1, vipLevel: 3, warehouseCapacity: 2 }
  player = Object.assign(gameData.selfPlayerInfo, values)
  const { templates } = gameData
  const base = { iconSheet: 1, effectParams: [3, 0, 2, 1, 0, 0, 0, 0] }
  const sword = { ...base, category: WUQI, quality: 5, career: 2, useLevel: 80, tradeFlags: 3, smelterExp: 10 }
  const gained = (id: number, value: number) => ({ id, value })
  fillList(templates.itemTemplateList, [
    row(EquipTemplateInfo, {
      ...{ ...sword, templateId: SWORD, name: '青锋', baseProperties: [gained(ATTACK, 100), gained(LIFE, 50)] },
      triggers: [new TriggerInfo({ type: 3, text: 'smelting', params: [901, 0, 0, 0] })],
    }),
    row(EquipTemplateInfo, { ...sword, templateId: FINE_SWORD, name: '龙渊', useLevel: 375, sellNotice: true }),
    row(EquipTemplateInfo, { ...base, templateId: ROBE, name: '羽衣', category: YIFU, career: 2 }),
    row(EquipTemplateInfo, { ...base, templateId: SADDLE, name: '马鞍', category: HORSE_CLAW }),
    row(EquipTemplateInfo, { ...base, templateId: BELT, name: '丝绦', category: PARTNER_MOE }),
    row(ItemTemplateInfo, {
      ...{ ...base, templateId: WINE, name: '竹叶青', category: EXP_DRUG, canuse: true, maxCount: 99, tradeFlags: 3 },
      ...{ dayLimitUse: [1, 5], exchangeIntegral: 40 },
    }),
    row(ItemTemplateInfo, { ...base, templateId: GEM, name: '红宝石', category: STONEATTACK, canHeCheng: true }),
    row(ItemTemplateInfo, { ...base, templateId: INCENSE, category: EXP_DAN_RATE, descriptionKey: 'incense' }),
  ])
  fill(templates.propertyTemplateList, [
    { id: LIFE, name: '生命' },
    { id: ATTACK, name: '攻击', scoreParam: 100 },
    { id: ATTACK_SHARE, name: '攻击加成', percentage: 1 },
    { id: CRITICAL_DAMAGE, name: '暴击伤害', percentage: 1 },
  ])
  const strengthened = [[], [], [gained(ATTACK, 20)]]
  fill(templates.strengthTemplateList, [{ strengthLevel: 7, propertyLst: strengthened }])
  fill(templates.stoneSlotTemplateList, [
    { category: WUQI, slotStages: { 1: 1, 2: 3, 3: 5 }, stoneCategory: STONEATTACK, needVipLv: 4 },
  ])
  fill(templates.stoneTemplateList, [
    { type: STONEATTACK, level: 2, propertyList: [gained(ATTACK, 30)], itemTemplateId: GEM },
  ])
  fill(templates.suitEquipTemplateList, [{ type: 1, category: YIFU, stage: 3, career: 2, suitName: '侠客·流云' }])
  fill(
    templates.suitLevelTemplateList,
    [2, 5].map((minimum) => ({
      ...{ suitType: 2, type: 1, stage: 3, minimum, maximum: 5 },
      propertyLst: [gained(LIFE, minimum * 100)],
    })),
  )
  fill(templates.playerLevelTemplateList, [{ level: 100, expRate: 3000 }])
})

let lastId = 100
function make(templateId: number, values: Partial<ItemInfo> = {}) {
  return ItemInfo.of(templateId, { id: ++lastId, count: 1, bagType: BAGTYPE.main, ...values })
}
function wear(item: ItemInfo, bagType: number = BAGTYPE.worn) {
  item.bagType = bagType
  gameData.bagInfo.bagLists[bagType]?.push(item)
  return item
}

function* nodes(node: EngineNode = app.layerManager.panelLayer): Generator<EngineNode> {
  yield node
  for (const child of node.children) yield* nodes(child)
}
const find = <T extends EngineNode>(kind: new (...values: never[]) => T) =>
  [...nodes()].filter((node): node is T => node instanceof kind)
/** Returns all lines of the open tip. */
const lines = () => client.texts.flatMap((text) => text.split('\n'))

test('names are readable on the golden band of their tip', () => {
  const { tipManager } = app
  for (const show of [
    () => tipManager.showItemTip(make(SWORD)),
    () => tipManager.showGoodsTip({ templateId: SWORD }),
    () => tipManager.showNeiDanTip(gameData.templates.itemTemplateList.getItem(SWORD), 1, 2),
  ]) {
    show()
    expect(contrast(client.findText('青锋')?.color ?? BAND, BAND)).toBeGreaterThan(4)
  }
})

test('tips with texts of any length fit on the screen', () => {
  const long = '行走江湖，一身好行头胜过十句狠话。'.repeat(100)
  vi.spyOn(app.descriptionTable, 'getDescription').mockReturnValue(long)
  const { tipManager } = app
  for (const show of [
    () => tipManager.showItemTip(make(SWORD)),
    () => tipManager.showGoodsTip({ templateId: SWORD }),
    () => tipManager.showNeiDanTip(gameData.templates.itemTemplateList.getItem(SWORD), 1, 2),
    () => tipManager.showTextTip(long),
  ]) {
    show()
    expect(find(BasePanel)[0]?.height).toBeLessThanOrEqual(gameData.screenHeight)
  }
})

describe('The tip of equipment', () => {
  /** Adds gems and re-rolled lines for the weapon that is worn. */
  function forge() {
    const { furnaceInfo, lookInfo } = gameData
    furnaceInfo.gemLevels.set(WUQI, new Map([[2, 2]]))
    const reRoll = (infos: Map<number, XiLianPropertyInfo>, value: number) => {
      const line = { lineIndex: 1, id: CRITICAL_DAMAGE, value, maxValue: 300, quality: 4, isLock: false }
      updateXiLianInfos(infos, [{ categoryId: WUQI, isOpenXiLian: true, lines: [line] }])
      return infos.get(WUQI)
    }
    reRoll(lookInfo.xiLianInfos, 200)
    lookInfo.viewedPlayer = Object.assign(new PlayerRoleInfo(), { vipLevel: 4 })
    lookInfo.gemLevels = new Map([[WUQI, new Map([[4, 2]])]])
    return reRoll(furnaceInfo.xiLianInfos, 250)
  }
  const rolled = { rollProperties: [new PropertyValueInfo(ATTACK_SHARE, 450)], isRollPropertyFromSystem: true }

  test('shows everything that makes a worn piece strong', () => {
    forge()
    const refined = [new PropertyValueInfo(ATTACK, 15)]
    app.tipManager.showItemTip(wear(make(SWORD, { ...rolled, qhLevel: 7, jiLianProperty: refined })))
    expect(lines()).toEqual(
      expect.arrayContaining([
        ...['青锋 +7', '攻击：100', '生命：50', '+20（强化）', '传奇属性', '攻击加成+4.5%'],
        ...['洗练属性', '暴击伤害+2.5%', '红宝石', '攻击+30', '未镶嵌', '未开启', '精炼属性', '攻击+15'],
      ]),
    )
    // 165 is the sum of base attack, refining, strengthening and the gem.
    expect(client.texts).toEqual(expect.arrayContaining(['100', '165']))
  })

  test('does not show gems and re-rolled lines of the worn piece for another one', () => {
    forge()
    wear(make(FINE_SWORD))
    app.tipManager.showItemTip(make(SWORD))
    const texts = lines()
    expect(texts.filter((line) => line.startsWith('未'))).toEqual(['未镶嵌', '未镶嵌', '未开启'])
    expect(texts).not.toContain('洗练属性')
    expect(texts).not.toContain('传奇属性')
  })

  test('shows the gems and re-rolled lines of another player', () => {
    forge()
    app.tipManager.showItemTip(make(SWORD), TIPPLACE.none, false)
    expect(lines().filter((line) => /未|红宝石|暴击伤害/.test(line))).toEqual([
      '暴击伤害+2%',
      '未镶嵌',
      '未镶嵌',
      '红宝石',
    ])
  })

  test('shows the best re-roll without the rolled lines', () => {
    app.tipManager.showItemTip(make(SWORD, { ...rolled, isXiLianMaxShow: true, xiLianPropertyInfo: forge() }))
    expect(lines()).toContain('暴击伤害+2.5%')
    expect(lines()).not.toContain('传奇属性')
  })

  test('counts the pieces of a suit', () => {
    const robe = wear(make(ROBE, { suitLv: 1 }))
    wear(make(ROBE, { suitLv: 1 }))
    app.tipManager.showItemTip(robe)
    expect(lines()).toEqual(expect.arrayContaining(['侠客·流云 2/5', '2件', '生命+200', '5件', '生命+500']))
    const { lookInfo } = gameData
    lookInfo.viewedPlayer = Object.assign(new PlayerRoleInfo(), { career: 2 })
    lookInfo.bodyEquips = [1, 2, 3].map(() => make(ROBE, { suitLv: 1 }))
    app.tipManager.showItemTip(lookInfo.bodyEquips[0], TIPPLACE.none, false)
    expect(lines()).toContain('侠客·流云 3/5')
  })

  test('is beside that of the worn piece, also for mounts', () => {
    const names = () => client.texts.filter((text) => ['青锋', '龙渊', '马鞍'].includes(text))
    app.tipManager.showCompareTip(make(SWORD))
    expect(names()).toEqual(['青锋'])
    wear(make(FINE_SWORD))
    app.tipManager.showCompareTip(make(SWORD))
    expect(names()).toEqual(['龙渊', '青锋'])
    expect(client.texts).toContain('巅峰5')
    wear(make(SADDLE), BAGTYPE.horseWorn)
    app.tipManager.showCompareTip(make(SADDLE))
    expect(names()).toEqual(['马鞍', '马鞍'])
  })

  test('scrolls, fits on the screen, and closes with a tap beside it', () => {
    const rollProperties = Array.from({ length: 30 }, () => new PropertyValueInfo(ATTACK, 5))
    app.tipManager.showItemTip(make(SWORD, { rollProperties }), TIPPLACE.bag)
    const [view] = find(ScrollContainer)
    if (!view) throw new Error('Nothing scrolls')
    expect(view.toWorld(0, view.height).y).toBeLessThan(gameData.screenHeight)
    client.drag(view, 0, 100)
    expect(view.getOffset()).toBeGreaterThan(90)
    client.tap(view)
    expect(client.texts).toContain('青锋')
    client.press(20, 700)
    client.tap(app.scene)
    expect(client.texts).toEqual([])
  })
})

test('rolled lines and pieces of suits are colored by their value', () => {
  const rollProperties = [CRITICAL_DAMAGE, ATTACK_SHARE, ATTACK].map((id) => new PropertyValueInfo(id, 5))
  const colorsOf = (item: ItemInfo, title: string) => {
    const sections = isKnown(item) ? equipSections(new EquipFacts(item, true)) : []
    return sections.find((section) => section.title.startsWith(title))?.lines.map((line) => line.slice(1, 9))
  }
  const { orangeStr, purpleStr, blueStr, greenStr, lightGray } = COLORTYPE
  const sword = make(SWORD, { rollProperties, isRollPropertyFromSystem: true })
  expect(colorsOf(sword, '传奇属性')).toEqual([orangeStr, purpleStr, blueStr])
  const robes = [1, 2].map(() => wear(make(ROBE, { suitLv: 1 })))
  expect(colorsOf(robes[0] ?? sword, '侠客')).toEqual([greenStr, `0x${lightGray.toString(16)}`])
})

describe('The tip of goods', () => {
  test.each([
    [2, '2/5'],
    [5, '5/5'],
    [7, '7/7'],
  ])('shows the daily limit after %i uses', (uses, text) => {
    gameData.bagInfo.updateDayLimtUse([{ type: 1, count: uses }])
    app.tipManager.showItemTip(make(WINE))
    const color = uses < 5 ? COLORTYPE.green : COLORTYPE.red
    expect(client.findText(text)?.color).toBe(legibleColor(color, COLORTYPE.grayBrown))
  })

  test('shows the experience at the own level', () => {
    vi.spyOn(app.descriptionTable, 'getDescription').mockReturnValue('得经验{0}')
    app.tipManager.showGoodsTip({ templateId: INCENSE })
    expect(lines()).toContain('得经验90')
  })

  test('does not open for unknown items, and keeps the open one', () => {
    app.tipManager.showGoodsTip({ templateId: WINE })
    app.tipManager.showGoodsTip({ templateId: 404 })
    app.tipManager.showItemTip(undefined)
    app.tipManager.showCompareTip(make(404))
    expect(client.texts).toContain('竹叶青')
  })

  test('asks how many pieces to take from the guild', () => {
    const asked: unknown[] = []
    app.eventBus.addEventListener(EVENTTYPE.tipsClickExchangeBtn, ({ data }) => asked.push(data), asked)
    const give = (score: number, ...keys: string[]) => {
      gameData.clubInfo.wareHouseScore = score
      const item = make(WINE)
      app.tipManager.showItemTip(item, TIPPLACE.guildWarehouse)
      if (keys.length) client.tapText('1', ...keys, '确定')
      client.tapText('兑 换')
      return item.id
    }
    const ids = [give(20), give(1000, '7'), give(1000, '7', '7'), give(1000, '7', '7', '删除', '删除')]
    expect(asked).toEqual(ids.map((id, i) => [id, [1, 7, 25, 1][i]]))
  })

  test('shows the total price of pieces from the guild warehouse', () => {
    gameData.clubInfo.wareHouseScore = 1000
    app.tipManager.showItemTip(make(WINE), TIPPLACE.guildWarehouse)
    client.tapNamed('addBtn')
    expect(client.sees('2', '80')).toEqual(['2', '80'])
    client.tapNamed('numBg')
    client.tapText('7')
    expect(client.sees('280')).toEqual(['280'])
  })
})

describe('Beside the tip', () => {
  const { bag, warehouse, bagBesideWarehouse, guildDonation } = TIPPLACE
  const buttons = () => client.texts.filter((text) => /^.{1,2} .$|^下架$|^购买$/.test(text))

  test.each<[name: string, templateId: number, values: Partial<ItemInfo>, texts: string[]]>([
    ['a stack', WINE, { count: 3 }, ['使 用', '上 架', '拆 分', '出 售']],
    ['a single bound one', WINE, { isBound: true }, ['使 用', '出 售']],
    ['a gem', GEM, {}, ['镶 嵌', '合 成']],
    ['a weapon', SWORD, { starCount: 1 }, ['装 备', '上 架', '熔 炼', '出 售']],
    ['a precious weapon', SWORD, { starCount: 2 }, ['装 备', '上 架', '出 售']],
    ['equipment of a mount', SADDLE, {}, ['装 备']],
    ['an item without any use', INCENSE, {}, []],
  ])('are the right actions for %s', (_, templateId, values, texts) => {
    app.tipManager.showItemTip(make(templateId, values), bag)
    expect(buttons()).toEqual(texts)
  })

  test('items can be used, worn, moved and sold, and the tip closes', () => {
    const act = (templateId: number, place: number, text: string) => {
      const item = make(templateId)
      app.tipManager.showItemTip(item, place)
      client.tapText(text)
      expect(client.texts).toEqual([])
      client.seconds(0.5)
      return item.id
    }
    const used = act(WINE, bag, '使 用')
    expect(client.sent(ItemUseRequest)).toEqual([{ itemId: used, bagType: BAGTYPE.main, count: 1 }])
    const worn = act(SWORD, bag, '装 备')
    expect(client.sent(EquipWearRequest)).toEqual([{ itemId: worn, bagType: BAGTYPE.main }])
    const saddled = act(SADDLE, bag, '装 备')
    expect(client.sent(HorseWearRequest)).toEqual([{ itemId: saddled }])
    const girded = act(BELT, bag, '装 备')
    expect(client.sent(PartnerWearRequest)).toEqual([{ itemId: girded }])
    const sold = act(SWORD, bag, '出 售')
    expect(client.sent(ItemSellRequest)).toMatchObject([{ items: [{ id: sold }] }])
    const moved = [act(WINE, warehouse, '取 出'), act(WINE, bagBesideWarehouse, '放 入')]
    expect(client.sent(BagMoveRequest)).toMatchObject([
      { toBagType: BAGTYPE.main, itemIds: [moved[0]] },
      { toBagType: BAGTYPE.warehouse, itemIds: [moved[1]] },
    ])
  })

  test.each([
    [bag, BAGTYPE.main, '拆 分', '背包空间不足'],
    [warehouse, BAGTYPE.main, '取 出', '背包空间不足'],
    [bagBesideWarehouse, BAGTYPE.warehouse, '放 入', '仓库空间不足'],
  ])('an action in place %i is refused if bag %i is full', (place, full, text, answer) => {
    gameData.bagInfo.bagLists[full].push(make(WINE), make(WINE))
    app.tipManager.showItemTip(make(WINE, { count: 2 }), place)
    client.tapText(text)
    client.tick()
    expect(client.texts).toEqual([answer])
    expect(client.sent(BagMoveRequest)).toEqual([])
  })

  test('some actions pass the item on to other windows', () => {
    const announced: unknown[] = []
    const tell = ({ type, data }: GameEvent) => announced.push([type, data])
    const { common_itemDragPanel, common_showMarketSellPanel, tipsClickDonateBtn } = EVENTTYPE
    for (const type of [common_itemDragPanel, common_showMarketSellPanel, tipsClickDonateBtn]) {
      app.eventBus.addEventListener(type, tell, announced)
    }
    app.triggerDispatcher.registerHandler(3, ({ text }) => announced.push(text))
    const wine = make(WINE, { count: 2 })
    const sword = make(SWORD)
    for (const [item, place, text] of [
      [wine, bag, '拆 分'],
      [wine, bag, '上 架'],
      [sword, bag, '熔 炼'],
      [sword, guildDonation, '捐 献'],
    ] as const) {
      app.tipManager.showItemTip(item, place)
      client.tapText(text)
    }
    expect(announced).toEqual([
      [common_itemDragPanel, [wine, 0]],
      [common_showMarketSellPanel, [wine, '上架']],
      'smelting',
      [tipsClickDonateBtn, sword.id],
    ])
  })

  test('a valuable item is sold only after a confirmation', () => {
    app.tipManager.showItemTip(make(FINE_SWORD), bag)
    client.tapText('出 售', '取 消')
    expect(client.sent(ItemSellRequest)).toEqual([])
    client.tapText('出 售', '确 认')
    expect(client.sent(ItemSellRequest)).toHaveLength(1)
    expect(client.texts).toEqual([])
  })

  test('a piece that was put on since the tip opened is not taken off', () => {
    const sword = make(SWORD)
    app.tipManager.showItemTip(sword, bag)
    wear(sword)
    client.tapText('装 备')
    expect([client.sent(EquipWearRequest), client.texts]).toEqual([[], []])
  })

  test('an action does nothing if the item no longer exists', () => {
    const wine = make(WINE)
    app.tipManager.showItemTip(wine, bag)
    wine.dispose()
    client.tapText('出 售')
    expect(client.sent(ItemSellRequest)).toEqual([])
    expect(client.texts).toEqual([])
  })
})

describe('On the market', () => {
  function offer(values: { roleId?: number; hasPassword?: number } = {}) {
    const item = row(ItemRecord, { templateId: WINE, count: 1 })
    const listing = row(MarketListing, { id: 70, roleId: OTHERS_ID, amount: 1, price: 60, hasPassword: 2, item })
    client.receive(MarketQueryAnswer, { mode: 1, listings: [{ ...listing, ...values }] })
    app.tipManager.showMarketBuyTip(gameData.marketInfo.goodsList[0]?.itemInfo)
  }

  test('an offer is bought, if necessary with its password', () => {
    player.moneyInfo.yb = 60
    offer()
    expect(client.texts).toContain('60')
    client.tapText('购 买')
    client.seconds(0.5)
    offer({ hasPassword: 1 })
    client.tapText('购 买')
    expect(client.texts.join()).toContain('请输入卖家设置的密码')
    client.tapText(...'012345', '确定')
    expect(client.sent(MarketBuyRequest).map(({ password }) => password)).toEqual(['', '012345'])
  })

  test.each<[name: string, offer: { roleId?: number; hasPassword?: number }, keys: string, answer: string]>([
    ['the own offer', { roleId: OWN_ID }, '', '该物品属于你，不能购买'],
    ['half a password', { hasPassword: 1 }, '123', '请输入6位数字密码'],
    ['no money', {}, '', '充值'],
  ])('a purchase is refused: %s', (_, values, keys, answer) => {
    offer(values)
    client.tapText('购 买', ...keys, ...(keys ? ['确定'] : []))
    client.tick()
    expect(lines().join()).toContain(answer)
    expect(client.sent(MarketBuyRequest)).toEqual([])
  })

  test('an own offer can be taken back', () => {
    const item = make(WINE)
    app.tipManager.showMarketTakeOffTip(item)
    client.tapText('下 架')
    expect(client.sent(MarketTakeDownRequest)).toEqual([{ id: item.id }])
  })
})
