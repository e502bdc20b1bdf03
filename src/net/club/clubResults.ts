import { app, gameData } from '../../core/app'
import { format } from '../../core/formatText'
import { say } from '../../core/say'
import type { TextKey } from '../../data/language/LanguagePack'

/** Results of guild requests, as the server numbers them. */
export const ClubResult = {
  tooManyApplies: 1,
  leftLately: 2,
  joined: 3,
  nameTaken: 4,
  nameForbidden: 5,
  inOtherClub: 6,
  blocked: 7,
  noClub: 8,
  modified: 9,
  full: 11,
  inviteRefused: 12,
  applyGone: 14,
  postFull: 15,
  itemGone: 16,
  warehouseFull: 17,
  donated: 18,
  exchanged: 19,
  refused: 20,
  applied: 21,
  kickLimit: 22,
  unfit: 23,
  hongbaoDayLimit: 24,
  hongbaoLimit: 25,
  kickedOut: 26,
} as const

/** Sent instead of the guild's name if the player's level is too low and not the battle power. */
export const UNFIT_LEVEL = '1'

const keys: Record<number, TextKey> = {
  [ClubResult.tooManyApplies]: 'ClubInfo.text12',
  [ClubResult.leftLately]: 'ClubInfo.text13',
  [ClubResult.joined]: 'ClubInfo.text14',
  [ClubResult.nameTaken]: 'ClubInfo.text15',
  [ClubResult.nameForbidden]: 'ClubInfo.text17',
  [ClubResult.inOtherClub]: 'ClubInfo.text18',
}

const texts: Record<number, string> = {
  [ClubResult.blocked]: '活动期间内禁止帮派操作',
  [ClubResult.noClub]: '暂无可加入帮派',
  [ClubResult.modified]: '修改成功！',
  [ClubResult.full]: '帮派已满人',
  [ClubResult.inviteRefused]: '拒绝加入帮派',
  [ClubResult.applyGone]: '帮派申请已经失效！',
  [ClubResult.postFull]: '当前职位任命名额已满',
  [ClubResult.itemGone]: '该装备已被兑换',
  [ClubResult.warehouseFull]: '仓库无多余空间，无法捐献',
  [ClubResult.donated]: '捐献成功',
  [ClubResult.exchanged]: '兑换成功',
  [ClubResult.refused]: '很遗憾，{0}帮派拒绝了您的帮派申请',
  [ClubResult.applied]: '申请成功！请耐心等待帮主批准',
  [ClubResult.kickLimit]: '今日踢人名额已达上限，无法踢出',
  [ClubResult.kickedOut]: '很遗憾，您被踢出了帮派',
}

export function showClubResult(type: number, clubName: string) {
  const { clubInfo, eventTypes } = gameData
  if (type === ClubResult.donated) clubInfo.announce(eventTypes.clubDonateSucceesfully)
  say(textOf(type, clubName))
  if (type === ClubResult.kickedOut) clubInfo.announce(eventTypes.club_kickOut)
}

function textOf(type: number, clubName: string) {
  const { hbMaxValue } = gameData.clubInfo
  if (type === ClubResult.unfit) return clubName === UNFIT_LEVEL ? '不满足等级要求' : '不满足战力要求'
  if (type === ClubResult.hongbaoDayLimit) return `每天累计发放金额不得超过${hbMaxValue}元宝`
  if (type === ClubResult.hongbaoLimit) return `单笔发放金额不得超过${hbMaxValue}元宝`
  return format(keys[type] ? app.languagePack.getText(keys[type]) : (texts[type] ?? ''), clubName)
}
