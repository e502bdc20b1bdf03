import { gameData } from '../../../core/app'
import { NxNode } from '../../../ui/display/NxNode'
import { onPress } from '../../../ui/display/onPress'
import { OpenYBInvestOptionView } from './OpenYBInvestOptionView'
import type { openYBInvestSelectView } from './OpenYBInvestPanel.layout'

const OPTION = { width: 116, height: 42 }
/** The list scrolls if there are more. */
const OPTIONS_IN_VIEW = 4
const MARGIN = 3

/** Shows the selected plan. A drop-down list contains the available ones, from the player's own plan up. */
export class OpenYBInvestSelectView extends NxNode<typeof openYBInvestSelectView> {
  private readonly list = this.getChildByName('ListView_option')
  private readonly board = this.getChildByName('Image_bg2')

  constructor(
    private selected: number,
    private readonly onSelect: () => void,
    onToggle: (isOpen: boolean) => void,
  ) {
    super('openYBInvestSelectView.ExportJson')
    onPress(this.getChildByName('Button_more'), () => {
      const { ybInvestMaxLevel = 0 } = gameData.templates.openYBPlanTemplateList
      if (gameData.openActivityInfo.openYBInvestInfo.hasInvested(ybInvestMaxLevel)) return
      this.updateOptionListView(!this.isOptionVisible())
      onToggle(this.isOptionVisible())
    })
    this.setData(selected)
  }

  getSelectedValue() {
    return this.selected
  }
  isOptionVisible() {
    return this.list.visible
  }

  /** Selects a plan and updates the list, because other plans may be available now. */
  setData(planLevel: number) {
    this.select(planLevel)
    this.list.removeAllItems()
    this.updateOptionListView(this.isOptionVisible())
  }
  updateOptionListView(isOpen: boolean) {
    if (isOpen && !this.list.getItems().length) this.fill()
    this.list.setVisible(isOpen)
    this.board.setVisible(isOpen)
  }

  private fill() {
    const held = gameData.openActivityInfo.openYBInvestInfo.getLevel()
    const levels = gameData.templates.openYBPlanTemplateList.ybInvestLevelList.filter((level) => level >= held)
    for (const level of levels) this.list.pushItem(new OpenYBInvestOptionView(level, this.choose))
    const height = OPTION.height * Math.min(levels.length, OPTIONS_IN_VIEW)
    this.list.setViewSize({ width: OPTION.width, height })
    this.board.setContentSize(OPTION.width + 2 * MARGIN, height + 2 * MARGIN)
  }

  private readonly choose = (planLevel: number) => {
    this.select(planLevel)
    this.updateOptionListView(false)
    this.onSelect()
  }
  private select(planLevel: number) {
    this.selected = planLevel
    this.getChildByName('Label_value').setString(planLevel)
  }
}
