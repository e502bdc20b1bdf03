import { type ClubHongbaoItemInfo, HongbaoStatus } from '../../../data/club/ClubHongbaoItemInfo'
import { CAREERSEXTYPE } from '../../../data/types/CareerSexType'
import { NxNode } from '../../../ui/display/NxNode'
import type { clubHongbaoItem } from './ClubHongbaoView.layout'

/** The button of a packet, by its status. */
const buttons = {
  [HongbaoStatus.open]: { text: '开', fontSize: 36, frame: 'btnNew/ui_btn16.png' },
  [HongbaoStatus.own]: { text: '发', fontSize: 36, frame: 'btnNew/ui_btn16.png' },
  [HongbaoStatus.others]: { text: '未发放', fontSize: 22, frame: 'btnNew/ui_btn15.png' },
}

/** A red packet of the guild, with a button for what the player can do. */
export class ClubHongbaoItem extends NxNode<typeof clubHongbaoItem> {
  constructor(packet: ClubHongbaoItemInfo) {
    super('clubHongbaoItem.ExportJson')
    this.setData(packet)
  }

  setData({ name, title, career, careerLv, status }: ClubHongbaoItemInfo) {
    this.getChildByName('nameLabel').setString(name)
    this.getChildByName('tipLabel1').setString(title)
    this.getChildByName('headIcon').loadOutPic(CAREERSEXTYPE.getHeadSquarePath(career, careerLv))
    this.getChildByName('tipIcon').setVisible(status === HongbaoStatus.open || status === HongbaoStatus.own)

    const isOver = status === HongbaoStatus.taken || status === HongbaoStatus.empty
    const button = this.getChildByName('hbBtn')
    button.setVisible(!isOver)
    this.getChildByName('tipLabel2').setVisible(isOver)
    this.getChildByName('tipLabel3').setVisible(isOver)
    if (isOver) {
      this.getChildByName('tipLabel2').setString(status === HongbaoStatus.taken ? '红包已领取' : '红包已派完')
    } else {
      const { text, fontSize, frame } = buttons[status]
      button.setFrame(frame)
      button.setCaption(text, fontSize)
    }
  }
}
