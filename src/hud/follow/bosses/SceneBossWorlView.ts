import { app, gameData } from '../../../core/app'
import { NxNode } from '../../../ui/display/NxNode'
import { inList, onPress } from '../../../ui/display/onPress'
import { NxListView } from '../../../ui/scroll/NxListView'
import { SceneBossWorldItem } from './SceneBossWorldItem'

const WIDTH = 257
const ROW_HEIGHT = 37
const GAP = -2
const MAX_HEIGHT = 179

/** The bosses of the map, the weakest first. A tap leads to the boss. */
export class SceneBossWorlView extends NxNode {
  private readonly list = this.addChild(new NxListView<SceneBossWorldItem>())
  private selected: SceneBossWorldItem | undefined

  constructor() {
    super()
    this.list.setItemSpacing(GAP)
    this.initMapBossList()
    this.listen(app.eventBus, gameData.eventTypes.enterMapComplate, this.initMapBossList)
    this.listen(gameData.bossInfo, gameData.eventTypes.worldBoss_statusUpdate, this.refreshList)
  }

  private initMapBossList() {
    const { templates, currentMapId } = gameData
    const levelOf = (boss: SceneBossWorldItem['boss']) => boss.getMonsterTemplate()?.level ?? 0
    const bosses = [...templates.bossTemplateList.records.values()]
      .filter(({ mapID }) => mapID === currentMapId)
      .sort((a, b) => levelOf(a) - levelOf(b) || a.bossID - b.bossID)
    this.list.removeAllItems()
    this.selected = undefined
    for (const boss of bosses) {
      const item = new SceneBossWorldItem(boss)
      onPress(item, () => this.setSelectItem(item), inList)
      this.list.pushItem(item)
    }
    // The list is only as high as its rows, so that the map beside them can be tapped.
    const height = Math.min(MAX_HEIGHT, bosses.length * (ROW_HEIGHT + GAP) - GAP)
    this.list.setViewSize({ width: WIDTH, height })
    this.list.setPositionY(-height)
  }
  private refreshList() {
    for (const item of this.list.getItems()) item.updateState()
  }
  private setSelectItem(item: SceneBossWorldItem) {
    this.selected?.setSelectState(false)
    this.selected = item
    item.setSelectState(true)
    app.sceneModule?.walkController.walkToMonsterByTemplateID(item.boss.bossID)
  }
}
