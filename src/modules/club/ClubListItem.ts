import { gameData } from '../../core/app'
import type { ClubListItemInfo } from '../../data/club/ClubListItemInfo'
import { ICONPATHTYPE } from '../../data/types/IconPathType'
import { NxNode } from '../../ui/display/NxNode'
import type { clubListItem } from './ClubListView.layout'

/** The best places have medals instead of a number. */
const MEDALS = 3

/** A guild of the list. */
export class ClubListItem extends NxNode<typeof clubListItem> {
  constructor(club: ClubListItemInfo, index: number) {
    super('clubListItem.ExportJson')
    this.getChildByName('bgImg').setVisible(index % 2 === 0)
    if (index < MEDALS) this.getChildByName('rankIcon').loadOutPic(`rank_itemIcon${index + 1}.png`)
    else this.getChildByName('rankLabel').setString(club.rank)
    if (club.touxian > 0) this.getChildByName('touxianImg').setFrame(ICONPATHTYPE.getTouxian(club.touxian))
    this.getChildByName('clubNameLabel').setString(club.clubName)
    this.getChildByName('monitorLabel').setString(club.leaderName)
    this.getChildByName('clubLevelLabel').setString(club.clubLevel)
    const mostMembers = gameData.clubInfo.getMaxMemberCount(club.clubLevel)
    this.getChildByName('clubNumsLabel').setString(`${club.memberNum}/${mostMembers}`)
    this.getChildByName('clubStrengLabel').setString(club.fightPower)
    this.getChildByName('matchLevel').setString(club.matchLevel)
  }
}
