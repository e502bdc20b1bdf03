import { gameData } from '../../../core/app'
import { NxBaseTabPanel } from '../../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../../ui/panels/TabPlace'
import type { ShenBingModule } from '../ShenBingModule'
import { LongWenExchangeItemView } from './LongWenExchangeItemView'
import type { longWenExchangeView } from './LongWenExchangeView.layout'

const COLUMNS = 2
const COLUMN_GAP = 14
const ROW_GAP = 8
const CELL = { width: 485, height: 123 }

/** Sells dragon patterns for chips. */
export class LongWenExchangeView extends NxBaseTabPanel<ShenBingModule, typeof longWenExchangeView> {
  constructor(place: TabPlace<ShenBingModule>) {
    super(place, 'longWenExchangeView.ExportJson')
    // Available patterns come first. The order stays while the page is open.
    const { recordsInOrder } = gameData.templates.longWenExchangeTemplateList
    const open = recordsInOrder.filter((offer) => offer.canExchange()).sort((a, b) => a.id - b.id)
    const offers = [...open, ...recordsInOrder.filter((offer) => !open.includes(offer))]
    this.getChildByName('itemLayer__1')
      .setCallbacks(
        (index) => offers[index] && new LongWenExchangeItemView(offers[index]),
        (index) => index,
        this,
      )
      .setFormat(COLUMNS, offers.length, CELL, COLUMN_GAP, ROW_GAP, true, -ROW_GAP, -ROW_GAP)
    this.numUpdate()
    this.listen(gameData.furnaceInfo, gameData.eventTypes.longWenNumUpdate, this.numUpdate)
  }

  private numUpdate() {
    this.getChildByName('txt_chip').setString(gameData.furnaceInfo.longWenChip)
  }
}
