import { app, gameData } from '../../../core/app'
import { ImageNumberLabel } from '../../../ui/number/ImageNumberLabel'
import { BaseMoveEffecIconView } from '../BaseMoveEffecIconView'
import type { LocalIconController } from '../LocalIconController'

const NUMBER_STYLE = 201

/** Opens the list of buffs, and shows their number. */
export class MenuBuffIcon extends BaseMoveEffecIconView {
  private readonly count = this.addPart(new ImageNumberLabel(), {
    x: 26,
    y: 1,
    depth: 1006,
    container: app.layerManager.mainmenuUnhideContainer,
  })

  constructor(owner: LocalIconController) {
    super(owner, 'sceneIconNew/ui_buffBtn.png', app.layerManager.mainmenuUnhideContainer)
    this.count.setType(NUMBER_STYLE)
    this.setPosition(257.5, gameData.screenHeight - 98)
    this.setCallback(() => app.sceneModule?.panelController?.showBuffPanel())
  }
  /** The list may belong to another role by now. */
  override show() {
    const { length } = gameData.buffInfo.buffList
    this.setVisible(length > 0)
    this.setBuffPop(length)
    super.show()
  }

  setBuffPop(count: number) {
    this.count.setVisible(count > 0)
    this.count.setNumber(count)
  }
}
