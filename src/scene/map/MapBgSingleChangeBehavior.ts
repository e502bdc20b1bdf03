import { gameData } from '../../core/app'
import type { MapTemplateInfo } from '../../data/tables/MapTemplateInfo'
import type { SceneRoleList } from '../infos/SceneRoleList'
import { MapBgBaseBehavior } from './MapBgBaseBehavior'

/** Mirrors or replaces the background, depending on the position of the own role. */
export class MapBgSingleChangeBehavior extends MapBgBaseBehavior {
  constructor(
    map: MapTemplateInfo,
    private readonly roleList: SceneRoleList,
  ) {
    super(map)
  }

  override startPlay() {
    super.startPlay()
    this.listen(this.roleList, gameData.eventTypes.sceneInfo_roleListAdd, this.followSelfRole)
    this.followSelfRole()
  }
  private followSelfRole() {
    const { selfRole } = this.roleList
    if (!selfRole) return
    this.listen(selfRole, gameData.eventTypes.playerInfo_posUpdate, this.onMove)
    this.onMove()
  }
  private onMove() {
    const { x = 0, y = 0 } = this.roleList.selfRole?.scenePos ?? {}
    const { bgPicture, bgPicture2, bgSwitchY, flipX } = this.map
    this.updateBgPic(bgSwitchY && y > bgSwitchY ? bgPicture2 : bgPicture)
    this.bgSprite.setScaleX(flipX && x > flipX ? -1 : 1)
  }
}
