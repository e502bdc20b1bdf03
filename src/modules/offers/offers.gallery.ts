import type { PopupKey } from '../../app/popups'
import { app, gameData } from '../../core/app'
import { SECONDS } from '../../core/utils/times'
import { becomePlayer } from '../../gallery/becomePlayer'
import { beginServerDay } from '../../gallery/beginServerDay'
import { specimen } from '../../gallery/gallery'
import { ActiveAwardTips } from './ActiveAwardTips'
import { ActivityAlertPanel } from './ActivityAlertPanel'
import { HappyAwardPanel } from './HappyAwardPanel'
import { KuozhanGiftPanel } from './KuozhanGiftPanel'

for (const [name, type] of [
  ['first recharge', 1],
  ['hundredfold return', 2],
  ['investment', 3],
] as const) {
  specimen('ActivityAlertPanel', name, () => {
    becomePlayer()
    new ActivityAlertPanel(type).show()
  })
}

const now = () => gameData.serverTime.getServerTimeSec()
/** Opens an offer on this day of the server. */
function offer(key: PopupKey, name: string, day: number, prepare: () => void) {
  specimen(key, name, () => {
    becomePlayer({ vipLevel: 2 })
    beginServerDay(day)
    gameData.openActivityInfo.refreshOpenActivityState()
    prepare()
    app.panelManager.showPanel(key)
  })
}

const SHOES = 210_001
const SPEAR = 1_040_510
const timed = (name: string, wait: number, items = [SHOES]) =>
  offer('OnlineAwardPanel', name, 1, () => {
    const awards = items.map((templateId, i) => ({ templateId, count: 5 * i + 1 }))
    gameData.vipInfo.updateTimedReward({ time: wait < 0 ? wait : now() + wait, items: awards })
  })
timed('waiting', 90)
timed('claimable', 0, [SPEAR, SHOES, SHOES, SHOES])
timed('all claimed', -1, [])

const draws = (name: string, drawCount: number, luckValue: number, claimedBoxIds: readonly number[]) =>
  offer('XydbPanel', name, 1, () => {
    gameData.activityIconInfo.initActivityIcons([{ type: 40, listFlag: true, endTime: now() + 3 * SECONDS.day }])
    setTimeout(() => gameData.vipInfo.updateScoreInfo({ drawCount, luckValue, claimedBoxIds }))
  })
draws('no draw', 0, 0, [])
draws('some boxes', 61, 61, [10])
draws('all boxes', 99_999_999, 100, [10, 30, 60, 100, 200])

const investment = (name: string, serverDay: number, day: number, gotDays: number[], vipGotDays: number[]) =>
  offer('SevenInvestMentPanel', name, serverDay, () =>
    gameData.welfareInfo.updateSevenInvestInfo(day, gotDays, vipGotDays),
  )
investment('offered', 2, 0, [], [])
investment('third day', 3, 3, [1, 3], [1])
investment('all claimed', 9, 7, [1, 2, 3, 4, 5, 6, 7], [1, 2, 3, 4])

offer('HundredTimesReturnPanel', 'first day', 1, () => {})
offer('HundredTimesReturnPanel', 'last day', 7, () => {})

offer('XuanZhuangShopPanel', 'for sale', 1, () => {})
offer('XuanZhuangShopPanel', 'one sold out', 30, () => {
  const { shopTemplateList } = gameData.templates
  const sold = shopTemplateList.getItemsByType(shopTemplateList.shopType_2).find(({ isLimit }) => isLimit)
  if (sold) gameData.vipInfo.setBuyCount(sold.id, 1)
})

offer('WelcomePanel', 'gifts', 1, () => {})
offer('HappyGoldPanel', 'wheel', 1, () => {})
specimen('KuozhanGiftPanel', 'packs missing', () => new KuozhanGiftPanel().show())
const awards = Array.from({ length: 12 }, (_, i) => ({ templateId: SHOES, count: i + 1 }))
specimen('ActiveAwardTips', 'many', () =>
  new ActiveAwardTips(awards.map(({ templateId, count }) => [templateId, count])).show(),
)
specimen('HappyAwardPanel', 'ten', () => new HappyAwardPanel(awards).show())
