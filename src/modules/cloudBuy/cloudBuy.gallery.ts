import { app, gameData } from '../../core/app'
import { MS, SECONDS } from '../../core/utils/times'
import { OpenCloudBuyAwardInfo } from '../../data/activity/OpenCloudBuyAwardInfo'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { OpenCloudBuyDescriptionPanel } from './OpenCloudBuyDescriptionPanel'
import { OpenCloudBuyLogPanel } from './OpenCloudBuyLogPanel'

/** Midnight in the server's time zone. */
const MIDNIGHT = Date.UTC(2026, 0, 8, 16) / MS.second
const names = ['云中鹤', '江南第一剑客燕小乙', '']

function sale(name: string, day: number, hour: number, shares: number, left: number) {
  specimen('OpenCloudBuyPanel', name, () => {
    becomePlayer()
    gameData.serverTime.setServerTime(MIDNIGHT + hour * SECONDS.hour)
    gameData.serverOpenTime = MIDNIGHT - (day - 1) * SECONDS.day
    const state = { day, periods: 3, newBuyTimes: shares, totalCanBuyNum: left, participants: names }
    gameData.openActivityInfo.activeCloudBuyInfoUpdate(state)
    app.panelManager.showPanel('OpenCloudBuyPanel')
    // Shows a name in its resting place.
    gameData.openActivityInfo.announce(gameData.eventTypes.openInfo_cloudBuyParticipant, names[1] ?? '')
  })
}
sale('morning', 2, 9, 0, 87)
sale('afternoon', 3, 15, 99_999, 99_999)
sale('over', 4, 21, 5, 0)

const log = (name: string, winners: readonly string[]) =>
  specimen('OpenCloudBuyLogPanel', name, () => {
    becomePlayer()
    const draws = winners.map(
      (name, i) =>
        new OpenCloudBuyAwardInfo({
          roleId: i,
          timestamp: MIDNIGHT + 14 * SECONDS.hour,
          name,
          day: 2 + i,
          periods: 1,
          career: 1 + (i % 3),
        }),
    )
    new OpenCloudBuyLogPanel().show()
    gameData.openActivityInfo.activeCloudBuyLogUpdate(draws)
  })
log('no draws', [])
log('draws', [...names, ...names])

specimen('OpenCloudBuyDescriptionPanel', 'rules', () => {
  becomePlayer()
  new OpenCloudBuyDescriptionPanel().show()
})
