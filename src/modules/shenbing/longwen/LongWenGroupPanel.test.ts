import { beforeEach, describe, expect, it } from 'vitest'
import { places } from '../../../../content/tables/places'
import { TestClient } from '../../../../test/client'
import { app, gameData } from '../../../core/app'
import { CopyCountInfo } from '../../../data/counters/CopyCountInfo'
import { LONGWENTYPE } from '../../../data/forge/LongWenItemInfo'
import { COPYTYPE } from '../../../data/types/CopyType'
import { EVENTTYPE } from '../../../data/types/EventType'
import { GUIDECLICKTYPE } from '../../../data/types/GuideClickType'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import {
  PatternExchangeRequest,
  PatternHolesAnswer,
  PatternInsertRequest,
  PatternLevelUpRequest,
  PatternMoneyAnswer,
  PatternResolveRequest,
  PatternsAddAnswer,
  PatternsDeleteAnswer,
} from '../../../net/forge/forgeMessages'
import { LongWenResolveItemView } from './LongWenResolveItemView'

const { shenBingLongWen, longwenTab0, longwenTab1, longwenTab2 } = PANELTABTYPE
const { pattern: PATTERN, essence: ESSENCE } = LONGWENTYPE
const ATTACK = 402_003
/** The same attribute in a better quality. */
const FINE_ATTACK = 402_005
const LIFE = 402_013
/** Attack with another attribute. */
const FINE_BOTH = 402_085
const ESSENCE_ITEM = 401_001

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 60 })
})

const open = (tab: number) => client.open(MODULETYPE.shenBing, tab, shenBingLongWen)
/** The holes from the first on. 0 stands for an empty hole. */
const receiveHoles = (...holes: (readonly [templateId: number, level: number] | 0)[]) =>
  client.receive(PatternHolesAnswer, {
    holes: holes.map((hole, i) => ({ index: i + 1, templateId: hole ? hole[0] : 0, level: hole ? hole[1] : 0 })),
  })
const receiveBag = (...items: (readonly [templateId: number, level: number])[]) => {
  client.receive(PatternsAddAnswer, {
    type: PATTERN,
    items: items.map(([templateId, level]) => ({ templateId, level, count: 1 })),
  })
  client.tick(5)
}
const receiveMoney = (money: { longWenJingHua?: number; longWenChip?: number }) =>
  client.receive(PatternMoneyAnswer, { longWenJingHua: 0, longWenChip: 0, longWenMJ: 7, longWenTime: 0, ...money })
const guide = (step: number) => app.eventBus.announce(EVENTTYPE.guide_click_btn, step)

describe('in the weapon', () => {
  const inserted = () =>
    client.sent(PatternInsertRequest).map(({ hole, templateId, level }) => [hole, templateId, level])

  it('an empty hole lists the bag, the best patterns first, and shows the inserted one', () => {
    receiveHoles(0, [LIFE, 1])
    receiveBag([ATTACK, 9], [LIFE, 30], [FINE_ATTACK, 1], [ATTACK, 10])
    open(longwenTab0)
    client.tapText('返 回')
    const names = client.texts.filter((text) => /龙纹Lv/.test(text))
    expect(names).toEqual(['破军龙纹Lv.1', '破军龙纹Lv.10', '破军龙纹Lv.9', '长生龙纹Lv.30'])
    expect(client.sees('4/200', '已镶嵌', '通关万象塔第1章第4回解锁下个龙纹槽')).toHaveLength(3)
    client.tapText('长生龙纹Lv.30')
    expect([client.sees('已经镶嵌了相同类型的龙纹！').length, inserted()]).toEqual([1, []])
    client.tapText('破军龙纹Lv.10')
    expect(inserted()).toEqual([[1, ATTACK, 10]])
    receiveHoles([ATTACK, 10], [LIFE, 1])
    expect(client.sees('4/200', '破军龙纹Lv.10', '升 级')).toEqual(['破军龙纹Lv.10', '升 级'])
  })

  it('replaces a pattern with one of the same kind, also for the guide', () => {
    receiveHoles([ATTACK, 1], 0)
    receiveBag([FINE_BOTH, 2])
    open(longwenTab0)
    client.tapText('替 换', '返 回', '替 换', '龙战龙纹Lv.2')
    guide(GUIDECLICKTYPE.CLICK_LONGWEN_EQUIP)
    const replaced = [1, FINE_BOTH, 2]
    expect(inserted()).toEqual([replaced, replaced])
  })

  it('raises a pattern to its highest level and pays once per tap', () => {
    const { longWenExpTemplateList } = gameData.templates
    const cost = (level: number) => longWenExpTemplateList.getExpInfo(level, 3)?.num0 ?? 0
    receiveHoles([ATTACK, 1])
    receiveMoney({ longWenJingHua: cost(2) - 1 })
    open(longwenTab0)
    client.tapText('升 级')
    expect(client.sent(PatternLevelUpRequest)).toEqual([])
    let level = 1
    while (client.sees('升 级').length) {
      receiveMoney({ longWenJingHua: cost(level + 1) })
      client.tapText('升 级', '升 级')
      expect(client.sent(PatternLevelUpRequest)).toHaveLength(level)
      receiveMoney({})
      receiveHoles([ATTACK, ++level])
    }
    receiveMoney({ longWenJingHua: 99_999 })
    client.tapText('已满级')
    expect([level, client.sent(PatternLevelUpRequest).length]).toEqual([30, 29])
    expect(client.sees('破军龙纹Lv.30', '消耗', '下级属性')).toEqual(['破军龙纹Lv.30'])
  })
})

describe('for chips', () => {
  const bought = () => client.sent(PatternExchangeRequest).map(({ exchangeId }) => exchangeId)
  const reach = (stage: number) => {
    const maxMissionId = COPYTYPE.COPY_LONG_WEN_FIRST_MISSION_ID + stage - 1
    const counts = Object.assign(new CopyCountInfo(COPYTYPE.COPY_LONG_WEN), { maxMissionId })
    gameData.vipInfo.copyCounts[COPYTYPE.COPY_LONG_WEN] = counts
  }

  it('sells patterns that the tower has opened, one per tap', () => {
    reach(8)
    receiveMoney({ longWenChip: 249 })
    open(longwenTab1)
    expect(client.sees('249', '万象塔第1章第7回解锁', '万象塔第2章第2回解锁')).toEqual(['249', '万象塔第2章第2回解锁'])
    const [first, second] = client.nodes.filter((node) => node.name === 'btnChange')
    if (!first || !second) throw new Error('Nothing is for sale')
    client.tap(second)
    client.tap(second)
    expect(bought()).toEqual([2])
    receiveMoney({ longWenChip: 99 })
    client.tap(second)
    client.tap(first)
    expect(bought()).toEqual([2])
  })

  it('a double tap buys one pattern, even if the answer arrives between the taps', () => {
    reach(8)
    receiveMoney({ longWenChip: 9000 })
    open(longwenTab1)
    const [first = client.scene] = client.nodes.filter((node) => node.name === 'btnChange')
    client.doubleTap(first, () => receiveMoney({ longWenChip: 8000 }))
    expect(bought()).toEqual([1])
  })

  it('sells nothing when the bag is full', () => {
    receiveMoney({ longWenChip: 500 })
    receiveBag(...Array.from({ length: 200 }, () => [ATTACK, 1] as const))
    open(longwenTab1)
    const [first] = client.nodes.filter((node) => node.name === 'btnChange')
    if (first) client.tap(first)
    expect([client.sees('龙纹背包已达200上限！').length, bought()]).toEqual([1, []])
    client.receive(PatternsDeleteAnswer, { type: PATTERN, items: [{ templateId: ATTACK, level: 1, count: 0 }] })
    if (first) client.tap(first)
    expect(bought()).toEqual([1])
  })
})

describe('resolving', () => {
  const resolved = () =>
    client.sent(PatternResolveRequest).map(({ type, items }) => [type, ...items.map(({ templateId }) => templateId)])
  const sum = () => client.textOf('txt_addJH')

  it('selects simple patterns and essence unless the player changes it', () => {
    receiveBag([ATTACK, 1], [FINE_ATTACK, 1], [LIFE, 1])
    const items = [{ templateId: ESSENCE_ITEM, level: 1, count: 4 }]
    client.receive(PatternsAddAnswer, { type: ESSENCE, items })
    open(longwenTab2)
    expect(sum()).toBe('+160')
    client.tapText('长生龙纹Lv.1')
    expect(sum()).toBe('+100')
    client.tapNamed('cbox5')
    expect(sum()).toBe('+260')
    client.tapNamed('cbox3')
    client.tapText('长生龙纹Lv.1', '分 解', '分 解')
    expect([sum(), resolved()]).toEqual([
      '+200',
      [
        [PATTERN, FINE_ATTACK, LIFE],
        [ESSENCE, ESSENCE_ITEM],
      ],
    ])
  })

  it('spares what the player has deselected, even if the list changes', () => {
    receiveBag([ATTACK, 1], [ATTACK, 1])
    open(longwenTab2)
    const first = client.nodes.find((node) => node instanceof LongWenResolveItemView)
    if (first) client.tap(first.clickZone)
    client.tapText('分 解')
    client.receive(PatternsDeleteAnswer, { type: PATTERN, items: [{ templateId: ATTACK, level: 1, count: 0 }] })
    receiveMoney({ longWenJingHua: 60 })
    receiveBag([LIFE, 1])
    client.tapText('分 解')
    expect(resolved()).toEqual([
      [PATTERN, ATTACK],
      [PATTERN, LIFE],
    ])
  })

  it('counts the gains up and allows the next round', () => {
    receiveBag([ATTACK, 1], [ATTACK, 1])
    open(longwenTab2)
    guide(GUIDECLICKTYPE.CLICK_LONGWEN_RESOLVE)
    client.receive(PatternsDeleteAnswer, { type: PATTERN, items: [{ templateId: ATTACK, level: 1, count: 0 }] })
    receiveMoney({ longWenJingHua: 160 })
    client.tick(24)
    expect(Number(client.textOf('txtJH'))).toBeLessThan(160)
    client.seconds(2)
    client.tapText('分 解')
    expect([client.textOf('txtJH'), sum(), resolved()]).toEqual([
      '160',
      '+60',
      [
        [PATTERN, ATTACK, ATTACK],
        [PATTERN, ATTACK],
      ],
    ])
  })

  it('sends nothing if there is nothing', () => {
    open(longwenTab2)
    client.tapText('分 解')
    expect([sum(), resolved()]).toEqual(['+0', []])
  })
})
