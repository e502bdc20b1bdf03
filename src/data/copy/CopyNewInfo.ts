import { EventDispatcher } from '../../core/EventDispatcher'
import { COPYTYPE } from '../types/CopyType'
import { CopyBaptSceneInfo } from './CopyBaptSceneInfo'
import { CopyBaseSceneInfo } from './CopyBaseSceneInfo'
import { CopyChapterInfo, MISSIONS_OF_CHAPTER } from './CopyChapterInfo'
import { CopyExpSceneInfo } from './CopyExpSceneInfo'
import { CopyHorseSceneInfo } from './CopyHorseSceneInfo'

/** Dungeons with extra values in their progress. */
const sceneInfos: Record<number, typeof CopyBaseSceneInfo> = {
  [COPYTYPE.COPY_EXP]: CopyExpSceneInfo,
  [COPYTYPE.COPY_BAPT]: CopyBaptSceneInfo,
  [COPYTYPE.COPY_HORSE]: CopyHorseSceneInfo,
}

/** The dungeon or battle that the own role is in. */
export class CopyNewInfo extends EventDispatcher {
  /** 0 = none. */
  copyId = 0
  /** The last dungeon that the own role left. 0 again after the next arrival on a map outside. */
  lastCopyId = 0
  curCopySceneInfo: CopyBaseSceneInfo | undefined
  /** Whether to count down "three, two, one". Not for players who return to a fight. */
  needCountDown = false
  /** The chapters of the dragon-pattern dungeon. */
  longWenChapterInfoLst: readonly CopyChapterInfo[] = []

  startCopy(copyId: number, missionId: number, needCountDown: boolean) {
    this.copyId = copyId
    this.needCountDown = needCountDown
    this.curCopySceneInfo = this.createCopySceneInfo(copyId)
    this.curCopySceneInfo.updateMissionId(missionId)
  }
  private createCopySceneInfo(copyId: number) {
    return new (sceneInfos[copyId] ?? CopyBaseSceneInfo)(copyId)
  }

  /**
   * Returns `undefined` unless the own role is in this kind of dungeon. Example:
   * `copyInfo.getCopyInfo(CopyExpSceneInfo)?.totalExp`.
   */
  getCopyInfo<T extends CopyBaseSceneInfo>(kind: new (copyId: number) => T): T | undefined {
    return this.curCopySceneInfo instanceof kind ? this.curCopySceneInfo : undefined
  }

  clearCurrentScene() {
    this.curCopySceneInfo?.dispose()
    this.curCopySceneInfo = undefined
    this.needCountDown = true
    this.copyId = 0
  }

  /** Leaves out the remaining missions if they do not fill a chapter. */
  initLongWenChapterInfo() {
    const missions = COPYTYPE.getCopyTemplate(COPYTYPE.COPY_LONG_WEN)?.missions ?? []
    this.longWenChapterInfoLst = Array.from(
      { length: Math.floor(missions.length / MISSIONS_OF_CHAPTER) },
      (_, i) => new CopyChapterInfo(i + 1, missions.slice(i * MISSIONS_OF_CHAPTER, (i + 1) * MISSIONS_OF_CHAPTER)),
    )
  }

  resetData() {
    const { needCountDown } = this
    this.clearCurrentScene()
    this.lastCopyId = 0
    this.needCountDown = needCountDown
  }
}
