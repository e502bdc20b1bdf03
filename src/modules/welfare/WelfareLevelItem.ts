import { app, gameData } from '../../core/app'
import { OneRequest } from '../../core/OneRequest'
import type { LevelGift } from '../../data/welfare/LevelGift'
import { NxNode } from '../../ui/display/NxNode'
import { onPress } from '../../ui/display/onPress'
import { CellDropBagList } from '../../ui/grids/CellDropBagList'
import type { welfareLevelItem } from './WelfareLevelPanel.layout'

const seals = {
  claimed: 'flagNew/ui_hasGotFlag.png',
  soldOut: 'flagNew/ui_missFlag.png',
  locked: 'flagNew/ui_notFinishFlag.png',
  claimable: undefined,
} as const

/** y of the level when no remaining count is below it. */
const MIDDLE = 71
/** y of the level when a remaining count is below it. */
const ABOVE_COUNT = 86

/** The gift for a player level. */
export class WelfareLevelItem extends NxNode<typeof welfareLevelItem> {
  private readonly request = new OneRequest()

  constructor(private readonly gift: LevelGift) {
    super('welfareLevelItem.ExportJson')
    const { eventTypes, selfPlayerInfo, welfareInfo } = gameData
    this.getChildByName('levelLabel').setString(`${gift.level}级礼包`)
    const awards = new CellDropBagList(5, { space: 20, needBlank: false })
    this.getChildByName('awardPos').addChild(awards).setData(gift.dropBagId, selfPlayerInfo.career)
    onPress(this.getChildByName('useBtn'), () => {
      this.request.send(() => app.welfareMessageSender.sendGetLevelAward(gift.level))
    })
    this.updateInfo()
    this.listen(selfPlayerInfo, eventTypes.welfare_selfCountsUpdate, this.updateInfo)
    this.listen(selfPlayerInfo, eventTypes.playerInfo_levelUpdate, this.updateInfo)
    this.listen(welfareInfo, eventTypes.welfare_levelGiftUpdate, this.updateInfo)
  }

  private updateInfo() {
    const { state, isLimited, copiesLeft } = this.gift
    const seal = seals[state]
    this.getChildByName('useBtn').setVisible(!seal)
    this.getChildByName('stateIcon').setVisible(!!seal)
    if (seal) this.getChildByName('stateIcon').setFrame(seal)
    const isCounted = isLimited && (state === 'claimable' || state === 'locked')
    this.getChildByName('countLabel').setVisible(isCounted)
    this.getChildByName('countLabel').setString(`剩余${copiesLeft}份`)
    this.getChildByName('levelLabel').setPositionY(isCounted ? ABOVE_COUNT : MIDDLE)
  }
}
