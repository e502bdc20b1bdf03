import { app, gameData } from '../../core/app'
import { firstRechargeLooks } from '../../data/activity/firstRechargeLooks'
import { FIGURETYPE } from '../../data/types/FigureType'
import { onPress } from '../../ui/display/onPress'
import { glowAround } from '../../ui/effects/glowAround'
import { newPanelFigure } from '../../ui/effects/panelFigure'
import { BasePanel } from '../../ui/panels/BasePanel'
import type { activityAlertPanel } from './ActivityAlertPanel.layout'

/** Seconds until it closes by itself. */
const CLOSE_AFTER = 10
const FULL_SCALE = 0.8
const SMALLEST_SCALE = 0.3
const SCALE_STEP = 0.08
// Types of offers
const LUCKY_RECHARGE = 1
const HUNDRED_TIMES = 2
/** By type, beginning with 1. Each has the event that opens it. */
const offers = [
  { title: '首充神兵', event: 'show_LuckyRechargePanel' },
  { title: '百倍返利', event: 'show_hundredTimesReturnPanel' },
  { title: '七日投资', event: 'show_sevenInvestMentPanel' },
] as const

/** Advertises one of three offers for some seconds: the first recharge, the hundredfold return, the investment. */
export class ActivityAlertPanel extends BasePanel<typeof activityAlertPanel> {
  private readonly layer = this.getChildByName('layer')
  private readonly countdown = this.newSeenCounter((left) => left || this.shrink())
  private scale = FULL_SCALE

  constructor(private readonly type: number) {
    super('activityAlertPanel.ExportJson')
    onPress(this.getChildByName('closeBtn'), () => this.shrink())
    onPress(this.getChildByName('linkBtn'), () => this.follow())
    this.listen(app.eventBus, gameData.eventTypes.common_closePopups, this.dispose)
    if (type <= 0) return
    this.getChildByName('bg').loadOutPic(`activityAlertPanelBg${type}.png`)
    this.getChildByName('titleLabel').setString(offers[type - 1]?.title ?? '')
    this.showFigure()
    this.countdown.start(CLOSE_AFTER)
  }

  private showFigure() {
    const container = this.getChildByName('figurePos')
    const { fashionTemplateList } = gameData.templates
    const { weapon = 0 } = firstRechargeLooks[gameData.selfPlayerInfo.career] ?? {}
    if (this.type === HUNDRED_TIMES) newPanelFigure(FIGURETYPE.ACTIVITY_SHOW_FIGURE, container)
    else if (this.type === LUCKY_RECHARGE) {
      newPanelFigure(fashionTemplateList.getFashionInfo(weapon)?.figureId ?? 0, container, { large: true })
    } else return
    const button = this.getChildByName('linkBtn')
    const position = { x: button.x, y: button.y }
    glowAround(FIGURETYPE.BUTTON_GLOW_EFFECT, button, { container: this.layer, depth: 4, position })
  }

  private shrink() {
    this.countdown.dispose()
    this.everyFrame(this.shrinkFurther)
  }
  private shrinkFurther() {
    if (this.scale <= SMALLEST_SCALE) return this.dispose()
    this.scale -= SCALE_STEP
    this.layer.setScale(this.scale)
  }

  private follow() {
    const offer = offers[this.type - 1]
    if (offer) app.eventBus.announce(gameData.eventTypes[offer.event])
    this.dispose()
  }
}
