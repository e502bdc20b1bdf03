import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import type { SceneCollectInfo } from '../infos/SceneCollectInfo'
import type { SceneModule } from '../SceneModule'
import { SceneCollect } from './SceneCollect'
import { SceneObjectController } from './SceneObjectController'

export class SceneCollectController extends SceneObjectController<SceneCollectInfo, SceneCollect> {
  constructor(sceneModule: SceneModule) {
    super(sceneModule)
    const { eventTypes } = gameData
    const { collectList } = this.sceneInfo
    this.ties.listen(collectList, eventTypes.sceneInfo_collectAdd, this.onAdded)
    this.ties.listen(collectList, eventTypes.sceneInfo_collectRemove, this.onCollectRemoved)
    this.ties.listen(app.eventBus, eventTypes.collectShowHide, this.checkCollectShowHide)
    // Some objects are visible only during a task.
    this.ties.listen(app.eventBus, eventTypes.common_taskInfoListUpdate, this.refreshInView)
    this.ties.listen(app.eventBus, eventTypes.common_taskCanSubmit, this.refreshInView)
    this.ties.listen(gameData.taskInfo, eventTypes.common_taskListChange, this.refreshInView)
  }

  /** Some objects belong to a single player. */
  protected newView({ warState }: SceneCollectInfo) {
    return warState === 0 || warState === gameData.selfPlayerInfo.roleId ? new SceneCollect() : undefined
  }
  protected checkShow(collect: SceneCollectInfo) {
    return this.sceneModule.showFilter.checkCollectShow(collect)
  }
  private onCollectRemoved({ data: { id } }: EventOf<'sceneInfo_collectRemove'>) {
    const view = this.find(id)
    if (view) this.onRemoved({ data: view.info })
  }
  /** Called when a guide step has shown or hidden objects of one kind. */
  private checkCollectShowHide({ data: [templateId] }: EventOf<'collectShowHide'>) {
    for (const [collect, view] of this.views) {
      if (collect.templateId === Number(templateId)) view.setInView(this.checkShow(collect))
    }
  }

  onCollectClicked({ info }: SceneCollect) {
    this.sceneModule.walkController.walkToCollect(info)
  }
}
