import { gameData } from '../../core/app'
import type { Point } from '../../platform/engine/EngineNode'
import type { SceneRoleList } from '../../scene/infos/SceneRoleList'
import type { SelfSceneRoleInfo } from '../../scene/infos/SelfSceneRoleInfo'
import { NxNode } from '../../ui/display/NxNode'
import type { NxSprite } from '../../ui/display/NxSprite'
import { newMark } from './marks'
import type { SmallMap } from './SmallMap'

/** Returns the positions of other team members on the same map. */
export function matesHere() {
  const { teamInfo, selfPlayerInfo, currentMapId } = gameData
  return teamInfo.teamMembers
    .filter(({ roleId, mapId }) => roleId !== selfPlayerInfo.roleId && mapId === currentMapId)
    .map(({ posX: x, posY: y }) => ({ x, y }))
}

/** The own role and its team members on the same map. */
export class CityMapPlayers extends NxNode {
  private selfRole: SelfSceneRoleInfo | undefined
  private selfMark: NxSprite | undefined

  constructor(
    private readonly smallMap: SmallMap,
    private readonly roleList: SceneRoleList,
    private readonly onSelfMoved: (point: Point) => void,
  ) {
    super()
    const { eventTypes, teamInfo } = gameData
    this.listen(roleList, eventTypes.sceneInfo_roleListAdd, this.createPlayerIcon)
    this.listen(teamInfo, eventTypes.updateMembersPos, this.createPlayerIcon)
    this.listen(teamInfo, eventTypes.team_infoUpdate, this.createPlayerIcon)
    this.createPlayerIcon()
  }

  private createPlayerIcon() {
    for (const mark of [...this.children]) mark.dispose()
    for (const place of matesHere()) {
      this.addChild(newMark('iconNew/ui_playerRed.png', this.smallMap.parseToSmallMapPoint(place)))
    }
    this.unlisten(this.selfRole)
    this.selfRole = this.roleList.selfRole
    if (!this.selfRole) return
    this.selfMark = this.addChild(newMark('iconNew/ui_playerGreen.png', { x: 0, y: 0 }))
    this.listen(this.selfRole, gameData.eventTypes.playerInfo_posUpdate, this.moveSelf)
    this.moveSelf()
  }
  private moveSelf() {
    if (!this.selfRole) return
    const { x, y } = this.smallMap.parseToSmallMapPoint(this.selfRole.scenePos)
    const point = { x: Math.round(x), y: Math.round(y) }
    this.selfMark?.setPosition(point.x, point.y)
    this.onSelfMoved(point)
  }
}
