import { beforeEach, describe, expect, it, vi } from 'vitest'
import type { AppContext } from '../../app/AppContext'
import type { GameData } from '../../app/GameData'
import { gameData, setApp, setGameData } from '../../core/app'
import { LanguagePack } from '../language/LanguagePack'
import { EquipTemplateInfo } from '../tables/EquipTemplateInfo'
import { ItemTemplateInfo } from '../tables/ItemTemplateInfo'
import { PlayerLevelTemplateInfo } from '../tables/PlayerLevelTemplateInfo'
import { PropertyTemplateInfo } from '../tables/PropertyTemplateInfo'
import { StrengthTemplateInfo } from '../tables/StrengthTemplateInfo'
import { SuitEquipTemplateInfo } from '../tables/SuitEquipTemplateInfo'
import { TemplateRegistry } from '../tables/TemplateRegistry'
import { fillList, row } from '../tables/templateFile'
import { CATEGORYTYPE } from '../types/CategoryType'
import { EVENTTYPE } from '../types/EventType'
import { ItemInfo } from './ItemInfo'
import { PropertyValueInfo } from './PropertyValueInfo'

const NOW = 1_000_000
const SWORD = 1
const BETTER_SWORD = 2
const WINE = 3
const announce = vi.fn()
const show = vi.fn()
let player: { career: number; level: number; careerLevel: number; moneyInfo: { tb: number } }
let worn: ItemInfo | undefined
let stones: number

beforeEach(() => {
  vi.clearAllMocks()
  player = { career: 2, level: 100, careerLevel: 1, moneyInfo: { tb: 1000 } }
  worn = undefined
  stones = 3
  const templates = new TemplateRegistry()
  const sword = {
    category: CATEGORYTYPE.WUQI,
    name: '青锋',
    quality: 4,
    career: 2,
    useLevel: 80,
    cansell: true,
    strengthMaxLv: 2,
    effectParams: [5, 0, 0, 1, 0, 0, 0, 0],
  }
  fillList(templates.itemTemplateList, [
    row(EquipTemplateInfo, { ...sword, templateId: SWORD, baseProperties: lines(100) }),
    row(EquipTemplateInfo, { ...sword, templateId: BETTER_SWORD, quality: 5, baseProperties: lines(200) }),
    row(ItemTemplateInfo, { templateId: WINE, category: 1400, name: '竹叶青', quality: 4 }),
  ])
  fillList(templates.propertyTemplateList, [row(PropertyTemplateInfo, { id: 1, scoreParam: 100 })])
  fillList(templates.strengthTemplateList, [row(StrengthTemplateInfo, { strengthLevel: 1, needMoney: 250 })])
  const suit = {
    type: 1,
    category: CATEGORYTYPE.WUQI,
    stage: 5,
    career: 2,
    leastQualiary: 4,
    leastStart: 2,
    itemList: [[9, 3]],
  }
  fillList(templates.suitEquipTemplateList, [row(SuitEquipTemplateInfo, suit)])
  fillList(templates.playerLevelTemplateList, [
    row(PlayerLevelTemplateInfo, { level: 100, juebanProp1: [1, 33] }),
    row(PlayerLevelTemplateInfo, { level: 370, juebanProp1: [1, 99] }),
  ])
  const bagInfo = { getEquipByPos: () => worn, getItemCountByTempId: () => stones }
  const serverTime = { getServerTime: () => NOW }
  setGameData({ templates, eventTypes: EVENTTYPE, selfPlayerInfo: player, bagInfo, serverTime } as unknown as GameData)
  const languagePack = new LanguagePack()
  setApp({ eventBus: { announce }, tipManager: { floatMessages: { show } }, languagePack } as unknown as AppContext)
})

const lines = (...values: number[]) => values.map((value) => new PropertyValueInfo(1, value))
function make(templateId: number, values: Partial<ItemInfo> = {}) {
  return ItemInfo.of(templateId, values)
}

describe('ItemInfo', () => {
  it.each<[number, Partial<ItemInfo>, string, string]>([
    [SWORD, { suitLv: 1 }, '紫色【侠客】青锋', '武器五阶'],
    [BETTER_SWORD, { suitLv: 3 }, '橙色青锋', '武器五阶'],
    [WINE, {}, '竹叶青', ''],
    [404, {}, '', '-1'],
  ])('names template %i with %o', (templateId, values, name, grade) => {
    const item = make(templateId, values)
    expect([item.getDisplayName(), item.getJieZhuan()]).toEqual([name, grade])
  })

  it("shows the size of a weapon's extra effect only to the wearer", () => {
    const texts = [true, false].map((own) => make(SWORD).getJueBan(own))
    expect(texts).toEqual(
      ['33', '???'].map((size) => `[0xd330b0]每次攻击附带额外伤害${size}[-]\n由佩戴者等级决定，最高99`),
    )
  })

  const refused = (text: string) => [false, text]
  const allowed = [true, undefined]
  it.each<[string, (item: ItemInfo) => boolean, Partial<ItemInfo>, object, unknown[]]>([
    ['use', (item) => item.canUse(true), {}, {}, allowed],
    ['use', (item) => item.canUse(true), {}, { career: 1 }, refused('性别不符')],
    ['use', (item) => item.canUse(true), {}, { level: 79 }, refused('80级才能使用')],
    ['use', (item) => item.canUse(true), { expireTime: NOW - 1 }, {}, [false, undefined]],
    ['use', (item) => item.canUse(true), { expireTime: NOW + 1 }, {}, allowed],
    ['use', (item) => item.canUse(), {}, { career: 1 }, [false, undefined]],
    ['wear', (item) => item.getCanEquip(true), {}, {}, allowed],
    ['wear', (item) => item.getCanEquip(true), {}, { career: 1 }, refused('所需玩家职业不相同，不能穿戴！')],
    ['wear', (item) => item.getCanEquip(true), {}, { careerLevel: 0 }, refused('需要1转才能穿戴')],
    ['wear', (item) => item.getCanEquip(true, false), {}, { careerLevel: 0 }, allowed],
    ['wear', (item) => item.getCanEquip(true), {}, { level: 79 }, refused('等级不足')],
    ['strengthen', (item) => item.canStrength(true), { qhLevel: 1 }, {}, allowed],
    ['strengthen', (item) => item.canStrength(true), { qhLevel: 2 }, {}, refused('当前物品已经强化满级!')],
    ['strengthen', (item) => item.canStrength(true, true), { qhLevel: 1 }, {}, refused('所需铜币不足!')],
    ['join a suit', (item) => item.canSuitUp(1, true), { starCount: 2 }, {}, allowed],
    ['join a suit', (item) => item.canSuitUp(1, true), { starCount: 1 }, {}, refused('装备星数不满足!')],
    ['join a suit', (item) => item.canSuitUp(1, true), { suitLv: 1, starCount: 2 }, {}, [false, undefined]],
    ['join a suit', (item) => item.canSuitUp(2, true), { starCount: 2 }, {}, [false, undefined]],
  ])('knows whether the own role can %s, and why not (%#)', (_, ask, values, own, [answer, text]) => {
    Object.assign(player, own)
    expect(ask(make(SWORD, values))).toBe(answer)
    expect(show.mock.calls[0]?.[0]).toBe(text)
  })

  it('requires materials for a suit', () => {
    stones = 2
    expect(make(SWORD, { starCount: 2 }).canSuitUp(1)).toBe(false)
  })

  it('is offered for sale when the own role has no use for it', () => {
    const sword = make(SWORD)
    const offered = () => sword.canBagSell()
    expect([offered(), make(WINE).canBagSell()]).toEqual([false, false])
    worn = make(BETTER_SWORD)
    expect(offered()).toBe(true)
    worn = make(SWORD)
    sword.rollProperties = lines(1)
    expect(offered()).toBe(false)
    player.career = 1
    expect(offered()).toBe(true)
  })

  it.each([
    [false, 1, 1, 0, true],
    [false, 1, 1, 1, false],
    [true, 1, 1, 1, true],
    [true, 1, 1, 2, false],
    [true, 2, 1, 0, false],
    [true, 3, 2, 0, true],
    [true, 3, 1, 0, true],
  ])(
    'is preselected for smelting (one star %s, grade %i, quality %i, %i stars): %s',
    (oneStar, grade, quality, starCount, selected) => {
      expect(make(SWORD, { starCount }).canRongLianDefaultSelect(oneStar, grade, quality)).toBe(selected)
    },
  )

  it('is not preselected for smelting if it is better than the worn piece', () => {
    worn = make(SWORD)
    expect(make(BETTER_SWORD).canRongLianDefaultSelect(false, 1, 1)).toBe(false)
    player.level = 1
    expect(make(BETTER_SWORD).canRongLianDefaultSelect(false, 1, 1)).toBe(true)
  })

  it('announces the next suit level, and a higher quality of a worn piece', () => {
    const item = make(SWORD, { bagType: 4 })
    item.setSuitLv(2)
    item.setTemplate(WINE)
    item.setTemplate(SWORD)
    expect(announce).not.toHaveBeenCalled()
    item.setSuitLv(3)
    item.setTemplate(BETTER_SWORD)
    expect(announce.mock.calls).toEqual([[EVENTTYPE.weapon_suit_up, 10], [EVENTTYPE.common_itemTemplateSet]])
  })

  it('is cloned with its own properties, but without suit level and marks', () => {
    const item = make(SWORD, { id: 7, count: 2, suitLv: 1, lockType: 1, rollProperties: lines(5), starCount: 1 })
    const clone = item.getClone()
    for (const property of item.rollProperties) property.value = 0
    item.dispose()
    expect(clone).toMatchObject({ id: 7, count: 2, starCount: 1, suitLv: 0, lockType: -1, rollProperties: lines(5) })
    expect(clone.getEquipScore()).toBe(105)
    expect(gameData.templates.itemTemplateList.getItem(SWORD)).toBe(clone.template)
  })
})
