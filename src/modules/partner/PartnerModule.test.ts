import { beforeEach, describe, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { receiveItems } from '../../../test/receiveItems'
import { gameData } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { LOCK_ITEM } from '../../data/upgrade/UpgSysPartnerInfo'
import { ownLooks } from '../../gallery/ownLooks'
import { FashionActivateRequest } from '../../net/fashion/fashionMessages'
import {
  PartnerDevelopRequest,
  PartnerInfoAnswer,
  PartnerLearnAnswer,
  PartnerLearnRequest,
  PartnerLockRequest,
  PartnerPillRequest,
} from '../../net/upgrade/upgradeMessages'
import { ItemGrid } from '../../ui/grids/ItemGrid'
import { SkillGrid } from '../../ui/grids/SkillGrid'

const { partner_develop, partner_huanhua, partner_neidan, partner_skill } = PANELTABTYPE
const FEED = 221_001
const BETTER_FEED = 221_002
const PILL = 191_101

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 300 })
})

interface Partner {
  level?: number
  experience?: number
  neidanList?: Map<number, number>
  /** Pairs of group and level. */
  skills?: [number, number][]
  lockGroupId?: number[]
}
const answer = ({ skills = [], ...partner }: Partner = {}) =>
  client.receive(PartnerInfoAnswer, {
    level: 3,
    experience: 0,
    neidanList: new Map(),
    lockGroupId: [],
    skillList: skills.map(([groupId, level]) => ({ groupId, level })),
    ...partner,
  })
const open = (tab: number = partner_develop) => client.open(MODULETYPE.partner, tab)
const cellOf = (templateId: number) =>
  client.nodes.findLast((node) => node instanceof ItemGrid && node.getInfo()?.templateId === templateId) as ItemGrid

describe('feeding', () => {
  const meals = () => client.sent(PartnerDevelopRequest).flatMap(({ items }) => items)

  it('continues with each answer until the next level, and not faster for fast taps', () => {
    answer()
    client.give(FEED, { count: 9 })
    open()
    client.tapText('一键培养', '取消一键', '一键培养')
    expect(meals()).toEqual([expect.objectContaining({ templateId: FEED, count: 1 })])
    answer({ experience: 100 })
    expect([meals().length, client.sees('取消一键').length]).toEqual([2, 1])
    answer({ level: 4 })
    expect([meals().length, client.sees('一键培养', '等级：4').length]).toEqual([2, 2])
    client.tapText('一键培养', '取消一键')
    answer({ level: 4, experience: 100 })
    expect(meals()).toHaveLength(3)
  })

  it('uses the available feed and reports when it is used up', () => {
    answer()
    const better = client.give(BETTER_FEED)
    open()
    client.tapText('一键培养')
    better.count = 0
    client.give(FEED)
    answer({ experience: 100 })
    client.tick()
    const name = gameData.templates.itemTemplateList.getItem(FEED)?.name ?? ''
    expect(client.sees('道具数量不足', '一键培养', name)).toHaveLength(3)
    expect(meals()).toEqual([expect.objectContaining({ templateId: BETTER_FEED })])
  })

  it('updates the count at once when a stack grows', () => {
    answer()
    receiveItems(client, { id: 5, templateId: FEED, bagType: BAGTYPE.main, count: 2 })
    open()
    receiveItems(client, { id: 5, templateId: FEED, bagType: BAGTYPE.main, count: 31 })
    expect(client.sees('31')).toEqual(['31'])
  })

  it('ends at the highest level and keeps showing the attributes', () => {
    const { level, baseAttr } = [...gameData.templates.partnerTemplateList.records.values()].at(-1) ?? {}
    answer({ level })
    open()
    expect(client.sees('一键培养', `等级：${level}`, `${baseAttr?.[0]?.value}`)).toEqual([`${baseAttr?.[0]?.value}`])
  })

  it('shows at least five skills', () => {
    const cells = () => client.nodes.flatMap((node) => (node instanceof SkillGrid ? node.getIsLock() : []))
    answer({ skills: [[8001, 1]] })
    open()
    expect(cells()).toEqual([false, true, true, true, true])
  })
})

it('pills open in a popup and are refused beyond their limit', () => {
  answer({ neidanList: new Map([[PILL, 49]]) })
  client.give(PILL, { count: 3 })
  open(partner_neidan)
  const use = () => client.tap(client.nodes.find(({ name }) => name === 'optionBtn') ?? client.scene)
  expect(client.sees('伙 伴', '伙伴内丹', '49/50')).toHaveLength(3)
  use()
  answer({ neidanList: new Map([[PILL, 50]]) })
  use()
  expect([client.sent(PartnerPillRequest).length, client.sees('内丹使用已达上限').length]).toEqual([1, 1])
})

describe('looks', () => {
  const [FIRST, SECOND] = [163_001, 163_002]
  it('can require another look; 0 stands for no requirement', () => {
    ownLooks(COMMONSTATICTYPE.style_Partner, { [FIRST]: 0 })
    client.give(SECOND + 200_000, { count: 9 })
    const { name = '', actionNeedCondition } = gameData.templates.fashionTemplateList.getFashionInfo(SECOND) ?? {}
    const needs = actionNeedCondition as number[]
    const before = needs.splice(0, needs.length, 163_101)
    answer()
    open(partner_huanhua)
    // The page opens on a look that the player has.
    expect(client.sees('激活消耗', '升阶消耗')).toEqual(['升阶消耗'])
    client.tapText(name)
    client.tapText('激 活')
    expect([client.sees('需要激活前置伙伴').length, client.sent(FashionActivateRequest)]).toEqual([1, []])
    // The red dot does not appear before, either.
    const isOffered = () => gameData.fashionInfo.canActive(SECOND, COMMONSTATICTYPE.style_Partner)
    expect(isOffered()).toBe(false)
    needs.splice(0, 1, 0)
    expect(isOffered()).toBe(true)
    client.tapText('激 活')
    expect(client.sent(FashionActivateRequest)).toEqual([expect.objectContaining({ templateId: SECOND })])
    needs.splice(0, 1, ...before)
  })
})

describe('learning', () => {
  /** Returns the book for a group and a level. */
  const bookOf = (group: number, level: number) => 280_001 + (group - 8001) * 10 + level
  const lessons = () =>
    client.sent(PartnerLearnRequest).map(({ groupId, level, buyLocks }) => [groupId, level, buyLocks])
  const lockItem = () => gameData.templates.costTemplateList.getValue(LOCK_ITEM)
  const start = (partner: Partner, ...books: [number, number][]) => {
    answer(partner)
    for (const book of books) client.give(bookOf(...book))
    open(partner_skill)
    if (books[0]) client.tap(cellOf(bookOf(...books[0])))
  }

  it('uses one book per tap', () => {
    start({}, [8001, 1])
    client.tapText('学习技能', '学习技能')
    expect(lessons()).toEqual([[8001, 1, false]])
    answer({ skills: [[8001, 1]] })
    expect(client.sees('已学习', '学习技能')).toEqual(['已学习'])
  })

  it('uses no second book for a double tap, even if the answer arrives between the taps', () => {
    start({}, [8001, 1], [8002, 1])
    client.doubleTap(client.named('learnSkillBtn'), () => {
      client.receive(PartnerLearnAnswer, { result: 0 })
      answer()
    })
    expect(lessons()).toHaveLength(1)
  })

  it.each<[string, Partner, [number, number][]]>([
    ['请先选择学习的技能', {}, []],
    ['已掌握同名高阶技能，学习失败', { skills: [[8001, 2]] }, [[8001, 1]]],
    ['学习同名高阶技能不允许锁定技能，请先解锁!', { skills: [[8001, 1]], lockGroupId: [8001] }, [[8001, 2]]],
    ['技能锁数量不足', { skills: [[8002, 1]], lockGroupId: [8002] }, [[8001, 2]]],
  ])('is refused: %s', (text, partner, books) => {
    start(partner, ...books)
    client.tapText('学习技能')
    expect([client.sees(text), lessons()]).toEqual([[text], []])
  })

  it('pays for missing locks with ingots if the player allows it and has enough', () => {
    const { moneyInfo } = gameData.selfPlayerInfo
    start({ skills: [[8002, 1]], lockGroupId: [8002] }, [8001, 2])
    client.tapNamed('checkBox')
    moneyInfo.yb = 0
    client.tapText('学习技能')
    expect([lessons(), client.sees('元宝不足')]).toEqual([[], ['元宝不足']])
    moneyInfo.yb = 9999
    client.tapText('学习技能')
    expect(lessons()).toEqual([[8001, 2, true]])
  })

  it('locks up to three skills', () => {
    const skills = [8001, 8002, 8003, 8004].map((group): [number, number] => [group, 1])
    start({ skills, lockGroupId: [8001] })
    client.give(lockItem(), { count: 9 })
    client.tapNamed('lockSkillBtn1', 'lockSkillBtn2', 'lockSkillBtn3', 'lockSkillBtn0')
    const locks = client.sent(PartnerLockRequest).map(({ groupIds }) => groupIds)
    expect(locks).toEqual([
      [8001, 8002],
      [8001, 8002, 8003],
      [8002, 8003],
    ])
    expect(client.sees('已经锁定了三个技能', '已锁定：2/3')).toHaveLength(2)
  })

  it('keeps all locks that the player has set, even if not all of them are confirmed yet', () => {
    const skills = [8001, 8002, 8003].map((group): [number, number] => [group, 1])
    start({ skills })
    client.tapNamed('lockSkillBtn2', 'lockSkillBtn1')
    answer({ skills, lockGroupId: [8003] })
    client.tapNamed('lockSkillBtn0')
    expect(client.sent(PartnerLockRequest).at(-1)?.groupIds).toEqual([8003, 8002, 8001])
    answer({ skills, lockGroupId: [8001, 8002, 8003] })
    // Later changes by the server count.
    answer({ skills, lockGroupId: [8001] })
    expect(client.sees('已锁定：1/3')).toHaveLength(1)
  })

  it('filters books by kind and quality', () => {
    start({}, [8002, 1], [8001, 1], [8003, 1])
    client.tapText('筛 选', '暴击系', '蓝色品质', '确 定')
    const name = gameData.templates.skillTemplateList.getSkill(8001)?.name ?? ''
    expect(client.sees('容量：1/100', name)).toHaveLength(2)
    answer()
    expect(client.sees('容量：3/100')).toHaveLength(1)
  })
})
