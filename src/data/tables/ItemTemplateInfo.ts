import { app } from '../../core/app'
import { bool, byte, int, short, text, times, ubyte, unused } from '../../core/kinds'
import { record } from '../../core/record'
import type { PropertyValueInfo } from '../items/PropertyValueInfo'
import { triggerList } from '../triggers/TriggerInfo'
import { ints, lines, textOf } from './textKinds'

const MARKET = 1
const CELLS = 2

/** What all items of one kind have in common. */
export class ItemTemplateInfo extends record({
  category: int,
  templateId: int,
  name: text,
  resId: int,
  icon: int,
  /** The goods sheet that holds the icon. */
  iconSheet: ubyte,
  /** Flies through the scene when the item is gained; 0 or less for none. */
  gainIcon: int,
  gainIconSheet: ubyte,
  descriptionKey: text,
  /** Where it is to be had. */
  sourceText: lines,
  quality: byte,
  useLevel: short,
  /** 0 for everybody. */
  career: byte,
  sellPrice: int,
  tradeFlags: byte,
  cansell: bool,
  canHeCheng: bool,
  canuse: bool,
  /** How many fit into one cell. */
  maxCount: int,
  /** Their meaning depends on the category: amounts, grades, ids of skills or titles. */
  effectParams: times(8, int),
  /** Ways to get it, which the tip offers; the first parameter is the window. */
  triggers: triggerList,
  /** The first runs in place of the usual use. */
  triggersUse: triggerList,
  /** Asks how many of a stack to use. */
  batchUse: bool,
  strengthMaxLv: int,
  /** 0 for none. */
  expireTime: int,
  unused: unused(2),
  level: short,
  /** Whether the tip has an out-of-print effect to tell. */
  hasJueBan: textOf(Boolean, (has: boolean) => (has ? '1' : '')),
  smelterExp: int,
  /** Not 0 when it is offered for use as it arrives. */
  canQuickUse: byte,
  /** Its price in points of the guild's warehouse; 0 when it is not to be had there. */
  exchangeIntegral: int,
  dayLimitUse: ints,
  /** Selling it asks first. */
  sellNotice: bool,
  /** Lies around the item on the map; 0 for none. */
  dropEffectId: int,
}) {
  /** Only equipment has them. */
  declare baseProperties?: PropertyValueInfo[]
  /** The lines that a preview of a piece of equipment shows as rolled. */
  get fakeRollProperty(): PropertyValueInfo[] {
    return []
  }
  /** Whether the preview calls them recommended. */
  get needShowTuiJian() {
    return false
  }

  /** Items that share it count together; 0 for no limit. */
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
  /** Whether it may go on the market. */
  canShangJia() {
    return (this.tradeFlags & MARKET) !== 0
  }
  canSeparateCell() {
    return (this.tradeFlags & CELLS) !== 0
  }
}
