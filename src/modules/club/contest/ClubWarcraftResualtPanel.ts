import { app, gameData } from '../../../core/app'
import type { ClubResultRankInfoItem } from '../../../data/club/ClubResultRankInfoItem'
import { onQuietPress } from '../../../ui/display/onPress'
import { RowList } from '../../../ui/lists/RowList'
import { BasePanel } from '../../../ui/panels/BasePanel'
import { ClubWarcraftResualtItem } from './ClubWarcraftResualtItem'
import type { clubWarcraftResualtPanel } from './ClubWarcraftResualtPanel.layout'

/** Seconds until the window closes by itself. */
const CLOSE_AFTER = 10
const OWN_PLACE = { x: 25, y: 80 }

/** The result of a contest battle with all fighters. It closes by itself. */
export class ClubWarcraftResualtPanel extends BasePanel<typeof clubWarcraftResualtPanel> {
  constructor() {
    super('clubWarcraftResualtPanel.ExportJson')
    const { isWin, resultRankInfoList } = gameData.clubActivityInfo
    this.getChildByName('titleImg').loadOutPic(isWin ? 'jiesuan_0.png' : 'jiesuan_3.png')
    const newRow = (fighter: ClubResultRankInfoItem) => new ClubWarcraftResualtItem(fighter)
    new RowList(this.getChildByName('scrollView__1'), newRow).show(resultRankInfoList)
    this.showOwnRow()
    for (const name of ['closeBtn', 'sureBtn'] as const) onQuietPress(this.getChildByName(name), () => this.dispose())
    this.newSeenCounter((left) => this.showTime(left)).start(CLOSE_AFTER)
  }

  /** Shows the own row, or the best fighter for players who did not fight. */
  private showOwnRow() {
    const { clubActivityInfo, selfPlayerInfo } = gameData
    const fighters = clubActivityInfo.resultRankInfoList
    const own = fighters.findLast(({ roleId }) => roleId === selfPlayerInfo.roleId)
    const fighter = own ?? fighters[0]
    if (!fighter) return
    const row = this.addChild(new ClubWarcraftResualtItem(fighter, own !== undefined))
    row.setPosition(OWN_PLACE.x, OWN_PLACE.y)
  }

  private showTime(left: number) {
    this.getChildByName('sureBtn').setCaption(app.languagePack.getText('resualtPanel.countDownString', left))
    if (!left) this.dispose()
  }
}
