import { gameData } from '../../../core/app'
import { sumOf } from '../../../core/utils/lists'
import { MIN_WINS } from '../../club/ClubActivityInfo'
import { PANELTABTYPE } from '../../types/PanelTabType'
import { POPUPTYPE } from '../../types/PopUpType'
import type { RedDot } from './RedDot'

/** Red dots of the own guild. Players without a guild have none. */
export function clubDots(): RedDot[] {
  const { clubInfo, clubActivityInfo, selfPlayerInfo, eventTypes } = gameData
  const post = [clubInfo, eventTypes.club_selfDataUpdate] as const
  const contest = [
    clubActivityInfo,
    eventTypes.club_updateRewardInfo,
    eventTypes.club_updateTotalRankInfo,
    eventTypes.club_updateWinDailyAward,
  ] as const
  const countFreePlaces = (wins: number) => (clubActivityInfo.canAllot() ? clubActivityInfo.freePlaces(wins).length : 0)

  const dots: RedDot[] = [
    {
      kind: POPUPTYPE.CLUB_LEVELUP,
      count: () => clubInfo.canLevelUp(),
      after: [post, [clubInfo, eventTypes.club_infoUpdate]],
    },
    { kind: POPUPTYPE.CLUB_WELFARE, count: () => !clubInfo.welfareGot, after: [post] },
    {
      kind: POPUPTYPE.CLUB_MEMBERAPPLY,
      count: () => clubInfo.applyList.length,
      after: [[clubInfo, eventTypes.club_applyListUpdate]],
    },
    {
      kind: POPUPTYPE.CLUB_HONGBAO,
      count: () => sumOf(clubInfo.clubHongBaoList.slice(0, 2), ({ length }) => length),
      after: [[clubInfo, eventTypes.club_hongbaoInfoUpdate, eventTypes.club_hongbaoItemUpdate]],
    },
    {
      kind: POPUPTYPE.CLUB_GONGFA,
      count: () => clubInfo.gongfaAttrIdList.filter((id) => clubInfo.canRaiseGongfa(id)).length,
      after: ['money', [clubInfo, eventTypes.club_gongfaInfo_update]],
    },
    {
      kind: POPUPTYPE.CLUB_ZBGETREWARD,
      tab: PANELTABTYPE.clubActivity,
      count: () => clubActivityInfo.canGotWinDailyAdward,
      after: [contest],
    },
    {
      kind: POPUPTYPE.CLUB_ZBGETWINALLOT,
      tab: PANELTABTYPE.clubActivity,
      count: () => clubActivityInfo.winTimes >= MIN_WINS && countFreePlaces(clubActivityInfo.winTimes),
      after: [contest, post],
    },
    {
      kind: POPUPTYPE.CLUB_ZBGETENDALLOT,
      tab: PANELTABTYPE.clubActivity,
      count: () => clubActivityInfo.shutDownTimes > 0 && countFreePlaces(clubActivityInfo.shutDownTimes),
      after: [contest, post],
    },
  ]
  return dots.map((dot) => ({
    ...dot,
    count: () => selfPlayerInfo.clubId > 0 && dot.count(),
    after: [...dot.after, [selfPlayerInfo, eventTypes.playerInfo_clubIdChange]],
  }))
}
