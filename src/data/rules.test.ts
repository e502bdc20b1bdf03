import { beforeEach, expect, it } from 'vitest'
import { newPlayer } from '../../realm/player/newPlayer'
import { TestClient } from '../../test/client'
import { gameData } from '../core/app'
import { MS, SECONDS } from '../core/utils/times'
import { MoneyAnswer } from '../net/player/playerMessages'
import { BAGTYPE } from './bag/BagType'
import { FashionItemInfo } from './fashion/FashionItemInfo'
import { PropertyValueInfo } from './items/PropertyValueInfo'
import { EquipTemplateInfo } from './tables/EquipTemplateInfo'
import { ItemTemplateInfo } from './tables/ItemTemplateInfo'
import { fill, fillList, row } from './tables/templateFile'
import { MONEYTYPE } from './types/MoneyType'

/** Noon by the server's clock, which is eight hours ahead of UTC. */
const NOW = 1772769600

let client: TestClient
beforeEach(async () => {
  client = await TestClient.inGame({ level: 60, career: 2 })
  gameData.serverTime.setServerTime(NOW)
})

/** Returns the result of `look` after each step. */
const after = <T>(steps: (() => void)[], look: () => T) =>
  steps.map((step) => {
    step()
    return look()
  })
const pay = (yb: number) => () => void Object.assign(gameData.selfPlayerInfo.moneyInfo, { yb })

it.each<[string, () => unknown, unknown]>([
  [
    'adds up gem levels for one piece and for all pieces',
    () => {
      const { furnaceInfo } = gameData
      const levels = (...entries: [number, number][]) => new Map(entries)
      furnaceInfo.updateGemInfo(
        new Map([
          [10, levels([1, 3], [4, 2])],
          [9, levels([1, 1])],
        ]),
      )
      return [furnaceInfo.getOneStoneLevel(10), furnaceInfo.getAllStoneLevel()]
    },
    [5, 6],
  ],
  [
    'the divine weapon can level up with enough experience, until its highest level',
    () => {
      fill(gameData.templates.cuiLianTemplateList, [
        { level: 1, totalExp: 50, needExp: 100 },
        { level: 2, totalExp: 150, needExp: 100 },
      ])
      const { furnaceInfo } = gameData
      return [
        [1, 149],
        [1, 150],
        [2, 999],
        [3, 999],
      ].map(([level = 0, exp = 0]) => {
        furnaceInfo.updateFurnaceLevel(level, exp)
        return furnaceInfo.getCanShenBingRongLian()
      })
    },
    [false, true, false, false],
  ],
  [
    'treasure hunts require free cells and ingots, but the hunt for patterns is free from time to time',
    () => {
      const { vipInfo, furnaceInfo, bagInfo, templates } = gameData
      fill(templates.costTemplateList, [
        { id: 219, value: 2 },
        { id: 222, value: 1 },
        { id: 224, value: SECONDS.hour },
      ])
      furnaceInfo.longWenTime = NOW - 600
      const left = furnaceInfo.longwenXunBaoFreeLeftTime()
      const can = () => [vipInfo.canJiPinXunBao(), vipInfo.canLongWenXunBao()]
      const free = () => void Object.assign(furnaceInfo, { longWenTime: NOW - SECONDS.hour })
      const fillBag = () => void Object.assign(bagInfo.bagLists[BAGTYPE.treasure], { length: 200 })
      return [left, after([pay(39), pay(40), pay(149), pay(150), pay(0), free, pay(40), fillBag], can)]
    },
    [
      3000,
      [
        [false, false],
        [true, false],
        [true, false],
        [true, true],
        [false, false],
        [false, true],
        [true, true],
        [false, true],
      ],
    ],
  ],
  [
    'the activities of a new server end after eight days',
    () => {
      const { openActivityInfo: info, jysgInfo } = gameData
      const look = () => [
        info.getIsShowChongBangIcon(),
        info.getIsShowOpenKuangHuanIcon(),
        info.getIsShowSevenDayIcon(),
        info.getIsShowOpenQYSG(),
      ]
      const day = (number: number) => () =>
        void Object.assign(gameData, { serverOpenTime: NOW - (number - 0.5) * SECONDS.day })
      const level = (level: number) => () => void Object.assign(gameData.selfPlayerInfo, { level })
      const quest = (_curSkillId: number) => () => void Object.assign(jysgInfo, { _curSkillId })
      return after([day(9), day(8), quest(1), quest(2), quest(5), quest(6), quest(5), level(59), level(49)], look).map(
        (icons) => icons.map(Number).join(''),
      )
    },
    ['0010', '1110', '1110', '1111', '1111', '1110', '1111', '1110', '1000'],
  ],
  [
    'sums up the recharges since a given day',
    () => {
      const rechargeByDay = [
        { day: 1, total: 40 },
        { day: 3, total: 10 },
      ]
      client.receive(MoneyAnswer, { ...newPlayer('mu', 1, '慕白', 1).money, totalRecharge: 100, rechargeByDay })
      const { moneyInfo } = gameData.selfPlayerInfo
      return [
        moneyInfo.getTodayCharge(),
        ...[0, 2, 3].map((days) => moneyInfo.getChargeSince(NOW - days * SECONDS.day)),
      ]
    },
    [60, 60, 90, 100],
  ],
  [
    'counts the pieces of a suit, armour only of the same stage',
    () => {
      const { templates, bagInfo } = gameData
      const piece = (templateId: number, category: number, stage: number) =>
        row(EquipTemplateInfo, { templateId, category, effectParams: [stage, 0, 0, 0, 0, 0, 0, 0] })
      fillList(templates.itemTemplateList, [
        piece(1, 1, 5),
        piece(2, 5, 6),
        piece(3, 6, 5),
        piece(4, 7, 6),
        piece(5, 10, 5),
        piece(6, 2, 5),
      ])
      for (const id of [1, 2, 3, 4, 5, 6]) client.give(id, { bagType: BAGTYPE.worn, suitLv: 1 })
      client.give(3, { id: 9, bagType: BAGTYPE.worn, suitLv: 2 })
      return [1, 6, 10].map((category) => bagInfo.getSuitTotalLvByType(category, 1, 5))
    },
    [2, 2, 1],
  ],
  [
    'one of the two ingot balances has to cover the whole price',
    () => {
      const { yb, bindYb, bybFirst } = MONEYTYPE
      const wallet = Object.assign(gameData.selfPlayerInfo.moneyInfo, { yb: 10, bindYb: 15 })
      const prices = [10, 11, 15, 16]
      const richer = prices.map((price) => [yb, bindYb, bybFirst].map((type) => wallet.hasEnoughMoney(type, price)))
      wallet.bindYb = 5
      return [...richer, wallet.hasEnoughMoney(bybFirst, 10)]
    },
    [[true, true, true], [false, true, true], [false, true, true], [false, false, false], true],
  ],
  [
    'flying requires a shoe or a VIP level, and each bag has its own capacity',
    () => {
      const { templates, bagInfo, selfPlayerInfo } = gameData
      const { flyShose } = templates.itemTemplateList
      fillList(templates.itemTemplateList, [row(ItemTemplateInfo, { templateId: flyShose, category: 1400 })])
      const canFly = () => bagInfo.checkCanUserFlyShose()
      const vip = (vipLevel: number) => () => void Object.assign(selfPlayerInfo, { vipLevel })
      const flying = after([vip(0), vip(1), vip(0), () => void client.give(flyShose)], canFly)
      client.give(flyShose, { id: 2, bagType: BAGTYPE.horse })
      const room = [99, 100].map((count) => [bagInfo.getHorseBagHasPos(count), bagInfo.getPartneBagrHasPos(count)])
      return [flying, room]
    },
    [
      [false, true, false, true],
      [
        [true, true],
        [false, true],
      ],
    ],
  ],
  [
    'counts the days since a role was created, with the day changing at midnight UTC',
    () => {
      const midnight = Math.floor(NOW / SECONDS.day) * SECONDS.day
      return [NOW, midnight, midnight - 1, NOW - 3 * SECONDS.day].map((created) => {
        gameData.selfPlayerInfo.createTime = created * MS.second
        return gameData.selfPlayerInfo.getDaysSinceCreate()
      })
    },
    [1, 1, 2, 4],
  ],
  [
    'looks expire at their end time, or never',
    () => [0, NOW, NOW + 1].map((endTime) => new FashionItemInfo({ endTime }).isNotExpired()),
    [true, false, true],
  ],
  [
    'shows the percentage of the highest possible value, cut to two decimals',
    () =>
      [
        [1, 3],
        [2, 3],
        [5, 0],
      ].map(([value, most]) => new PropertyValueInfo(1, value, most).getPercent()),
    [33.33, 66.66, 0],
  ],
])('%s', (_, look, expected) => expect(look()).toEqual(expected))
