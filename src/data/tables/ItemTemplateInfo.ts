import { app } from '../../core/app'
import { bool, byte, int, short, text, times, ubyte, unused } from '../../core/kinds'
import { record } from '../../core/record'
import type { PropertyValueInfo } from '../items/PropertyValueInfo'
import { triggerList } from '../triggers/TriggerInfo'
import { ints, lines, textOf } from './textKinds'

const MARKET = 1
const CELLS = 2

/** The properties that all items of one kind share. */
export class ItemTemplateInfo extends record({
  category: int,
  templateId: int,
  name: text,
  resId: int,
  icon: int,
  /** The number of the sprite sheet with the icon. */
  iconSheet: ubyte,
  /** The icon that flies across the scene when the player gains the item. 0 or less = none. */
  gainIcon: int,
  gainIconSheet: ubyte,
  descriptionKey: text,
  /** Where players can get the item. */
  sourceText: lines,
  quality: byte,
  useLevel: short,
  /** 0 = all careers. */
  career: byte,
  sellPrice: int,
  tradeFlags: byte,
  cansell: bool,
  canHeCheng: bool,
  canuse: bool,
  /** How many fit into one cell of the bag. */
  maxCount: int,
  /** Their meaning depends on the category: amounts, grades, ids of skills or titles. */
  effectParams: times(8, int),
  /** Ways to get the item, for buttons in the item's tip. The first parameter is the window. */
  triggers: triggerList,
  /** If there are any, the first one runs instead of the normal use. */
  triggersUse: triggerList,
  /** Whether players are asked how many items of a stack to use. */
  batchUse: bool,
  strengthMaxLv: int,
  /** 0 for none. */
  expireTime: int,
  unused: unused(2),
  level: short,
  /** Whether the tip describes an out-of-print effect. */
  hasJueBan: textOf(Boolean, (has: boolean) => (has ? '1' : '')),
  smelterExp: int,
  /** If not 0, the item is offered for use when the player gains it. */
  canQuickUse: byte,
  /** The price in points of the guild's warehouse. 0 = not available there. */
  exchangeIntegral: int,
  dayLimitUse: ints,
  /** Whether players are asked before selling it. */
  sellNotice: bool,
  /** The effect around the item when it lies on the map. 0 = none. */
  dropEffectId: int,
}) {
  /** Only equipment has base attributes. */
  declare baseProperties?: PropertyValueInfo[]
  /** The attribute lines that a preview of this equipment shows as rolled. */
  get fakeRollProperty(): PropertyValueInfo[] {
    return []
  }
  /** Whether the preview marks the lines as recommended. */
  get needShowTuiJian() {
    return false
  }

  /** Items with the same type share one daily limit. 0 = no limit. */
  get dayLimitUseType() {
    return this.dayLimitUse[0] ?? 0
  }
  get dayLimitUseNum() {
    return this.dayLimitUse[1] ?? 0
  }

  getItemDescription() {
    return app.descriptionTable.getDescription(this.descriptionKey)
  }
  getSourceText() {
    return this.sourceText
  }
  getTriggerByType(window: number) {
    return this.triggers.find(({ params }) => params[0] === window)
  }
  /** Whether players can sell it on the market. */
  canShangJia() {
    return (this.tradeFlags & MARKET) !== 0
  }
  canSeparateCell() {
    return (this.tradeFlags & CELLS) !== 0
  }
}
