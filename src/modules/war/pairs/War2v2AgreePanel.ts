import { app, gameData } from '../../../core/app'
import { OneRequest } from '../../../core/OneRequest'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import type { War2v2InviteInfo } from '../../../data/war/War2v2InviteInfo'
import { onPress } from '../../../ui/display/onPress'
import { RowList } from '../../../ui/lists/RowList'
import { BasePanel } from '../../../ui/panels/BasePanel'
import { War2v2AgreeItem } from './War2v2AgreeItem'
import type { war2v2AgreePanel } from './War2v2AgreePanel.layout'

/** The invitations to a pair at the time of opening. The player can accept one. */
export class War2v2AgreePanel extends BasePanel<typeof war2v2AgreePanel> {
  private readonly list = new RowList(
    this.getChildByName('scrollLayer__1'),
    (invitation: War2v2InviteInfo, index) => new War2v2AgreeItem(invitation, index),
    (invitation) => this.choose(invitation),
  )
  /** The request for the selected invitation. */
  private acceptance = new OneRequest()

  constructor() {
    super('war2v2AgreePanel.ExportJson')
    const { war2v2Info } = gameData.warInfo
    const { agreeInfoLst } = war2v2Info
    this.list.show(agreeInfoLst)
    this.list.choose(agreeInfoLst[0])
    this.listen(war2v2Info, gameData.eventTypes.war_2v2_team_info, this.onTeamInfo)
    onPress(this.getChildByName('btnDo'), () => {
      const { chosen } = this.list
      if (chosen) this.acceptance.send(() => app.warMessageSender.send2v2Agree(chosen.userID))
    })
  }
  /** Opens the page of the pair battle once the player has a partner. */
  private onTeamInfo() {
    this.acceptance.answered()
    if (!gameData.warInfo.war2v2Info.mateID) return
    this.dispose()
    app.moduleManager.openModule(MODULETYPE.battle, [PANELTABTYPE.war2v2])
  }
  private choose(invitation: War2v2InviteInfo) {
    if (invitation === this.list.chosen) return
    this.list.choose(invitation)
    this.acceptance = new OneRequest()
  }
}
