import { gameData } from '../../../core/app'
import { say } from '../../../core/say'
import { SceneBaseIconView } from '../SceneBaseIconView'

/** The icon of an activity that is closed to players in dungeons or with an escort. */
export class SceneActivityIconView extends SceneBaseIconView {
  override onClick() {
    if (gameData.selfPlayerInfo.escorting) say('护送中')
    else if (gameData.copyInfo.copyId > 0) say('此场景不可用')
    else super.onClick()
  }
}
