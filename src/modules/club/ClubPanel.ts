import { gameData } from '../../core/app'
import type { Layout } from '../../ui/layout/layout'
import { BasePanel } from '../../ui/panels/BasePanel'

/** A popup about the own guild, or about having none. It closes when the player joins or leaves a guild. */
export abstract class ClubPanel<L extends Layout> extends BasePanel<L> {
  constructor(layoutName: L['name']) {
    super(layoutName)
    this.listen(gameData.selfPlayerInfo, gameData.eventTypes.playerInfo_clubIdChange, this.dispose)
  }
}
