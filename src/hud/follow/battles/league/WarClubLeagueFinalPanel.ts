import { getDotValue } from '../../../../core/utils/numberTexts'
import type { EventData } from '../../../../data/types/EventType'
import { NAMETYPE } from '../../../../data/types/NameType'
import { onPress } from '../../../../ui/display/onPress'
import { BasePanel } from '../../../../ui/panels/BasePanel'
import type { warClubLeagueFinalPanel } from './WarClubLeagueFinalPanel.layout'

const clubRows = [
  ['txtClubName0', 'txtScore0'],
  ['txtClubName1', 'txtScore1'],
  ['txtClubName2', 'txtScore2'],
  ['txtClubName3', 'txtScore3'],
] as const

/** The final result of the day in the guild league. */
export class WarClubLeagueFinalPanel extends BasePanel<typeof warClubLeagueFinalPanel> {
  constructor(result: EventData['war_club_league_final']) {
    super('warClubLeagueFinalPanel.ExportJson')
    const { clubs, ownClub, wins, winStreak, kills, exp, bangGong } = result
    if (ownClub.index > 0) {
      const place = NAMETYPE.toChineseNumber(ownClub.index)
      this.getChildByName('txtRank').setString(ownClub.index)
      const word = ownClub.index === 1 ? '可喜可贺' : '下次请再接再厉'
      this.getChildByName('txtRank1').setString(`本帮今日排名第${place}，${word}`)
    } else this.getChildByName('txtRank').setString('未上榜')
    this.getChildByName('txtScore').setString(`积分${ownClub.score}`)
    for (const [i, [name, score]] of clubRows.entries()) {
      this.getChildByName(name).setString(clubs[i]?.clubName ?? '')
      this.getChildByName(score).setString(clubs[i]?.score ?? '')
    }
    this.getChildByName('txtHuo').setString(wins)
    this.getChildByName('txtLian').setString(winStreak)
    this.getChildByName('txtKill').setString(kills)
    this.getChildByName('txtExp').setString(getDotValue(exp))
    this.getChildByName('txt_banggong').setString(bangGong)
    onPress(this.getChildByName('btnDo'), () => this.dispose())
  }
}
