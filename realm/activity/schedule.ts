import { MS, SECONDS } from '../../src/core/utils/times'
import { ActivityState } from '../../src/data/activity/ActivityIconInfo'
import { DRAW_ICON } from '../../src/data/counters/luckyDrawRules'
import type { ActivityTimeTemplateInfo } from '../../src/data/tables/ActivityTimeTemplateInfo'
import { NoticeValue } from '../../src/net/notice/noticeParam'
import { ActivityIconAnswer, ActivityIconsAnswer } from '../../src/net/world/worldMessages'
import { announce, NoticeKind } from '../chat/notices'
import { secondsOfDay, sendEveryDay, weekDayOf } from '../daily/days'
import type { Player } from '../Player'
import { onRise } from '../player/onRise'
import type { Realm } from '../Realm'

/** Activities are announced this many seconds before they start. */
const NOTICE_SECONDS = 600

export const isToday = (realm: Realm, { day }: ActivityTimeTemplateInfo) => day.includes(weekDayOf(realm))

export function isOn(realm: Realm, activityType: number) {
  const activity = realm.templates.activityTimeTemplateList.getInfo(activityType)
  const now = secondsOfDay(realm)
  return !!activity && isToday(realm, activity) && now >= activity.startTime && now < activity.endTime
}

function stateOf(realm: Realm, activity: ActivityTimeTemplateInfo) {
  const now = secondsOfDay(realm)
  if (!isToday(realm, activity) || now < activity.startTime - NOTICE_SECONDS) return undefined
  if (now < activity.startTime) return ActivityState.coming
  return now < activity.endTime ? ActivityState.open : ActivityState.ended
}
const send = (player: Player, { activityType: type, startTime, endTime }: ActivityTimeTemplateInfo, state: number) =>
  player.send(ActivityIconAnswer, { type, state, startTime, endTime })

/**
 * Sends the activities that are coming up or running. Clients ignore those above their level, so they are sent again
 * when the player reaches it.
 */
function sendActivities(player: Player, levelBefore = -1) {
  const { realm } = player.role
  for (const activity of realm.templates.activityTimeTemplateList.recordsInOrder) {
    const state = stateOf(realm, activity)
    const isNew = levelBefore < activity.level && activity.level <= player.role.level
    if (isNew && state !== undefined && state !== ActivityState.ended) send(player, activity, state)
  }
}

onRise(sendActivities)

/** Tells all players when the day's activities start and end. */
export function schedule(realm: Realm) {
  const { activityTimeTemplateList } = realm.templates

  realm.onEnter((player) => sendActivities(player))
  const sentStates = new Map(
    activityTimeTemplateList.recordsInOrder.map((activity) => [activity, stateOf(realm, activity)]),
  )
  realm.every(MS.second, () => {
    for (const [activity, before] of sentStates) {
      const state = stateOf(realm, activity)
      if (state === before) continue
      sentStates.set(activity, state)
      if (state === undefined) continue
      for (const player of realm.playersInGame) send(player, activity, state)
      const news = state === ActivityState.coming ? NoticeKind.soon : state === ActivityState.ended && NoticeKind.over
      if (news) announce(realm.playersInGame, news, { type: NoticeValue.text, value: activity.name })
    }
  })

  // The lucky draw ends with the week.
  sendEveryDay(realm, (player) => {
    const endTime = realm.seconds - secondsOfDay(realm) + (8 - weekDayOf(realm)) * SECONDS.day
    player.send(ActivityIconsAnswer, { icons: [{ type: DRAW_ICON, listFlag: true, endTime }] })
  })
}
