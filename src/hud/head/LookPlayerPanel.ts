import { gameData } from '../../core/app'
import { ICONPATHTYPE } from '../../data/types/IconPathType'
import { BattlePowerView } from '../../ui/bars/BattlePowerView'
import { FigureEffectView } from '../../ui/effects/FigureEffectView'
import { EquipDoll } from '../../ui/grids/EquipDoll'
import { BasePanel } from '../../ui/panels/BasePanel'
import { lv } from '../../ui/text/lv'
import type { lookPlayerPanel } from './LookPlayerPanel.layout'

const GAP = 5
const DOLL = { x: 28, y: 43 }

/** Shows another player with the data that the server has just sent. */
export class LookPlayerPanel extends BasePanel<typeof lookPlayerPanel> {
  constructor() {
    super('lookPlayerPanel.ExportJson')
    const { viewedPlayer, bodyEquips } = gameData.lookInfo
    this.showName()
    this.showTies()

    const power = this.getChildByName('powerPos')
    const powerView = power.addChild(new BattlePowerView(false))
    powerView.setNum(viewedPlayer.fightValue)
    power.setPositionX((this.width - powerView.getWidth() * power.scaleX) / 2)

    this.getChildByName('figurePos').addChild(new FigureEffectView(viewedPlayer.figureStyle))
    const doll = this.addChild(new EquipDoll(viewedPlayer.career, { isSelf: false }))
    doll.setPosition(DOLL.x, DOLL.y)
    doll.show(bodyEquips)
  }

  /** Shows rank, name and level, centred together. */
  private showName() {
    const { roleName, level, touXian } = gameData.lookInfo.viewedPlayer
    const rank = this.getChildByName('touPos')
    const name = this.getChildByName('txtName')
    const levelLabel = this.getChildByName('txtLv')
    rank.setVisible(touXian !== 0)
    if (touXian) rank.setFrame(ICONPATHTYPE.getTouxian(touXian))
    name.setString(roleName)
    levelLabel.setString(lv(level))
    const rankWidth = touXian ? rank.width : 0
    const left = (this.width - rankWidth - name.width - levelLabel.width) / 2
    rank.setPositionX(left)
    name.setPositionX(left + rankWidth)
    levelLabel.setPositionX(left + rankWidth + name.width + GAP)
  }

  /** Shows guild and spouse. The spouse takes the place of a missing guild. */
  private showTies() {
    const { clubId, clubName, married, spouseName } = gameData.lookInfo.viewedPlayer
    const club = this.getChildByName('txtClub')
    const spouse = this.getChildByName('txtMarray')
    for (const label of [club, spouse]) label.enableOutline()
    club.setString(clubId > 0 ? clubName : '')
    spouse.setString(married > 0 ? spouseName : '')
    if (clubId <= 0) spouse.setPositionY(club.y)
  }
}
