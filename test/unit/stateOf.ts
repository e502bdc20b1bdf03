/** Not part of the game's state: loaded files and the clock. The map has tests of its own. */
const leftOut = new Set(['templates', 'uiLayoutList', 'gameConfig', 'serverTime', 'sceneEffectCache', 'sceneInfo'])

/** Returns everything that an object holds, as plain values that can be compared. */
export function stateOf(value: unknown, seen = new Map<unknown, number>()): unknown {
  if (typeof value === 'function') return undefined
  if (typeof value !== 'object' || value === null) return value
  const known = seen.get(value)
  if (known !== undefined) return `#${known}`
  seen.set(value, seen.size)
  const next = (part: unknown) => stateOf(part, seen)
  if (value instanceof Map) return [...value].map(([key, part]) => [next(key), next(part)])
  if (value instanceof Set || Array.isArray(value)) return [...value].map(next)
  const entries = Object.entries(value).filter(([name]) => !leftOut.has(name))
  return Object.fromEntries(entries.map(([name, part]) => [name, next(part)]))
}

/** Returns the state of each field by its full name, such as "clubInfo.name". */
export function fieldsOf(data: object) {
  const fields = new Map<string, string>()
  for (const [name, part] of Object.entries(data)) {
    if (leftOut.has(name)) continue
    const values = typeof part === 'object' && part ? part : { '': part }
    for (const [field, value] of Object.entries(values)) {
      if (!leftOut.has(field)) fields.set(`${name}.${field}`, JSON.stringify(stateOf(value)) ?? '')
    }
  }
  return fields
}

/**
 * Fields that keep their values when the role changes, by part of the game's data. The server sends most of them again.
 */
export const outlasting: Readonly<Record<string, string>> = {
  connectTime: '',
  connectDeviceTime: '',
  lastRoleId: '',
  serverOpenTime: '',
  loginInfo: 'roleList',
  clickInfo: 'index',
  petInfo: 'shownAlerts',
  clubInfo:
    'id serverId level name notice rank fightPower memberNum leaderName autoInCondition modifyNoticeNum matchLevel applyMinLevel minFight selfJob',
  copyInfo: 'needCountDown',
  bossInfo: 'dropRecordArr oldXwjdAngerValue',
  manArenaInfo: 'myDuanWei myRank restJoinNum addYBNum coolTime coolTimeStamp rankLst',
  achievementInfo: 'rankNum',
  welfareInfo: 'bindYuanBaoGiftDay',
  openActivityInfo: 'openActivityTotalRankInfoList sevenDayLoginList',
  huSongInfo: 'completeNums',
  answerInfo:
    'noticeList time num round questionId totalNum answerNumList score exp copper resultText firstChoice secondChoice',
  iconInfo: 'icons',
  wordFilter: 'serverWords',
}
