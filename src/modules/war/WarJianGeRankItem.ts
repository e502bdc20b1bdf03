import { app } from '../../core/app'
import type { PavilionRankRow } from '../../net/war/warMessages'
import { type RankColumn, RankTableItem } from '../../ui/lists/RankTableItem'

const CROWN_PLACE = 26

/** A row in the ranking of a pavilion layer. Its overlord has a crown. */
export class WarJianGeRankItem extends RankTableItem<PavilionRankRow> {
  constructor(columns: readonly RankColumn<PavilionRankRow>[], row: PavilionRankRow, isOwn?: boolean) {
    super(columns, row, isOwn)
    if (row.rank !== 1) return
    const crown = this.addChild(app.uiFactory.newNxSprite())
    crown.name = 'iconBa'
    crown.loadOutPic('boss/headOwner.png')
    crown.setPosition(CROWN_PLACE, this.height / 2)
  }
}
