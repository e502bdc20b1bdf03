import { app, gameData } from '../../core/app'
import { ICONTYPE } from '../../data/types/IconType'
import { POPUPTYPE } from '../../data/types/PopUpType'
import { bareMap } from '../../gallery/bareMap'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { NxNode } from '../../ui/display/NxNode'
import { MainMenu2 } from '../MainMenu2'
import { MainView } from '../MainView'
import type { BaseMoveEffecIconView } from './BaseMoveEffecIconView'

const { horse, shop, dabao, daily } = ICONTYPE

/** Shows the icons of a main screen. Icons are no nodes, so they have to be removed with the specimen. */
class Icons extends NxNode {
  readonly controller

  constructor() {
    super()
    becomePlayer({ level: 90 })
    gameData.serverOpenTime = gameData.serverTime.getServerTimeSec() - 3 * gameData.serverTime.secondsPerDay
    app.createMainPopTester()
    const mainMenu2 = this.keep(new MainMenu2(bareMap().panelController))
    mainMenu2.viewType = MainView.field
    this.controller = mainMenu2.localIconController
  }

  look(type: number) {
    return this.controller.getIconViewByType(type) as BaseMoveEffecIconView
  }
}

specimen('Icons', 'folded', () => {
  const icons = new Icons()
  icons.controller.enterMapHandler()
  return icons
})
specimen('Icons', 'open', () => {
  const icons = new Icons()
  icons.controller.updateAllIcon(false, { always: true, force: true })
  for (const kind of [POPUPTYPE.WEAPON_STONE, POPUPTYPE.CLUB_WELFARE, POPUPTYPE.WELFARE_SIGN]) {
    app.mainPopTester?.setPopCount(kind, 1)
  }
  icons.look(horse).attachEffect(true)
  for (const [style, type] of [daily, shop, dabao].entries()) icons.look(type).setTime(3, 754, style)
  return icons
})
