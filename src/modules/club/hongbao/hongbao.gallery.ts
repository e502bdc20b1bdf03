import { gameData } from '../../../core/app'
import { MS } from '../../../core/utils/times'
import { ClubHongbaoDetailInfo } from '../../../data/club/ClubHongbaoDetailInfo'
import { ClubHongbaoItemInfo, HongbaoStatus } from '../../../data/club/ClubHongbaoItemInfo'
import { ClubHongbaoRecordInfo } from '../../../data/club/ClubHongbaoRecordInfo'
import { VIP_HONGBAO } from '../../../data/club/hongbaoKinds'
import { row } from '../../../data/tables/templateFile'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { arrived } from '../../../gallery/arrived'
import { becomePlayer } from '../../../gallery/becomePlayer'
import { specimen } from '../../../gallery/gallery'
import { openPage } from '../../../gallery/openPage'
import { HongbaoAnswer, HongbaoDetailAnswer, HongbaoRecordAnswer } from '../../../net/club/clubGoodsMessages'
import { ClubHongbaoItemPanel } from './ClubHongbaoItemPanel'
import { ClubHongbaoRankPanel } from './ClubHongbaoRankPanel'
import { ClubHongbaoView } from './ClubHongbaoView'
import { ClubSendHongbaoPanel } from './ClubSendHongbaoPanel'
import { ClubSendVipHongbaoPanel } from './ClubSendVipHongbaoPanel'

const OWN = 2
const names = ['顾长风', '沈青梧', '欧阳惊鸿客', '柳三更', '叶孤鸿', '苏晚晴']
const types = [10, 12, VIP_HONGBAO, 140, 19, 20, 181]
const now = Math.floor(Date.now() / MS.second)

const { open, own, others, taken, empty } = HongbaoStatus

const packets = [open, own, others, taken, empty, empty, empty, empty].map((status, i) => {
  const owner = status === own ? 1 : (2 + i) % names.length
  return row(ClubHongbaoItemInfo, {
    id: i + 1,
    roleId: owner + 1,
    type: types[i % types.length],
    name: names[owner],
    career: 1 + (i % 3),
    careerLv: i % 4,
    isPublish: status !== own && status !== others,
    time: now - 3000 * i,
    totalNum: 10,
    hasGetList: status === open ? [20] : status === taken ? [20, OWN] : Array(10).fill(20),
  })
})
/** Sends these packets to the client. */
function arrive(changed: typeof packets) {
  becomePlayer({ roleId: OWN, roleName: '沈青梧', clubId: 1, level: 300, vipLevel: 6 })
  gameData.clubInfo.memberNum = 30
  gameData.clubInfo.updateHongbaoInfo(arrived(HongbaoAnswer, { change: { operation: 0, changed } }).change)
  const records = changed.map(({ type, time, name }) => row(ClubHongbaoRecordInfo, { type, time, name }))
  gameData.clubInfo.updateHongbaoRecord(arrived(HongbaoRecordAnswer, { records }).records)
  return gameData.clubInfo.clubHongBaoList.flat()[0]
}
for (const [name, changed] of [
  ['some', packets],
  ['none', []],
] as const) {
  specimen('ClubHongbaoView', name, () => {
    arrive([...changed])
    openPage(ClubHongbaoView, MODULETYPE.club, PANELTABTYPE.clubHongBaoView, PANELTABTYPE.clubInfo)
  })
}

/** Opens a packet of which this many of ten shares are taken. */
function rank(type: number, taken: number, isInside: boolean) {
  const takers = [...Array(taken).keys()].map((i) => ({
    nickName: isInside && i === 1 ? '沈青梧' : (names[i % names.length] ?? '').replace('沈青梧', '江上渔翁'),
    career: 1 + (i % 3),
    careerLv: i % 4,
    money: [88, 1000, 342][i % 3] ?? 0,
  }))
  const hasGetList = takers.map((_, i) => (isInside && i === 1 ? OWN : 20 + i))
  const owner = { roleId: 3, name: '欧阳惊鸿客', career: 2 }
  arrive([row(ClubHongbaoItemInfo, { id: 1, type, ...owner, isPublish: true, totalNum: 10, hasGetList })])
  new ClubHongbaoRankPanel(1).show()
  const detail = row(ClubHongbaoDetailInfo, { id: 1, roleId: 3, type, totalMoney: 1888, takers })
  const answer = arrived(HongbaoDetailAnswer, { detail })
  gameData.clubInfo.announce(gameData.eventTypes.clubHongbaoUpdateDetail, answer.detail)
}
specimen('ClubHongbaoRankPanel', 'all taken', () => rank(VIP_HONGBAO, 10, true))
specimen('ClubHongbaoRankPanel', 'too late', () => rank(10, 10, false))
specimen('ClubHongbaoRankPanel', 'some left', () => rank(10, 2, true))

specimen('ClubHongbaoItemPanel', 'one', () => {
  const packet = arrive(packets)
  if (packet) new ClubHongbaoItemPanel(packet).show()
})
specimen('ClubSendHongbaoPanel', 'earned', () => {
  const packet = arrive(packets)
  if (packet) new ClubSendHongbaoPanel(packet).show()
})
specimen('ClubSendVipHongbaoPanel', 'own ingots', () => {
  arrive(packets)
  new ClubSendVipHongbaoPanel().show()
})
