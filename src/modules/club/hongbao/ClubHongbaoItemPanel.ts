import { app } from '../../../core/app'
import type { ClubHongbaoItemInfo } from '../../../data/club/ClubHongbaoItemInfo'
import { CAREERSEXTYPE } from '../../../data/types/CareerSexType'
import { onPress } from '../../../ui/display/onPress'
import { ClubPanel } from '../ClubPanel'
import type { clubHongbaoItemPanel } from './ClubHongbaoItemPanel.layout'

/** A single red packet to open. */
export class ClubHongbaoItemPanel extends ClubPanel<typeof clubHongbaoItemPanel> {
  constructor({ id, roleId, type, name, title, career }: ClubHongbaoItemInfo) {
    super('clubHongbaoItemPanel.ExportJson')
    this.getChildByName('nameLabel').setString(name)
    this.getChildByName('tipLabel1').setString(title)
    this.getChildByName('headIcon').loadOutPic(CAREERSEXTYPE.getHeadSquarePath(career))
    onPress(this.getChildByName('openBtn'), () => {
      app.clubMessageSender.sendHongbaoGet(roleId, type, id)
      this.dispose()
    })
  }
}
