import type { ClubResultRankInfoItem } from '../../../data/club/ClubResultRankInfoItem'
import { ICONPATHTYPE } from '../../../data/types/IconPathType'
import { NxNode } from '../../../ui/display/NxNode'
import { MEDALS, showPlace } from '../../../ui/text/showPlace'
import type { clubWarcraftResualtItem } from './ClubWarcraftResualtPanel.layout'

const OWN_SIZE = { width: 819, height: 70 }

/** A player's result in a battle of the contest. */
export class ClubWarcraftResualtItem extends NxNode<typeof clubWarcraftResualtItem> {
  constructor(fighter: ClubResultRankInfoItem, isOwn = false) {
    super('clubWarcraftResualtItem.ExportJson')
    const { rank, userTitle } = fighter
    const ground = this.getChildByName('bg')
    if (isOwn) {
      ground.setFrame('boardNew/ui_board105.png')
      ground.setScale9Enabled(true)
      ground.setCapInsets({ x: 30, y: 35, width: 1, height: 1 })
      ground.setContentSize(OWN_SIZE.width, OWN_SIZE.height)
    } else ground.loadOutPic(`rank_itemBg${Math.min(rank, MEDALS + 1)}.png`)

    showPlace(rank, this.getChildByName('rankIcon'), this.getChildByName('rankLabel'))
    if (userTitle) this.getChildByName('titleIcon').setFrame(ICONPATHTYPE.getTouxian(userTitle))
    this.getChildByName('nameLabel').setString(fighter.roleName)
    this.getChildByName('killNumLabel').setString(fighter.killCount)
    this.getChildByName('deadNumLabel').setString(fighter.deadCount)
    this.getChildByName('flagNumLabel').setString(fighter.assistCount)
    this.getChildByName('scoreLabel').setString(fighter.score)
    this.getChildByName('otherScoreLabel').setString(`(${fighter.otherExp})`)
  }
}
