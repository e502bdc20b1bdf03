import { gameData } from '../../core/app'
import type { FashionItemInfo } from './FashionItemInfo'

/** The own player's looks of one style type. */
export class FashionTypeInfo {
  /** By template id. */
  fashionItems = new Map<number, FashionItemInfo>()
  /** The look that the player chose to wear. 0 = none. */
  wornFashionId = 0

  constructor(readonly type: number) {}

  /**
   * Returns the visible look. Without a choice, this is the look with the highest career level, then with the lowest
   * id. 0 = none.
   */
  getCurrentHuanxing() {
    if (this.wornFashionId) return this.wornFashionId
    const { fashionTemplateList } = gameData.templates
    const careerLevel = (id: number) => fashionTemplateList.getFashionInfo(id)?.changeJobLv ?? 0
    const [highest = 0] = [...this.fashionItems.keys()].sort((a, b) => careerLevel(b) - careerLevel(a) || a - b)
    return highest
  }
}
