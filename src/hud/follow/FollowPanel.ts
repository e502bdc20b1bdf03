import { app, gameData } from '../../core/app'
import { CountDownTools } from '../../ui/bars/CountDownTools'
import { keepTaps } from '../../ui/display/onPress'
import { HelpView } from '../../ui/inputs/HelpView'
import type { Layout } from '../../ui/layout/layout'
import { BasePanel } from '../../ui/panels/BasePanel'
import type { ScenePanelController } from '../ScenePanelController'
import { CopyCountDownView } from './CopyCountDownView'
import { SlideButton } from './SlideButton'

const TIME_DEPTH = 10
const BUTTON_DEPTH = 12
/** From the upper right corner. */
const HELP_MARGIN = 23

/**
 * Stands beside the map in place of the tasks, and can be slid away. `CopyFollowPanelController` makes it on each map
 * anew, gives it its place and lets it `prepare`: only then subclasses fill it and begin to listen.
 */
export abstract class FollowPanel<L extends Layout = Layout> extends BasePanel<L> {
  private timeView: CountDownTools | undefined

  constructor(
    protected readonly controller: ScenePanelController,
    layoutName?: L['name'],
  ) {
    super(layoutName)
  }

  // What subclasses say; without an answer the part is left out.

  /** The time that is left, in seconds. */
  protected getTimerData(): readonly [caption: string, seconds: number] | undefined {
    return undefined
  }
  /** For the small icon in the corner. */
  protected getHelpData(): string | undefined {
    return undefined
  }
  /** Seconds that are counted down before the fight; 0 for none. */
  protected getCountDownData() {
    return 3
  }

  override prepare() {
    // Who taps on it sends nobody to what lies below.
    keepTaps(this)
    this.keep(app.layerManager.hudLayer.addChild(new SlideButton(this), BUTTON_DEPTH))
    const help = this.getHelpData()
    if (help === undefined) return
    this.addChild(new HelpView(help), 11).setPosition(this.width - HELP_MARGIN, this.height - HELP_MARGIN)
  }

  /** Above the middle of the map. It stays there when the panel slides away. */
  protected initTimeView() {
    const data = this.getTimerData()
    if (!data) return this.timeView
    if (!this.timeView || this.timeView.released) {
      this.timeView = this.keep(app.layerManager.hudLayer.addChild(new CountDownTools(), TIME_DEPTH))
      this.timeView.setPosition(gameData.screenWidth / 2 - 130, gameData.screenHeight - 137)
    }
    this.timeView.setData(...data)
    return this.timeView
  }

  protected initThreeTwoOne(onEnd?: () => void) {
    const seconds = this.getCountDownData()
    if (seconds > 0) this.keep(new CopyCountDownView(onEnd, seconds))
  }
}
