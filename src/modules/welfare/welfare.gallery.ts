import { app, gameData } from '../../core/app'
import { MS, SECONDS } from '../../core/utils/times'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { COIN_PRAYER, EXP_PRAYER } from '../../data/welfare/WelfareInfo'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'

const { welfareSign, welfareLevel, welfareQiYuan, welfareConvert } = PANELTABTYPE
const FRIDAY = Date.UTC(2026, 0, 9, 4) / MS.second

const page = (group: string, name: string, tabId: number, prepare: () => void, arrived = () => {}) =>
  specimen(group, name, () => {
    becomePlayer({ level: 120, vipLevel: 2 })
    prepare()
    app.moduleManager.openModule(MODULETYPE.welfare, [tabId])
    arrived()
  })

const week = (name: string, daysLater: number, signed: readonly number[]) =>
  page('WelfareSignPanel', name, welfareSign, () => {
    gameData.serverTime.setServerTime(FRIDAY + daysLater * SECONDS.day)
    gameData.welfareInfo.updateWeekSignInfo(signed)
  })
week('Friday', 0, [1, 3])
week('signed', 0, [1, 2, 3, 4, 5])
week('full week', 2, [1, 2, 3, 4, 5, 6, 7])

const levels = (name: string, claimed: readonly number[], copies: number) =>
  page('WelfareLevelPanel', name, welfareLevel, () => {
    gameData.selfPlayerInfo.unlockedIds = claimed
    gameData.welfareInfo.updateWlefareLevelInfo(new Map([100, 110, 120].map((level, i) => [level, copies * i])))
  })
levels('nothing claimed', [], 99_999_999)
levels('last copies', [10, 20, 30, 40, 50, 60, 70, 80], 1)

const prayers = (name: string, done: number, secondsToFree: number) =>
  page(
    'WelfareQiYuanPanel',
    name,
    welfareQiYuan,
    () => {},
    () => {
      const counts = [COIN_PRAYER, EXP_PRAYER].map((kind) => [kind, done] as const)
      gameData.welfareInfo.updateWlefareQiYuanInfo(new Map(counts), secondsToFree)
    },
  )
prayers('free', 0, 0)
prayers('none left', 99, 8 * SECONDS.hour)

page('WelfareConvertPanel', 'empty', welfareConvert, () => {})
