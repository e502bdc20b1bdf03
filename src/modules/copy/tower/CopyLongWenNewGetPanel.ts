import { app, gameData } from '../../../core/app'
import type { CopyNewExitRewardInfo } from '../../../data/copy/CopyNewExitRewardInfo'
import { COPYTYPE } from '../../../data/types/CopyType'
import { MODEVALUETYPE } from '../../../data/types/ModeValueType'
import { notifyAtEnd } from '../../../ui/display/notifyAtEnd'
import { BasePanel } from '../../../ui/panels/BasePanel'
import type { copyLongWenNewGetPanel } from './CopyLongWenNewGetPanel.layout'
import { ICON_PITCH, patternIcons } from './patternIcons'

/** The dragon patterns won in a stage of the tower. The result opens when it closes. */
export class CopyLongWenNewGetPanel extends BasePanel<typeof copyLongWenNewGetPanel> {
  override maskOpacity = MODEVALUETYPE.zero

  constructor(result: CopyNewExitRewardInfo) {
    super('copyLongWenNewGetPanel.ExportJson')
    const mission = COPYTYPE.getCopyTemplate(result.copyId)?.getMissionTemplate(result.missionId)
    const icons = patternIcons(mission?.special1 ?? '')
    const row = this.getChildByName('iconPos')
    row.setPositionX((this.width - icons.length * ICON_PITCH) / 2 + ICON_PITCH / 2)
    for (const icon of icons) row.addChild(icon).showEffect()
    const reveal = () => app.gridEffectMoveUtil.start(icons, { offset: { x: 0, y: 0 } })
    reveal()
    // Repeat the effect when the player is outside the tower and can see it.
    this.listen(app.eventBus, gameData.eventTypes.enterMapComplate, reveal)
    this.atEnd(() => app.gridEffectMoveUtil.stop(icons))
    this.getChildByName('bgPos').addListener(this, this.dispose)
    notifyAtEnd(this, () => {
      result.hasProcessSpecilShow = true
      app.eventBus.announce(gameData.eventTypes.copy_showCompletePanel, result)
    })
  }
  override onMaskTouched = () => this.dispose()
}
