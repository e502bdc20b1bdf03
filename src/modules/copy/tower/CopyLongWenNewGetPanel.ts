import { app, gameData } from '../../../core/app'
import type { CopyNewExitRewardInfo } from '../../../data/copy/CopyNewExitRewardInfo'
import { COPYTYPE } from '../../../data/types/CopyType'
import { MODEVALUETYPE } from '../../../data/types/ModeValueType'
import { BasePanel } from '../../../ui/panels/BasePanel'
import type { copyLongWenNewGetPanel } from './CopyLongWenNewGetPanel.layout'
import { ICON_PITCH, patternIcons } from './patternIcons'

/** The dragon patterns that a stage of the tower has brought. When it closes, the result follows. */
export class CopyLongWenNewGetPanel extends BasePanel<typeof copyLongWenNewGetPanel> {
  override maskOpacity = MODEVALUETYPE.zero

  constructor(private readonly result: CopyNewExitRewardInfo) {
    super('copyLongWenNewGetPanel.ExportJson')
    const mission = COPYTYPE.getCopyTemplate(result.copyId)?.getMissionTemplate(result.missionId)
    const icons = patternIcons(mission?.special1 ?? '')
    const row = this.getChildByName('iconPos')
    row.setPositionX((this.width - icons.length * ICON_PITCH) / 2 + ICON_PITCH / 2)
    for (const icon of icons) row.addChild(icon).showEffect()
    app.gridEffectMoveUtil.start(icons, { offset: { x: 0, y: 0 } })
    this.getChildByName('bgPos').addListener(this, this.dispose)
  }
  override onMaskTouched = () => this.dispose()

  override dispose() {
    if (this.released) return
    app.gridEffectMoveUtil.stop()
    super.dispose()
    this.result.hasProcessSpecilShow = true
    // After a lost connection, the result would lie over the login.
    if (app.messageManager.isConnected) {
      app.eventBus.announce(gameData.eventTypes.copy_showCompletePanel, this.result)
    }
  }
}
