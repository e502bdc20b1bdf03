import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'

/** What a role wears, by style slot of `COMMONSTATICTYPE`; the figures on the map are dressed by it. */
export class FigureStyleInfo extends EventDispatcher {
  private styleValues: ReadonlyMap<number, number> = new Map()

  /** Replaces all slots. */
  setStyleValues(values: ReadonlyMap<number, number>) {
    this.styleValues = values
  }
  setStyleValue(slot: number, value: number) {
    this.setStyleValues(new Map(this.styleValues).set(slot, value))
  }
  getStyleValue(slot: number) {
    return this.styleValues.get(slot) ?? 0
  }

  /** What the figure depends on besides has changed. */
  reflesh() {
    this.announce(gameData.eventTypes.playerInfo_styleUpdate)
  }
}
