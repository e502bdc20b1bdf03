import { app, gameData } from '../../core/app'
import { strSplitToIntArrays } from '../../core/utils/splitText'
import { COLORTYPE } from '../../data/types/ColorType'
import { TASKTYPE } from '../../data/types/TaskType'
import { platform } from '../../platform/Platform'
import { SceneTaskExtraItem } from './SceneTaskExtraItem'

/** The key of a text with rows of a level and its monsters, the highest level first. */
const GROUNDS = '200001'

/** Leads to monsters that suit the own level. Part of the agreed interface, not called yet. */
export class SceneTaskAfkItem extends SceneTaskExtraItem {
  readonly taskType = TASKTYPE.ADITIONTASK
  readonly canClick = true
  private readonly grounds = strSplitToIntArrays(app.descriptionTable.getDescription(GROUNDS))

  constructor() {
    super('[野]', '野外挂机')
    this.say('(绑钻、装备)', COLORTYPE.yellow)
  }

  override doClick() {
    const { level } = gameData.selfPlayerInfo
    const [, ...monsters] = this.grounds.find(([from = 0]) => from <= level) ?? this.grounds[0] ?? []
    const monster = monsters[Math.floor(platform.random() * monsters.length)]
    if (monster) app.eventBus.announce(gameData.eventTypes.trigger_walkToMonster, monster)
  }
}
