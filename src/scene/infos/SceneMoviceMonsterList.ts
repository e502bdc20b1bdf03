import { app, gameData } from '../../core/app'
import type { SceneMonsterInfo } from './SceneMonsterInfo'
import { SceneMortalList } from './SceneMortalList'

/** The monsters of cut-scenes, which only this client knows. */
export class SceneMoviceMonsterList extends SceneMortalList {
  /** Tasks that the client itself checks count them. */
  protected override tellDeath({ templateId }: SceneMonsterInfo) {
    app.eventBus.announce(gameData.eventTypes.sceneInfo_monserDeadRemove, templateId)
  }
}
