import { app, gameData } from '../../../../core/app'
import { getDotValue } from '../../../../core/utils/numberTexts'
import { COLORTYPE } from '../../../../data/types/ColorType'
import type { EventData } from '../../../../data/types/EventType'
import type { WarRankInfo } from '../../../../data/war/WarRankInfo'
import { ColorMode } from '../../../../platform/engine/colorModes'
import { BasePanel } from '../../../../ui/panels/BasePanel'
import { legibleColor } from '../../../../ui/text/legibleColor'
import type { warClubLeagueOneResultPanel } from './WarClubLeagueOneResultPanel.layout'
import { WarClubLeagueResultItem } from './WarClubLeagueResultItem'

const VICTORY = 0
const UNOPPOSED = 'jiesuan_2.png'
const outcomes: Readonly<Record<number, string>> = { 0: 'jiesuan_0.png', 1: 'jiesuan_3.png', 2: 'jiesuan_1.png' }
/** y of the upper fighter. */
const FIRST_Y = 192
/** The distance between two fighters. */
const PITCH = 91

/** The result of a round of the guild league, shown until the next round begins. */
export class WarClubLeagueOneResultPanel extends BasePanel<typeof warClubLeagueOneResultPanel> {
  constructor({ result, own, others, bangGong, score, exp }: EventData['war_club_league_one_result']) {
    super('warClubLeagueOneResultPanel.ExportJson')
    const isVictory = result === VICTORY
    const isUnopposed = isVictory && !others.length
    this.getChildByName('headBack').setColorMode(isVictory ? ColorMode.normal : ColorMode.gray)
    this.getChildByName('resultPos').loadOutPic(isUnopposed ? UNOPPOSED : (outcomes[result] ?? UNOPPOSED))
    this.getChildByName('gains').setVisible(bangGong + score + exp > 0)
    this.getChildByName('txtBG').setString(bangGong)
    this.getChildByName('txtScore').setString(score)
    this.getChildByName('txtExp').setString(getDotValue(exp))

    this.showSide('layer0', 'ownClubName', own, COLORTYPE.orange)
    this.showSide('layer1', 'otherClubName', others, COLORTYPE.grayWhite)
    this.listen(app.eventBus, gameData.eventTypes.common_war_club_league_match, this.dispose)
    this.getChildByName('layerNoEm').setVisible(isUnopposed)
    if (isUnopposed) this.getChildByName('pp0').loadOutPic('mianHeadView/halfCareer3.png')
  }

  private showSide(
    layer: 'layer0' | 'layer1',
    clubName: 'ownClubName' | 'otherClubName',
    fighters: readonly WarRankInfo[],
    color: number,
  ) {
    this.getChildByName(clubName).setString(fighters[0]?.clubName ?? '')
    this.getChildByName(clubName).setColor(legibleColor(color, COLORTYPE.brown))
    for (const [i, fighter] of fighters.slice(0, 3).entries()) {
      const item = this.getChildByName(layer).addChild(new WarClubLeagueResultItem(fighter))
      item.setPosition(0, FIRST_Y - i * PITCH)
    }
  }
}
