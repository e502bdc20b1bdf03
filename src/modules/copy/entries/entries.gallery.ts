import { gameData } from '../../../core/app'
import { CopyCountInfo } from '../../../data/counters/CopyCountInfo'
import { COPYTYPE } from '../../../data/types/CopyType'
import { becomePlayer } from '../../../gallery/becomePlayer'
import { specimen } from '../../../gallery/gallery'
import { CopyBuyNumPanel } from './CopyBuyNumPanel'
import { CopyBuyTicketPanel } from './CopyBuyTicketPanel'

const { COPY_EXP } = COPYTYPE
const TICKET = 240_202

for (const [name, vipLevel, currentVipBuyCount] of [
  ['without VIP', 0, 0],
  ['one bought', 4, 1],
  ['highest level', 10, 3],
] as const) {
  specimen('CopyBuyNumPanel', name, () => {
    becomePlayer({ vipLevel })
    gameData.vipInfo.updateCopyStats([Object.assign(new CopyCountInfo(COPY_EXP), { currentVipBuyCount })])
    new CopyBuyNumPanel(COPY_EXP).show()
  })
}
specimen('CopyBuyTicketPanel', 'three ways', () => new CopyBuyTicketPanel(COPY_EXP, TICKET).show())
