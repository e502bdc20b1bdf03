import { gameData } from '../../core/app'
import { onPress } from '../../ui/display/onPress'
import { DragNumTools } from '../../ui/inputs/DragNumTools'
import { BasePanel } from '../../ui/panels/BasePanel'
import type { levelModifyPanel } from './LevelModifyPanel.layout'

const LEFT = 155
const SLIDER_DEPTH = 20

/** Sets the levels that a team accepts. The lowest may exceed the highest. */
export class LevelModifyPanel extends BasePanel<typeof levelModifyPanel> {
  constructor(lowest: number, highest: number, onChosen: (lowest: number, highest: number) => void) {
    super('levelModifyPanel.ExportJson')
    const newSlider = (y: number, start: number) => {
      const slider = this.addChild(new DragNumTools({ asLevel: true }), SLIDER_DEPTH)
      slider.setPosition(LEFT, y)
      slider.setData({ total: highest, lowest, highest, start })
      return slider
    }
    const { lowLevel, highLevel } = gameData.teamInfo
    const [low, high] = [newSlider(240, Math.max(lowest, lowLevel)), newSlider(125, highLevel)]
    onPress(this.getChildByName('okBtn'), () => {
      onChosen(low.getNum(), high.getNum())
      this.dispose()
    })
  }
}
