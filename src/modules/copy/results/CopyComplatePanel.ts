import { app, gameData } from '../../../core/app'
import type { CopyNewExitRewardInfo } from '../../../data/copy/CopyNewExitRewardInfo'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { notifyAtEnd } from '../../../ui/display/notifyAtEnd'
import { onPress } from '../../../ui/display/onPress'
import { ResultPanel } from '../../../ui/panels/ResultPanel'
import type { copyComplatePanel } from './CopyComplatePanel.layout'
import { CopyJieSuanStar } from './CopyJieSuanStar'
import { type Completion, completionOf } from './completionOf'
import { reopenDungeon } from './reopenDungeon'
import { scatterPetals } from './scatterPetals'
import { showAwards } from './showAwards'

const STARS = { x: 65, y: 190, depth: 10 }
/** Distance from a caption to its value if there is no icon between them. */
const VALUE_X = 112

/** The result of a won dungeon. Afterwards, the dungeon's tab opens if the player has entries left. */
export class CopyComplatePanel extends ResultPanel<typeof copyComplatePanel> {
  private readonly star = this.addChild(new CopyJieSuanStar(), STARS.depth)

  constructor(result: CopyNewExitRewardInfo) {
    super('copyComplatePanel.ExportJson')
    const closeBtn = this.getChildByName('btn0')
    onPress(closeBtn, () => this.dispose())
    scatterPetals(this, this.getChildByName('flagImg'))
    this.star.setPosition(STARS.x, STARS.y)
    // Wait until the player is outside the dungeon and can see the stars fall.
    this.listen(app.eventBus, gameData.eventTypes.enterMapComplate, () => this.star.playEffect())
    // This must run last, when the window is open.
    notifyAtEnd(this, () => gameData.guideDelayInfo.handlerPanelGuide(PANELTABTYPE.copyCompletePanel))
    this.openNext(() => {
      if (app.copyTester.getCopyResCount(result.copyId) > 0) reopenDungeon(result.copyId)
    })

    const completion = completionOf(result)
    this.star.setVisible(completion?.stars !== undefined)
    this.getChildByName('txtPlain').setVisible(!completion)
    if (!completion) return
    this.showCompletion(completion)
    this.getChildByName('txt2').setVisible(result.itemList.length > 0)
    showAwards(this.getChildByName('cellPos'), result)
    this.startClosing(closeBtn)
  }

  private showCompletion({ stars = 0, lines, heading }: Completion) {
    this.star.setTotalStar(stars)
    for (const place of [0, 1] as const) {
      const { caption, value, icon } = lines[place]
      this.getChildByName(`txt${place}`).setString(caption)
      this.getChildByName(`txtValue${place}`).setString(value)
      if (icon) this.getChildByName(`icon${place}`).setFrame(icon)
      else this.getChildByName(`txtValue${place}`).setPositionX(VALUE_X)
    }
    this.getChildByName('txt2').setString(heading)
  }
}
