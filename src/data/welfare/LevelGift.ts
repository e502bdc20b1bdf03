import { gameData } from '../../core/app'
import type { CostTemplateInfo } from '../tables/CostTemplateInfo'

/** Replaces the number of copies of a gift without a limit. */
export const UNLIMITED = -1

/** A gift for reaching a level. Some gifts are limited to a number of copies on the whole server. */
export class LevelGift {
  constructor(private readonly row: CostTemplateInfo) {}

  get level() {
    return this.row.costValues[1] ?? Number.POSITIVE_INFINITY
  }
  get dropBagId() {
    return this.row.value
  }
  get isLimited() {
    return this.row.value2 !== UNLIMITED
  }
  get copiesLeft() {
    return Math.max(0, gameData.welfareInfo.levelGiftLeftMap.get(this.level) ?? this.row.value2)
  }
  get state() {
    const { level, unlockedIds } = gameData.selfPlayerInfo
    if (unlockedIds.includes(this.level)) return 'claimed'
    if (this.isLimited && !this.copiesLeft) return 'soldOut'
    return level >= this.level ? 'claimable' : 'locked'
  }
}
