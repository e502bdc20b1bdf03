import { app, gameData } from '../../../core/app'
import { SECONDS } from '../../../core/utils/times'
import { becomePlayer } from '../../../gallery/becomePlayer'
import { specimen } from '../../../gallery/gallery'
import { give } from '../../../gallery/give'

/** Sets how many escorts are done today and how many tokens the player has. */
function be(completeNums: number, tokens = 0) {
  becomePlayer({ level: 300 })
  if (tokens) give(gameData.templates.itemTemplateList.huSongLing, { count: tokens })
  gameData.huSongInfo.readHuSongCounts({ completeNums })
}
for (const [name, hour, completeNums, tokens] of [
  ['double hour', 16, 0, 5],
  ['nothing left', 12, 3, 0],
] as const) {
  specimen('HuSongPanel', name, () => {
    const { serverTime } = gameData
    serverTime.setServerTime(serverTime.getServerTimeSec() - serverTime.getSecondsOfDay() + hour * SECONDS.hour)
    be(completeNums, tokens)
    app.panelManager.showPanel('HuSongPanel')
  })
}

for (const [name, isDouble, completeNums, copper, exp] of [
  ['double', true, 1, 160_000, 199_999_999],
  ['the last one', false, 3, 2000, 720],
] as const) {
  specimen('HuSongResultPanel', name, () => {
    be(completeNums)
    app.panelManager.showPanel('HuSongResultPanel', [isDouble, copper, exp])
  })
}
