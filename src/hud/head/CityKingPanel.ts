import { app, gameData } from '../../core/app'
import type { RoleInfo } from '../../data/player/RoleInfo'
import { NAMETYPE } from '../../data/types/NameType'
import { onPress } from '../../ui/display/onPress'
import { FigureEffectView } from '../../ui/effects/FigureEffectView'
import { BasePanel } from '../../ui/panels/BasePanel'
import { lv } from '../../ui/text/lv'
import type { cityKingPanel } from './CityKingPanel.layout'

/** Shows the king of the city. Nothing opens it yet. */
export class CityKingPanel extends BasePanel<typeof cityKingPanel> {
  constructor(king: RoleInfo) {
    super('cityKingPanel.ExportJson')
    const { roleId, serverId, roleName, level, vipLevel, immortalRank, fightValue, figureStyle } = king
    this.getChildByName('figurePos').addChild(new FigureEffectView(figureStyle))
    for (const name of ['vipLabel', 'xianweiLabel', 'fightCaption', 'fightLabel'] as const) {
      this.getChildByName(name).enableOutline()
    }
    this.getChildByName('nameLabel').setString(`${roleName}(${lv(level)})`)
    if (vipLevel > 0) this.getChildByName('vipLabel').setString(`VIP${vipLevel}`)
    this.getChildByName('xianweiLabel').setString(NAMETYPE.getImmortalRankName(immortalRank))
    this.getChildByName('fightLabel').setString(fightValue)

    // Worship does not exist yet.
    for (const name of ['ImageView_1167066', 'mobaiBtn'] as const) onPress(this.getChildByName(name), () => {})
    onPress(this.getChildByName('chakanBtn'), () => {
      app.commonMessageSender.sendLookPlayer(roleId, serverId)
      this.dispose()
    })
    this.listen(app.eventBus, gameData.eventTypes.common_closePopups, this.dispose)
  }

  override onMaskTouched() {
    this.dispose()
  }
}
