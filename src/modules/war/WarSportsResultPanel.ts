import { app, gameData } from '../../core/app'
import { getDotValue } from '../../core/utils/numberTexts'
import type { CopyBaseSceneInfo } from '../../data/copy/CopyBaseSceneInfo'
import { COPYTYPE } from '../../data/types/CopyType'
import type { WarComplateInfo } from '../../data/war/WarComplateInfo'
import { PAID_FIGHTS } from '../../data/war/warRules'
import { onPress } from '../../ui/display/onPress'
import { ResultPanel } from '../../ui/panels/ResultPanel'
import { gains } from './gains'
import type { warSportsResultPanel } from './WarSportsResultPanel.layout'

const LIMIT_GAP = 5

/** The result of a battle in pairs. It could also show the sports battle, but that uses `WarComplatePanel`. */
export class WarSportsResultPanel extends ResultPanel<typeof warSportsResultPanel> {
  protected override readonly seconds = 13
  /** The battle to which the result belongs. */
  private battle: CopyBaseSceneInfo | undefined

  constructor() {
    super('warSportsResultPanel.ExportJson')
    onPress(this.getChildByName('exitBtn'), () => this.exit())
  }
  /** Closes the panel and leaves the battle, unless the player has left it already, maybe for the next one. */
  private exit() {
    this.dispose()
    if (this.battle && this.battle === gameData.copyInfo.curCopySceneInfo) app.copyTester.exitCopy()
  }

  setData(result: WarComplateInfo) {
    this.battle = gameData.copyInfo.curCopySceneInfo
    const { warId, isWin, value1, value2, value3, value4 } = result
    this.getChildByName('flagImg').setFrame(isWin ? 'flagNew/victroyWardFlag.png' : 'flagNew/failWardFlag.png')
    this.getChildByName('tipsLabel').setString(noteOf(result))
    if (warId === COPYTYPE.WARSPORTS_ID) this.showGains(value1, gains.chivalry, value3)
    if (warId === COPYTYPE.WAR2v2_ID) this.showGains(value1, gains.experience, value2)
    const isOver = warId === COPYTYPE.WARSPORTS_ID && value4 >= PAID_FIGHTS
    const gain = this.getChildByName('honorLabel')
    const limit = this.getChildByName('overTipsLabel')
    limit.setString(isOver ? '(已达今日奖励上限)' : '')
    limit.setPositionX(gain.x + gain.width + LIMIT_GAP)
    this.startClosing()
  }
  protected override showSeconds(left: number) {
    this.getChildByName('countDownLabel').setString(app.languagePack.getText('NpcPanel.text5', left))
  }
  private showGains(score: number, { caption, icon }: (typeof gains)[keyof typeof gains], gain: number) {
    this.getChildByName('tipsLabel1').setString(gains.score.caption)
    this.getChildByName('icon1').setFrame(gains.score.icon)
    this.getChildByName('scoreLabel').setString(score)
    this.getChildByName('tipsLabel2').setString(gain ? caption : '')
    this.getChildByName('icon2').setVisible(gain > 0)
    this.getChildByName('icon2').setFrame(icon)
    this.getChildByName('honorLabel').setString(gain ? getDotValue(gain) : '')
  }
}

function noteOf({ warId, isWin, otherName }: WarComplateInfo) {
  if (warId === COPYTYPE.WAR2v2_ID) return isWin ? '恭喜本战队此次勇猛夺冠！' : '夺冠尚未成功，再接再厉！'
  return isWin ? `恭喜挑战${otherName}成功` : `很遗憾挑战${otherName}失败`
}
