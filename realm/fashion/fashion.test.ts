import { beforeEach, expect, it } from 'vitest'
import type { GameData } from '../../src/app/GameData'
import { setGameData } from '../../src/core/app'
import { MS, SECONDS } from '../../src/core/utils/times'
import { BAGTYPE } from '../../src/data/bag/BagType'
import { TemplateRegistry } from '../../src/data/tables/TemplateRegistry'
import { fill } from '../../src/data/tables/templateFile'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import { BagItemsAnswer, ItemUseRequest } from '../../src/net/bag/bagMessages'
import {
  ClosetResolveRequest,
  ClosetsAnswer,
  ClosetUpgradeRequest,
  FashionActivateRequest,
  FashionsAnswer,
  FashionUpdateAnswer,
  FashionWearAnswer,
  FashionWearRequest,
} from '../../src/net/fashion/fashionMessages'
import { PetCallRequest, PetLookRequest, PetPlayRequest, PetsAnswer } from '../../src/net/pet/petMessages'
import { TitlesAnswer, TitleWearAnswer, TitleWearRequest } from '../../src/net/title/titleMessages'
import { bagOf } from '../bag/bagOf'
import type { Role } from '../Role'
import { TestRealm } from '../testing/TestRealm'
import type { Visitor } from '../testing/Visitor'

const { style_Fashion, style_Dog } = COMMONSTATICTYPE
const FIRST_ROBE = 160022
const ROBE = 11
const GOWN = 12
const SILK = 500
const SCROLL = 501
const BONE = 502

let host: TestRealm
let visitor: Visitor
let role: Role

beforeEach(async () => {
  const templates = new TemplateRegistry()
  setGameData({ templates } as GameData)
  fill(templates.itemTemplateList, [
    { templateId: SILK, category: 2300, maxCount: 99, smelterExp: 10 },
    { templateId: SCROLL, category: CATEGORYTYPE.TITLE, maxCount: 99, canuse: true },
    { templateId: BONE, category: 2300, maxCount: 99 },
  ])
  const look = { type: style_Fashion, careerSexType: 1 }
  fill(templates.fashionTemplateList, [
    { ...look, templateId: FIRST_ROBE },
    { ...look, templateId: ROBE },
    { ...look, templateId: GOWN, changeJobLv: 3 },
  ])
  const stars = Array.from({ length: 6 }, (_, level) => ({ templateId: ROBE, level, upgradeItems: [[SILK, 1]] }))
  fill(templates.fashionUpTemplateList, [...stars, { templateId: GOWN, upgradeItems: [[SILK, 1]] }])
  fill(templates.fashionClosetTemplateList, [{ type: style_Fashion, level: 1, exp: 20 }])
  fill(templates.titleTemplateList, [{ id: 3, type: 2, toolId: SCROLL }])
  fill(templates.petTemplateList, [
    { id: 1, itemList: [[BONE, 1]], dayNum: 7, style_bin: 71 },
    { id: 3, itemList: [[BONE, 2]], dayNum: 7, style_bin: 73 },
  ])
  host = await TestRealm.open({ templates })
  visitor = await host.enter()
  role = host.newestRole
})

it('sells and upgrades looks, dresses the role, and uses spare material for the closet', async () => {
  const { types } = await visitor.next(FashionsAnswer)
  const owned = types.flatMap(({ fashionItems }) => fashionItems.map(({ templateId }) => templateId))
  expect(owned).toEqual([FIRST_ROBE])
  await visitor.next(ClosetsAnswer)
  bagOf(role).give(SILK, 8)

  visitor.send(FashionActivateRequest, { type: style_Fashion, templateId: GOWN })
  const stars = []
  for (let i = 0; i < 6; i++) {
    visitor.send(FashionActivateRequest, { type: style_Fashion, templateId: ROBE })
    stars.push((await visitor.next(FashionUpdateAnswer)).item)
  }
  expect(stars.map(({ templateId, star }) => [templateId, star])).toEqual(
    [0, 1, 2, 3, 4, 5].map((star) => [ROBE, star]),
  )

  const wear = { level: 0, upgradeType: 0, type: style_Fashion, operator: 1 }
  visitor.send(FashionWearRequest, { ...wear, templateId: GOWN })
  visitor.send(FashionWearRequest, { ...wear, templateId: ROBE })
  expect(await visitor.next(FashionWearAnswer)).toEqual({ type: style_Fashion, templateId: ROBE })
  expect(role.styles.get(style_Fashion)).toBe(ROBE)

  const [silk] = bagOf(role).in(BAGTYPE.main)
  visitor.send(ClosetUpgradeRequest, { type: style_Fashion })
  visitor.send(ClosetResolveRequest, { type: style_Fashion, itemIds: [silk?.id ?? 0, 12345] })
  visitor.send(ClosetUpgradeRequest, { type: style_Fashion })
  const closets = [await visitor.next(ClosetsAnswer), await visitor.next(ClosetsAnswer)]
  expect(closets.map((answer) => answer.closets)).toMatchObject([[{ exp: 20, level: 0 }], [{ exp: 20, level: 1 }]])
  expect(bagOf(role).count(SILK)).toBe(0)
})

it('items give titles, and a role can wear only its own', async () => {
  await visitor.next(TitlesAnswer)
  const bag = bagOf(role)
  bag.give(SCROLL, 2)
  const use = { itemId: bag.in(BAGTYPE.main)[0]?.id ?? 0, bagType: BAGTYPE.main, count: 1 }
  visitor.send(TitleWearRequest, { titleType: 2, titleId: 3 })
  visitor.send(ItemUseRequest, use)
  visitor.send(ItemUseRequest, use)
  visitor.send(TitleWearRequest, { titleType: 2, titleId: 3 })
  expect(await visitor.next(TitlesAnswer)).toEqual({ titles: [{ id: 3, isWorn: false, endTime: 0 }] })
  expect(await visitor.next(TitleWearAnswer)).toEqual({ titleId: 3 })
  expect(bag.count(SCROLL)).toBe(1)
})

it('summons pets, and keeps their remaining days when they are upgraded', async () => {
  await visitor.next(PetsAnswer)
  const bag = bagOf(role)
  bag.give(BONE, 3)
  const now = host.realm.now() / MS.second
  const pet = { isAutoPick: false, isBan: false, isPlay: false, lookApplied: false }
  visitor.send(PetCallRequest, { petId: 3, withIngots: false })
  visitor.send(PetCallRequest, { petId: 1, withIngots: false })
  expect((await visitor.next(PetsAnswer)).pets).toEqual([{ ...pet, id: 1, endTime: now + 7 * SECONDS.day }])
  visitor.send(PetPlayRequest, { petId: 1 })
  await visitor.next(PetsAnswer)
  expect(role.styles.get(style_Dog)).toBe(71)
  visitor.send(PetCallRequest, { petId: 3, withIngots: false })
  expect((await visitor.next(PetsAnswer)).pets).toMatchObject([
    { id: 1, isBan: true, isPlay: false },
    { id: 3, isPlay: true, endTime: now + 14 * SECONDS.day },
  ])
  expect(role.styles.get(style_Dog)).toBe(73)
  visitor.send(PetLookRequest, { petId: 1, isOn: true })
  await visitor.next(PetsAnswer)
  expect(role.styles.get(style_Dog)).toBe(71)
  await visitor.next(BagItemsAnswer)
  expect(bag.count(BONE)).toBe(0)
})
