import { gameData } from '../../../core/app'
import { MIN_WINS } from '../../../data/club/ClubActivityInfo'
import { onPress } from '../../../ui/display/onPress'
import { CellList } from '../../../ui/grids/CellList'
import { BasePanel } from '../../../ui/panels/BasePanel'
import type { clubEndRewardPanel } from './ClubEndRewardPanel.layout'
import { ClubZBRewardAllotPanel } from './ClubZBRewardAllotPanel'
import { showAllotment } from './showAllotment'

/** Percent, for the first win. */
const FIRST_BUFF = 10
/** Percent, for each further win. */
const MORE_BUFF = 5

/** The bonus of the best guild for consecutive wins, and the reward for ending them. */
export class ClubEndRewardPanel extends BasePanel<typeof clubEndRewardPanel> {
  constructor() {
    super('clubEndRewardPanel.ExportJson')
    const { clubActivityInfo, eventTypes } = gameData
    const { shutDownTimes, winTimes } = clubActivityInfo
    // The streak that was ended last, or that the next contest can end.
    const wins = shutDownTimes || Math.max(MIN_WINS, winTimes + 1)
    const awards = this.getChildByName('awardPos').addChild(new CellList(4, { space: 18, needBlank: false }))
    awards.setData(clubActivityInfo.getWinnerAward(wins))
    this.getChildByName('buffLabel').setString(buffText(winTimes))

    const button = this.getChildByName('allotBtn')
    const updateView = () => showAllotment(button, wins)
    button.setVisible(shutDownTimes > 0 && clubActivityInfo.canAllot())
    onPress(button, () => new ClubZBRewardAllotPanel(wins).show())
    this.listen(clubActivityInfo, eventTypes.club_updateRewardInfo, updateView)
    updateView()
  }
}

function buffText(wins: number) {
  if (wins <= 0) return '无'
  const percent = FIRST_BUFF + MORE_BUFF * (wins - 1)
  return ['生命', '攻击', '防御', '破甲'].map((attribute) => `${attribute}+${percent}%`).join(' ')
}
