import { app } from '../../core/app'
import { BasePanel } from '../panels/BasePanel'
import { type RankColumn, type RankRow, RankTableItem } from './RankTableItem'
import type { rankTablePanel } from './RankTablePanel.layout'
import { RowList } from './RowList'

const OWN_PLACE = { x: 40, y: 13 }
const HEAD_COLOR = 0x795547

/** A popup with a ranking of players and the own rank below it. */
export abstract class RankTablePanel<R extends RankRow> extends BasePanel<typeof rankTablePanel> {
  private readonly rows = new RowList(this.getChildByName('scrollView__1'), (row: R) => this.newRow(row)).withSign(
    this.getChildByName('empty'),
  )
  private ownRow: RankTableItem<R> | undefined

  constructor(
    title: string,
    protected readonly columns: readonly RankColumn<R>[],
  ) {
    super('rankTablePanel.ExportJson')
    this.getChildByName('titleLabel').setString(title)
    for (const { caption, x } of [{ caption: '名次', x: 70 }, { caption: '玩家', x: 265 }, ...columns]) {
      const head = this.getChildByName('heads').addChild(app.uiFactory.newNxLabel(20))
      head.setString(caption)
      head.setPositionX(x)
      head.setColor(HEAD_COLOR)
    }
  }

  protected newRow(row: R, isOwn?: boolean): RankTableItem<R> {
    return new RankTableItem(this.columns, row, isOwn)
  }

  /** Shows the rows from the first one on. */
  protected showRanking(rows: readonly R[], own: R | undefined) {
    this.rows.show(rows)
    this.ownRow?.dispose()
    this.ownRow = own && this.addChild(this.newRow(own, true))
    this.ownRow?.setPosition(OWN_PLACE.x, OWN_PLACE.y)
  }
}
