import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { OneRequest } from '../../core/OneRequest'
import type { PropertyValueInfo } from '../items/PropertyValueInfo'
import { COMMONSTATICTYPE } from '../types/CommonStaticType'
import { LEVELTYPE } from '../types/LevelType'

/** A system that grows with the own player from some level on. Its looks are fashions of the same type. */
export abstract class UpgSysBaseInfo extends EventDispatcher {
  /** One of the styles of `COMMONSTATICTYPE`. */
  abstract readonly type: number
  /** The server has opened it. */
  isActive = false
  /** For what it eats. The answer may come when its window is closed. */
  readonly feeding = new OneRequest()
  /** For pills, which it can have between two meals. */
  readonly swallowing = new OneRequest()

  /** From which level of the own player it can be opened. */
  getActiveLevel() {
    return LEVELTYPE.getUpgSysActiveLevel(this.type)
  }

  /** For another login. */
  clearData() {
    this.startAnew(new (this.constructor as new () => UpgSysBaseInfo)())
  }

  // Looks; with `isGarniture`, those of the back ornament instead

  isActiveFashion(templateId: number, isGarniture = false) {
    return this.getFashion(templateId, isGarniture) !== undefined
  }
  /** What a look brings at its star; nothing when the player lacks it. */
  getAttrList(templateId: number, isGarniture = false) {
    const fashion = this.getFashion(templateId, isGarniture)
    return copyOf(fashion && gameData.templates.fashionUpTemplateList.getItem(templateId, fashion.star)?.attr)
  }
  /** What it will bring at the next star, or when it is activated. */
  getNextAttrList(templateId: number, isGarniture = false) {
    return copyOf(gameData.fashionInfo.getNextStarInfo(this.getStyle(isGarniture), templateId)?.attr)
  }

  private getFashion(templateId: number, isGarniture: boolean) {
    return gameData.fashionInfo.getFashionItem(this.getStyle(isGarniture), templateId)
  }
  private getStyle(isGarniture: boolean) {
    return isGarniture ? COMMONSTATICTYPE.style_Garniture : this.type
  }

  // Agreed on, not used yet

  /** What a look brings or, for one that the player lacks, would bring. */
  getFashionPropertyList(templateId: number, isGarniture = false) {
    const current = this.getAttrList(templateId, isGarniture)
    return current.length ? current : this.getNextAttrList(templateId, isGarniture)
  }
}

/** Windows change the values, so they get copies. */
const copyOf = (lines: readonly PropertyValueInfo[] = []) => lines.map((line) => line.getClone())
