import { app, gameData } from '../../../core/app'
import { MOST_ANGER } from '../../../data/boss/bossRules'
import type { TextKey } from '../../../data/language/LanguagePack'
import { MAPTYPE } from '../../../data/types/MapType'
import type { ScenePanelController } from '../../ScenePanelController'
import { SceneLeftTeamPanel } from '../SceneLeftTeamPanel'
import { SceneBossAngerView } from './SceneBossAngerView'
import { SceneBossWorlView } from './SceneBossWorlView'

/** Seconds until whoever has angered the void realm has to go. */
const LAST_SECONDS = 10

/** Where bosses live: which ones, when they are back, and whether they still put up with the player. */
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
    // It may have risen while the map was loading.
    this.updateAngerHandle()
  }
  /** Only a rise that was seen here counts. */
  private updateAngerHandle() {
    const { oldXwjdAngerValue, xwjdAngerValue } = gameData.bossInfo
    if (oldXwjdAngerValue === -1 || oldXwjdAngerValue >= MOST_ANGER) return
    if (xwjdAngerValue >= MOST_ANGER) this.initExitTips()
  }
}
