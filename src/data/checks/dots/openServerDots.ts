import { app, gameData } from '../../../core/app'
import { RaceAward } from '../../tables/OpenActivityTemplateList'
import { LEVELTYPE } from '../../types/LevelType'
import { POPUPTYPE } from '../../types/PopUpType'
import type { RedDot } from './RedDot'

/** The red dots of the tabs, in the order of the races. */
const raceKinds = [
  POPUPTYPE.OPEN_CB_DENGJI,
  POPUPTYPE.OPEN_CB_LIANSAI,
  POPUPTYPE.OPEN_CB_ZUOQI,
  POPUPTYPE.OPEN_CB_CHONGZHI,
  POPUPTYPE.OPEN_CB_BAOSHI,
  POPUPTYPE.OPEN_CB_ZHANLI,
]

/** Red dots for the activities of a new server. */
export function openServerDots(): RedDot[] {
  const { openActivityInfo, welfareInfo, eventTypes } = gameData
  const races = [
    openActivityInfo,
    eventTypes.playerInfo_openActivityInfoUpdate,
    eventTypes.openInfo_recordsUpdate,
  ] as const
  return [
    ...raceKinds.map((kind, race) => ({ kind, count: () => isWon(race), after: [races] })),
    {
      kind: POPUPTYPE.OPEN_CHONGBANG,
      count: () => raceKinds.filter((_, race) => isWon(race)).length,
      after: [races],
    },
    {
      kind: POPUPTYPE.OPEN_SEVENDAY,
      count: () => openActivityInfo.getSevenDayIsRedDotNum(),
      after: [[openActivityInfo, eventTypes.welfare_sevenDayLoginUpdate]],
      waitsForServer: true,
    },
    {
      kind: POPUPTYPE.COLLECTWORD,
      count: canExchangeWords,
      after: ['bag', [welfareInfo, eventTypes.welfare_collectWordUpdate]],
    },
    {
      kind: POPUPTYPE.OPEN_ACTIVITY_1,
      count: () => true,
      after: [[app.eventBus, eventTypes.playerInfo_selfInfoUpdate]],
      remindKey: app.alertRemindKeys.OPENACTIVITYICON,
    },
  ]
}

/** Whether a race is over and has an award for the own role. */
function isWon(race: number) {
  const { openActivityInfo, selfPlayerInfo, serverTime, templates } = gameData
  const { openChongBangShowTypeList, openActivityLimitEndDay } = templates.openActivityTemplateList
  if (selfPlayerInfo.level < LEVELTYPE.openChongBangLevel || !openActivityInfo.isFestive()) return false
  const award = openActivityInfo.checkOpenActivityAwardInfo()[openChongBangShowTypeList[race] ?? 0]
  return award === RaceAward.ready && serverTime.getOpenServerDay() >= (openActivityLimitEndDay[race] ?? 0)
}

/** Whether the player can exchange a complete set of words, which is the last recipe. */
function canExchangeWords() {
  const { bagInfo, openActivityInfo, templates, welfareInfo } = gameData
  const recipe = templates.composeTemplateList.getCollectWordType()?.at(-1)
  if (!recipe || !openActivityInfo.isFestive()) return false
  return (welfareInfo.exchangeCountMap.get(recipe.id) ?? 0) > 0 && bagInfo.hasItems(recipe.needItems)
}
