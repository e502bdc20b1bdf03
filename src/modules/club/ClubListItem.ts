import { app, gameData } from '../../core/app'
import { OneRequest } from '../../core/OneRequest'
import { say, sayText } from '../../core/say'
import type { ClubListItemInfo } from '../../data/club/ClubListItemInfo'
import { NxNode } from '../../ui/display/NxNode'
import { onPress } from '../../ui/display/onPress'
import { setNxBtnEnabled2 } from '../../ui/display/setNxBtnEnabled'
import { MEDALS } from '../../ui/text/showPlace'
import { showRankedName } from '../../ui/text/showRankedName'
import type { clubListItem } from './ClubListView.layout'

/** A guild in the list. Players without a guild can apply. */
export class ClubListItem extends NxNode<typeof clubListItem> {
  private readonly applyBtn = this.getChildByName('applyBtn')
  private readonly applying = new OneRequest()

  constructor(
    private readonly club: ClubListItemInfo,
    index: number,
  ) {
    super('clubListItem.ExportJson')
    this.getChildByName('bgImg').setVisible(index % 2 === 0)
    if (index < MEDALS) this.getChildByName('rankIcon').loadOutPic(`rank_itemIcon${index + 1}.png`)
    else this.getChildByName('rankLabel').setString(club.rank)
    this.getChildByName('clubNameLabel').setString(club.clubName)
    const leader = { roleName: club.leaderName, touXian: club.touxian }
    const name = this.getChildByName('monitorLabel')
    showRankedName(leader, this.getChildByName('touxianImg'), name, name.x)
    this.getChildByName('clubLevelLabel').setString(club.clubLevel)
    this.getChildByName('clubNumsLabel').setString(`${club.memberNum}/${this.maxMembers}`)
    this.getChildByName('clubStrengLabel').setString(club.fightPower)
    this.getChildByName('matchLevel').setString(club.matchLevel)
    onPress(this.applyBtn, () => this.apply())
    this.updateApplyBtnStatus()
    const { clubInfo, eventTypes, selfPlayerInfo } = gameData
    this.listen(selfPlayerInfo, eventTypes.playerInfo_clubUpdate, this.updateApplyBtnStatus)
    this.listen(clubInfo, eventTypes.club_appliedClubsUpdate, this.updateApplyBtnStatus)
  }

  private get maxMembers() {
    return gameData.clubInfo.getMaxMemberCount(this.club.clubLevel)
  }

  private updateApplyBtnStatus() {
    const { clubInfo, selfPlayerInfo } = gameData
    const hasClub = selfPlayerInfo.clubId > 0
    this.getChildByName('matchLevel').setVisible(hasClub)
    this.applyBtn.setVisible(!hasClub)
    const hasApplied = clubInfo.appliedClubIds.includes(this.club.clubId)
    this.applyBtn.setCaption(app.languagePack.getText(hasApplied ? 'ClubRequteView.text3' : 'ClubRequteView.text2'))
    setNxBtnEnabled2(this.applyBtn, !hasApplied)
    this.applying.answered()
  }

  private apply() {
    const { clubId, memberNum } = this.club
    if (memberNum >= this.maxMembers) return say('帮派成员已满')
    const { applyCount, maxApplyCount } = gameData.clubInfo
    if (applyCount >= maxApplyCount) return sayText('ClubRequteView.text7')
    this.applying.send(() => app.clubMessageSender.sendClubApply(clubId))
  }
}
