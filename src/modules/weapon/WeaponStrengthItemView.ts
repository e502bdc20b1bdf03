import { gameData } from '../../core/app'
import { lv } from '../../ui/text/lv'
import { WeaponItemView } from './WeaponItemView'
import type { weaponStrengthenItemView } from './WeaponStrengthTabPanel.layout'

export class WeaponStrengthItemView extends WeaponItemView<typeof weaponStrengthenItemView> {
  constructor(category: number) {
    super(category, 'weaponStrengthenItemView.ExportJson')
    this.updateView()
    const { bagInfo, eventTypes, selfPlayerInfo } = gameData
    this.listen(bagInfo, eventTypes.weapon_strengthenReturn, this.updateView)
    this.listen(selfPlayerInfo.moneyInfo, eventTypes.playerInfo_moneyUpdate, this.updateView)
  }

  protected override updateView() {
    super.updateView()
    const { piece } = this
    this.showName(piece?.template?.name ?? '')
    this.getChildByName('txtLv').setString(lv(piece?.qhLevel ?? 0))
    this.showDot(piece?.canStrength(false, true) ?? false)
  }
}
