import { gameData } from '../../core/app'
import type { WarBaseInfo } from '../../data/war/WarBaseInfo'
import type { Layout } from '../../ui/layout/layout'
import { FollowPanel } from './FollowPanel'

/** The panel beside the map in a battle between players. */
export abstract class BaseWarFollowPanel<L extends Layout = Layout> extends FollowPanel<L> {
  protected abstract getWarInfo(): WarBaseInfo

  protected override getTimerData(): readonly [caption: string, seconds: number] | undefined {
    return ['战场剩余时间:', this.getWarInfo().restTime]
  }
  /** Players who return to a running battle see no countdown. */
  protected override getCountDownData() {
    return gameData.copyInfo.needCountDown ? super.getCountDownData() : 0
  }

  override prepare() {
    super.prepare()
    this.initThreeTwoOne()
    this.initTimeView()
  }
}
