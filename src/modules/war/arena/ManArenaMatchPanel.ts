import { app, gameData } from '../../../core/app'
import type { WarRankInfo } from '../../../data/war/WarRankInfo'
import { notifyAtEnd } from '../../../ui/display/notifyAtEnd'
import { BasePanel } from '../../../ui/panels/BasePanel'
import type { manArenaMatchPanel } from './ManArenaMatchPanel.layout'

/** Seconds until the fight. */
const COUNTDOWN = 3

/** Shows the two opponents in the arena. The fight begins whenever it closes. */
export class ManArenaMatchPanel extends BasePanel<typeof manArenaMatchPanel> {
  constructor([own, opponent]: readonly [own: WarRankInfo, opponent: WarRankInfo]) {
    super('manArenaMatchPanel.ExportJson')
    this.getChildByName('txtName1').setString(own.name)
    this.getChildByName('txtName2').setString(opponent.name)
    this.getChildByName('txtDuan').setString(gameData.manArenaInfo.getDuanWeiStr(opponent.index))
    this.getChildByName('head1').loadOutPic(`mianHeadView/halfCareer${own.career}.png`)
    this.getChildByName('head2').loadOutPic(`mianHeadView/halfCareer${opponent.career}.png`)
    notifyAtEnd(this, () => app.manArenaMessageSender.sendEnter())
    this.newSeenCounter((left) => left || this.dispose()).start(COUNTDOWN)
  }
}
