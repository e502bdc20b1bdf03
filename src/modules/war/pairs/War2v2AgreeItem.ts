import type { War2v2InviteInfo } from '../../../data/war/War2v2InviteInfo'
import { NxNode } from '../../../ui/display/NxNode'
import type { war2v2AgreeItem } from './War2v2AgreePanel.layout'

/** A player who has invited the own player to a pair. */
export class War2v2AgreeItem extends NxNode<typeof war2v2AgreeItem> {
  constructor({ name, lv, clubName, fightValue }: War2v2InviteInfo, index: number) {
    super('war2v2AgreeItem.ExportJson')
    this.getChildByName('bgImg').setVisible(index % 2 === 1)
    this.getChildByName('txtName').setString(name)
    this.getChildByName('txt_lv').setString(lv)
    this.getChildByName('txt_club').setString(clubName)
    this.getChildByName('txt_power').setString(fightValue)
  }
  setSelect(selected: boolean) {
    this.getChildByName('selectImg').setVisible(selected)
  }
}
