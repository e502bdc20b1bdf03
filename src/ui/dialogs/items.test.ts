import { beforeEach, describe, expect, test, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { ItemInfo } from '../../data/items/ItemInfo'
import type { SelfPlayerInfo } from '../../data/player/SelfPlayerInfo'
import { ItemTemplateInfo } from '../../data/tables/ItemTemplateInfo'
import { TaskTemplateInfo } from '../../data/tables/TaskTemplateInfo'
import { TouxianTemplateInfo } from '../../data/tables/TouxianTemplateInfo'
import { fillList, row } from '../../data/tables/templateFile'
import { MONEYTYPE } from '../../data/types/MoneyType'
import { TASKTYPE } from '../../data/types/TaskType'
import { ClubApplyLimitRequest } from '../../net/club/clubMessages'
import { ShopBuyRequest } from '../../net/counters/statMessages'
import {
  MarketMySellsRequest,
  MarketSellNumAnswer,
  MarketSellNumRequest,
  MarketSellRequest,
} from '../../net/market/marketMessages'
import type { EngineNode } from '../../platform/engine/EngineNode'
import { NxNode } from '../display/NxNode'
import type { BasePanel } from '../panels/BasePanel'
import type { RichLabel } from '../text/RichLabel'
import { AwardZhanChangPanel } from './AwardZhanChangPanel'
import { BuyNumberPanel, type BuyOffer } from './BuyNumberPanel'
import { CountElectPanel, type RecoverOffer, type RecoverRequest } from './CountElectPanel'
import { MarketSellItemPanelII } from './MarketSellItemPanelII'
import { NumberBoardPanel } from './NumberBoardPanel'
import { NumberInputView } from './NumberInputView'
import { NumberPanelOld } from './NumberPanelOld'
import { NumSettingPanel } from './NumSettingPanel'
import { PasswordNumberTipsView } from './PasswordNumberTipsView'
import { TaskAwardPanel } from './TaskAwardPanel'
import { TaskAwardView } from './TaskAwardView'

const WINE = 4
let client: TestClient
let player: SelfPlayerInfo

beforeEach(async () => {
  client = await TestClient.inGame({ level: 60 })
  player = gameData.selfPlayerInfo
  fillList(gameData.templates.itemTemplateList, [row(ItemTemplateInfo, { templateId: WINE, iconSheet: 1, name: '酒' })])
})

function open<T extends BasePanel>(panel: T) {
  app.layerManager.addPanel(panel)
  client.tick()
  return panel
}
/** Returns a widget at any depth below a node, or the node itself if there is none. */
function named(node: EngineNode, name: string): EngineNode {
  const found = node.children.find((child) => child.name === name)
  if (found) return found
  for (const child of node.children) {
    const inner = named(child, name)
    if (inner !== child) return inner
  }
  return node
}
/** Returns the thumb of a slider, the only part of its bar that takes touches. */
function thumb(panel: EngineNode) {
  const [bar] = named(panel, 'bar').children
  return bar?.children.find(({ touch }) => touch) ?? panel
}
const openPanels = () => app.layerManager.panelLayer.children.length

describe('Numbers', () => {
  test.each<[maximum: number, value: number, keys: string[], reports: number[]]>([
    [50, 4, ['9'], [9]],
    [50, 4, ['8', '9'], [8, 50]],
    [50, 49, ['删除', '删除'], [1]],
    [5, 3, ['7'], [5]],
    [5, 3, ['0'], [0]],
  ])('up to %i, starting at %i, become after the keys %j: %j', (maximum, value, keys, reports) => {
    const onChange = vi.fn()
    const view = new NumberInputView({ minimum: 1, maximum, value, onChange })
    view.setPosition(500, 100)
    app.layerManager.topLayer.addChild(view)
    client.tap(view.getChildByName('numBoard'))
    client.tapText(...keys)
    expect(onChange.mock.calls.flat()).toEqual(reports)
    view.dispose()
    expect(openPanels()).toBe(0)
  })

  test.each([
    [540, 640],
    [540, 340],
    [0, 10],
    [1064, 360],
  ])('the keys for a field at (%i, %i) are on the screen and do not cover the field', (x, y) => {
    const field = client.show(new NxNode(), x, y)
    field.setContentSize(216, 50)
    for (const keys of [new NumberBoardPanel(), new PasswordNumberTipsView(() => {})]) {
      keys.openAt(field)
      expect(keys.x >= 0 && keys.x + keys.width <= 1280 && keys.y >= 0 && keys.y + keys.height <= 720).toBe(true)
      const isBeside = keys.x >= x + 216 || keys.x + keys.width <= x || keys.y >= y + 50 || keys.y + keys.height <= y
      expect(isBeside).toBe(true)
      keys.dispose()
    }
  })

  test('after the delete key, the next digit starts a new number', () => {
    const view = client.show(new NumberInputView({ minimum: 1, maximum: 50, value: 12 }))
    view.openKeys()
    client.tapText('删除', '7')
    expect(view.getChildByName('numLabel').getString()).toBe('7')
  })

  test('a password has six digits, is shown as stars and is dropped by a tap beside the keys', () => {
    const onResult = vi.fn()
    open(new PasswordNumberTipsView(onResult))
    client.tapText('删除', '1', '2', '3', '4', '5', '6', '7')
    expect(client.texts).toContain('******')
    client.tap(new NxNode())
    expect(onResult).not.toHaveBeenCalled()
    expect(openPanels()).toBe(0)
    open(new PasswordNumberTipsView(onResult))
    client.tapText('1', '2', '3', '确定')
    expect(onResult).toHaveBeenCalledExactlyOnceWith('123')
  })

  test('sends the limits for joining a guild', () => {
    const panel = open(new NumSettingPanel(45, 7))
    client.tap(panel.getChildByName('highBoard'))
    client.tapText('9', '9', '9', '9', '确定')
    client.tap(panel.getChildByName('lowMinusBtn'))
    client.tap(panel.getChildByName('okBtn'))
    expect(client.sent(ClubApplyLimitRequest)).toEqual([{ applyMinLevel: 999, minFight: 6 }])
    client.tap(open(new NumSettingPanel(45, 7)).getChildByName('cancelBtn'))
    expect([openPanels(), client.sent(ClubApplyLimitRequest).length]).toEqual([0, 1])
  })
})

describe('Buying some pieces', () => {
  const itemTemp = Object.assign(new ItemTemplateInfo(), { name: '酒', iconSheet: 1, effectParams: [] })
  const counts = { itemTemp, initCount: 1, canBuyCount: 20, groupCount: 1 }
  const offer = (values: Partial<BuyOffer> = {}) =>
    open(new BuyNumberPanel({ ...counts, shopItemId: 30, price: 6250, payType: MONEYTYPE.yb, ...values }))
  const count = (panel: BuyNumberPanel | NumberPanelOld) => panel.getChildByName('countLabel').getString()

  test('sends the count that was typed', () => {
    player.moneyInfo.yb = 1_000_000
    const panel = offer()
    const shown = ['5', '3', '删除', '删除', '删除', '4'].map((key) => {
      client.tapText(key)
      return count(panel)
    })
    expect(shown).toEqual(['5', '20', '2', '0', '0', '4'])
    expect(client.texts).toContain('2.5万')
    client.tapText('购 买')
    expect(client.sent(ShopBuyRequest)).toEqual([{ shopItemId: 30, count: 4 }])
    expect(openPanels()).toBe(0)
  })

  test.each([
    ['ingots', MONEYTYPE.yb, '确 认'],
    ['copper', MONEYTYPE.tongBi, '铜币不足'],
    ['chivalry', MONEYTYPE.xyValue, '侠义值不足'],
  ])('says when there is not enough: %s', (_, payType, answer) => {
    offer({ payType })
    client.tapText('购 买')
    client.tick()
    expect(client.texts).toContain(answer)
    expect(client.sent(ShopBuyRequest)).toEqual([])
  })

  test('requires the VIP level', () => {
    const panel = offer({ maxCount: 999, needVipLv: 3 })
    client.tapText('5', '购 买')
    expect(count(panel)).toBe('0')
    expect(client.texts).toContain('当前限购0')
  })

  test.each([
    ['pays with them', 0, MONEYTYPE.bindYb],
    ['still pays with ingots if nothing else is accepted', MONEYTYPE.yb, MONEYTYPE.yb],
  ])('choosing bound ingots %s', (_, payMode, paid) => {
    const onConfirm = vi.fn()
    const panel = open(new NumberPanelOld({ ...counts, payMode, onConfirm }))
    for (let tap = 0; tap < 2; tap++) client.tap(panel.getChildByName('checkBox2'))
    const boxes = (['checkBox1', 'checkBox2'] as const).map((name) => panel.getChildByName(name).getSelectState())
    expect(boxes).toEqual([paid === MONEYTYPE.yb, paid === MONEYTYPE.bindYb])
    client.tapText('7', '购 买')
    expect(onConfirm).toHaveBeenCalledExactlyOnceWith(7, paid)
  })
})

describe('An offer on the market', () => {
  function sell(count: number, vipLevel = 0) {
    player.vipLevel = vipLevel
    const panel = open(new MarketSellItemPanelII(ItemInfo.of(WINE, { id: 9, count, bagType: 1 }), '上架'))
    expect(client.sent(MarketSellNumRequest)).toHaveLength(1)
    client.receive(MarketSellNumAnswer, { count: 2 })
    return panel
  }
  const typePrice = (panel: MarketSellItemPanelII, ...keys: string[]) => {
    client.tap(panel.getChildByName('countBg2'))
    client.tapText(...keys, '确定')
  }
  const prices = (panel: MarketSellItemPanelII) =>
    (['allPriceLabel', 'onePriceLabel'] as const).map((name) => panel.getChildByName(name).getString())

  test('has a total price and a price per piece', () => {
    const panel = sell(3)
    expect(prices(panel)).toEqual(['输入物品总价', '0'])
    typePrice(panel, '5', '0', '0')
    typePrice(panel, '1')
    expect(prices(panel)).toEqual(['2', '2'])
    typePrice(panel, '1', '0', '0', '0', '0', '0')
    expect(prices(panel)).toEqual(['99999', '99999'])
    expect(client.texts).toContain('价格不能高于99999元宝')
    typePrice(panel, '1', '0', '0')
    client.drag(thumb(panel), 1000, 0)
    expect(prices(panel)).toEqual(['100', '34'])
    client.tapText('上 架')
    expect(client.sent(MarketSellRequest)).toEqual([{ itemId: 9, count: 3, bagType: 1, price: 100, password: '' }])
    // The player is told about the success when this list has arrived.
    expect(client.sent(MarketMySellsRequest)).toHaveLength(1)
  })

  test.each([
    { typed: '123', password: '', taps: ['上 架'] },
    { typed: '123456', password: '123456', taps: ['上 架', '确 认'] },
  ])('has the password "$password" if a player with VIP 4 types $typed', ({ typed, password, taps }) => {
    typePrice(sell(1, 4), '9')
    client.tapText('交易密码', ...typed, '确定', ...taps)
    expect(client.sent(MarketSellRequest)).toMatchObject([{ price: 9, password }])
  })

  test.each<[answer: string, count: number, hasPrice: boolean]>([
    ['请输入价格', 2, false],
    ['同一时间最多只能上架8单', 8, true],
  ])('is refused: %s', (answer, offers, hasPrice) => {
    const panel = sell(1)
    client.receive(MarketSellNumAnswer, { count: offers })
    const slots = named(panel, 'slots').children[0] as RichLabel
    expect(slots.getString()).toBe(`(剩余${8 - offers}格)`)
    if (hasPrice) typePrice(panel, '9')
    client.tapText('交易密码', '上 架')
    client.tick()
    expect(client.texts).toEqual(expect.arrayContaining(['成为VIP4可使用密码交易功能', answer]))
    expect(client.sent(MarketSellRequest)).toEqual([])
  })

  test('closes together with its number keys', () => {
    client.tap(sell(1).getChildByName('countBg2'))
    app.eventBus.announce(gameData.eventTypes.common_closePopups)
    expect(openPanels()).toBe(0)
  })
})

describe('Recovering missed activities', () => {
  const [COPY, COPY_MORE, FIGHT, FIGHT_MORE] = [2, 98, 3, 97] as const
  let chosen: RecoverRequest[] | undefined
  function offer(values: Partial<RecoverOffer>) {
    chosen = undefined
    const defaults = {
      id: 1,
      name: '副本',
      moneyType: MONEYTYPE.bindYb,
      price: 10,
      count: 4,
      extraPrice: 0,
      extraCount: 0,
    }
    return open(
      new CountElectPanel({ ...defaults, ...values }, (requests) => {
        chosen = requests
      }),
    )
  }

  test.each<[offer: Partial<RecoverOffer>, price: string]>([
    [{ price: 15_000 }, '总价：6万绑元(单价1.5万绑元)'],
    [{ price: 3086.25, moneyType: 3 }, '总价：1.2345万铜钱(单价3086.25铜钱)'],
    [{ count: 2, extraCount: 3, extraPrice: 30 }, '总价：20绑元(单价10绑元，额外单价30绑元)'],
    [{ count: 0, extraCount: 2, extraPrice: 30 }, '总价：60绑元(单价10绑元，额外单价30绑元)'],
  ])('shows the price of %j', (values, price) => {
    offer(values)
    expect(client.texts).toContain(price)
  })

  test.each<[name: string, offer: Partial<RecoverOffer>, plus: number, requests: [id: number, count: number][]]>([
    ['usual', {}, 0, [[1, 4]]],
    [
      'dungeons and more',
      { id: COPY, count: 2, extraCount: 3 },
      2,
      [
        [COPY, 2],
        [COPY_MORE, 2],
      ],
    ],
    ['fights, only more', { id: FIGHT, count: 0, extraCount: 2 }, 0, [[FIGHT_MORE, 2]]],
    ['dungeons for ingots', { id: COPY, count: 2, extraCount: 3, moneyType: 1 }, 9, [[COPY, 5]]],
  ])('sends the right requests: %s', (_, values, plus, requests) => {
    Object.assign(player.moneyInfo, { yb: 1000, bindYb: 1000 })
    const panel = offer(values)
    for (let i = 0; i < plus; i++) client.tap(named(panel, 'addBtn'))
    client.tapText('找 回')
    expect(chosen?.map(({ id, count }) => [id, count])).toEqual(requests)
  })

  test.each([
    [5.05, '5'],
    [5.2, '6'],
    [-3, '1'],
    [99, '10'],
  ])('the thumb at %d of ten chooses %s', (steps, count) => {
    const knob = thumb(offer({ count: 10 }))
    client.drag(knob, steps * 26.2 - knob.x, 0)
    expect(client.texts).toContain(count)
  })

  test('pays with ingots if bound ingots are missing', () => {
    offer({})
    client.tapText('找 回', '确 认')
    client.tick()
    expect(client.texts).toEqual(['元宝不足，无法找回'])
    client.seconds(0.5)
    player.moneyInfo.yb = 40
    offer({})
    client.tapText('找 回', '确 认')
    expect(chosen).toEqual([{ id: 1, count: 4, moneyType: MONEYTYPE.bindYb }])
  })
})

test('a question about an unknown item still works', () => {
  const okHandler = vi.fn()
  gameData.getItemAlert().show(['召唤伙伴？'], { itemId: 404, okHandler })
  client.tapText('确 认')
  expect(okHandler).toHaveBeenCalledOnce()
  expect(openPanels()).toBe(0)
})

describe('Awards', () => {
  const awards = (count: number) => Array.from({ length: count }, () => ({ templateId: WINE, count: 2 }))

  test.each<[name: string, type: number, isFinished: boolean, power: number, text: string]>([
    ['a daily task', TASKTYPE.DAILYTASK, false, 0, '（6/10）'],
    ['a rank task', 10, false, 50_000, '(战力:5万/10万)'],
    ['a finished rank task', 10, true, 50_000, '(可飞升)'],
  ])('%s shows its progress', (_, type, isFinished, fightValue, text) => {
    Object.assign(player, { touXian: 1, fightValue })
    fillList(gameData.templates.touxianTemplateList, [
      row(TouxianTemplateInfo, { id: 1, condition: [9000] }),
      row(TouxianTemplateInfo, { id: 2, condition: [100_000] }),
    ])
    const task = Object.assign(new TaskTemplateInfo(), { type, targets: [[1, 10]] })
    const onGo = vi.fn()
    open(new TaskAwardView({ task, progress: { progressList: [4] }, awards: awards(5), isFinished, onGo }))
    expect(client.texts).toContain(text)
    expect(client.texts.filter((name) => name === '酒')).toHaveLength(3)
    client.tapText(isFinished ? '领 取' : '前 往')
    expect(onGo).toHaveBeenCalledOnce()
  })

  test('another escort is offered while some are left', () => {
    const walk = vi.fn()
    app.eventBus.addEventListener(gameData.eventTypes.trigger_walkToNpc, ({ data }) => walk(data), walk)
    open(new TaskAwardPanel(1, [...awards(2), { templateId: 404, count: 1 }]))
    expect(client.texts).not.toContain('再来一次')
    client.tapText('确 定')
    open(new TaskAwardPanel(1, awards(2), 1))
    client.tapText('再来一次')
    expect(walk).toHaveBeenCalledExactlyOnceWith(100510)
  })

  test('the awards of ranks are listed, with a hint if they are sent by mail', () => {
    const ranks = [
      { minRank: 1, maxRank: 1, awards: awards(7) },
      { minRank: 2, maxRank: 9, awards: awards(1) },
    ]
    open(new AwardZhanChangPanel(12, '战场奖励', ranks))
    const texts = ['战场奖励', ...Array(5).fill('2'), '第2-9名', '2', '活动结束后邮件发放奖励']
    expect(client.texts.filter(Boolean)).toEqual(texts)
  })
})
