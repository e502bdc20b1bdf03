import { app, gameData } from '../../core/app'
import { MAPTYPE } from '../../data/types/MapType'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { BossBaseTabPanel } from './BossBaseTabPanel'
import type { BossModule } from './BossModule'
import { BossPageList } from './BossPageList'
import { pictureOf } from './pictureOf'

/** Returns the conditions for entering the floor. */
function noteOf(mapId: number) {
  const map = MAPTYPE.getMapTemplate(mapId)
  const { vipLevel } = gameData.selfPlayerInfo
  if (!map) return ''
  if (vipLevel < map.needVipLvl) return app.languagePack.getText('boss.text8', map.needVipLvl)
  const fare = map.getFare(vipLevel)
  return fare ? app.languagePack.getText('boss.text9', '', fare) : ''
}

/** The bosses at home, one floor per tab. Entering takes a VIP level or ingots. */
export class BossHomeTabPanel extends BossBaseTabPanel {
  private readonly floors = this.addChild(new BossPageList((mapId) => this.pageStateCallBack(mapId)))
  /** The map of the selected floor. */
  private mapId = 0

  constructor(place: TabPlace<BossModule>) {
    const { TYPE_HOME } = gameData.templates.bossTemplateList
    super(place, TYPE_HOME, { layout: 'bossHomePanel.ExportJson', picture: pictureOf(), y: 189 })
    this.getChildByName('Label_tireLbl').setString(app.languagePack.getText('boss.text13'))
    this.floors.setPosition(111.5, 586)
    this.floors.selectAuto()
    this.listen(gameData.selfPlayerInfo, gameData.eventTypes.playerInfo_vipLevelUpdate, this.updateNote)
  }

  /** Shows the floor of the boss. */
  override setIndexById(bossId: number) {
    const { bossTemplateList } = gameData.templates
    this.floors.selectByIndex(bossTemplateList.getTypeById(bossTemplateList.TYPE_HOME, bossId))
  }
  private pageStateCallBack(mapId: number) {
    this.mapId = mapId
    this.list.changerMap(mapId)
    this.updateNote()
  }
  private updateNote() {
    this.getChildByName('Label_help').setString(noteOf(this.mapId))
  }
}
