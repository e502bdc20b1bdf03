import { app, gameData } from '../../../core/app'
import { getDotValue } from '../../../core/utils/numberTexts'
import type { CopyNewExitRewardInfo } from '../../../data/copy/CopyNewExitRewardInfo'
import { FIGURETYPE } from '../../../data/types/FigureType'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { notifyAtEnd } from '../../../ui/display/notifyAtEnd'
import { onPress } from '../../../ui/display/onPress'
import { ResultPanel } from '../../../ui/panels/ResultPanel'
import type { copyExpComplatePanel } from './CopyExpCompletePanel.layout'
import { scatterPetals } from './scatterPetals'

const RECORD_DEPTH = 10
const ARROW_GAP = 25

/** The result of the experience dungeon, compared with the previous visit. */
export class CopyExpCompletePanel extends ResultPanel<typeof copyExpComplatePanel> {
  constructor({ value1: kills, value2: lastExp, value3: exp, value4: seconds }: CopyNewExitRewardInfo) {
    super('copyExpComplatePanel.ExportJson')
    this.getChildByName('txtMonster').setString(kills)
    this.getChildByName('txtTime').setString(gameData.serverTime.minutesToHourMinStr(seconds))
    const expLabel = this.getChildByName('txtExp')
    expLabel.setString(getDotValue(exp))
    this.getChildByName('jiantou').setPositionX(expLabel.x + expLabel.width + ARROW_GAP)

    const isRecord = exp > lastExp
    for (const name of ['jiantou', 'txtGet', 'recordPos'] as const) this.getChildByName(name).setVisible(isRecord)
    const gain = lastExp ? Math.floor(((exp - lastExp) * 100) / lastExp) : 100
    this.getChildByName('txtGet').setString(`比上次挑战时获得经验提升${gain}%!`)
    if (isRecord) this.listen(app.eventBus, gameData.eventTypes.enterMapComplate, this.stampRecord)

    scatterPetals(this, this.getChildByName('statePos'))
    const closeBtn = this.getChildByName('btn1')
    onPress(closeBtn, () => this.dispose())
    this.startClosing(closeBtn)
    // The guide needs the window that `openNext` opens. The newest callback runs first.
    notifyAtEnd(this, () => gameData.guideDelayInfo.handlerPanelGuide(PANELTABTYPE.copyCompletePanel))
    this.openNext(() => {
      app.moduleManager.openModule(MODULETYPE.copy, [PANELTABTYPE.copyExp, PANELTABTYPE.copySingleGroup])
    })
  }

  /** Called when the player is outside the dungeon. */
  private stampRecord() {
    const { x, y } = this.getChildByName('recordPos')
    const options = { container: this, depth: RECORD_DEPTH, position: { x, y } }
    app.effectFactory.attachEffect(FIGURETYPE.COPY_NEW_RECORD, options)
  }
}
