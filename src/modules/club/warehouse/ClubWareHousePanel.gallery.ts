import { gameData } from '../../../core/app'
import { MS } from '../../../core/utils/times'
import { ClubJob } from '../../../data/club/ClubJob'
import { row } from '../../../data/tables/templateFile'
import { CATEGORYTYPE } from '../../../data/types/CategoryType'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { arrived } from '../../../gallery/arrived'
import { becomePlayer } from '../../../gallery/becomePlayer'
import { specimen } from '../../../gallery/gallery'
import { give } from '../../../gallery/give'
import { openPage } from '../../../gallery/openPage'
import { WareHouseAnswer, WareHouseEntry, WareHouseHistoryAnswer } from '../../../net/club/clubGoodsMessages'
import { ClubOwnDataAnswer } from '../../../net/club/clubMessages'
import { ClubDonateEquipPanel } from './ClubDonateEquipPanel'
import { ClubWareHousePanel } from './ClubWareHousePanel'

const names = ['顾长风', '沈青梧', '柳三更', '欧阳惊鸿客']

/** Picks equipment of good stage and quality for all careers. */
const equipment = (count: number) =>
  [...gameData.templates.itemTemplateList.records.values()]
    .filter(({ category, quality, effectParams: [stage = 0] }) => {
      return CATEGORYTYPE.isEquipCategory(category) && quality >= 4 && stage >= 4
    })
    .filter((_, i, { length }) => i % Math.floor(length / count) === 0)
    .slice(0, count)
    .map(({ templateId }) => templateId)

function open(selfJob: number, stock: number, wareHouseScore: number) {
  becomePlayer({ clubId: 1, clubJob: selfJob, level: 300 })
  const { clubInfo } = gameData
  clubInfo.updateSelfClubData(arrived(ClubOwnDataAnswer, row(ClubOwnDataAnswer, { selfJob, wareHouseScore })))
  openPage(ClubWareHousePanel, MODULETYPE.club, PANELTABTYPE.clubWareHouse, PANELTABTYPE.clubWareHouse)
  const items = equipment(stock).map((templateId, i) => ({ id: i + 1, templateId, rollProperties: [] }))
  clubInfo.initWareHouseInfo(arrived(WareHouseAnswer, { change: { operation: 1, changed: items } }).change)
  const donateTime = Math.floor(Date.now() / MS.second)
  const entries = items.slice(0, 30).map(({ templateId }, i) =>
    row(WareHouseEntry, {
      templateId,
      donateName: names[i % names.length] ?? '',
      operation: (i % 3) - 1,
      donateTime: donateTime - 5000 * i,
    }),
  )
  clubInfo.updateClubHistory(arrived(WareHouseHistoryAnswer, { operation: 0, entries }))
}
specimen('ClubWareHousePanel', 'leader', () => open(ClubJob.leader, 48, 99_999_999))
specimen('ClubWareHousePanel', 'member, empty', () => open(ClubJob.member, 0, 0))

for (const [name, count] of [
  ['some', 20],
  ['nothing', 0],
] as const) {
  specimen('ClubDonateEquipPanel', name, () => {
    becomePlayer()
    for (const templateId of equipment(count)) give(templateId, { starCount: 1 + (templateId % 3) })
    new ClubDonateEquipPanel().show()
  })
}
