import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { CAREERSEXTYPE } from '../types/CareerSexType'
import { COMMONSTATICTYPE } from '../types/CommonStaticType'
import { COPYTYPE } from '../types/CopyType'

const { style_Fashion, style_ShenBing, style_Horse, style_Cloak, style_Sword, style_BuffChange, style_RideState } =
  COMMONSTATICTYPE
const NONE = -1

/** What a role wears, by style slot of `COMMONSTATICTYPE`; its figures on the map and in windows are dressed by it. */
export class FigureStyleInfo extends EventDispatcher {
  private styleValues: ReadonlyMap<number, number> = new Map()

  constructor(private readonly role: { readonly roleId: number; readonly career: number }) {
    super()
  }

  /** Replaces all slots. */
  setStyleValues(values: ReadonlyMap<number, number>) {
    this.styleValues = values
  }
  setStyleValue(slot: number, value: number) {
    this.setStyleValues(new Map(this.styleValues).set(slot, value))
  }
  getStyleValue(slot: number) {
    return this.styleValues.get(slot) ?? 0
  }

  /** Call it when something else has changed on which the figure depends. */
  reflesh() {
    this.announce(gameData.eventTypes.playerInfo_styleUpdate)
  }

  isRiding() {
    return this.getStyleValue(style_RideState) > 0
  }
  isTransformed() {
    return this.getStyleValue(style_BuffChange) > 0
  }

  // The figures of its parts; −1 for a part that does not show

  getClothFigureId() {
    return this.isTransformed() ? this.getStyleValue(style_BuffChange) : this.figureOrDefault(style_Fashion)
  }
  getWeaponFigureId() {
    return this.isTransformed() ? NONE : this.figureOrDefault(style_ShenBing)
  }
  getHorseFigureId() {
    return this.figureOf(style_Horse)
  }
  getCloakFigureId() {
    const isHidden = this.isTransformed() || COPYTYPE.isPlayerLookHidden(this.role.roleId)
    return isHidden ? NONE : this.figureOf(style_Cloak)
  }
  getBeiShiFigureId() {
    return this.isTransformed() ? NONE : this.figureOf(style_Sword)
  }

  private figureOrDefault(slot: number) {
    return this.getStyleValue(slot) > 0 ? this.figureOf(slot) : CAREERSEXTYPE.getDefaulFigureId(this.role.career, slot)
  }
  private figureOf(slot: number) {
    const id = this.getStyleValue(slot)
    return id > 0 ? (gameData.templates.fashionTemplateList.getFashionInfo(id)?.figureId ?? NONE) : NONE
  }
}
