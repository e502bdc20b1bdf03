import type { EventData } from '../../../../data/types/EventType'
import { LEAGUE_ROUNDS } from '../../../../data/war/WarClubLeagueInfo'
import { BasePanel } from '../../../../ui/panels/BasePanel'
import { WarClubLeagueMatchItem } from './WarClubLeagueMatchItem'
import type { warClubLeagueMatchPanel } from './WarClubLeagueMatchPanel.layout'

/** Seconds until the panel closes by itself. */
const CLOSE_AFTER = 3

/** The opponents of the next round of the guild league. Closes by itself. */
export class WarClubLeagueMatchPanel extends BasePanel<typeof warClubLeagueMatchPanel> {
  constructor([round, ...sides]: EventData['common_war_club_league_match']) {
    super('warClubLeagueMatchPanel.ExportJson')
    this.getChildByName('txtIndex').setString(`${round}/${LEAGUE_ROUNDS}`)
    for (const [side, fighters] of sides.entries()) {
      this.getChildByName(side ? 'txtName1' : 'txtName0').setString(fighters[0]?.clubName ?? '轮空')
      for (const [i, fighter] of fighters.slice(0, 3).entries()) {
        const item = this.getChildByName(side ? 'layer1' : 'layer0').addChild(new WarClubLeagueMatchItem(fighter))
        item.setPosition(i * item.width, 0)
      }
    }
    this.newSeenCounter((left) => left || this.dispose()).start(CLOSE_AFTER)
  }
}
