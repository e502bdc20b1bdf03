import { NxNode } from '../../ui/display/NxNode'
import { MEDALS } from '../../ui/text/showPlace'
import type { actOpenActivityRankItem } from './OpenChongBangRankPanel.layout'
import type { Race } from './races'

interface Runner {
  name: string
  rank: number
  value: number
}

/** A player in the ranking of a race. The first three have medals. */
export class OpenChongBangRankItem extends NxNode<typeof actOpenActivityRankItem> {
  constructor({ show, isSecret }: Race, { name, rank, value }: Runner, index: number) {
    super('actOpenActivityRankItem.ExportJson')
    this.getChildByName('borad').setVisible(index % 2 === 0)
    if (index < MEDALS) this.getChildByName('rankImg').loadOutPic(`rank_itemIcon${index + 1}.png`)
    else this.getChildByName('rankLabel').setString(rank)
    this.getChildByName('nameLabel').setString(name)
    this.getChildByName('levelLabel').setString(isSecret ? '隐藏' : show(value))
  }
}
