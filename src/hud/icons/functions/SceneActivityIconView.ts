import { gameData } from '../../../core/app'
import { say } from '../../../core/say'
import { SceneBaseIconView } from '../SceneBaseIconView'

/** An activity that nobody joins while he escorts or is in a dungeon. */
export class SceneActivityIconView extends SceneBaseIconView {
  override onClick() {
    if (gameData.selfPlayerInfo.escorting) say('护送中')
    else if (gameData.copyInfo.copyId > 0) say('此场景不可用')
    else super.onClick()
  }
}
