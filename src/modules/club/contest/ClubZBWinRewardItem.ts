import { gameData } from '../../../core/app'
import { NxNode } from '../../../ui/display/NxNode'
import { onPress } from '../../../ui/display/onPress'
import { CellList } from '../../../ui/grids/CellList'
import { NumbersView } from '../../../ui/number/NumbersView'
import { ClubZBRewardAllotPanel } from './ClubZBRewardAllotPanel'
import type { clubWinRewardItem } from './ClubZBWinRewardPanel.layout'
import { showAllotment } from './showAllotment'

const DIGIT_WIDTH = 12

/** The award for a number of consecutive wins. When due, the leader of the winning guild distributes it. */
export class ClubZBWinRewardItem extends NxNode<typeof clubWinRewardItem> {
  constructor(private readonly wins: number) {
    super('clubWinRewardItem.ExportJson')
    const { clubActivityInfo, eventTypes } = gameData
    const number = this.getChildByName('winTimesImg').addChild(new NumbersView('club/clubWinNum{0}.png'))
    number.setNum(wins, DIGIT_WIDTH)
    const awards = this.getChildByName('awardPos').addChild(new CellList(3, { space: 13, needBlank: false }))
    awards.setData(clubActivityInfo.getWinnerAward(wins))
    onPress(this.getChildByName('dispatchBtn'), () => new ClubZBRewardAllotPanel(wins).show())
    this.listen(clubActivityInfo, eventTypes.club_updateRewardInfo, this.updateView)
    this.updateView()
  }

  private updateView() {
    const { clubActivityInfo } = gameData
    const button = this.getChildByName('dispatchBtn')
    const isDue = clubActivityInfo.winTimes === this.wins
    button.setVisible(isDue && clubActivityInfo.canAllot())
    showAllotment(button, this.wins)
  }
}
