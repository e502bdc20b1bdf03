import { beforeEach, describe, expect, it } from 'vitest'
import { places } from '../../../../content/tables/places'
import { TestClient } from '../../../../test/client'
import { app, gameData } from '../../../core/app'
import { CopyCountInfo } from '../../../data/counters/CopyCountInfo'
import { COPYTYPE } from '../../../data/types/CopyType'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import {
  CopyBuyCountRequest,
  CopyClearWaitRequest,
  CopyEnterCountAnswer,
  CopyStatsAnswer,
} from '../../../net/copy/copyMessages'
import type { CopyModule } from '../CopyModule'
import { CopyNoteView } from './CopyNoteView'

const { COPY_EXP, COPY_WYMS, COPY_HORSE } = COPYTYPE
const { copyExp, copySingleGroup, copyBuyNum, copyBuyTicket, shopTab4, marketTab1 } = PANELTABTYPE
const TICKET = 240_202
/** Seconds. */
const WHOLE_WAIT = 300

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 300 })
})

const openPage = () => client.open(MODULETYPE.copy, copyExp, copySingleGroup)
const counted = (counts: Partial<CopyCountInfo>) => Object.assign(new CopyCountInfo(COPY_EXP), counts)
const count = (counts: Partial<CopyCountInfo>) => client.receive(CopyEnterCountAnswer, counted(counts))
const own = (bindYb: number, yb: number) => Object.assign(gameData.selfPlayerInfo.moneyInfo, { bindYb, yb })
/** The texts of these labels, `undefined` for hidden ones. */
const read = (...names: string[]) =>
  names.map((name) => (client.nodes.some((node) => node.name === name) ? client.textOf(name) : undefined))

describe('buying another entry', () => {
  const ask = (vipLevel: number, currentVipBuyCount = 0) => {
    gameData.selfPlayerInfo.vipLevel = vipLevel
    count({ currentVipBuyCount })
    client.open(MODULETYPE.copy, copyBuyNum, COPY_EXP)
  }

  it.each([
    [0, 0, ['每日可购买0次(当前)', '1', '每日可购买1次', undefined]],
    [2, 1, ['每日可购买1/1次(当前)', '4', '每日可购买2次', undefined]],
    [15, 3, ['每日可购买3/5次(当前)', undefined, '', '已是最高次数']],
  ])('shows at VIP level %i, with %i bought, the limits of this and higher levels', (vip, bought, texts) => {
    ask(vip, bought)
    expect(read('txtBuy0', 'vipToLabel', 'txtBuy1', 'txtMax')).toEqual(texts)
  })

  it('costs either bound or unbound ingots, not a mix, and respects the limit', () => {
    own(20, 20)
    ask(0)
    client.tapText('购 买')
    client.tapText('取 消')
    ask(2, 1)
    expect(client.textsAfter(() => client.tapText('购 买'), '今日已达到当前VIP能购买的次数上限！')).toHaveLength(1)
    client.tapText('取 消')
    ask(2)
    own(19, 19)
    expect(client.textsAfter(() => client.tapText('购 买'), '元宝不足')).toHaveLength(1)
    expect(client.sent(CopyBuyCountRequest)).toEqual([])
    for (const [bindYb, yb] of [
      [20, 0],
      [0, 20],
    ] as const) {
      ask(2)
      own(bindYb, yb)
      client.tapText('购 买')
      // Nothing more is sold before the answer.
      client.open(MODULETYPE.copy, copyBuyNum, COPY_EXP)
      expect(client.sees('购 买')).toEqual([])
      count({ currentVipBuyCount: 1 })
    }
    expect(client.sent(CopyBuyCountRequest)).toEqual([{ copyId: COPY_EXP }, { copyId: COPY_EXP }])
  })

  it('opening the question for another dungeon replaces the first one', () => {
    ask(2)
    client.open(MODULETYPE.copy, copyBuyNum, COPY_HORSE)
    expect(client.sees('是否使用20绑元或元宝购买1次狼嚎谷次数（优先消耗绑元）？')).toHaveLength(1)
    client.tapText('取 消')
    expect(client.sees('取 消')).toEqual([])
  })
})

it('offers three ways to get a missing ticket', () => {
  const opened: unknown[] = []
  const { openModule } = app.moduleManager
  for (const way of ['商 城', '市 场', '合 成']) {
    client.open(MODULETYPE.copy, copyBuyTicket, COPY_EXP, TICKET)
    expect(client.sees('试炼门票[狼嚎谷]')).toHaveLength(1)
    app.moduleManager.openModule = (...request) => void opened.push(request)
    client.tapText(way)
    app.moduleManager.openModule = openModule
    expect(client.sees('试炼门票[狼嚎谷]')).toEqual([])
  }
  expect(opened).toEqual([
    [MODULETYPE.shop, [shopTab4]],
    [MODULETYPE.market, [marketTab1, 5]],
    [MODULETYPE.compose, undefined],
  ])
})

describe('the description', () => {
  it('shows tickets and entries, also after midnight', () => {
    openPage()
    expect(read('txtName', 'txtCostName', 'txtCost', 'txtNum')).toEqual(['狼嚎谷', '消耗试炼门票：', '0/1', '2/2'])
    const color = () => client.named('txtCost').color
    const lacking = color()
    client.give(TICKET, { count: 3 })
    gameData.bagInfo.announce(gameData.eventTypes.common_bagItemsChange)
    count({ enterCount: 2, currentVipBuyCount: 1, userItemAddCount: 2 })
    expect([read('txtCost', 'txtNum'), color() === lacking]).toEqual([['3/1', '3/5'], false])
    count({ enterCount: 4 })
    expect(read('txtNum')).toEqual(['0/2'])
    client.receive(CopyStatsAnswer, { counts: [counted({})] })
    expect(read('txtNum')).toEqual(['2/2'])
  })

  it.each([
    [COPY_WYMS, ['侠义值：', '10/次']],
    [COPY_HORSE, [undefined, undefined]],
  ])('shows no ticket for dungeon %i, which needs none', (copyId, cost) => {
    openPage()
    client.show(new CopyNoteView(copyId, app.moduleManager.getModule(MODULETYPE.copy) as CopyModule))
    app.layerManager.closeAllPanels()
    expect([read('txtCostName', 'txtCost'), client.nodes.some(({ name }) => name === 'btnBuy')]).toEqual([cost, false])
  })
})

describe('the waiting time', () => {
  const wait = (seconds: number) => {
    const lastEnterTime = gameData.serverTime.getServerTimeSec() - (WHOLE_WAIT - seconds)
    count({ enterCount: 1, lastEnterTime })
  }

  it('counts down and ends', () => {
    openPage()
    expect(client.sees('冷却时间')).toEqual([])
    wait(125)
    expect(read('txtTime')).toEqual(['02:05'])
    client.seconds(5)
    expect(read('txtTime')).toEqual(['02:00'])
    client.seconds(121)
    expect(client.sees('冷却时间')).toEqual([])
  })

  it('can be skipped for ingots, once', () => {
    own(0, 9)
    wait(125)
    openPage()
    const pay = () => client.tapText('清 除', '确 认')
    expect(client.textsAfter(pay, '元宝不足')).toHaveLength(1)
    own(10, 0)
    pay()
    pay()
    expect(client.sent(CopyClearWaitRequest)).toEqual([{ copyId: COPY_EXP }])
    count({ enterCount: 1 })
    expect(client.sees('冷却时间')).toEqual([])
  })
})
