import { beforeEach, expect, it } from 'vitest'
import { MS } from '../../src/core/utils/times'
import { BAGTYPE } from '../../src/data/bag/BagType'
import { FashionItemInfo } from '../../src/data/fashion/FashionItemInfo'
import { PropertyValueInfo } from '../../src/data/items/PropertyValueInfo'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import { EquipWearRequest, ItemUseRequest, SuitUpRequest } from '../../src/net/bag/bagMessages'
import { WareHouseDonateRequest, WareHouseExchangeRequest } from '../../src/net/club/clubGoodsMessages'
import {
  ClosetResolveRequest,
  ClosetUpgradeRequest,
  FashionActivateRequest,
  FashionsExpiredAnswer,
  FashionWearRequest,
} from '../../src/net/fashion/fashionMessages'
import {
  GemInlayRequest,
  GemLevelUpRequest,
  PatternInsertRequest,
  PatternLevelUpRequest,
  SmeltRequest,
  StrengthenRequest,
  TemperRequest,
  XiLianOpenRequest,
} from '../../src/net/forge/forgeMessages'
import { MeridianActiveRequest, MeridianBreachRequest, ZhaoshiActiveRequest } from '../../src/net/juexue/juexueMessages'
import { PetCallRequest, PetPlayRequest } from '../../src/net/pet/petMessages'
import { TouXianLevelUpRequest, TouXianPayment } from '../../src/net/player/playerMessages'
import { HpAnswer } from '../../src/net/scene/fightMessages'
import { RoleStyleAnswer, RolesEnterAnswer } from '../../src/net/scene/roleMessages'
import {
  DevelopRequest,
  HorseLevelUpRequest,
  HorsePillRequest,
  HorseStrengthenRequest,
  PartnerDevelopRequest,
  PartnerLearnRequest,
  PartnerPillRequest,
  PartnerStrengthenRequest,
  SystemOpenRequest,
} from '../../src/net/upgrade/upgradeMessages'
import { TransferRequest } from '../../src/net/world/worldMessages'
import { wornBagOf } from '../bag/Bag'
import { bagOf } from '../bag/bagOf'
import { starLines } from '../bag/stars'
import { clubsByPower } from '../club/Club'
import { addMember } from '../club/members'
import { closetOf } from '../fashion/fashion'
import { findLook, looksOf } from '../fashion/looks'
import { furnaceOf } from '../forge/forge'
import { gemsOf } from '../forge/gems'
import { patternMoneyOf, patternsOf } from '../forge/patternBag'
import { xiLianCategoriesOf } from '../forge/xiLian'
import { manualsOf, sendNewManuals } from '../juexue/juexue'
import { petsOf } from '../pet/pets'
import type { Role } from '../Role'
import { TestRealm } from '../testing/TestRealm'
import type { Visitor } from '../testing/Visitor'
import { titlesOf } from '../title/titlesOf'
import { growthOf } from '../upgrade/cloakAndSheath'
import { mountOf } from '../upgrade/mount'
import { partnerOf } from '../upgrade/partner'
import { countsOf } from './counts'
import { grow, onGrow, RoleAttribute } from './growth'

const { style_Fashion, style_ShenBing, style_Horse, style_Cloak, style_Sword, style_Garniture, style_Partner } =
  COMMONSTATICTYPE
const { WUQI, YIFU, HORSE_CLAW, PARTNER_MOE, personEquipList } = CATEGORYTYPE
const [life, defence] = [1, 2] as const
const PLENTY = 10_000_000
const MAX_TRIES = 2000
const SUIT_STONE = 240_001
const MANUAL = 2
const PAGE = 240_203
const PET_TREAT = 140_001

let host: TestRealm
let visitor: Visitor
let role: Role
/** Additional attributes of the role. */
let blessing: { id: number; value: number }[] = []
onGrow(() => blessing)

/** The role wears the best equipment and owns nothing else. */
beforeEach(async () => {
  host = await TestRealm.open({ random: () => 0.5 })
  visitor = await host.enter()
  role = host.newestRole
  role.level = 300
  blessing = []
  for (const type of [style_Horse, style_Partner, style_Cloak, style_Sword]) visitor.send(SystemOpenRequest, { type })
  await visitor.settled()
  if (role.player) sendNewManuals(role.player)
  Object.assign(role.money, { yb: 0, bindYb: 0, tb: 0 })
  patternMoneyOf(role).longWenJingHua = 0
  bagOf(role).items.clear()
  const templates = [...host.realm.templates.itemTemplateList.records.values()]
  for (const category of [...personEquipList, HORSE_CLAW, PARTNER_MOE]) {
    const best = templates.findLast((template) => template.category === category && isOwn(template.career))
    if (best) bagOf(role).put(best.templateId, { bagType: wornBagOf(category), rollProperties: starLines(best, 2) })
  }
})

interface Growth {
  /** Gives everything that is needed. Where requests name their step, it gives no more than that. */
  supply: () => void
  step: () => number
  last: number
  ask: () => void
}

const isOwn = (career: number) => !career || career === role.career
const upTo = (last: number, first = 1) => Array.from({ length: last - first + 1 }, (_, i) => first + i)
const sum = (numbers: Iterable<number>) => [...numbers].reduce((total, number) => total + number, 0)
const give = (...goods: (readonly [templateId: number, count: number])[]) => {
  for (const [templateId, count] of goods) bagOf(role).give(templateId, count)
}
const earn = (money: Partial<Role['money']>) => Object.assign(role.money, money)
const allIn = (bagType: number) => bagOf(role).in(bagType)
const worn = (category: number) => ({ id: 0, qhLevel: 0, progress: 0, ...bagOf(role).worn(category) })

const gems = (supply: () => void, payIngots: boolean): Growth => {
  const place = { category: WUQI, position: 1 }
  const step = () => gemsOf(role).get(WUQI)?.get(1) ?? 0
  const ask = () => {
    if (step()) visitor.send(GemLevelUpRequest, { ...place, payIngots })
    else visitor.send(GemInlayRequest, { ...place, templateId: 250_001 })
  }
  return { supply, step, last: 10, ask }
}

const pills = (eaten: ReadonlyMap<number, number>, first: number, request: typeof HorsePillRequest): Growth => {
  const kinds = upTo(first + 2, first)
  const ask = () => {
    for (const templateId of kinds) visitor.send(request, { templateId })
  }
  return {
    supply: () => give(...kinds.map((pill) => [pill, 60] as const)),
    step: () => sum(eaten.values()),
    last: 150,
    ask,
  }
}

/** Equipment of mounts and partners. Breakthroughs need pieces of each quality, with and without a star. */
const beastPiece = (category: number, crystal: number, isPartner: boolean): Growth => {
  const bagType = isPartner ? BAGTYPE.partner : BAGTYPE.horse
  const supply = () => {
    give([crystal, 200])
    for (const quality of isPartner ? upTo(6, 3) : []) {
      for (const id of [life, defence]) {
        bagOf(role).put(category * 1000 + quality, { bagType, rollProperties: [new PropertyValueInfo(id, 1)] })
      }
    }
  }
  const ask = () => {
    const itemId = worn(category).id
    const crystals = allIn(bagType).filter(({ templateId }) => templateId === crystal)
    const materials = crystals.map(({ id }) => ({ id, count: 1 }))
    if (!isPartner) return visitor.send(HorseStrengthenRequest, { itemId, materials })
    const pieces = allIn(bagType).filter(({ templateId }) => templateId !== crystal)
    const offered = pieces.map(({ id }) => ({ id, count: 1 }))
    visitor.send(PartnerStrengthenRequest, { itemId, isBreakthrough: true, materials: offered })
    visitor.send(PartnerStrengthenRequest, { itemId, isBreakthrough: false, materials })
  }
  return { supply, step: () => worn(category).qhLevel, last: 50, ask }
}

const develop = (type: typeof style_Cloak | typeof style_Sword, kind: number, food: number): Growth => ({
  supply: () => give([food, 500]),
  step: () => growthOf(role)[type].level,
  last: 300,
  ask: () => visitor.send(DevelopRequest, { kind, templateId: food, count: 1 }),
})

/** All looks of a type that items give, each up to its last star. */
const looks = (type: number): Growth => {
  role.careerLevel = 3
  const { fashionTemplateList, fashionUpTemplateList } = host.realm.templates
  const priceOf = (templateId: number, star: number) =>
    fashionUpTemplateList.getItem(templateId, star)?.upgradeItems ?? []
  const stepOf = (templateId: number) => (findLook(role, type, templateId)?.star ?? -1) + 1
  const own = [...fashionTemplateList.records.values()].filter(
    (look) => look.type === type && isOwn(look.careerSexType) && priceOf(look.templateId, 0).length,
  )
  return {
    supply: () => {
      for (const { templateId, maxLevel } of own) {
        for (const star of upTo(maxLevel, stepOf(templateId))) {
          for (const [token = 0, count = 0] of priceOf(templateId, star)) give([token, count])
        }
      }
    },
    step: () => sum(own.map(({ templateId }) => stepOf(templateId))),
    last: sum(own.map(({ maxLevel }) => maxLevel + 1)),
    ask: () => {
      const { templateId = 0 } = own.find((look) => stepOf(look.templateId) <= look.maxLevel) ?? own[0] ?? {}
      visitor.send(FashionActivateRequest, { type, templateId })
    },
  }
}

const closet = (type: number, lookId: number): Growth => {
  looksOf(role)
    .get(type)
    ?.fashionItems.push(new FashionItemInfo({ templateId: lookId, star: 5, endTime: 0 }))
  const ask = () => {
    visitor.send(ClosetResolveRequest, { type, itemIds: allIn(BAGTYPE.main).map(({ id }) => id) })
    visitor.send(ClosetUpgradeRequest, { type })
  }
  return { supply: () => give([lookId + 200_000, 275]), step: () => closetOf(role, type)?.level ?? 0, last: 10, ask }
}

const growths: Record<string, () => Growth> = {
  strengthening: () => ({
    supply: () => earn({ tb: PLENTY }),
    step: () => worn(WUQI).qhLevel,
    last: 100,
    ask: () => visitor.send(StrengthenRequest, { itemId: worn(WUQI).id }),
  }),
  gems: () => gems(() => give([250_001, 3], ...upTo(9, 2).map((level) => [250_000 + level, 2] as const)), false),
  'gems for ingots': () =>
    gems(() => {
      give([250_001, 1])
      earn({ yb: PLENTY })
    }, true),
  suits: () => ({
    supply: () => give([SUIT_STONE, 46], [240_002, 46]),
    step: () => sum(allIn(BAGTYPE.worn).map(({ suitLv }) => suitLv)),
    last: 16,
    ask: () => {
      for (const { id } of allIn(BAGTYPE.worn)) visitor.send(SuitUpRequest, { itemId: id })
    },
  }),
  're-rolled lines': () => {
    const lines = () => xiLianCategoriesOf(role)[0]?.lines.length ?? 0
    const ask = () => visitor.send(XiLianOpenRequest, { category: WUQI, line: lines() + 1 })
    // The first line is free.
    return { supply: () => earn({ bindYb: 150 }), step: () => Math.max(1, lines()), last: 4, ask }
  },
  'the divine weapon': () => ({
    supply: () => give([175_003, 253]),
    step: () => furnaceOf(role).level,
    last: 100,
    ask: () => {
      visitor.send(SmeltRequest, { itemIds: allIn(BAGTYPE.main).map(({ id }) => id) })
      visitor.send(TemperRequest, {})
    },
  }),
  'dragon patterns': () => ({
    supply: () => Object.assign(patternMoneyOf(role), { longWenJingHua: PLENTY }),
    step: () => Math.max(1, patternsOf(role).holes[0]?.level ?? 0),
    last: 30,
    ask: () => {
      const [pattern] = patternsOf(role).bags[1] ?? []
      const isEmpty = !patternsOf(role).holes[0]?.templateId
      if (isEmpty && pattern) visitor.send(PatternInsertRequest, { ...pattern, hole: 1 })
      visitor.send(PatternLevelUpRequest, { hole: 1 })
    },
  }),
  career: () => ({
    supply: () => earn({ yb: 3000 }),
    step: () => role.careerLevel,
    last: 3,
    ask: () => visitor.send(TransferRequest, {}),
  }),
  'the mount': () => ({
    supply: () => give([190_001, 3000]),
    step: () => mountOf(role).stage * 10 + mountOf(role).level,
    last: 90,
    ask: () => visitor.send(HorseLevelUpRequest, { tag: 0 }),
  }),
  'pills of the mount': () => pills(mountOf(role).neidanList, 190_101, HorsePillRequest),
  'what the mount wears': () => beastPiece(HORSE_CLAW, 104_702, false),
  'the partner': () => ({
    supply: () => give([221_002, 1100]),
    step: () => partnerOf(role).level,
    last: 100,
    ask: () => visitor.send(PartnerDevelopRequest, { items: [{ templateId: 221_002, count: 10 }] }),
  }),
  'pills of the partner': () => pills(partnerOf(role).neidanList, 191_101, PartnerPillRequest),
  'what the partner wears': () => beastPiece(PARTNER_MOE, 222_102, true),
  'skills of the partner': () => {
    const step = () => sum(partnerOf(role).skillList.map(({ level }) => level))
    const supply = () => give(...upTo(14, 0).map((i) => [280_002 + Math.floor(i / 3) * 10 + (i % 3), 1] as const))
    const ask = () => {
      const groupId = 8001 + Math.floor(step() / 3)
      const level = 1 + (step() % 3)
      visitor.send(PartnerLearnRequest, { groupId, level, buyLocks: false })
    }
    return { supply, step, last: 15, ask }
  },
  'the cloak': () => develop(style_Cloak, 2, 176_003),
  'the sword sheath': () => develop(style_Sword, 1, 177_003),
  'rank titles': () => ({
    supply: () => give([240_101, 6]),
    step: () => role.touXian,
    last: 3,
    ask: () => visitor.send(TouXianLevelUpRequest, { way: TouXianPayment.tokens }),
  }),
  titles: () => {
    const own = [...host.realm.templates.titleTemplateList.records.values()]
    const ask = () => {
      const [scroll] = allIn(BAGTYPE.main)
      visitor.send(ItemUseRequest, { itemId: scroll?.id ?? 0, bagType: BAGTYPE.main, count: 1 })
    }
    const supply = () => give(...own.map(({ toolId }) => [toolId, 1] as const))
    return { supply, step: () => titlesOf(role).endTimes.size, last: own.length, ask }
  },
  pets: () => {
    role.careerLevel = 1
    const own = host.realm.templates.petTemplateList.recordsInOrder
    const ask = () => {
      const petId = step() + 1
      visitor.send(PetCallRequest, { petId, withIngots: false })
      visitor.send(PetPlayRequest, { petId })
    }
    const step = () => petsOf(role).size
    const supply = () =>
      give(...own.flatMap(({ itemList }) => itemList.map(([id = 0, count = 0]) => [id, count] as const)))
    return { supply, step, last: own.length, ask }
  },
  'moves of a manual': () => ({
    supply: () => give([PAGE, 15]),
    step: () => manualsOf(role).get(MANUAL)?.moves.get(1)?.level ?? 0,
    last: 5,
    ask: () => visitor.send(ZhaoshiActiveRequest, { juexueId: MANUAL, zhaoshi: 1 }),
  }),
  'cultivation of a manual': () => {
    countsOf(role).yueliNum = 0
    const supply = () => {
      countsOf(role).yueliNum = 1_000_000
      give([PAGE, 1 + 2 + 3 + 4 + 5 * 5])
    }
    const ask = () => {
      visitor.send(MeridianActiveRequest, { juexueId: MANUAL })
      visitor.send(MeridianBreachRequest, { juexueId: MANUAL })
    }
    return { supply, step: () => manualsOf(role).get(MANUAL)?.juexueStage ?? 0, last: 50, ask }
  },
  clothes: () => looks(style_Fashion),
  'divine weapons': () => looks(style_ShenBing),
  mounts: () => looks(style_Horse),
  cloaks: () => looks(style_Cloak),
  sheaths: () => looks(style_Sword),
  'back ornaments': () => looks(style_Garniture),
  partners: () => looks(style_Partner),
  'the closet for clothes': () => closet(style_Fashion, 160_111),
  'the closet for back ornaments': () => closet(style_Garniture, 180_001),
}

it.each(Object.entries(growths))(
  '%s: each step is paid once and makes the role stronger, up to a last step',
  async (_, make) => {
    const { supply, step, last, ask } = make()
    const possessions = () => JSON.stringify([...bagOf(role).items.values(), role.money, patternMoneyOf(role)])
    const tryOnce = async () => {
      const before = step()
      const { fightValue, attributes } = role
      ask()
      // A double tap
      ask()
      await visitor.settled()
      host.pass(MS.second)
      const isStronger = role.attributes.some((value, i) => value > (attributes[i] ?? 0))
      return { steps: step() - before, gain: role.fightValue - fightValue, isStronger }
    }
    grow(role)
    expect((await tryOnce()).steps).toBe(0)
    supply()
    for (let tries = 0; step() < last; tries++) {
      const { steps, gain, isStronger } = await tryOnce()
      if (steps ? gain <= 0 : gain < 0) throw new Error(`Step ${step()} made the role weaker by ${-gain}`)
      if (steps && !isStronger) throw new Error(`Step ${step()} only raised the battle power`)
      if (tries > MAX_TRIES) throw new Error(`The role cannot get beyond step ${step()}`)
    }
    const kept = possessions()
    await tryOnce()
    expect([step(), possessions()]).toEqual([last, kept])
  },
)

it('a gem costs as many ingots as the missing gems in the shop', async () => {
  const { shopTemplateList, itemTemplateList } = host.realm.templates
  const { shopType_3 } = shopTemplateList
  const { price = 0 } = shopTemplateList.getShopItemByTypeAndTempId(shopType_3, itemTemplateList.stoneAttack) ?? {}
  const place = { category: WUQI, position: 1 }
  give([250_001, 1])
  earn({ yb: PLENTY })
  visitor.send(GemInlayRequest, { ...place, templateId: 250_001 })
  for (const _ of [1, 2]) visitor.send(GemLevelUpRequest, { ...place, payIngots: true })
  await visitor.settled()
  // The shop sells gems of the third level. Three of them are worth one of the fourth.
  expect([gemsOf(role).get(WUQI)?.get(1), PLENTY - role.money.yb]).toEqual([4, (1 + 2) * price])
})

it('a pet strengthens its owner until it leaves', async () => {
  give([PET_TREAT, 1])
  grow(role)
  const before = role.fightValue
  visitor.send(PetCallRequest, { petId: 1, withIngots: false })
  visitor.send(PetPlayRequest, { petId: 1 })
  await visitor.settled()
  expect(role.fightValue).toBeGreaterThan(before)
  host.pass(7 * MS.day)
  expect(role.fightValue).toBe(before)
})

/** Percentages and the points that they add should raise the power by a similar amount. */
it.each([40, 100, 300])(
  "a guild's percentage bonuses are rated like the points that they add, at level %i",
  (level) => {
    role.level = level
    const { propertyTemplateList } = host.realm.templates
    const worthOf = (id: number) => propertyTemplateList.getProperty(id)?.percent() ?? 0
    const raise = (value: number) => {
      blessing = [9, 10, 13, 19].map((id) => ({ id, value }))
      grow(role)
      return { power: role.fightValue, attributes: role.attributes }
    }
    const before = raise(0)
    const after = raise(2000)
    const places = [RoleAttribute.life, RoleAttribute.attack, RoleAttribute.defence, RoleAttribute.pierce]
    const points = sum(
      [1, 3, 2, 6].map((id, i) => {
        const place = places[i] ?? 0
        return worthOf(id) * ((after.attributes[place] ?? 0) - (before.attributes[place] ?? 0))
      }),
    )
    const ratio = (after.power - before.power) / points
    expect(ratio).toBeGreaterThan(0.7)
    expect(ratio).toBeLessThan(1.4)
  },
)

it('other players see a new look at once, and also when it expires', async () => {
  const paperDragon = 164_110
  const firstMount = 164_001
  const other = await host.enter('two', '雪里红')
  await visitor.arrive()
  await other.arrive()
  const seen = async (): Promise<unknown> => {
    const { roleId, styles } = await other.next(RoleStyleAnswer)
    return roleId === role.roleId ? styles.get(style_Horse) : seen()
  }
  give([paperDragon + 200_000, 1])
  visitor.send(FashionActivateRequest, { type: style_Horse, templateId: paperDragon })
  expect((await other.next(HpAnswer)).maxHp).toBe(role.attributes[RoleAttribute.life])
  const wear = { type: style_Horse, templateId: paperDragon, level: 0, upgradeType: 0, operator: 1 }
  visitor.send(FashionWearRequest, wear)
  expect(await seen()).toBe(paperDragon)
  host.pass(7 * MS.day)
  expect(await visitor.next(FashionsExpiredAnswer)).toEqual({ templateIds: [paperDragon] })
  expect([await seen(), await seen()]).toEqual([0, firstMount])
})

it('other players see a new rank title at once', async () => {
  const other = await host.enter('two', '雪里红')
  await visitor.arrive()
  await other.arrive()
  await other.settled()
  give([240_101, 1])
  visitor.send(TouXianLevelUpRequest, { way: TouXianPayment.tokens })
  const { roles } = await other.latest(RolesEnterAnswer)
  expect(roles).toMatchObject([{ roleId: role.roleId, role: { touXian: 1 } }])
})

it.each([true, false])('materials are returned from equipment as they were put in: bound %s', async (isBound) => {
  role.careerLevel = 3
  const bag = bagOf(role)
  const place = { category: WUQI, position: 1 }
  bag.give(250_001, 1, isBound)
  visitor.send(GemInlayRequest, { ...place, templateId: 250_001 })
  await visitor.settled()
  bag.give(250_002, 1, !isBound)
  visitor.send(GemInlayRequest, { ...place, templateId: 250_002 })
  bag.give(SUIT_STONE, 50, isBound)
  const { id: itemId } = worn(YIFU)
  visitor.send(SuitUpRequest, { itemId })
  await visitor.settled()
  bag.take(SUIT_STONE, bag.count(SUIT_STONE))
  // The same must hold after the piece was in the guild's warehouse.
  const [club] = clubsByPower(host.realm)
  if (club) addMember(club, role)
  visitor.send(EquipWearRequest, { bagType: BAGTYPE.worn, itemId })
  visitor.send(WareHouseDonateRequest, { itemId })
  visitor.send(WareHouseExchangeRequest, { itemId, count: 1 })
  await visitor.settled()
  const [suited] = bag.in(BAGTYPE.main).filter(({ suitLv }) => suitLv)
  visitor.send(EquipWearRequest, { bagType: BAGTYPE.main, itemId: suited?.id ?? 0 })
  const plain = [...host.realm.templates.itemTemplateList.records.values()].find(
    (template) => template.category === YIFU && isOwn(template.career),
  )
  const { id } = bag.put(plain?.templateId ?? 0, { bagType: BAGTYPE.main })
  visitor.send(EquipWearRequest, { bagType: BAGTYPE.main, itemId: id })
  await visitor.settled()
  const back = bag.in(BAGTYPE.main).filter(({ templateId }) => [250_001, SUIT_STONE].includes(templateId))
  expect(back.map((item) => item.isBound)).toEqual([isBound, isBound])
})
