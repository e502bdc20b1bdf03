import { app } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { ICONPATHTYPE } from '../../data/types/IconPathType'
import { NxNode } from '../display/NxNode'
import { legibleColor } from '../text/legibleColor'
import { showPlace } from '../text/showPlace'
import type { rankTableItem } from './RankTableItem.layout'

/** Data that all rankings show. */
export interface RankRow {
  rank: number
  name: string
  touXian: number
}
/** A further column of one ranking. */
export interface RankColumn<R> {
  caption: string
  /** x of the middle. */
  x: number
  text(row: R): string | number
}

/** Lower ranks are shown as 20+. */
const LAST_SHOWN_RANK = 20
const NAME_GAP = 2

/** A row of a ranking. The row of the own player is green and has no line below it. */
export class RankTableItem<R extends RankRow> extends NxNode<typeof rankTableItem> {
  constructor(columns: readonly RankColumn<R>[], row: R, isOwn = false) {
    super('rankTableItem.ExportJson')
    this.getChildByName('line').setVisible(!isOwn)
    const rank = this.getChildByName('rankNumLabel')
    const name = this.getChildByName('txtName')
    showPlace(row.rank, this.getChildByName('rankIcon'), rank, LAST_SHOWN_RANK)
    name.setString(row.name)
    if (row.touXian) {
      const title = this.getChildByName('mingPos')
      title.setFrame(ICONPATHTYPE.getTouxian(row.touXian))
      name.setPositionX(title.x + title.width + NAME_GAP)
    }
    const cells = columns.map(({ x, text }) => {
      const cell = this.addChild(app.uiFactory.newNxLabel(20))
      cell.setPosition(x, this.height / 2)
      cell.setString(text(row))
      return cell
    })
    const color = isOwn ? legibleColor(COLORTYPE.green, COLORTYPE.brown) : COLORTYPE.textBrown
    for (const label of [rank, name, ...cells]) label.setColor(color)
  }
}
