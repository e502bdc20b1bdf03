import { app, gameData } from '../../core/app'
import { OneRequest } from '../../core/OneRequest'
import { say } from '../../core/say'
import { ICONPATHTYPE } from '../../data/types/IconPathType'
import { onPress } from '../../ui/display/onPress'
import { setNxBtnEnabled } from '../../ui/display/setNxBtnEnabled'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import type { clubInfoView } from './ClubInfoView.layout'
import type { ClubModule } from './ClubModule'
import { ClubNameModifyPanel } from './ClubNameModifyPanel'
import { ClubNoticeModifyPanel } from './ClubNoticeModifyPanel'

const FULL_LEVEL_TEXT = '已满级'

/** The own guild: name, notice, level and daily welfare. */
export class ClubInfoView extends NxBaseTabPanel<ClubModule, typeof clubInfoView> {
  private readonly getBtn = this.getChildByName('getBtn')
  private readonly upClubBtn = this.getChildByName('upClubBtn')
  private readonly claiming = new OneRequest()
  /** Wealth that the next level costs. */
  private needWealth = 0

  constructor(place: TabPlace<ClubModule>) {
    super(place, 'clubInfoView.ExportJson')
    const { clubInfo, eventTypes } = gameData
    const nameBtn = this.getChildByName('modityNameBtn')
    const noticeBtn = this.getChildByName('modifyNoticeBtn')
    onPress(nameBtn, () => new ClubNameModifyPanel().show())
    onPress(noticeBtn, () => new ClubNoticeModifyPanel().show())
    onPress(this.getBtn, () => this.claimWelfare())
    onPress(this.upClubBtn, () => this.levelUp(), { ignoresSecondTap: true })
    this.listen(clubInfo, eventTypes.club_infoUpdate, this.updateView)
    this.listen(clubInfo, eventTypes.club_selfDataUpdate, this.updateMyData)
    this.updateView()
    this.showLeaderButtons()
    app.clubMessageSender.sendReqClubInfo()
  }

  private showLeaderButtons() {
    const isLeader = gameData.clubInfo.canRename()
    for (const name of ['upClubBtn', 'modityNameBtn', 'modifyNoticeBtn'] as const)
      this.getChildByName(name).setVisible(isLeader)
  }

  private updateView() {
    const { id, name, leaderName, level, memberNum, fightPower, notice } = gameData.clubInfo
    if (id <= 0) return
    this.getChildByName('clubName').setString(name)
    this.getChildByName('masterName_1').setString(leaderName)
    this.getChildByName('clubLevel').setString(level)
    this.getChildByName('clubNum').setString(`${memberNum}/${gameData.clubInfo.getMaxMemberCount()}`)
    this.getChildByName('battlePower').setString(fightPower)
    this.showNotice(notice)
    this.showWealth()
  }
  /** Keeps the scroll position unless the text changes. */
  private showNotice(notice: string) {
    const label = this.getChildByName('noticeLabel')
    if (notice === label.getString()) return
    label.setString(notice)
    this.getChildByName('noticeView').showContent(label)
  }
  private showWealth() {
    const { level, wealth } = gameData.clubInfo
    const next = gameData.templates.clubLevelTemplateList.getLevelTemplate(level + 1)
    this.getChildByName('clubMoney').setString(next ? `${wealth}/${next.needWealth}` : FULL_LEVEL_TEXT)
    this.upClubBtn.setRedDot(next !== undefined && wealth >= next.needWealth)
    if (next) this.needWealth = next.needWealth
    else {
      this.upClubBtn.setCaption(FULL_LEVEL_TEXT)
      setNxBtnEnabled(this.upClubBtn, false)
    }
  }

  private updateMyData() {
    const { selfJob, welfareGot } = gameData.clubInfo
    setNxBtnEnabled(this.getBtn, welfareGot === 0)
    this.getBtn.setRedDot(welfareGot === 0)
    this.getChildByName('clubJobImg').setFrame(ICONPATHTYPE.getClubJob(selfJob))
    this.claiming.answered()
    // Founders and new leaders may have this page open already.
    this.showLeaderButtons()
  }

  private claimWelfare() {
    if (gameData.clubInfo.welfareGot === 0) this.claiming.send(() => app.clubMessageSender.sendGetClubWelfare())
  }
  private levelUp() {
    const { levelRequest, wealth } = gameData.clubInfo
    if (wealth < this.needWealth) return say('帮派资金不足')
    levelRequest.send(() => app.clubMessageSender.sendClubLevelUp())
  }
}
