import { app, gameData } from '../../../core/app'
import { MAX_ANGER } from '../../../data/boss/bossRules'
import type { TextKey } from '../../../data/language/LanguagePack'
import { MAPTYPE } from '../../../data/types/MapType'
import type { ScenePanelController } from '../../ScenePanelController'
import { SceneLeftTeamPanel } from '../SceneLeftTeamPanel'
import { SceneBossAngerView } from './SceneBossAngerView'
import { SceneBossWorlView } from './SceneBossWorlView'

/** Seconds that a player who has angered the void realm may still stay. */
const LAST_SECONDS = 10

/** The panel on the maps of bosses: their names, when they return, and when the player has to leave. */
export class SceneBossLeftPanel extends SceneLeftTeamPanel {
  constructor(controller: ScenePanelController) {
    super(controller, 'BOSS列表', () => new SceneBossWorlView())
    this.atEnd(() => gameData.bossInfo.clearSceneData())
  }
  protected override getExitTipsData(): readonly [seconds: number, text: TextKey] {
    return [30, 'scene.copyExitTipsContent']
  }
  protected override getExitCB() {
    app.eventBus.announce(gameData.eventTypes.showBossExpellPanel, LAST_SECONDS)
  }

  override prepare() {
    super.prepare()
    app.bossMessageSender.sendGetBossInfo()
    if (!MAPTYPE.isTianJiMap(gameData.currentMapId)) return
    this.sideTabs.hang(new SceneBossAngerView(), { x: 255, y: -128 })
    this.listen(gameData.bossInfo, gameData.eventTypes.bossXWJD_angerValue, this.updateAngerHandle)
    // The anger may have risen while the map was loading.
    this.updateAngerHandle()
  }
  /** Counts only a rise that happened on this map. */
  private updateAngerHandle() {
    const { oldXwjdAngerValue, xwjdAngerValue } = gameData.bossInfo
    if (oldXwjdAngerValue === -1 || oldXwjdAngerValue >= MAX_ANGER) return
    if (xwjdAngerValue >= MAX_ANGER) this.initExitTips()
  }
}
