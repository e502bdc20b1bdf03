import { app, gameData } from '../../core/app'
import type { AchievementItemInfo } from '../../data/achievement/AchievementItemInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { MODEVALUETYPE } from '../../data/types/ModeValueType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { onPress } from '../../ui/display/onPress'
import { BasePanel } from '../../ui/panels/BasePanel'
import { legibleColor } from '../../ui/text/legibleColor'

const REACHED = '成就达成'
/** Clear of the own role, and of the battle power that has grown with it. */
const BELOW_MIDDLE = 165
const TEXT_WIDTH = 420
/** Seconds after which the ground begins to fade, the texts go, and nothing is left. */
const [FADES, SILENT, GONE] = [5, 6, 7]

/** Tells for some seconds what the player has just achieved; a tap leads there. The next achievement takes its place. */
export class ChengJiuSuccessPanel extends BasePanel {
  override maskOpacity = MODEVALUETYPE.none
  private readonly ground = this.addChild(app.uiFactory.newNxImageView())
  private readonly title = this.newLine(25, legibleColor(COLORTYPE.yellow, COLORTYPE.white))
  private readonly description = this.newLine(-15, COLORTYPE.white)
  private achievement: AchievementItemInfo | undefined
  private age = 0

  constructor() {
    super()
    // It can be tapped before its picture has come.
    this.ground.setContentSize(460, 110)
    this.ground.loadOutPic('chengjiu/chengjiuSucceedBg.png')
    onPress(this.ground, () => this.follow(), { moveLimit: true })
    this.everyFrame(this.grow)
  }
  private newLine(y: number, color: number) {
    const line = this.addChild(app.uiFactory.newNxLabel(24), 21)
    line.setMostWidth(TEXT_WIDTH)
    line.setColor(color)
    line.setPositionY(y)
    line.setString(REACHED)
    return line
  }

  setData(achievement: AchievementItemInfo) {
    this.achievement = achievement
    if (achievement.template) this.description.setString(achievement.template.description)
    this.setPosition(gameData.screenWidth / 2, gameData.screenHeight / 2 - BELOW_MIDDLE)
  }

  private grow(seconds: number) {
    if (!this.isSeen) return
    this.age += seconds
    if (this.age >= GONE) return this.dispose()
    if (this.age >= FADES) this.ground.setOpacity((255 * (GONE - this.age)) / (GONE - FADES))
    if (this.age >= SILENT) for (const line of [this.title, this.description]) line.setString('')
  }

  private follow() {
    const { template } = this.achievement ?? {}
    if (template) {
      app.moduleManager.openModule(MODULETYPE.chengjiu, [PANELTABTYPE.chengjiu, template.bigtype, template.smalltype])
    }
    this.dispose()
  }
}
