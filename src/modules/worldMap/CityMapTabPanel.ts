import { app, gameData } from '../../core/app'
import { TriggerInfo } from '../../data/triggers/TriggerInfo'
import { MAPTYPE } from '../../data/types/MapType'
import { TRIGGEREVENTTYPE } from '../../data/types/TriggerEventType'
import type { SceneModule } from '../../scene/SceneModule'
import { onPress } from '../../ui/display/onPress'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { CityMapMonsterListItem } from './CityMapMonsterListItem'
import { CityMapMonsterTips } from './CityMapMonsterTips'
import { CityMapPath } from './CityMapPath'
import { CityMapPlayers, matesHere } from './CityMapPlayers'
import type { cityMapTabPanel } from './CityMapTabPanel.layout'
import { ClubWarcraftMapAccessory } from './ClubWarcraftMapAccessory'
import { loadMap } from './loadMap'
import { newGateMark, newMark } from './marks'
import { SmallMap } from './SmallMap'
import type { WorldMapModule } from './WorldMapModule'

/** Without a list, the picture is centered on the page. */
const WHOLE_PAGE = { x: 588, width: 984, height: 603 }
const TIPS_DEPTH = 10
/** The player walks on while the tips are open, and must not lose sight of the own role. */
const PEOPLE_DEPTH = 11

/** The player's map or another one, with all destinations. A tap on the picture walks there. */
export class CityMapTabPanel extends NxBaseTabPanel<WorldMapModule, typeof cityMapTabPanel> {
  private readonly mapId = this.module.moduleData?.[1] || gameData.currentMapId
  private readonly picture = this.getChildByName('mapImg')
  private readonly list = this.getChildByName('listView')
  private readonly tips = this.picture.addChild(new CityMapMonsterTips(), TIPS_DEPTH)
  private readonly scene = app.sceneModule as SceneModule
  private chosen: CityMapMonsterListItem | undefined
  private smallMap: SmallMap | undefined

  constructor(place: TabPlace<WorldMapModule>) {
    super(place, 'cityMapTabPanel.ExportJson')
    const { mapDataManager } = this.scene.sceneInfo
    onPress(this.getChildByName('goBtn'), () => this.walkToMonster())
    this.listen(mapDataManager, gameData.eventTypes.sceneInfo_mapDataReady, this.loadPicture)
    mapDataManager.loadMapData(this.mapId)
  }

  private loadPicture() {
    const { mapDataManager } = this.scene.sceneInfo
    const map = MAPTYPE.getMapTemplate(this.mapId)
    const ground = mapDataManager.getMapTemplate(this.mapId)
    if (!map || !ground) return
    this.unlisten(mapDataManager)
    loadMap(this.picture, `cityMap${map.tileFolder}.jpg`, () => this.fill(new SmallMap(this.picture, ground)))
  }

  private fill(smallMap: SmallMap) {
    const { picture, mapId } = this
    const { gateTemplateList } = gameData.templates
    const title = picture.addChild(app.uiFactory.newNxSprite(), 1)
    title.setAnchorPoint(1, 1)
    title.setPosition(picture.width, picture.height)
    title.loadOutPic(`worldMap/cityMapTitle${mapId}.png`)
    for (const gate of gateTemplateList.getGateListByMapId(mapId) ?? []) {
      picture.addChild(newGateMark(gate, smallMap.parseToSmallMapPoint(gate.pos), picture))
    }
    this.smallMap = smallMap
    this.listMonsters(smallMap)
    if (mapId === gameData.currentMapId) this.addPeople(smallMap)
    picture.addListener(this, (_picture, _phase, x, y) =>
      this.scene.walkController.walkTo(mapId, smallMap.parseToScenePoint(picture.toLocal(x, y))),
    )
  }

  /** Marks that only exist on the player's own map. */
  private addPeople(smallMap: SmallMap) {
    const { roleList } = this.scene.sceneInfo
    if (ClubWarcraftMapAccessory.belongsTo(this.mapId)) this.picture.addChild(new ClubWarcraftMapAccessory(roleList))
    const path = this.picture.addChild(new CityMapPath(smallMap, roleList))
    this.picture.addChild(new CityMapPlayers(smallMap, roleList, (point) => path.pass(point)), PEOPLE_DEPTH)
  }

  // Monsters

  private listMonsters(smallMap: SmallMap) {
    const { mapMonsterTemplateList, monsterTemplateList } = gameData.templates
    const areas = mapMonsterTemplateList.getMonsterListByMapId(this.mapId)
    if (!areas) return this.useWholePage()
    for (const area of areas.values()) {
      const monster = monsterTemplateList.getMonster(area.monsterId)
      if (!monster) continue
      const frame = monster.isBoss() ? 'iconNew/ui_mapBossIcon.png' : 'iconNew/ui_smallMonsterIcon.png'
      const mark = this.picture.addChild(newMark(frame, smallMap.parseToSmallMapPoint(monster.targetPos)))
      const item = new CityMapMonsterListItem(area, monster, mark)
      item.onChosen(() => this.choose(item))
      this.list.pushItem(item)
      if (!this.chosen) this.choose(item)
    }
  }
  private choose(item: CityMapMonsterListItem) {
    this.chosen?.setSelected(false)
    this.chosen = item
    item.setSelected(true)
    this.showMonsterTips()
  }
  /** There are no recommendations for bosses. */
  private showMonsterTips() {
    if (!this.chosen || this.chosen.monster.isBoss()) return this.tips.setVisible(false)
    this.tips.setMonsterInfo(this.chosen.area)
    this.tips.pointAt(this.chosen.mark, this.picture, this.people)
  }
  /** The positions of the player and his team on the picture. */
  private get people() {
    const { selfRole } = this.scene.sceneInfo.roleList
    if (this.mapId !== gameData.currentMapId || !selfRole) return []
    return [selfRole.scenePos, ...matesHere()].flatMap((place) => this.smallMap?.parseToSmallMapPoint(place) ?? [])
  }
  private walkToMonster() {
    if (!this.chosen) return
    this.showMonsterTips()
    const { walk: type, walkToMonster: eventType } = TRIGGEREVENTTYPE
    app.triggerDispatcher.handler(new TriggerInfo({ type, eventType, params: [this.chosen.monster.id] }))
  }

  private useWholePage() {
    const ground = this.getChildByName('ground')
    ground.setContentSize(WHOLE_PAGE.width, WHOLE_PAGE.height)
    for (const part of [ground, this.picture]) part.setPositionX(WHOLE_PAGE.x)
    for (const part of [this.list, this.getChildByName('goBtn')]) part.setVisible(false)
  }
}
