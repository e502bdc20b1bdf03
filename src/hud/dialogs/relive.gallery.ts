import { places } from '../../../content/tables/placeIds'
import { app, gameData } from '../../core/app'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { ReliveCommonPanel } from './ReliveCommonPanel'
import { ReliveHBossPanel } from './ReliveHBossPanel'

function die(name: string, mapId: number, newPanel = () => new ReliveCommonPanel()) {
  specimen('RelivePanel', name, () => {
    becomePlayer({ killerName: '铁面人', killerLevel: 35 })
    gameData.currentMapId = mapId
    app.layerManager.addPanel(newPanel())
  })
}
die('choice', places.bamboo)
die('no choice', places.pavilion)
die('tired of dying', places.bamboo, () => {
  gameData.buffInfo.init([{ id: gameData.templates.buffTemplateList.RELIVE_PILAO_ID, endTime: 0, level: 6 }])
  return new ReliveHBossPanel()
})
