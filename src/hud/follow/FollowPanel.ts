import { app, gameData } from '../../core/app'
import { CountDownTools } from '../../ui/bars/CountDownTools'
import { blockTaps } from '../../ui/display/onPress'
import { HelpView } from '../../ui/inputs/HelpView'
import type { Layout } from '../../ui/layout/layout'
import { BasePanel } from '../../ui/panels/BasePanel'
import type { ScenePanelController } from '../ScenePanelController'
import { CopyCountDownView } from './CopyCountDownView'
import { SlideButton } from './SlideButton'

const TIME_DEPTH = 10
const BUTTON_DEPTH = 12
/** Points from the upper right corner. */
const HELP_MARGIN = 23

/**
 * A panel beside the map that replaces the tasks and can slide away. `CopyFollowPanelController` creates a new one on
 * each map, positions it and calls `prepare`: only then subclasses fill it and begin to listen.
 */
export abstract class FollowPanel<L extends Layout = Layout> extends BasePanel<L> {
  private timeView: CountDownTools | undefined

  constructor(
    protected readonly controller: ScenePanelController,
    layoutName?: L['name'],
  ) {
    super(layoutName)
  }

  // Data of the subclasses. Parts without data are left out.

  /** Returns the remaining time in seconds. */
  protected getTimerData(): readonly [caption: string, seconds: number] | undefined {
    return undefined
  }
  /** Returns the help for the small icon in the corner. */
  protected getHelpData(): string | undefined {
    return undefined
  }
  /** Returns the seconds to count down before the fight. 0 = no countdown. */
  protected getCountDownData() {
    return 3
  }

  override prepare() {
    // Keeps taps from reaching the map below.
    blockTaps(this)
    this.keep(app.layerManager.hudLayer.addChild(new SlideButton(this), BUTTON_DEPTH))
    const help = this.getHelpData()
    if (help === undefined) return
    this.addChild(new HelpView(help), 11).setPosition(this.width - HELP_MARGIN, this.height - HELP_MARGIN)
  }

  /** Shows the time above the middle of the map. It stays there when the panel slides away. */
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
