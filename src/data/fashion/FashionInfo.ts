import { app, gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { OneRequest } from '../../core/OneRequest'
import type { FashionTypeRecord } from '../../net/fashion/fashionMessages'
import type { PropertyValueInfo } from '../items/PropertyValueInfo'
import type { FashionTemplateInfo } from '../tables/FashionTemplateInfo'
import { ALERTTYPE } from '../types/AlertType'
import { COLORTYPE } from '../types/ColorType'
import { COMMONSTATICTYPE } from '../types/CommonStaticType'
import type { FashionClosetInfo } from './FashionClosetInfo'
import type { FashionItemInfo } from './FashionItemInfo'
import { FashionTypeInfo } from './FashionTypeInfo'
import { hasFirstItem } from './hasFirstItem'
import { plainFirst } from './plainFirst'

/** New looks of this type and higher ones are not presented. */
const FIRST_QUIET_TYPE = 10_000
/** Maximum stars for looks of the divine weapon. */
const TOP_WEAPON_STAR = 10
/** From this star on, the material that a look needed can be dismantled for the closet. */
export const RESOLVE_STAR = 5

/** The looks that the own player owns and wears. Clothes and back ornaments also fill a closet each. */
export class FashionInfo extends EventDispatcher {
  /** By style type. */
  readonly fashionTypes = new Map<number, FashionTypeInfo>()
  /** True until the first complete list after a login. Until then, changes are not announced. */
  isFirstLoad = true
  /** By style type. */
  readonly closetInfoList = new Map<number, FashionClosetInfo>()
  // Pending requests. They stay valid while the window is closed
  readonly lookRequest = new OneRequest()
  readonly closetRequest = new OneRequest()

  // Attributes of a closet and, in the same order, the looks' attributes that they raise. In ten-thousandths
  readonly fashionClosetProIdList = [101, 102, 103] as const
  readonly fashionProIdList = [1, 2, 3] as const
  readonly garnitureClosetProIdList = [113, 114, 117] as const
  readonly garnitureProIdList = [3, 4, 7] as const

  /** Each name covers a hundred levels of the cloak. */
  readonly stageStrList = ['超凡', '出尘', '凌绝', '惊世', '御空', '混天', '雏凤', '潜龙', '至尊', '无双'] as const

  // Changes from the server

  /** Replaces the lists of these types and keeps all others. */
  init(types: readonly FashionTypeRecord[]) {
    for (const { type, fashionItems } of types) {
      this.getOrAddType(type).fashionItems = new Map(fashionItems.map((item) => [item.templateId, item]))
    }
    for (const { type, wornFashionId } of types) this.setWornFashion(type, wornFashionId)
    this.isFirstLoad = false
  }

  applyUpdate(type: number, item: FashionItemInfo) {
    this.lookRequest.answered()
    const { fashionItems } = this.getOrAddType(type)
    const { templateId } = item
    const isNew = !fashionItems.has(templateId)
    fashionItems.set(templateId, item)
    if (isNew && type < FIRST_QUIET_TYPE) {
      app.eventBus.announce(gameData.eventTypes.fashion_typeUpdate, { type, value: templateId })
    }
    this.announceLook(type, templateId)
  }

  /** Ignores types without a list. */
  setWornFashion(type: number, templateId: number) {
    const owned = this.fashionTypes.get(type)
    if (!owned || owned.wornFashionId === templateId) return
    owned.wornFashionId = templateId
    if (this.isFirstLoad) return
    gameData.selfPlayerInfo.figureStyle.setStyleValue(type, templateId)
    this.announce(gameData.eventTypes.fashion_wornUpdate, [type, templateId])
  }

  onFashionExpired(templateIds: readonly number[]) {
    const { fashionTemplateList } = gameData.templates
    const expired = templateIds.flatMap((id) => fashionTemplateList.getFashionInfo(id) ?? [])
    for (const { type, templateId } of expired) this.removeFashion(type, templateId)
    const names = expired.map(({ name }) => name).join('、')
    gameData.getAlert().show(ALERTTYPE.notice, `您的[${COLORTYPE.yellowStr}]${names}[-]已到期，效果消失！`)
  }
  private removeFashion(type: number, templateId: number) {
    const owned = this.fashionTypes.get(type)
    if (!owned) return
    owned.fashionItems.delete(templateId)
    if (owned.wornFashionId === templateId) this.setWornFashion(type, 0)
    this.announceLook(type, templateId)
  }

  updateClosetInfo(closets: readonly FashionClosetInfo[]) {
    // A dismantled look changes only the experience, and is no answer to this request.
    const hasRisen = closets.some(({ type, level }) => level !== this.closetInfoList.get(type)?.level)
    if (hasRisen) this.closetRequest.answered()
    for (const closet of closets) this.closetInfoList.set(closet.type, closet)
    this.announce(gameData.eventTypes.fashion_updateCloset, [closets.at(-1)?.type ?? 0])
  }

  private getOrAddType(type: number) {
    const owned = this.fashionTypes.get(type) ?? new FashionTypeInfo(type)
    this.fashionTypes.set(type, owned)
    return owned
  }
  private announceLook(type: number, templateId: number) {
    if (!this.isFirstLoad) this.announce(gameData.eventTypes.fashion_infoUpdate, [type, templateId])
  }

  // Queries

  getFashionInfo(type: number) {
    return this.fashionTypes.get(type)
  }
  /** Returns `undefined` if the player does not own the look. */
  getFashionItem(type: number, templateId: number) {
    return this.fashionTypes.get(type)?.fashionItems.get(templateId)
  }
  getClosetInfoByType(type: number) {
    return this.closetInfoList.get(type)
  }
  /**
   * Returns the row of a look's next star, or of its highest one. For a look that the player does not own, returns the
   * row of star 0.
   */
  getNextStarInfo(type: number, templateId: number) {
    const { fashionUpTemplateList } = gameData.templates
    const item = this.getFashionItem(type, templateId)
    const top = fashionUpTemplateList.getFashionInfo(templateId)?.maxLevel ?? 0
    return fashionUpTemplateList.getItem(templateId, item ? Math.min(item.star + 1, top) : 0)
  }
  /** Returns a level of the cloak as text, like 出尘1段. */
  getStrbyStateByType(level: number) {
    const stage = Math.floor((level - 1) / 100)
    return `${this.stageStrList[stage] ?? ''}${Math.floor(((level - 1) % 100) / 10)}段`
  }

  // Possible actions

  canActive(templateId: number, type: number) {
    return !this.getFashionItem(type, templateId) && this.isEnoughItemToActive(templateId)
  }
  isEnoughItemToActive(templateId: number) {
    const template = gameData.templates.fashionTemplateList.getFashionInfo(templateId)
    if (!template || gameData.selfPlayerInfo.careerLevel < template.changeJobLv) return false
    return this.hasNeeded(template) && hasFirstItem(template.stars[1]?.requiredItems)
  }
  /** Some looks require others of their kind first. 0 = none. */
  hasNeeded({ type, actionNeedCondition }: FashionTemplateInfo) {
    return actionNeedCondition.every((templateId) => !templateId || this.getFashionItem(type, templateId))
  }
  canUpgrade(templateId: number, type: number) {
    const item = this.getFashionItem(type, templateId)
    const top = gameData.templates.fashionUpTemplateList.getFashionInfo(templateId)?.maxLevel ?? 0
    return item !== undefined && item.star < top && hasFirstItem(this.getNextStarInfo(type, templateId)?.upgradeItems)
  }
  /**
   * Returns the state of a divine weapon's look: 1 = can be activated, 2 = can be upgraded, 3 = worn, 0 = none of
   * these.
   */
  getShenBingState({ templateId }: FashionTemplateInfo) {
    const type = COMMONSTATICTYPE.style_ShenBing
    const item = this.getFashionItem(type, templateId)
    const isPaid = hasFirstItem(this.getNextStarInfo(type, templateId)?.upgradeItems)
    if (!item) return isPaid ? 1 : 0
    if (isPaid && item.star < TOP_WEAPON_STAR) return 2
    return this.fashionTypes.get(type)?.wornFashionId === templateId ? 3 : 0
  }
  /** Returns material in the bag that the own career's looks no longer need. */
  getSpareMaterials(type: number) {
    const { bagInfo, templates } = gameData
    return plainFirst(type)
      .filter(({ templateId }) => (this.getFashionItem(type, templateId)?.star ?? 0) >= RESOLVE_STAR)
      .flatMap(({ templateId }) => {
        const row = templates.fashionUpTemplateList.getItem(templateId, RESOLVE_STAR)
        const [material = 0] = row?.upgradeItems[0] ?? []
        return bagInfo.getBagItemByTempId(material) ?? []
      })
  }
  closetCanResolve(type: number) {
    return this.getSpareMaterials(type).length > 0
  }
  closetCanUpgrade(type: number) {
    const closet = this.closetInfoList.get(type)
    if (!closet) return false
    const next = gameData.templates.fashionClosetTemplateList.getInfoByLevelAndType(closet.level + 1, type)
    return next !== undefined && closet.exp >= next.exp
  }

  resetData() {
    this.resetTo(new FashionInfo())
  }

  // Part of the agreed interface, not called yet

  /** Returns the attributes of the worn look, by attribute id. */
  getHuanhuaPropertys(type: number): ReadonlyMap<number, PropertyValueInfo> {
    const item = this.getFashionItem(type, this.fashionTypes.get(type)?.wornFashionId ?? 0)
    const row = item && gameData.templates.fashionUpTemplateList.getItem(item.templateId, item.star)
    return new Map(row?.attr.map((line) => [line.id, line]))
  }
}
