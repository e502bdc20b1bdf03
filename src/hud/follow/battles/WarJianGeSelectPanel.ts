import { app, gameData } from '../../../core/app'
import { say } from '../../../core/say'
import { MODEVALUETYPE } from '../../../data/types/ModeValueType'
import { blockTaps, onPress } from '../../../ui/display/onPress'
import { setNxBtnEnabled } from '../../../ui/display/setNxBtnEnabled'
import { BasePanel } from '../../../ui/panels/BasePanel'
import type { warJianGeSelectPanel } from './WarJianGeSelectPanel.layout'

const layers = [1, 2, 3, 4, 5] as const

/** The layers of the sword pavilion. Bravery unlocks them. */
export class WarJianGeSelectPanel extends BasePanel<typeof warJianGeSelectPanel> {
  override maskOpacity = MODEVALUETYPE.zero

  constructor() {
    super('warJianGeSelectPanel.ExportJson')
    const { eventTypes, warInfo } = gameData
    blockTaps(this.getChildByName('bg'))
    for (const layer of layers) onPress(this.getChildByName(`btn${layer}`), () => this.goTo(layer))
    this.listen(warInfo.warJianGeInfo, eventTypes.war_jiange_self_update, this.checkEnable)
    this.checkEnable()
  }
  override onMaskTouched() {
    this.dispose()
  }

  private checkEnable() {
    const { maxCanEnterNum } = gameData.warInfo.warJianGeInfo
    for (const layer of layers) setNxBtnEnabled(this.getChildByName(`btn${layer}`), layer <= maxCanEnterNum)
  }
  private goTo(layer: number) {
    const { index, leavingQuestion } = gameData.warInfo.warJianGeInfo
    if (layer === index) return say('已在此场景中!')
    const go = () => app.warMessageSender.sendJianGeCrossLayer(layer)
    if (leavingQuestion) gameData.ask(leavingQuestion, go)
    else go()
  }
}
