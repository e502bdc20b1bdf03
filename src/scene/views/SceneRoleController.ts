import { app, gameData } from '../../core/app'
import { COPYTYPE } from '../../data/types/CopyType'
import { MAPTYPE } from '../../data/types/MapType'
import type { ScenePlayerInfo } from '../infos/ScenePlayerInfo'
import type { SceneModule } from '../SceneModule'
import { SceneCityKing } from './SceneCityKing'
import { SceneObjectController } from './SceneObjectController'
import { SceneRoleView } from './SceneRoleView'
import { SelfSceneRole } from './SelfSceneRole'

export class SceneRoleController extends SceneObjectController<ScenePlayerInfo, SceneRoleView> {
  ownRoleView: SelfSceneRole | undefined
  /** The statue of the king. */
  private cityKingView: SceneCityKing | undefined

  constructor(sceneModule: SceneModule) {
    super(sceneModule)
    const { eventTypes } = gameData
    const { roleList } = this.sceneInfo
    this.ties.listen(roleList, eventTypes.sceneInfo_roleAdd, this.onAdded)
    this.ties.listen(roleList, eventTypes.sceneInfo_roleRemove, this.onRemoved)
    this.ties.listen(roleList, eventTypes.sceneInfo_cityKingUpdate, this.createCityKing)
    this.ties.listen(app.eventBus, eventTypes.setting_showOtherPlayersUpdate, this.onShowOtherPlayerChanged)
  }

  getRole(id: number) {
    return this.find(id)
  }
  protected newView(role: ScenePlayerInfo) {
    if (!role.isOwnRole()) return new SceneRoleView()
    this.ownRoleView = new SelfSceneRole()
    return this.ownRoleView as SceneRoleView
  }
  protected checkShow(role: ScenePlayerInfo) {
    return this.sceneModule.showFilter.checkRoleShow(role)
  }
  protected override endView(view: SceneRoleView) {
    super.endView(view)
    if (view === this.ownRoleView) this.ownRoleView = undefined
  }
  /** In a crowd, players disappear and return, and their companions with them. */
  protected override onAdded(event: { readonly data: ScenePlayerInfo }) {
    super.onAdded(event)
    this.updateInView()
  }
  protected override onRemoved(event: { readonly data: ScenePlayerInfo }) {
    super.onRemoved(event)
    this.updateInView()
  }

  /**
   * Call this when the buffs of a player have changed. Companions are hidden with their player, and pets during an
   * escort.
   */
  updateInView() {
    const { followerController, petController, sceneDogController } = this.sceneModule
    for (const controller of [this, followerController, petController, sceneDogController]) controller.refreshInView()
  }
  private onShowOtherPlayerChanged() {
    this.refreshVisibility()
    this.sceneModule.petController.refreshVisibility()
    this.sceneModule.sceneDogController.refreshVisibility()
  }

  /** The first tap selects a player, the second one attacks him. */
  onRoleClicked(view: SceneRoleView) {
    const { sceneInfo, ownRoleView, cityKingView } = this
    const { attackController } = this.sceneModule
    if (!COPYTYPE.canClickPlayer(gameData.copyInfo.copyId) || view === cityKingView) return
    if (view.info !== sceneInfo.selectedTarget) return sceneInfo.setSelectedTarget(view.info)
    if (!ownRoleView || ownRoleView.info.actionState.isAutoFighting()) return
    if (attackController.canAttackTarget(view.info, true)) attackController.startTargetAttack()
  }

  /** Does nothing outside the main city. */
  private createCityKing() {
    const { statueRole } = this.sceneInfo.roleList
    if (!statueRole || gameData.currentMapId !== MAPTYPE.CITY_MAP_ID) return
    this.removeCityKing()
    this.cityKingView = new SceneCityKing()
    this.cityKingView.initView(statueRole)
    this.cityKingView.setInView(true)
  }

  override clear() {
    super.clear()
    if (gameData.currentMapId !== MAPTYPE.CITY_MAP_ID) this.removeCityKing()
  }
  private removeCityKing() {
    this.cityKingView?.dispose()
    this.cityKingView = undefined
  }
  override teardown() {
    super.teardown()
    this.removeCityKing()
  }
}
