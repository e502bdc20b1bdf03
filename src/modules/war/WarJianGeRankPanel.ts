import { app, gameData } from '../../core/app'
import type { PavilionRankRow } from '../../net/war/warMessages'
import { RankTablePanel } from '../../ui/lists/RankTablePanel'
import { WarJianGeRankItem } from './WarJianGeRankItem'

/** The ranking of a pavilion layer by swords. */
export class WarJianGeRankPanel extends RankTablePanel<PavilionRankRow> {
  constructor(layer: number) {
    super(`霸主${layer}层`, [
      { caption: '服务器', x: 490, text: () => '本服' },
      { caption: '英勇值', x: 610, text: ({ bravery }) => bravery },
      { caption: '圣剑', x: 740, text: ({ swords }) => swords },
    ])
    // The last answer may belong to another layer.
    this.listen(gameData.warInfo.warJianGeInfo, gameData.eventTypes.war_jiange_rank_update, this.updateView)
    app.warMessageSender.sendJianGeGetRankInfo(layer)
  }
  protected override newRow(row: PavilionRankRow, isOwn?: boolean) {
    return new WarJianGeRankItem(this.columns, row, isOwn)
  }

  private updateView() {
    const { rankItemList, selfRankInfo } = gameData.warInfo.warJianGeInfo
    this.showRanking(rankItemList, selfRankInfo)
  }
}
