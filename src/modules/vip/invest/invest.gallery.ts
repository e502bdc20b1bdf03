import { app, gameData } from '../../../core/app'
import { MS } from '../../../core/utils/times'
import { SevenDayLoginItemInfo } from '../../../data/activity/SevenDayLoginItemInfo'
import { OpenYBPlanTemplateInfo } from '../../../data/tables/OpenYBPlanTemplateInfo'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { becomePlayer } from '../../../gallery/becomePlayer'
import { beginServerDay } from '../../../gallery/beginServerDay'
import { specimen } from '../../../gallery/gallery'
import { OpenYBInvestItemView } from './OpenYBInvestItemView'

const GROWN = 300
const nothing = () => {}

function page(name: string, tabId: number, prepare: () => void, arrive = nothing) {
  specimen('invest', name, () => {
    becomePlayer({ level: GROWN })
    prepare()
    app.moduleManager.openModule(MODULETYPE.vip, [tabId])
    arrive()
  })
}

for (const [name, total, claimed] of [
  ['nothing recharged', 0, []],
  ['some claimed', 1280, [40, 41]],
  ['all claimed', 99_999_999, [40, 41, 42, 43, 44]],
] as const) {
  page(name, PANELTABTYPE.openLeiChong, () => {
    const { openActivityInfo, selfPlayerInfo, serverTime } = gameData
    beginServerDay(1)
    selfPlayerInfo.createTime = serverTime.getServerTime() - MS.day
    selfPlayerInfo.moneyInfo.totalRecharge = total
    openActivityInfo.refreshOpenActivityState()
    openActivityInfo.updateActivityRecords(claimed.map((id) => new SevenDayLoginItemInfo({ id, time: 0, count: 1 })))
  })
}

for (const [name, plans] of [
  ['no plan', []],
  ['lower plan', [{ level: 500, claimedIds: [1, 2], claimableIds: [3, 4] }]],
  ['highest plan', [{ level: 2000, claimedIds: [1, 2, 3, 4, 5], claimableIds: [6, 7] }]],
] as const) {
  page(name, PANELTABTYPE.openYBInvest, nothing, () => gameData.openActivityInfo.ybInvestInfoUpdate(plans))
}

for (const [name, cards] of [
  ['no card', []],
  ['first day', [{ day: 1, gotId: 0, firstId: 1, canId: 9 }]],
  ['sixth day', [{ day: 6, gotId: 13, firstId: 0, canId: 14 }]],
] as const) {
  page(name, PANELTABTYPE.openMonthInvest, () => gameData.openActivityInfo.monthInvestInfoUpdate(cards))
}

specimen('invest', 'raised row', () => {
  becomePlayer({ level: GROWN })
  gameData.openActivityInfo.ybInvestInfoUpdate([{ level: 500, claimedIds: [], claimableIds: [] }])
  const award = { id: 1, type: 1, needLv: 25, maxLevel: 500, description: '等级达到25级' }
  const awards = [
    [500, 150],
    [2000, 9_999_999],
  ]
  return new OpenYBInvestItemView(2000, new OpenYBPlanTemplateInfo({ ...award, awards }))
})
