import { gameData } from '../../core/app'
import { MODULETYPE } from '../../data/types/ModuleType'
import { MONEYTYPE } from '../../data/types/MoneyType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { TIMINGACTIVITYTPYE } from '../../data/types/TimingActivityType'
import { arrived } from '../../gallery/arrived'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { openPage } from '../../gallery/openPage'
import { DoCountsAnswer, LivenessAnswer, OfflineTimeAnswer, RecoverOffersAnswer } from '../../net/daily/dailyMessages'
import { ActivityJoinPanel } from './ActivityJoinPanel'
import { DailyTabPanel } from './DailyTabPanel'
import { OffLineAwardPanel } from './OffLineAwardPanel'
import { ZhouLiView } from './ZhouLiView'

const { dailyTab1, dailyTab2, dailyTab3 } = PANELTABTYPE
const { QUESTION, HUSONG, WAR_SPORT } = TIMINGACTIVITYTPYE

function becomeBusy(activity: number, level: number) {
  becomePlayer({ level })
  const { dailyActivityInfo, activityIconInfo } = gameData
  const counts = new Map([
    [1, 3],
    [7, 3],
    [9, 1],
    [QUESTION, 1],
  ])
  dailyActivityInfo.updateActivityDoCounts(arrived(DoCountsAnswer, { counts }).counts)
  const state = arrived(LivenessAnswer, { claimedPoints: activity ? [30] : [], activity })
  dailyActivityInfo.updateActivityRewardState(state.claimedPoints, state.activity)
  dailyActivityInfo.updateOfflineTime(arrived(OfflineTimeAnswer, { minutes: 1199 }).minutes)
  for (const type of [QUESTION, WAR_SPORT]) {
    activityIconInfo.updateActivityIcon({ type, state: 1, startTime: 0, endTime: 60 })
  }
}
for (const [name, activity, level] of [
  ['busy', 97, 60],
  ['beginner', 0, 12],
] as const) {
  specimen('DailyTabPanel', `to do, ${name}`, () => {
    becomeBusy(activity, level)
    openPage(DailyTabPanel, MODULETYPE.daily, dailyTab1)
  })
  specimen('DailyTabPanel', `at its hour, ${name}`, () => {
    becomeBusy(activity, level)
    openPage(DailyTabPanel, MODULETYPE.daily, dailyTab2)
  })
}

specimen('DailyTabPanel', 'missed', () => {
  becomePlayer()
  const { bindYb, tongBi } = MONEYTYPE
  const items = [100_002, 200_101, 210_001, 175_001].map((templateId) => ({ templateId, count: 123_456 }))
  const prices = [bindYb, tongBi].map((moneyType) => ({ moneyType, price: 10_001, items }))
  const offers = [1, 2, 3, 4, 5, 7, 11, 12, 97, 98].map((id) => ({ id, count: id === 4 ? 0 : 12, prices }))
  gameData.dailyActivityInfo.updateResBackInfo(arrived(RecoverOffersAnswer, { offers }).offers)
  openPage(DailyTabPanel, MODULETYPE.daily, dailyTab3)
})

specimen('ZhouLiView', 'week', () => {
  becomePlayer()
  new ZhouLiView().show()
})

specimen('ActivityJoinPanel', 'longest name', () => {
  becomePlayer()
  const panel = new ActivityJoinPanel()
  panel.setData({ type: HUSONG })
  return panel
})

for (const [name, killerName, counts] of [
  ['killed', '欧阳惊鸿客', [3, 12]],
  ['nothing found', '', [0, 0]],
] as const) {
  specimen('OffLineAwardPanel', name, () => {
    becomePlayer()
    const killed = { killerName, killedTime: 1_798_700_000 }
    Object.assign(gameData.dailyActivityInfo, killed)
    const times = { reduceTime: 1199, remainTime: killerName ? 1 : 0, ...killed }
    const gains = { oldLevel: killerName ? 299 : 0, level: 300, exp: 123_456_789_012, rExp: 0 }
    new OffLineAwardPanel({ ...times, ...gains, equips: counts.map((count) => ({ equipId: 0, count })) }).show()
  })
}
