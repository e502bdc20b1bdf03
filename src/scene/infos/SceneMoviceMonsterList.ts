import { app, gameData } from '../../core/app'
import type { SceneMonsterInfo } from './SceneMonsterInfo'
import { SceneMortalList } from './SceneMortalList'

/** The monsters of cut-scenes, which only this client knows. */
export class SceneMoviceMonsterList extends SceneMortalList {
  /** One at each place where such monsters appear; their ids follow that of the first. */
  addMonsterByParam(firstId: number, templateId: number) {
    const template = gameData.templates.monsterTemplateList.getMonster(templateId)
    const { moviceDataUtil } = this.sceneInfo.sceneModule
    for (const [i, [x = 0, y = 0, jumpStartX, jumpStartY]] of template?.bornPoints.entries() ?? []) {
      const id = firstId + i
      if (this.getMonster(id)) continue
      this.addMonster(moviceDataUtil.createClientMonsterInfo(id, templateId, x, y, jumpStartX, jumpStartY))
    }
  }
  /** Tasks that the client itself checks count them. */
  protected override tellDeath({ templateId }: SceneMonsterInfo) {
    app.eventBus.announce(gameData.eventTypes.sceneInfo_monserDeadRemove, templateId)
  }
}
