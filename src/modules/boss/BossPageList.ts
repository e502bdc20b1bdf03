import { app, gameData } from '../../core/app'
import { NxNode } from '../../ui/display/NxNode'
import { onPress } from '../../ui/display/onPress'
import { UITabButtonII } from '../../ui/display/UITabButtonII'
import { newTabLine } from '../../ui/panels/TabGroup'

const FIRST_PLACE = { x: 67.5, y: 31 }
const STEP = 136

/** The tabs for the floors of the bosses' home, from the lowest. */
export class BossPageList extends NxNode {
  private readonly buttons: readonly UITabButtonII[]
  private selected: UITabButtonII | undefined

  constructor(private readonly onSelect: (mapId: number) => void) {
    super()
    const { mapIDArrByType, TYPE_HOME } = gameData.templates.bossTemplateList
    this.addChild(newTabLine({ x: 488.5, y: 12 }))
    this.buttons = (mapIDArrByType.get(TYPE_HOME) ?? []).map((mapId, i) => {
      const button = this.addChild(new UITabButtonII('plain'))
      button.tabId = mapId
      button.setLabel(app.languagePack.getText('boss.text5', app.languagePack.getNumberCN(i + 1)))
      button.setPosition(FIRST_PLACE.x + i * STEP, FIRST_PLACE.y)
      onPress(button, () => this.setSelectBtn(button))
      return button
    })
  }

  selectAuto() {
    this.selectByIndex(0)
  }
  selectByIndex(index = -1) {
    const button = this.buttons[index]
    if (button) this.setSelectBtn(button)
  }
  private setSelectBtn(button: UITabButtonII) {
    this.selected?.setSelectState(false)
    this.selected = button
    button.setSelectState(true)
    this.onSelect(button.tabId)
  }
}
