import { gameData } from '../../../core/app'
import { onPress } from '../../../ui/display/onPress'
import { RowList } from '../../../ui/lists/RowList'
import { BasePanel } from '../../../ui/panels/BasePanel'
import { type Candidate, War2v2InviteItem } from './War2v2InviteItem'
import type { war2v2InvitePanel } from './War2v2InvitePanel.layout'

/** Returns the players of each tab. */
const candidates = { btnFriend: getFriends, btnClub: getClubMembers } as const
type Tab = keyof typeof candidates
const tabs: readonly Tab[] = ['btnFriend', 'btnClub']

/** Players who can be invited to a pair. */
export class War2v2InvitePanel extends BasePanel<typeof war2v2InvitePanel> {
  /** Players who were invited since the window opened. */
  private readonly invited = new Set<number>()
  private readonly list = new RowList(
    this.getChildByName('scrollLayer__1'),
    (candidate: Candidate, index) => new War2v2InviteItem(candidate, index, this.invited),
  ).withSign(this.getChildByName('empty'))
  private tab: Tab = 'btnFriend'

  constructor() {
    super('war2v2InvitePanel.ExportJson')
    for (const tab of tabs) onPress(this.getChildByName(tab), () => this.setSelected(tab))
    onPress(this.getChildByName('btnRefrsh'), () => this.setSelected(this.tab))
    this.listen(gameData.warInfo.war2v2Info, gameData.eventTypes.war_2v2_team_info, this.onTeamInfo)
    this.setSelected(this.tab)
  }

  /** Closes the window once the player has a partner. */
  private onTeamInfo() {
    if (gameData.warInfo.war2v2Info.mateID) this.dispose()
  }
  private setSelected(chosen: Tab) {
    this.tab = chosen
    for (const tab of tabs) {
      this.getChildByName(tab).showAsTab(tab === chosen, 'btnNew/ui_btn1_4.png', 'btnNew/ui_btn9_3.png')
    }
    this.list.show(candidates[chosen]())
  }
}

/** Returns online friends, the strongest first. */
function getFriends(): Candidate[] {
  return gameData.friendInfo.getOnlineFriends().sort((a, b) => b.fightValue - a.fightValue)
}
function getClubMembers(): Candidate[] {
  const { clubInfo, selfPlayerInfo } = gameData
  const { clubId, clubName, roleId: ownId } = selfPlayerInfo
  const members = clubId > 0 ? clubInfo.memberList.filter(({ online, roleId }) => online && roleId !== ownId) : []
  return members.map(({ fightPower: fightValue, ...member }) => ({ ...member, fightValue, clubName }))
}
