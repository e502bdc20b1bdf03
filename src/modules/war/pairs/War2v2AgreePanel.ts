import { app, gameData } from '../../../core/app'
import type { War2v2InviteInfo } from '../../../data/war/War2v2InviteInfo'
import { onPress } from '../../../ui/display/onPress'
import { RowList } from '../../../ui/lists/RowList'
import { BasePanel } from '../../../ui/panels/BasePanel'
import { War2v2AgreeItem } from './War2v2AgreeItem'
import type { war2v2AgreePanel } from './War2v2AgreePanel.layout'

/** The invitations to fight at somebody's side, as they were when it opened. The player accepts one of them. */
export class War2v2AgreePanel extends BasePanel<typeof war2v2AgreePanel> {
  private readonly list = new RowList(
    this.getChildByName('scrollLayer__1'),
    (invitation: War2v2InviteInfo, index) => new War2v2AgreeItem(invitation, index),
    (invitation) => this.list.choose(invitation),
  )

  constructor() {
    super('war2v2AgreePanel.ExportJson')
    const { agreeInfoLst } = gameData.warInfo.war2v2Info
    this.list.show(agreeInfoLst)
    this.list.choose(agreeInfoLst[0])
    onPress(this.getChildByName('btnDo'), () => {
      const { chosen } = this.list
      if (chosen) app.warMessageSender.send2v2Agree(chosen.userID)
    })
  }
}
