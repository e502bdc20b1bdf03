import type { Layout } from '../../layout/layout'
import { ActionColumn, COLUMN_WIDTH } from '../ActionColumn'
import { BaseTip } from '../BaseTip'
import { actionsFor } from './itemActions'
import type { KnownItem } from './KnownItem'

const GAP = 5

/** The tip of an item, with its actions in a column on the right. */
export class ItemTip<L extends Layout = Layout> extends BaseTip<L> {
  /** Call this after placing everything else. `bottom` is the y of the column's lower edge. */
  protected addActions(item: KnownItem, place: number, { bottom = 0, getCount }: ColumnOptions = {}) {
    const actions = actionsFor(item, place, getCount)
    if (!actions.length) return
    const column = this.addChild(new ActionColumn(actions))
    column.setPosition(this.width + GAP + COLUMN_WIDTH / 2, bottom + column.totalHeight / 2)
    this.setContentSize(this.width + GAP + COLUMN_WIDTH, Math.max(this.height, bottom + column.totalHeight))
  }
}

interface ColumnOptions {
  bottom?: number
  getCount?: () => number
}
