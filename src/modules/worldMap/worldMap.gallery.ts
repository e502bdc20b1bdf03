import { places } from '../../../content/tables/placeIds'
import { app, gameData } from '../../core/app'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { SelfSceneRoleInfo } from '../../scene/infos/SelfSceneRoleInfo'
import type { SceneModule } from '../../scene/SceneModule'
import { WorldMapPanel } from './WorldMapPanel'

/**
 * Uses the real scene, because the windows access it. Its main screen is removed, so that it does not appear behind
 * other specimens.
 */
function openMap() {
  if (app.sceneModule) return app.sceneModule
  const scene = app.moduleManager.openModule(MODULETYPE.sceneModule) as SceneModule
  scene.panelController.teardown()
  return scene
}

/** Puts the player on a map, on the first of two sides. */
function standOn(mapId: number) {
  becomePlayer()
  gameData.currentMapId = mapId
  const scene = openMap()
  const role = new SelfSceneRoleInfo(gameData.selfPlayerInfo, scene)
  role.setWarStates([1])
  role.setScenePos({ x: 1300, y: 1250 })
  scene.sceneInfo.roleList.addRole(role)
  return role
}

const city = (name: string, mapId: number) =>
  specimen('CityMapTabPanel', name, () => {
    standOn(mapId)
    gameData.clubActivityInfo.updateFlagState(
      new Map([
        [1, 1],
        [2, 1],
        [5, 2],
      ]),
    )
    app.moduleManager.openModule(MODULETYPE.worldMap, [PANELTABTYPE.mapArea])
  })
city('monsters', places.bamboo)
city('wide', places.bossDen)
city('nothing to hunt', places.town)
city('strongholds', places.contestField)
specimen('CityMapTabPanel', 'on the way', () => {
  const role = standOn(places.bamboo)
  app.moduleManager.openModule(MODULETYPE.worldMap, [PANELTABTYPE.mapArea])
  const path = [
    { x: 1300, y: 1250 },
    { x: 1500, y: 900 },
    { x: 700, y: 500 },
  ]
  setTimeout(() => role?.announce(gameData.eventTypes.sceneInfo_walkPathUpdate, path), 500)
})
specimen('WorldMapTabPanel', 'level 60', () => {
  standOn(places.town)
  app.moduleManager.openModule(MODULETYPE.worldMap, [PANELTABTYPE.mapWorld])
})
specimen('WorldMapPanel', 'level 60', () => {
  standOn(places.town)
  app.layerManager.addPanel(new WorldMapPanel())
})
