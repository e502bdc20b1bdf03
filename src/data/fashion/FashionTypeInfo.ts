import { gameData } from '../../core/app'
import type { FashionItemInfo } from './FashionItemInfo'

/** The own player's looks of one style type. */
export class FashionTypeInfo {
  /** By template id. */
  fashionItems = new Map<number, FashionItemInfo>()
  /** The one that the player chose to show; 0 for none. */
  wornFashionId = 0

  constructor(readonly type: number) {}

  /** What is shown: without a choice the look of the highest career level, of equal ones the lowest id; 0 for none. */
  getCurrentHuanxing() {
    if (this.wornFashionId) return this.wornFashionId
    const { fashionTemplateList } = gameData.templates
    const careerLevel = (id: number) => fashionTemplateList.getFashionInfo(id)?.changeJobLv ?? 0
    const [highest = 0] = [...this.fashionItems.keys()].sort((a, b) => careerLevel(b) - careerLevel(a) || a - b)
    return highest
  }
}
