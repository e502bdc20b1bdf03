import { gameData } from '../../core/app'
import { OneRequest } from '../../core/OneRequest'
import { MS } from '../../core/utils/times'
import type { PartnerInfoAnswer, PartnerSkill } from '../../net/upgrade/upgradeMessages'
import { hasFirstItem } from '../fashion/hasFirstItem'
import { SkillItemInfo } from '../skill/SkillItemInfo'
import type { SkillTemplateInfo } from '../tables/SkillTemplateInfo'
import { COMMONSTATICTYPE } from '../types/CommonStaticType'
import { UpgSysBaseInfo } from './UpgSysBaseInfo'

/** Rows of the cost table: the item that locks a skill, and from the next on how many a skill of level 1, 2 … takes. */
export const LOCK_ITEM = 77
/** Skills that can be locked at once. */
export const MOST_LOCKS = 3
const SPECIAL_LOOK = 1
/** The highest attribute id that pills raise; lists of what they bring are indexed by these ids. */
const HIGHEST_PILL_ATTRIBUTE = 7

export const isSameSkill = (a: PartnerSkill, b: PartnerSkill) => a.groupId === b.groupId && a.level === b.level
const isIn = (skills: readonly PartnerSkill[]) => (skill: PartnerSkill) => skills.some((one) => isSameSkill(one, skill))

/** The partner, who fights at the own player's side. The windows of the spirit sword show the same. */
export class UpgSysPartnerInfo extends UpgSysBaseInfo {
  readonly type = COMMONSTATICTYPE.style_Partner
  level = 0
  /** Towards the next level. */
  experience = 0
  /** Before the last message; bars move from there. */
  oldLst: readonly [level: number, experience: number] | undefined
  /** Pills that it has eaten, by item template. */
  neidanList: ReadonlyMap<number, number> = new Map()
  /** In the server's order. */
  skillList: readonly PartnerSkill[] = []
  /** Skills that learning another one cannot replace. */
  lockGroupId: readonly number[] = []
  /** Marked in the window until the player has seen them. */
  newSkillGroupIdList: PartnerSkill[] = []
  /** The quick selection last ticked in the strengthening window; −1 for none. */
  checkBoxIdx = -1
  /** The skill with which it attacks by itself; none before its first attack. */
  defaultSkillItemInfo: SkillItemInfo | undefined
  /** A failed lesson costs its book too. */
  readonly learning = new OneRequest()
  /** Until the first message after a login, whose skills are not marked as new. */
  private isLoginGetData = true
  /** By group and level. */
  private skillTempTable: ReadonlyMap<number, ReadonlyMap<number, SkillTemplateInfo>> | undefined

  update({ level, experience, neidanList, skillList, lockGroupId }: PartnerInfoAnswer) {
    // Pills, skills and locks are answered in the same way.
    if (level !== this.level || experience !== this.experience) this.feeding.answered()
    if ([...neidanList].some(([id, count]) => count !== this.neidanList.get(id))) this.swallowing.answered()
    const isKnown = isIn(this.isLoginGetData ? skillList : this.skillList)
    this.oldLst = [this.level, this.experience]
    this.newSkillGroupIdList = [
      ...this.newSkillGroupIdList.filter(isIn(skillList)),
      ...skillList.filter((skill) => !isKnown(skill)),
    ]
    this.isLoginGetData = false
    Object.assign(this, { isActive: true, level, experience, neidanList, skillList, lockGroupId })
    // Red dots listen for types of looks, and none of them depends on this.
    this.announce(gameData.eventTypes.ugpSys_Info_update, -1)
  }
  /** The time is in seconds of the server's clock. */
  updateDefaulSkillItem(skillId: number, lastUseTime: number) {
    this.defaultSkillItemInfo ??= new SkillItemInfo()
    this.defaultSkillItemInfo.setTemplateId(skillId)
    this.defaultSkillItemInfo.setLastUseTime(lastUseTime * MS.second)
  }

  // Skills

  isSkillLock(groupId: number) {
    return this.lockGroupId.includes(groupId)
  }
  isNewSkill(groupId: number, level: number) {
    return isIn(this.newSkillGroupIdList)({ groupId, level })
  }
  /** Lock items that keep a skill of this level while another one is learned. */
  getNeedLockCount(level: number) {
    return gameData.templates.costTemplateList.getValue(LOCK_ITEM + level)
  }
  getSkillTempInfo(groupId: number, level: number) {
    return this.getSkillTempList().get(groupId)?.get(level)
  }
  /** The window treats each level of a skill as a skill of its own. */
  getSkillTempList() {
    const skills = gameData.templates.skillTemplateList.getList(COMMONSTATICTYPE.PARTNER_SKILL) ?? []
    this.skillTempTable ??= new Map(skills.map((skill) => [skill.templateId, splitByLevel(skill)]))
    return this.skillTempTable
  }

  // Pills

  /** What all pills of a kind bring, by attribute id. */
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

  /** For a look that the player lacks, what it would bring. */
  override getAttrList(templateId: number) {
    return this.isActiveFashion(templateId) ? super.getAttrList(templateId) : this.getNextAttrList(templateId)
  }
  /** What the next star takes, or the activation: rows of item and count. */
  getNeedItem(templateId: number) {
    return gameData.fashionInfo.getNextStarInfo(this.type, templateId)?.upgradeItems ?? []
  }
  /** As the window lists them: those of the player, the next one to come, and all special ones. */
  getFashionTempIdList() {
    const looks = gameData.templates.fashionTemplateList.getList(this.type) ?? []
    const special = looks.filter(({ s_type }) => s_type === SPECIAL_LOOK)
    const plain = looks.filter(({ s_type }) => s_type !== SPECIAL_LOOK)
    const next = plain.findIndex(({ templateId }) => !this.isActiveFashion(templateId))
    return [...(next < 0 ? plain : plain.slice(0, next + 1)), ...special].map(({ templateId }) => templateId)
  }

  // Agreed on, not used yet

  /** Whether the player lacks a look and can have it now. */
  isCanActive(templateId: number) {
    return !this.isActiveFashion(templateId) && hasFirstItem(this.getNeedItem(templateId))
  }
}

function splitByLevel(skill: SkillTemplateInfo) {
  return new Map(
    skill.levels.map(({ level, descArgs, costItems }) => [
      level,
      Object.assign(skill.getClone(), { level, levelDescArgs: descArgs, levelCostItems: costItems }),
    ]),
  )
}
