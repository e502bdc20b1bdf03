import { app, gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { BAGTYPE } from '../bag/BagType'
import type { XiLianPropertyInfo } from '../forge/XiLianPropertyInfo'
import type { ItemTemplateInfo } from '../tables/ItemTemplateInfo'
import { CATEGORYTYPE } from '../types/CategoryType'
import { COLORTYPE } from '../types/ColorType'
import { NAMETYPE } from '../types/NameType'
import { PROPERTYTYPE } from '../types/PropertyType'
import { isAllowed, isForOwnCareer, refuseStrength, refuseSuit, refuseUse, refuseWear } from './itemRefusals'
import { jueBanText } from './jueBanText'
import type { PropertyValueInfo } from './PropertyValueInfo'

/** The value for "any" in the filters of the smelting window. */
export const ANY = 1

const SUIT_NAMES = ['', '【侠客】', '【宗师】']

/**
 * A piece or stack of an item. It may be owned, worn, offered or only displayed. The template holds what all items of
 * its kind have in common, and is `undefined` for unknown items.
 */
export class ItemInfo extends EventDispatcher {
  /** The server's id of this piece or stack. 0 for items that are only displayed. */
  id = 0
  templateId = 0
  template: ItemTemplateInfo | undefined
  count = 0
  isBound = false
  /** −1 = none. */
  bagType = -1
  /** −1 = none. */
  cellIndex = -1
  /** In milliseconds, by the server's clock. 0 = never. */
  expireTime = 0
  level = 0
  /** Sent by the server for items that players do not wear. The quality that counts is `getQuality()`. */
  quality = 0
  /** 1 to 23, only for equipment that players wear. The names are in `NAMETYPE.getEquipGradeName`. */
  equipStage = 0

  // Growth of equipment. The old values are those before the last message

  qhLevel = 0
  oldQhLevel = 0
  /** Within the level. */
  progressValue = 0
  oldProgressValue = 0
  /** Over all levels. */
  totalProgress = 0
  /** 0 to 2. */
  suitLv = 0
  /** Star lines come first. */
  rollProperties: PropertyValueInfo[] = []
  isRollPropertyFromSystem = false
  /** Number of star lines in `rollProperties`. */
  starCount = 0
  jiLianProperty: PropertyValueInfo[] = []

  // Previews

  /** Lines that are displayed instead of the rolled ones. */
  dropItemFakeRollProperty: PropertyValueInfo[] = []
  isDropItemFakeRollProperty = false
  /** If true, the lines that the template promises are displayed. */
  isEquipFakeRollProperty = false
  /** The best possible lines of a re-roll. Displayed while `isXiLianMaxShow` is set. */
  xiLianPropertyInfo: XiLianPropertyInfo | undefined
  isXiLianMaxShow = false

  // Marks of windows

  /** 1 while the item is in a compose slot, otherwise −1. */
  lockType = -1
  get isFree() {
    return this.lockType === -1
  }
  /** Market price in ingots. 0 = not on the market. */
  marketSellNum = 0

  /** Creates an item: `ItemInfo.of(templateId, { count: 3 })`. */
  static of<T extends ItemInfo>(this: new () => T, templateId: number, values?: Partial<T>): T {
    const item = Object.assign(new this(), values)
    item.setTemplate(templateId)
    return item
  }

  setTemplate(templateId: number) {
    if (templateId === this.templateId) return
    const old = this.template
    this.templateId = templateId
    this.template = gameData.templates.itemTemplateList.getItem(templateId)
    if (this.bagType !== BAGTYPE.worn || !old || old.category !== this.template?.category) return
    if (this.template.quality > old.quality) app.eventBus.announce(gameData.eventTypes.common_itemTemplateSet)
  }

  setSuitLv(level: number) {
    const isNext = level === this.suitLv + 1
    this.suitLv = level
    if (isNext) app.eventBus.announce(gameData.eventTypes.weapon_suit_up, this.template?.category)
  }

  /** Call this after a message has changed the item. */
  applyUpdate() {
    this.announce(gameData.eventTypes.common_itemInfoUpdate)
  }

  hasExpired() {
    return this.expireTime > 0 && gameData.serverTime.getServerTime() > this.expireTime
  }

  // Names

  getName() {
    return (SUIT_NAMES[this.suitLv] ?? '') + (this.template?.name ?? '')
  }
  /** For equipment that players wear, the color comes first. */
  getDisplayName() {
    return (this.isPersonEquip ? COLORTYPE.getColorNameByQuality(this.getQuality()) : '') + this.getName()
  }
  /** Returns a text like 武器三阶. */
  getJieZhuan() {
    if (!this.template) return '-1'
    const numeral = NAMETYPE.chineseNumerals[this.getPinjie()]
    return CATEGORYTYPE.getEquipPartName(this.template.category) + (numeral ? `${numeral}阶` : '')
  }
  /**
   * Returns the description of a weapon's or off-hand's out-of-print effect. If `show` is true, it contains the
   * effect's size, which depends on the wearer's level.
   */
  getJueBan(show: boolean) {
    return jueBanText(this.category, show)
  }

  // From the template

  /** 0 without a template. */
  get category() {
    return this.template?.category ?? 0
  }
  getQuality() {
    return this.template?.quality ?? 0
  }
  /** Returns the grade that is displayed with 阶. Like the next two methods, returns −1 without a template. */
  getPinjie() {
    return this.template?.effectParams[0] ?? -1
  }
  getCareer() {
    return this.template?.career ?? -1
  }
  /** Returns the career level that is required to wear the item. */
  getCareerLv() {
    return this.template?.effectParams[3] ?? -1
  }
  private get isPersonEquip() {
    return CATEGORYTYPE.isEquipCategory(this.category)
  }

  /** Returns the template's attributes, including the bonus for strengthening. */
  getEquipPropertys() {
    return PROPERTYTYPE.getEquipPropertys(this, this.template?.baseProperties ?? [])
  }
  /** Returns the score for comparing equipment. */
  getEquipScore() {
    return PROPERTYTYPE.getEquipBaseScore(this.template?.baseProperties ?? [], this.rollProperties)
  }

  // Whether the own role can do something with the item. If `show` is true, a notice gives the reason why not

  canUse(show = false) {
    return isAllowed(refuseUse(this), show, COLORTYPE.red)
  }
  getCanEquip(show = false, needCheckCareerLv = true) {
    return isAllowed(refuseWear(this, needCheckCareerLv), show, COLORTYPE.red)
  }
  /** If `paopaoCheck` is true, the copper has to be enough for five times. Red dots use this. */
  canStrength(show = false, paopaoCheck = false) {
    return isAllowed(refuseStrength(this, paopaoCheck ? 5 : 1), show)
  }
  canSuitUp(targetSuitLv: number, show = false) {
    return isAllowed(refuseSuit(this, targetSuitLv), show, COLORTYPE.red)
  }

  /** Whether the bag offers to sell the item, because it is equipment that the own role has no use for. */
  canBagSell() {
    if (!this.template?.cansell || !this.isPersonEquip) return false
    if (!this.worn) return !this.getCanEquip(false, false)
    return !isForOwnCareer(this.template) || !this.isBetterThanWorn
  }

  /** Whether the smelting window preselects the item. The targets are the window's filters. */
  canRongLianDefaultSelect(isOneStar: boolean, targetState: number, targetQuality: number) {
    if (this.starCount > (isOneStar ? 1 : 0)) return false
    if (targetState !== ANY && this.getPinjie() > targetState + 2) return false
    if (targetQuality !== ANY && this.getQuality() > targetQuality + 2) return false
    return !this.isUpgrade
  }

  /** Whether the own role could wear the item and it is better than the worn piece. */
  get isUpgrade() {
    return this.isBetterThanWorn && this.getCanEquip(false, false)
  }
  /** Whether the furnace accepts the item. */
  get canSmelt() {
    return (this.template?.smelterExp ?? 0) > 0
  }
  /** The experience for smelting the whole stack. */
  get smeltWorth() {
    return (this.template?.smelterExp ?? 0) * this.count
  }

  private get worn() {
    return this.template && gameData.bagInfo.getEquipByPos(this.template.category)
  }
  private get isBetterThanWorn() {
    const { worn } = this
    return worn !== undefined && this.getEquipScore() > worn.getEquipScore()
  }

  /** Returns a copy for previews and offers, without suit level, old values and marks of windows. */
  getClone() {
    return Object.assign(new ItemInfo(), {
      id: this.id,
      templateId: this.templateId,
      template: this.template,
      count: this.count,
      isBound: this.isBound,
      bagType: this.bagType,
      cellIndex: this.cellIndex,
      expireTime: this.expireTime,
      level: this.level,
      quality: this.quality,
      equipStage: this.equipStage,
      qhLevel: this.qhLevel,
      progressValue: this.progressValue,
      totalProgress: this.totalProgress,
      rollProperties: this.rollProperties.map((property) => property.getClone()),
      isRollPropertyFromSystem: this.isRollPropertyFromSystem,
      starCount: this.starCount,
      jiLianProperty: this.jiLianProperty.map((property) => property.getClone()),
      dropItemFakeRollProperty: this.dropItemFakeRollProperty,
      isDropItemFakeRollProperty: this.isDropItemFakeRollProperty,
      isEquipFakeRollProperty: this.isEquipFakeRollProperty,
      xiLianPropertyInfo: this.xiLianPropertyInfo,
    })
  }

  override dispose() {
    this.template = undefined
    this.rollProperties = []
    this.jiLianProperty = []
    this.dropItemFakeRollProperty = []
    this.xiLianPropertyInfo = undefined
    super.dispose()
  }
}
