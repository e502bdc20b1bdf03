import { app, gameData } from '../core/app'
import { startDownloadPackages } from '../core/loading/startDownloadPackages'
import { Ties } from '../core/Ties'
import { DelayedCheck } from '../data/checks/DelayedCheck'
import { MAPTYPE } from '../data/types/MapType'
import type { AlertPanel } from '../ui/dialogs/AlertPanel'

const NOTICE = '亲爱的玩家，为了您能获得更好的游戏体验，需要下载资源拓展包后才能继续游戏！'
const NOTICE_SECONDS = 5
const SECONDS_BETWEEN_PACKS = 5
/** Gives the player time to read the end of the update view. */
const SECONDS_TO_FLIGHT = 3

const seconds = (count: number) => count * app.ticker.framesPerSecond

/**
 * Downloads expansion packs before they are needed. The player has to wait for the packs of his level and is then
 * brought to the town; the others are downloaded one by one while he plays.
 */
export class KuozhanDownController {
  private readonly packs = gameData.templates.kuoZhanTemplateList
  /** Index of the next pack. -1 if all packs were there from the start, or if none can be downloaded. */
  private cursor = gameData.canDownloadExtPack() ? this.packs.getCurLoadLevel() : -1
  private notice: AlertPanel | undefined
  private isLoading = false
  private readonly checkSoon = new DelayedCheck(() => this.check())
  private readonly loadSoon = new DelayedCheck(() => this.load([this.packs.allPkgNames[this.cursor] ?? '']))
  private readonly flySoon = new DelayedCheck(() => this.flyToCity())
  private readonly ties = new Ties(this)

  constructor() {
    this.ties.listen(app.eventBus, gameData.eventTypes.kuozhan_singleFinish, this.onFinished)
    this.ties.listen(app.eventBus, gameData.eventTypes.kuozhanUpdateAllComplete, this.onAllComplete)
    this.ties.listen(app.eventBus, gameData.eventTypes.playerInfo_selfInfoUpdate, this.ask)
    this.ties.listen(gameData.selfPlayerInfo, gameData.eventTypes.playerInfo_levelUpdate, this.ask)
  }

  private onFinished() {
    if (this.cursor >= 0) this.cursor = this.packs.getCurLoadLevel()
    this.ask()
  }
  /** The player waits behind the update view, even if another part of the game has requested the packs. */
  private onAllComplete() {
    this.flySoon.start(seconds(SECONDS_TO_FLIGHT))
  }
  private ask() {
    if (this.cursor >= 0) this.checkSoon.start(1)
  }

  /** Runs one download at a time, because a second one would skip packs. */
  private check() {
    const { cursor, packs } = this
    const isAsking = this.notice && !this.notice.released
    if (cursor >= packs.allPkgNames.length || isAsking || this.isLoading) return
    const needed = packs.getNeedDownloadInfo(gameData.selfPlayerInfo.level)
    if (!needed || cursor > needed.mEndIndex) return this.loadSoon.start(seconds(SECONDS_BETWEEN_PACKS))
    this.loadSoon.cancel()
    this.notice = gameData.getAlert()
    this.notice.show(undefined, NOTICE, {
      time: NOTICE_SECONDS,
      changeSceneClose: false,
      okHandler: () => this.force(packs.getPkgListByIndex(cursor, needed.fEndIndex + 1)),
    })
  }

  private async load(names: readonly string[], forced = false) {
    this.isLoading = true
    await startDownloadPackages(names, forced)
    this.isLoading = false
  }
  private force(names: readonly string[]) {
    gameData.stopAfkAndWalk()
    return this.load(names, true)
  }
  /** Flies even if the player is in the town already, because the town looks different now. */
  private flyToCity() {
    gameData.refreshMapData = true
    app.sceneModule?.flyShoeController.flyToMap(MAPTYPE.CITY_MAP_ID)
    app.scene.clearUpdateView()
  }

  dispose() {
    this.ties.cut()
    for (const wait of [this.checkSoon, this.loadSoon, this.flySoon]) wait.cancel()
  }
}
