import { gameData } from '../../core/app'
import { OneRequest } from '../../core/OneRequest'
import { MS } from '../../core/utils/times'
import type { PartnerInfoAnswer, PartnerSkill } from '../../net/upgrade/upgradeMessages'
import { hasFirstItem } from '../fashion/hasFirstItem'
import { SkillItemInfo } from '../skill/SkillItemInfo'
import type { SkillTemplateInfo } from '../tables/SkillTemplateInfo'
import { COMMONSTATICTYPE } from '../types/CommonStaticType'
import { UpgSysBaseInfo } from './UpgSysBaseInfo'

/**
 * Id in the cost table of the item that locks a skill. The next ids contain how many are needed for a skill of level 1,
 * 2 and so on.
 */
export const LOCK_ITEM = 77
/** Maximum number of locked skills. */
export const MAX_LOCKS = 3
const SPECIAL_LOOK = 1
/** The highest id of the attributes that pills raise. Lists of pill bonuses are indexed by attribute id. */
const HIGHEST_PILL_ATTRIBUTE = 7

export const isSameSkill = (a: PartnerSkill, b: PartnerSkill) => a.groupId === b.groupId && a.level === b.level
const isIn = (skills: readonly PartnerSkill[]) => (skill: PartnerSkill) =>
  skills.some((other) => isSameSkill(other, skill))

/** The partner, who fights beside the own player. The windows of the spirit sword show the same data. */
export class UpgSysPartnerInfo extends UpgSysBaseInfo {
  readonly type = COMMONSTATICTYPE.style_Partner
  level = 0
  /** Experience towards the next level. */
  experience = 0
  /** Level and experience before the last message. Progress bars start moving from there. */
  oldLst: readonly [level: number, experience: number] | undefined
  /** Number of pills that the partner has eaten, by item template. */
  neidanList: ReadonlyMap<number, number> = new Map()
  /** In the server's order. */
  skillList: readonly PartnerSkill[] = []
  /** Locked skills, which cannot be replaced when the partner learns another one. */
  lockGroupId: readonly number[] = []
  /** Locks that the player has changed and the server has not confirmed yet. */
  private chosenLocks: readonly number[] | undefined
  /** New skills, which the window marks until the player has seen them. */
  newSkillGroupIdList: PartnerSkill[] = []
  /** Index of the quick selection that was last chosen in the strengthening window. −1 = none. */
  checkBoxIdx = -1
  /** The skill of the partner's automatic attacks. `undefined` before the first attack. */
  defaultSkillItemInfo: SkillItemInfo | undefined
  /** Pending while the partner learns a skill. A failed attempt costs a book too. */
  readonly learning = new OneRequest()
  /** True until the first message after a login, whose skills are not marked as new. */
  private isLoginGetData = true
  /** By group and level. */
  private skillTempTable: ReadonlyMap<number, ReadonlyMap<number, SkillTemplateInfo>> | undefined

  update({ level, experience, neidanList, skillList, lockGroupId: confirmed }: PartnerInfoAnswer) {
    // Pills, skills and locks cause the same message.
    if (level !== this.level || experience !== this.experience) this.feeding.answered()
    if ([...neidanList].some(([id, count]) => count !== this.neidanList.get(id))) this.pillRequest.answered()
    const isKnown = isIn(this.isLoginGetData ? skillList : this.skillList)
    this.oldLst = [this.level, this.experience]
    this.newSkillGroupIdList = [
      ...this.newSkillGroupIdList.filter(isIn(skillList)),
      ...skillList.filter((skill) => !isKnown(skill)),
    ]
    this.isLoginGetData = false
    const lockGroupId = this.confirmLocks(skillList, confirmed)
    Object.assign(this, { isActive: true, level, experience, neidanList, skillList, lockGroupId })
    // −1 instead of the type, because red dots listen for types of looks and none of them depends on this change.
    this.announce(gameData.eventTypes.ugpSys_Info_update, -1)
  }
  /** Takes the time in seconds, by the server's clock. */
  updateDefaulSkillItem(skillId: number, lastUseTime: number) {
    this.defaultSkillItemInfo ??= new SkillItemInfo()
    this.defaultSkillItemInfo.setTemplateId(skillId)
    this.defaultSkillItemInfo.setLastUseTime(lastUseTime * MS.second)
  }

  // Skills

  isSkillLock(groupId: number) {
    return this.lockGroupId.includes(groupId)
  }
  /** Changes the locked skills for the player. */
  chooseLocks(groupIds: readonly number[]) {
    this.lockGroupId = groupIds
    this.chosenLocks = groupIds
  }
  /**
   * Returns the locked skills. The player's choice counts until the server confirms it, because answers to earlier
   * requests do not contain it, and the next request would remove the missing locks.
   */
  private confirmLocks(skills: readonly PartnerSkill[], confirmed: readonly number[]) {
    const chosen = this.chosenLocks?.filter((id) => skills.some(({ groupId }) => groupId === id)) ?? confirmed
    if (chosen.length !== confirmed.length || !chosen.every((id) => confirmed.includes(id))) return chosen
    this.chosenLocks = undefined
    return confirmed
  }
  isNewSkill(groupId: number, level: number) {
    return isIn(this.newSkillGroupIdList)({ groupId, level })
  }
  /** Returns the number of items that are needed to lock a skill of this level while the partner learns another one. */
  getNeedLockCount(level: number) {
    return gameData.templates.costTemplateList.getValue(LOCK_ITEM + level)
  }
  getSkillTempInfo(groupId: number, level: number) {
    return this.getSkillTempList().get(groupId)?.get(level)
  }
  /** Returns a separate template for each level of a skill, because the window shows them as separate skills. */
  getSkillTempList() {
    const skills = gameData.templates.skillTemplateList.getList(COMMONSTATICTYPE.PARTNER_SKILL) ?? []
    this.skillTempTable ??= new Map(skills.map((skill) => [skill.templateId, splitByLevel(skill)]))
    return this.skillTempTable
  }

  // Pills

  /** Returns the total bonus of all pills of one kind, indexed by attribute id. */
  getNeidanAttr(templateId: number) {
    const totals = Array<number>(HIGHEST_PILL_ATTRIBUTE + 1).fill(0)
    const pill = gameData.templates.horseNeidanTemplateList.getItemByTypeAndId(this.type, templateId)
    const eaten = this.neidanList.get(templateId) ?? 0
    for (const { id, value } of pill?.propertyList ?? []) {
      if (id <= HIGHEST_PILL_ATTRIBUTE) totals[id] = (totals[id] ?? 0) + value * eaten
    }
    return totals
  }
  getTotolNeidanAttr() {
    const lists = [...this.neidanList.keys()].map((templateId) => this.getNeidanAttr(templateId))
    return Array.from({ length: HIGHEST_PILL_ATTRIBUTE + 1 }, (_, id) =>
      lists.reduce((sum, list) => sum + (list[id] ?? 0), 0),
    )
  }

  // Looks

  /** For a look that the player does not own, returns the attributes after its activation. */
  override getAttrList(templateId: number) {
    return this.isActiveFashion(templateId) ? super.getAttrList(templateId) : this.getNextAttrList(templateId)
  }
  /** Returns the price of the next star or of the activation. Each row is an item and a count. */
  getNeedItem(templateId: number) {
    return gameData.fashionInfo.getNextStarInfo(this.type, templateId)?.upgradeItems ?? []
  }
  /** Returns the looks in the window's order: owned ones, the next one to unlock, then all special ones. */
  getFashionTempIdList() {
    const looks = gameData.templates.fashionTemplateList.getList(this.type) ?? []
    const special = looks.filter(({ s_type }) => s_type === SPECIAL_LOOK)
    const plain = looks.filter(({ s_type }) => s_type !== SPECIAL_LOOK)
    const next = plain.findIndex(({ templateId }) => !this.isActiveFashion(templateId))
    return [...(next < 0 ? plain : plain.slice(0, next + 1)), ...special].map(({ templateId }) => templateId)
  }

  // Part of the agreed interface, not called yet

  /** Whether the player can activate a new look now. */
  isCanActive(templateId: number) {
    return !this.isActiveFashion(templateId) && hasFirstItem(this.getNeedItem(templateId))
  }
}

function splitByLevel(skill: SkillTemplateInfo) {
  return new Map(
    skill.levels.map(({ level, descArgs }) => [
      level,
      Object.assign(skill.getClone(), { level, levelDescArgs: descArgs }),
    ]),
  )
}
