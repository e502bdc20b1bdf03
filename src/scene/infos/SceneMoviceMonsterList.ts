import { app, gameData } from '../../core/app'
import type { SceneMonsterInfo } from './SceneMonsterInfo'
import { SceneMortalList } from './SceneMortalList'

/** The monsters of cut-scenes, which exist only on this client. */
export class SceneMoviceMonsterList extends SceneMortalList {
  /** Adds a monster at each place in the template. Their ids count up from `firstId`. */
  addMonsterByParam(firstId: number, templateId: number) {
    const template = gameData.templates.monsterTemplateList.getMonster(templateId)
    const { moviceDataUtil } = this.sceneInfo.sceneModule
    for (const [i, [x = 0, y = 0, jumpStartX, jumpStartY]] of template?.bornPoints.entries() ?? []) {
      const id = firstId + i
      if (this.getMonster(id)) continue
      this.addMonster(moviceDataUtil.createClientMonsterInfo(id, templateId, x, y, jumpStartX, jumpStartY))
    }
  }
  /** Tasks that the client checks itself count these monsters. */
  protected override reportDeath({ templateId }: SceneMonsterInfo) {
    app.eventBus.announce(gameData.eventTypes.sceneInfo_monserDeadRemove, templateId)
  }
}
