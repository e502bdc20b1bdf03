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

const SUIT_NAMES = ['', '【侠客】', '【宗师】']

/**
 * One piece or stack of an item: owned, worn by somebody, offered or only shown. What all items of a kind have in common
 * stands in its template. Only items that the table does not know have none.
 */
export class ItemInfo extends EventDispatcher {
  /** The server's id of this one piece or stack; 0 for what is only shown. */
  id = 0
  templateId = 0
  template: ItemTemplateInfo | undefined
  count = 0
  isBound = false
  /** −1 for none. */
  bagType = -1
  /** −1 for none. */
  cellIndex = -1
  /** Milliseconds of the server's clock; 0 never. */
  expireTime = 0
  level = 0
  /** What the server sends for items that are not worn by people. The quality that counts is `getQuality()`. */
  quality = 0
  /** 1 to 23, of equipment that people wear; `NAMETYPE.getEquipGradeName` has the names. */
  equipStage = 0

  // Growth of equipment. The old values are those before the last message.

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
  /** Star lines among the rolled ones. */
  starCount = 0
  jiLianProperty: PropertyValueInfo[] = []

  // Previews

  /** Lines shown in place of the rolled ones. */
  dropItemFakeRollProperty: PropertyValueInfo[] = []
  isDropItemFakeRollProperty = false
  /** Shows the lines that the template promises. */
  isEquipFakeRollProperty = false
  /** The best lines of a re-roll, which are shown while `isXiLianMaxShow` is set. */
  xiLianPropertyInfo: XiLianPropertyInfo | undefined
  isXiLianMaxShow = false

  // Marks of windows

  /** 1 while it lies in a compose slot, else −1. */
  lockType = -1
  get isFree() {
    return this.lockType === -1
  }
  /** Ingots asked on the market; 0 when not offered there. */
  marketSellNum = 0

  /** `ItemInfo.of(templateId, { count: 3 })` */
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

  /** Call it when a message has changed the item. */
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
  /** Equipment that people wear tells its colour first. */
  getDisplayName() {
    return (this.isPersonEquip ? COLORTYPE.getColorNameByQuality(this.getQuality()) : '') + this.getName()
  }
  /** 武器三阶 */
  getJieZhuan() {
    if (!this.template) return '-1'
    const numeral = NAMETYPE.chineseNumerals[this.getPinjie()]
    return CATEGORYTYPE.getEquipPartName(this.template.category) + (numeral ? `${numeral}阶` : '')
  }
  /** The out-of-print effect of a weapon or off-hand. `show` tells its size, which depends on the wearer's level. */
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
  /** The grade shown with 阶; like the two below, −1 without a template. */
  getPinjie() {
    return this.template?.effectParams[0] ?? -1
  }
  getCareer() {
    return this.template?.career ?? -1
  }
  /** The career level that wearing it takes. */
  getCareerLv() {
    return this.template?.effectParams[3] ?? -1
  }
  private get isPersonEquip() {
    return CATEGORYTYPE.isEquipCategory(this.category)
  }

  /** The template's attributes with what strengthening adds. */
  getEquipPropertys() {
    return PROPERTYTYPE.getEquipPropertys(this, this.template?.baseProperties ?? [])
  }
  /** The score by which equipment is compared. */
  getEquipScore() {
    return PROPERTYTYPE.getEquipBaseScore(this.template?.baseProperties ?? [], this.rollProperties)
  }

  // What the own role may do with it; `show` tells the player why not.

  canUse(show = false) {
    return isAllowed(refuseUse(this), show, COLORTYPE.red)
  }
  getCanEquip(show = false, needCheckCareerLv = true) {
    return isAllowed(refuseWear(this, needCheckCareerLv), show, COLORTYPE.red)
  }
  /** The red dot waits until there is copper for five times. */
  canStrength(show = false, paopaoCheck = false) {
    return isAllowed(refuseStrength(this, paopaoCheck ? 5 : 1), show)
  }
  canSuitUp(targetSuitLv: number, show = false) {
    return isAllowed(refuseSuit(this, targetSuitLv), show, COLORTYPE.red)
  }

  /** Whether the bag offers to sell it: equipment that is of no use to the own role. */
  canBagSell() {
    if (!this.template?.cansell || !this.isPersonEquip) return false
    if (!this.worn) return !this.getCanEquip(false, false)
    return !isForOwnCareer(this.template) || !this.isBetterThanWorn
  }

  /** Whether the smelting window ticks it by itself. The targets are the window's filters, 1 for all. */
  canRongLianDefaultSelect(isOneStar: boolean, targetState: number, targetQuality: number) {
    if (this.starCount > (isOneStar ? 1 : 0)) return false
    if (targetState !== 1 && this.getPinjie() > targetState + 2) return false
    if (targetQuality !== 1 && this.getQuality() > targetQuality + 2) return false
    return !this.isUpgrade
  }

  /** Whether the own role could wear it in place of something worse. */
  get isUpgrade() {
    return this.isBetterThanWorn && this.getCanEquip(false, false)
  }
  /** Whether the furnace takes it. */
  get canSmelt() {
    return (this.template?.smelterExp ?? 0) > 0
  }
  /** The experience that the whole stack becomes. */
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

  /** For previews and offers. Suit level, old values and the marks of windows stay behind. */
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
