import { app } from '../../../core/app'
import { NxNode } from '../../../ui/display/NxNode'
import { onPress } from '../../../ui/display/onPress'
import type { war2v2InviteItem } from './War2v2InvitePanel.layout'

export interface Candidate {
  roleId: number
  name: string
  level: number
  clubName: string
  fightValue: number
}

/** A player who can be invited to a pair, once. */
export class War2v2InviteItem extends NxNode<typeof war2v2InviteItem> {
  constructor(
    { roleId, name, level, clubName, fightValue }: Candidate,
    index: number,
    private readonly invited: Set<number>,
  ) {
    super('war2v2InviteItem.ExportJson')
    this.getChildByName('bgImg').setVisible(index % 2 === 1)
    this.getChildByName('txtName').setString(name)
    this.getChildByName('txt_lv').setString(level)
    this.getChildByName('txt_club').setString(clubName)
    this.getChildByName('txt_power').setString(fightValue)
    this.showInvited(roleId)
    onPress(this.getChildByName('btnDo'), () => {
      invited.add(roleId)
      this.showInvited(roleId)
      app.warMessageSender.send2v2Invite(roleId)
    })
  }
  private showInvited(roleId: number) {
    const isInvited = this.invited.has(roleId)
    this.getChildByName('btnDo').setVisible(!isInvited)
    this.getChildByName('txt_has').setVisible(isInvited)
  }
}
