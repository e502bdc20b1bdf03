import { app, gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'

/** The own player's holy artifacts. */
export class ShengQiInfo extends EventDispatcher {
  /** Levels by type. */
  private readonly levels = new Map<number, number>()

  /** Types that are not in the message keep their levels. */
  init(levels: readonly { type: number; level: number }[]) {
    for (const { type, level } of levels) this.levels.set(type, level)
    this.announce(gameData.eventTypes.pet_itemInit)
  }
  /** Shows in the chat which buffs the artifacts have given. */
  setShengQiTips(buffIds: readonly number[]) {
    for (const id of buffIds) {
      gameData.chatInfo.addSystemMessage(app.descriptionTable.getDescription(`shengQiTips${id}`))
    }
  }

  /** Returns 0 without an artifact of this type. */
  getLevel(type: number) {
    return this.levels.get(type) ?? 0
  }

  resetData() {
    this.resetTo(new ShengQiInfo())
  }
}
