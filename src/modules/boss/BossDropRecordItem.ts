import { app, gameData } from '../../core/app'
import type { DropRecord } from '../../data/boss/BossInfo'
import { commonLink, nameInLink } from '../../data/chat/links'
import { COLORTYPE } from '../../data/types/ColorType'
import { MAPTYPE } from '../../data/types/MapType'
import { TRIGGEREVENTTYPE } from '../../data/types/TriggerEventType'
import { NxNode } from '../../ui/display/NxNode'
import type { bossDropRecordItem } from './BossDropRecordTabPanel.layout'

const { checkPlayerCommonTigger, itemCommonTigger } = TRIGGEREVENTTYPE
const BOSS_COLOR = '0xA70901'

/** A drop: its owner, the item and the boss. Owner and item can be tapped. */
export class BossDropRecordItem extends NxNode<typeof bossDropRecordItem> {
  constructor(record: DropRecord | undefined, hasGround: boolean) {
    super('bossDropRecordItem.ExportJson')
    this.getChildByName('bg').setVisible(hasGround)
    if (record) this.setData(record)
  }

  private setData(record: DropRecord) {
    const { clickInfo, serverTime, templates } = gameData
    const { bossID, date, isRare, itemInfo, mapID, roleId, roleName, serverId } = record
    this.getChildByName('Label_date').setString(serverTime.formateDateString(date, 'M-d hh:mm:ss'))
    this.getChildByName('ImageView_toTop').setVisible(isRare)
    const index = clickInfo.addEntry(itemInfo)
    this.atEnd(() => clickInfo.removeInfo(index))
    const player = commonLink(checkPlayerCommonTigger, nameInLink(roleName), roleId, serverId)
    const map = COLORTYPE.greenText(MAPTYPE.getMapTemplate(mapID)?.name ?? '')
    const boss = `[${BOSS_COLOR}]${templates.bossTemplateList.getTemplate(bossID)?.getMonsterTemplate()?.name ?? ''}[-]`
    const item = commonLink(itemCommonTigger, itemInfo.getName(), index)
    const text = `${player}在${map}和${boss}大战三百回合，获得${item}`
    const label = this.getChildByName('Label_msg').addChild(app.uiFactory.newRichLabel(699, text, COLORTYPE.system, 20))
    // Long names wrap to a second line.
    label.setPositionY((label.lineTops.at(-1) ?? 0) / 2)
  }
}
