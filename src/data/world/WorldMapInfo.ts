import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import type { Point } from '../../platform/engine/EngineNode'

/** A player that the server shows on the world map. */
export interface WorldMapPlayerItemInfo {
  worldMapPlayerType: number
  roleId: number
  /** Position on the player's own map. */
  pos: Point
}

export class WorldMapInfo extends EventDispatcher {
  /** By role. */
  otherPlayerList: ReadonlyMap<number, WorldMapPlayerItemInfo> = new Map()

  updateOtherPlayerList(players: readonly { worldMapPlayerType: number; roleId: number; x: number; y: number }[]) {
    this.otherPlayerList = new Map(
      players.map(({ worldMapPlayerType, roleId, x, y }) => [roleId, { worldMapPlayerType, roleId, pos: { x, y } }]),
    )
    this.announce(gameData.eventTypes.worldMap_otherPlayer_update)
  }

  resetData() {
    this.resetTo(new WorldMapInfo())
  }
}
