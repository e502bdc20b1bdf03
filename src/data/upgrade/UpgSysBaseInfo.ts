import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { OneRequest } from '../../core/OneRequest'
import type { PropertyValueInfo } from '../items/PropertyValueInfo'
import { COMMONSTATICTYPE } from '../types/CommonStaticType'
import { LEVELTYPE } from '../types/LevelType'

/** A system that the own player develops from a certain level on. Its looks are fashions of the same type. */
export abstract class UpgSysBaseInfo extends EventDispatcher {
  /** One of the styles in `COMMONSTATICTYPE`. */
  abstract readonly type: number
  /** Whether the server has unlocked the system. */
  isActive = false
  /** Pending while the player feeds it items. The answer may arrive after its window was closed. */
  readonly feeding = new OneRequest()
  /** Pending while the player feeds it pills, which is independent of other items. */
  readonly pillRequest = new OneRequest()

  /** Returns the player level that unlocks the system. */
  getActiveLevel() {
    return LEVELTYPE.getUpgSysActiveLevel(this.type)
  }

  /** Resets the system for another login. */
  clearData() {
    this.resetTo(new (this.constructor as new () => UpgSysBaseInfo)())
  }

  // Looks. If `isGarniture` is true, those of the back ornament

  isActiveFashion(templateId: number, isGarniture = false) {
    return this.getFashion(templateId, isGarniture) !== undefined
  }
  /** Returns the attributes of a look at its current star, or [] if the player does not own it. */
  getAttrList(templateId: number, isGarniture = false) {
    const fashion = this.getFashion(templateId, isGarniture)
    return copyOf(fashion && gameData.templates.fashionUpTemplateList.getItem(templateId, fashion.star)?.attr)
  }
  /** Returns the attributes of a look at its next star, or after its activation. */
  getNextAttrList(templateId: number, isGarniture = false) {
    return copyOf(gameData.fashionInfo.getNextStarInfo(this.getStyle(isGarniture), templateId)?.attr)
  }

  private getFashion(templateId: number, isGarniture: boolean) {
    return gameData.fashionInfo.getFashionItem(this.getStyle(isGarniture), templateId)
  }
  private getStyle(isGarniture: boolean) {
    return isGarniture ? COMMONSTATICTYPE.style_Garniture : this.type
  }

  // Part of the agreed interface, not called yet

  /** Returns the attributes of a look, or those after its activation if the player does not own it. */
  getFashionPropertyList(templateId: number, isGarniture = false) {
    const current = this.getAttrList(templateId, isGarniture)
    return current.length ? current : this.getNextAttrList(templateId, isGarniture)
  }
}

/** Returns copies, because windows change the values. */
const copyOf = (lines: readonly PropertyValueInfo[] = []) => lines.map((line) => line.getClone())
