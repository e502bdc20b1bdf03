import { app, gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { AchievementState, SKILL_QUEST } from '../tables/AchieveTemplateInfo'
import type { SmallType } from '../tables/SmallType'
import { ICONTYPE } from '../types/IconType'
import { PANELTABTYPE } from '../types/PanelTabType'
import { POPUPTYPE } from '../types/PopUpType'

/** Difference between a tab's id and its stage. */
const BEFORE_TABS = PANELTABTYPE.jysgModule - 1

interface JysgUpdate {
  stage: number
  doneIds: readonly number[]
  claimableIds: readonly number[]
  killedBossIds: readonly number[]
}

/** The quest that grants a skill in four stages. Its entries are achievements with a tab of their own. */
export class JysgInfo extends EventDispatcher {
  /** The current stage, 2 to 5. 0 until the server sends it. */
  _curSkillId = 0
  /** The entries of the current stage: its skill, then its tasks. */
  _curTempList: SmallType | undefined
  /** Bosses that were killed for the quest. */
  _bossIdList: readonly number[] = []

  /** All stages. */
  get stageGroup() {
    return gameData.templates.achieveTemplateList.getBtnListByType(SKILL_QUEST)
  }
  /** The tab of the current stage. */
  get currentTab() {
    return this._curSkillId + BEFORE_TABS
  }
  getStageByTab(tabId: number) {
    return this.stageGroup?.getSmallType(tabId - BEFORE_TABS)
  }

  /** Entries of the stage that are not in the message keep their state. */
  setJYSGInfo({ stage, doneIds, claimableIds, killedBossIds }: JysgUpdate) {
    this._curSkillId = stage
    this._curTempList = this.stageGroup?.getSmallType(stage)
    this.flagStagesBefore(stage, AchievementState.claimed)
    for (const id of doneIds) this._curTempList?.getItem(id)?.setFlag(AchievementState.claimed)
    for (const id of claimableIds) this._curTempList?.getItem(id)?.setFlag(AchievementState.claimable)
    this._bossIdList = [...new Set([...this._bossIdList, ...killedBossIds])]
    app.mainPopTester?.setPopCount(POPUPTYPE.QYSG_CANREWARD, claimableIds.length)
    this.announce(gameData.eventTypes.updateJYSGInfo)
    gameData.iconInfo.updateItem(ICONTYPE.openActivity)
  }
  private flagStagesBefore(stage: number, flag: number) {
    const stages = Object.values(this.stageGroup?.getBigTypeList() ?? {}).filter(({ smalltype }) => smalltype < stage)
    for (const entry of stages.flatMap(({ smallTypeList }) => smallTypeList)) entry.setFlag(flag)
  }

  /** Returns 0 or 1, to be used as a count. */
  isExitInBossList(bossId: number) {
    return Number(this._bossIdList.includes(bossId))
  }

  resetData() {
    this.flagStagesBefore(Number.POSITIVE_INFINITY, AchievementState.open)
    this.resetTo(new JysgInfo())
  }
}
