import { beforeEach, describe, expect, it } from 'vitest'
import { equipId } from '../../../content/tables/equipment'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { GUIDECLICKTYPE } from '../../data/types/GuideClickType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { FashionActivateRequest, FashionsAnswer, FashionUpdateAnswer } from '../../net/fashion/fashionMessages'
import { FurnaceAnswer, SmeltRequest, TemperRequest } from '../../net/forge/forgeMessages'
import { ItemGrid } from '../../ui/grids/ItemGrid'

const { shenBingCuiLian, shenBingHuanHua, shenBingLongWen, shenBingRongLian, longwenTab2 } = PANELTABTYPE

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 200, warehouseCapacity: 100 })
})

const open = (...tabs: number[]) => client.open(MODULETYPE.shenBing, ...tabs)

it.each([
  ['the tempering', [shenBingCuiLian], '提 升'],
  ['the looks', [shenBingHuanHua, 0], '激活消耗'],
  ['a page of the dragon patterns', [longwenTab2, shenBingLongWen], '分 解'],
  ['the furnace above the window', [shenBingRongLian], '装备熔炼'],
])('opens with %s', (_, tabs, text) => {
  open(...tabs)
  expect(client.sees('神 兵', text)).toHaveLength(2)
})

describe('tempering', () => {
  const levels = () => gameData.templates.cuiLianTemplateList
  /** Sends the level, with this much more zhen qi than it has cost. */
  const reach = (level: number, left = 0) =>
    client.receive(FurnaceAnswer, { level, exp: (levels().getInfo(level)?.totalExp ?? 0) + left })
  const need = (level: number) => levels().getInfo(level)?.needExp ?? 0
  const requests = () => client.sent(TemperRequest).length
  /** The places that are marked as next. */
  const next = () =>
    client.nodes.flatMap((node) => (node.name === 'selectImg' ? [node.getParent()?.getParent()?.name] : []))

  it.each([
    [0, '0重0阶', 'ball1'],
    [7, '0重7阶', 'ball8'],
    [17, '1重8阶', 'nextSkill'],
    [18, '2重0阶', 'ball1'],
  ])('at level %i, shows the next step', (level, text, place) => {
    open(shenBingCuiLian)
    reach(level)
    expect([client.sees(text), next()]).toEqual([[text], [place]])
  })

  it('needs the exact price and sends one request, however often the player taps', () => {
    reach(3, need(3) - 1)
    open(shenBingCuiLian)
    client.tapText('提 升')
    expect([requests(), client.sees('所需真气不够!').length]).toEqual([0, 1])
    reach(3, need(3))
    client.tapText('提 升', '提 升')
    app.eventBus.announce(gameData.eventTypes.guide_click_btn, GUIDECLICKTYPE.CLICK_SHEN_BING_UP)
    expect(requests()).toBe(1)
  })

  it('leads step by step to the highest level and ends there', () => {
    const top = levels().MAX_LV
    reach(0, levels().getInfo(top)?.totalExp)
    open(shenBingCuiLian)
    for (let level = 1; level <= top; level++) {
      client.tapText('提 升')
      client.receive(FurnaceAnswer, { level, exp: gameData.furnaceInfo.furnaceExp })
    }
    client.tapText('已达上限')
    expect([requests(), client.sees('11重1阶')]).toEqual([top, ['11重1阶']])
  })
})

describe('smelting', () => {
  const spear = (stage: number, quality: number) => equipId({ category: CATEGORYTYPE.WUQI, stage, quality, career: 1 })
  const [PILL, PURPLE, STARRED, ORANGE, RARE, BETTER] = [1, 2, 3, 4, 5, 6]
  const zhenQi = (...ids: number[]) =>
    ids.reduce((sum, id) => {
      const { template, count = 0 } = gameData.bagInfo.getItemAt(id) ?? {}
      return sum + (template?.smelterExp ?? 0) * count
    }, 0)
  beforeEach(() => {
    client.give(spear(5, 5), { id: 9, bagType: BAGTYPE.worn })
    client.give(spear(4, 5), { id: ORANGE })
    client.give(spear(3, 4), { id: STARRED, starCount: 1 })
    client.give(spear(4, 4), { id: PURPLE })
    client.give(spear(4, 4), { id: RARE, starCount: 2 })
    client.give(spear(6, 7), { id: BETTER })
    client.give(175_001, { id: PILL, count: 3 })
  })

  const cells = () => client.nodes.flatMap((node) => (node instanceof ItemGrid && node.getItemInfo() ? [node] : []))
  const tap = (id: number) => {
    const cell = cells().find((cell) => cell.getItemInfo()?.id === id)
    if (cell) client.tap(cell)
  }
  const filter = (...texts: string[]) => client.tapText('筛 选', ...texts, '确 定')
  const sum = () => client.textOf('zhenqi1_originalValue_txt')

  it('offers pills first, then pieces that are neither rare nor better than the worn ones', () => {
    open(shenBingRongLian)
    expect(cells().map((cell) => cell.getItemInfo()?.id)).toEqual([PILL, STARRED, PURPLE, ORANGE])
  })

  it.each<[string, () => void, number[]]>([
    ['unneeded pieces', () => {}, [PILL, PURPLE]],
    ['pieces with one star, too', () => client.tapText('一星装备'), [PILL, STARRED, PURPLE]],
    ['any quality', () => filter('任意品质'), [PILL, PURPLE, ORANGE]],
    ['only pills', () => filter('清空选项'), [PILL]],
    ['tapped pieces', () => [ORANGE, PILL].forEach(tap), [PURPLE, ORANGE]],
    [
      'what a new filter selects, but not the pieces tapped before',
      () => {
        tap(ORANGE)
        client.tapText('一星装备')
      },
      [PILL, STARRED, PURPLE],
    ],
  ])('smelts %s', (_, choose, ids) => {
    open(shenBingRongLian)
    choose()
    const selected = cells().filter((cell) => cell.getSelectState())
    expect([selected.map((cell) => cell.getItemInfo()?.id), sum()]).toEqual([ids, `${zhenQi(...ids)}`])
    client.tapText('熔 炼')
    expect([client.sent(SmeltRequest), client.sees('装备熔炼')]).toEqual([[{ itemIds: ids }], []])
  })

  it('closes together with its filter', () => {
    open(shenBingRongLian)
    client.tapText('筛 选')
    app.eventBus.announce(gameData.eventTypes.guide_click_btn, GUIDECLICKTYPE.CLICK_EQUIP_RONGLIAN)
    expect(client.sees('装备熔炼', '筛选品阶')).toEqual([])
  })

  it('gives VIPs fifty percent more', () => {
    gameData.selfPlayerInfo.vipLevel = 1
    open(shenBingRongLian)
    expect([sum(), client.sees('(VIP + 50%)').length]).toEqual([`${zhenQi(PILL, PURPLE) * 1.5}`, 1])
  })

  it('skips pieces that the player has put on since, and asks for a selection if nothing is left', () => {
    open(shenBingRongLian)
    tap(PILL)
    const worn = gameData.bagInfo.getItemAt(PURPLE)
    if (worn) worn.bagType = BAGTYPE.worn
    client.tapText('熔 炼')
    expect([client.sent(SmeltRequest), client.sees('请先选择可熔炼的道具!', '装备熔炼').length]).toEqual([[], 2])
  })
})

describe('looks', () => {
  const SERPENT = 161_111
  const DRAGON = 161_121
  const TOKEN = 200_000
  const type = COMMONSTATICTYPE.style_ShenBing
  const own = (templateId: number, star: number) => {
    client.receive(FashionUpdateAnswer, { type, item: { templateId, star, endTime: 0 } })
    client.tick(2)
  }

  it('selects a look that can be activated, charges once, and ends at ten stars', () => {
    const serpent = { templateId: SERPENT, star: 3, endTime: 0 }
    client.receive(FashionsAnswer, { types: [{ type, wornFashionId: SERPENT, fashionItems: [serpent] }] })
    client.give(DRAGON + TOKEN, { count: 50 })
    open(shenBingHuanHua)
    client.tapText('激 活', '激 活')
    expect(client.sent(FashionActivateRequest)).toEqual([{ templateId: DRAGON, type }])
    own(DRAGON, 0)
    for (let star = 1; star <= 10; star++) {
      client.tapText('升 星')
      own(DRAGON, star)
    }
    client.tapText('已满星')
    expect(client.sent(FashionActivateRequest)).toHaveLength(11)
  })
})
