import type { PartnerSkillName } from '../../content/tables/skills'
import { sumOf } from '../../src/core/utils/lists'
import { BAGTYPE } from '../../src/data/bag/BagType'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import { LOCK_ITEM, MAX_LOCKS } from '../../src/data/upgrade/UpgSysPartnerInfo'
import { PartnerSkillAnswer } from '../../src/net/scene/fightMessages'
import {
  PartnerDevelopRequest,
  PartnerInfoAnswer,
  PartnerLearnAnswer,
  PartnerLearnRequest,
  PartnerLockRequest,
  PartnerPillRequest,
  type PartnerSkill,
} from '../../src/net/upgrade/upgradeMessages'
import { bagOf } from '../bag/bagOf'
import { takeOrBuy } from '../bag/takeOrBuy'
import type { Player } from '../Player'
import { onGrow, sendAttributes } from '../player/growth'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import type { Fighter } from '../scene/Fighter'
import { BUFF, hold } from '../scene/fighterBuffs'
import { BlowOrder, onBlow } from '../scene/onBlow'
import { strengthOf } from '../scene/reach'
import { SceneRole } from '../scene/SceneRole'
import type { Blow } from '../scene/strike'
import { feed, ifOpened, openedOf, pillsGrow, usePill } from './feeding'
import type { UpgradeSystem } from './upgradeSystems'

const { style_Partner } = COMMONSTATICTYPE
/** Above this number, a new skill replaces another one. */
const MAX_SKILLS = 5
/** The chance that a book works. */
const LEARNING_CHANCE = 0.8

export const partnerOf = keepForRoles(() => ({
  level: 1,
  experience: 0,
  neidanList: new Map<number, number>(),
  skillList: [] as PartnerSkill[],
  lockGroupId: [] as number[],
}))
/** 0 = no partner. */
export const partnerLevelOf = (role: Role) => ifOpened(role, style_Partner, partnerOf(role).level)

onGrow((role) => {
  const { level, neidanList, skillList } = partnerOf(role)
  const { partnerTemplateList, skillTemplateList } = role.realm.templates
  if (!openedOf(role).has(style_Partner)) return []
  const skills = skillList.flatMap((skill) => {
    const levels = skillTemplateList.records.get(skill.groupId)?.levels ?? []
    return levels.find((row) => row.level === skill.level)?.effectParams ?? []
  })
  return [
    ...(partnerTemplateList.getItem(level)?.baseAttr ?? []),
    ...pillsGrow(role, style_Partner, neidanList),
    ...skills,
  ]
})

/** Partner skills that can hold the targets of their player. */
const holds: { [Name in PartnerSkillName]?: number } = { 缠绕: BUFF.root, 震慑: BUFF.stun }
onBlow({ afterHit: holdTarget, order: BlowOrder.partner, isForPartner: true })
function holdTarget(attacker: Fighter, target: Fighter, _damage: number, { strokes = 1 }: Blow) {
  if (!(attacker instanceof SceneRole) || target.isDead) return
  const { role } = attacker
  if (!role.styles.get(style_Partner)) return
  const { random, templates } = role.realm
  for (const { groupId, level } of partnerOf(role).skillList) {
    const template = templates.skillTemplateList.getSkill(groupId)
    const buff = holds[template?.name as PartnerSkillName]
    if (template && buff && random() * strokes < strengthOf(template, level).share) hold(target, buff)
  }
}

/** The skill that every partner has. */
export const PARTNER_ATTACK = 3201

function send(player: Player) {
  const partner = partnerOf(player.role)
  player.send(PartnerInfoAnswer, partner)
  player.send(PartnerSkillAnswer, { skillId: PARTNER_ATTACK, level: 1, lastUseTime: 0 })
}

/** The partner levels up with food and learns skills from books. */
export function partner(realm: Realm): UpgradeSystem {
  const { itemTemplateList, partnerTemplateList } = realm.templates
  const food = itemTemplateList.partnerDevelopList.map(({ templateId }) => templateId)
  learning(realm)

  realm.on(PartnerDevelopRequest, (player, { items }) => {
    const partner = partnerOf(player.role)
    const nextOf = () => partnerTemplateList.getItem(partner.level + 1)
    if (!openedOf(player.role).has(style_Partner) || !nextOf()) return
    for (const { templateId, count } of items) {
      // The window always requests ten, even if there are fewer.
      const held = Math.min(count, bagOf(player.role).count(templateId))
      if (food.includes(templateId)) partner.experience += feed(player, templateId, held)
    }
    for (let next = nextOf(); next && partner.experience >= next.needExp; next = nextOf()) {
      partner.experience -= next.needExp
      partner.level++
    }
    send(player)
    sendAttributes(player)
  })
  realm.on(PartnerPillRequest, (player, { templateId }) => {
    if (!usePill(player, style_Partner, partnerOf(player.role).neidanList, templateId)) return
    send(player)
    sendAttributes(player)
  })

  return { levelRow: 29, send, foodOf: () => food }
}

/** A new skill may replace another one. */
function learning(realm: Realm) {
  const { costTemplateList, shopTemplateList } = realm.templates
  const costOf = (row: number) => costTemplateList.getValue(row)

  realm.on(PartnerLockRequest, (player, { groupIds }) => {
    const partner = partnerOf(player.role)
    const known = partner.skillList.map(({ groupId }) => groupId)
    if (groupIds.length > MAX_LOCKS) return
    partner.lockGroupId = known.filter((groupId) => groupIds.includes(groupId))
    send(player)
  })

  realm.on(PartnerLearnRequest, (player, { groupId, level, buyLocks }) => {
    const partner = partnerOf(player.role)
    const bag = bagOf(player.role)
    const book = bag.in(BAGTYPE.main).find((item) => {
      const template = bag.templateOf(item)
      const [group, bookLevel] = template?.effectParams ?? []
      return template?.category === CATEGORYTYPE.PARTNER_SKILLBOOK && group === groupId && bookLevel === level
    })
    const known = partner.skillList.find((skill) => skill.groupId === groupId)
    if (!book || partner.lockGroupId.includes(groupId) || (known && known.level >= level)) return
    if (!payLocks(player, buyLocks)) return
    bag.remove(book, 1)
    bag.send(player)
    const isLearned = realm.random() < LEARNING_CHANCE
    if (isLearned) learn(player, { groupId, level })
    player.send(PartnerLearnAnswer, { result: isLearned ? 1 : 0 })
    send(player)
    sendAttributes(player)
  })

  /** Returns whether the player could pay for the locked skills. */
  function payLocks(player: Player, buyLocks: boolean) {
    const { skillList, lockGroupId } = partnerOf(player.role)
    const locked = skillList.filter(({ groupId }) => lockGroupId.includes(groupId))
    const need = sumOf(locked, ({ level }) => costOf(LOCK_ITEM + level))
    const lockItem = costOf(LOCK_ITEM)
    if (!buyLocks) return bagOf(player.role).take(lockItem, need)
    return takeOrBuy(player, shopTemplateList.shopType_3, lockItem, need)
  }

  function learn({ role }: Player, skill: PartnerSkill) {
    const { skillList, lockGroupId } = partnerOf(role)
    const known = skillList.findIndex(({ groupId }) => groupId === skill.groupId)
    if (known >= 0) skillList[known] = skill
    else if (skillList.length < MAX_SKILLS) skillList.push(skill)
    else {
      const open = skillList.filter(({ groupId }) => !lockGroupId.includes(groupId))
      const forgotten = realm.pick(open)
      if (forgotten) skillList[skillList.indexOf(forgotten)] = skill
    }
  }
}
