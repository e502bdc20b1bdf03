import { gameData } from '../../core/app'
import type { AchieveTemplateInfo } from '../../data/tables/AchieveTemplateInfo'
import { JYSGItemView } from './JYSGItemView'

/** The index of defence in the player's attributes. */
const DEFENCE = 3

/** A task that requires defence. */
export class JYSGItemViewFirst extends JYSGItemView {
  constructor(task: AchieveTemplateInfo, moneyIcon: string) {
    super(task, moneyIcon)
    this.showProgress(gameData.selfPlayerInfo.attributes[DEFENCE] ?? 0, task.condition[0]?.[1] ?? 0)
  }
}
