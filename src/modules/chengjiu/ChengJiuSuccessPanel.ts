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
/** Height of its middle above the lower edge: between the chat and the buttons for invitations. */
const MIDDLE_Y = 172
const TEXT_WIDTH = 420
/** Seconds until the background fades. */
const FADE_TIME = 5
/** Seconds until the texts disappear. */
const TEXT_TIME = 6
/** Seconds until the notice is removed. */
const END_TIME = 7
/** Seconds that the player needs to read an achievement. */
const READING_TIME = 2

/** Shows a new achievement for some seconds. A tap opens it. The next achievement replaces it. */
export class ChengJiuSuccessPanel extends BasePanel {
  override maskOpacity = MODEVALUETYPE.none
  private readonly ground = this.addChild(app.uiFactory.newNxImageView())
  private readonly title = this.newLine(25, legibleColor(COLORTYPE.yellow, COLORTYPE.white))
  private readonly description = this.newLine(-15, COLORTYPE.white)
  private achievement: AchievementItemInfo | undefined
  /** Seconds for which the player has seen the notice. */
  private age = 0
  /** The age at which the current achievement appeared. */
  private changedAt = 0

  constructor() {
    super()
    // Makes the notice tappable before its picture is loaded.
    this.ground.setContentSize(460, 110)
    this.ground.loadOutPic('chengjiu/chengjiuSucceedBg.png')
    onPress(this.ground, () => this.follow(), { moveLimit: true })
    this.everyFrame(this.grow)
  }
  private newLine(y: number, color: number) {
    const line = this.addChild(app.uiFactory.newNxLabel(24), 21)
    line.setMaxWidth(TEXT_WIDTH)
    line.setColor(color)
    line.setPositionY(y)
    line.setString(REACHED)
    return line
  }

  setData(achievement: AchievementItemInfo) {
    this.achievement = achievement
    this.changedAt = this.age
    if (achievement.template) this.description.setString(achievement.template.description)
    this.setPosition(gameData.screenWidth / 2, MIDDLE_Y)
  }

  private grow(_seconds: number, frames: number) {
    // New functions are presented in the same place, on a board through which the notice would be visible.
    const isShown = app.layerManager.shows(this)
    for (const part of this.children) part.setVisible(isShown)
    if (!this.isSeen) {
      // Talks may cover the notice again and again. The player needs to read it only once.
      if (this.age - this.changedAt >= READING_TIME) this.dispose()
      return
    }
    this.age += frames * app.ticker.secondsPerFrame
    if (this.age >= END_TIME) return this.dispose()
    if (this.age >= FADE_TIME) this.ground.setOpacity((255 * (END_TIME - this.age)) / (END_TIME - FADE_TIME))
    if (this.age >= TEXT_TIME) for (const line of [this.title, this.description]) line.setString('')
  }

  private follow() {
    const { template } = this.achievement ?? {}
    if (template) {
      app.moduleManager.openModule(MODULETYPE.chengjiu, [PANELTABTYPE.chengjiu, template.bigtype, template.smalltype])
    }
    this.dispose()
  }
}
