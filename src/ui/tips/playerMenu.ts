import { app, gameData } from '../../core/app'
import { sayText } from '../../core/say'
import { playerText } from '../../data/chat/links'
import { ClubJob } from '../../data/club/ClubJob'
import { Relation } from '../../data/friend/Relation'
import { LEVELTYPE } from '../../data/types/LevelType'

/** The player that the menu is about. */
export interface MenuTarget {
  roleId: number
  serverId: number
  roleName: string
  level: number
  vipLevel: number
  /** The post of a member of the own guild. */
  clubJob?: number
}
export const MENUTYPE = { player: 1, friend: 2, clubMember: 3 } as const

export interface MenuRow {
  icon: string
  needLevel?: number
  /** Returns true to keep the menu open. */
  run: (target: MenuTarget) => boolean | undefined
}

const { friendLevel } = LEVELTYPE

const isFriend = ({ roleId }: MenuTarget) => gameData.friendInfo.getFriendItemById(roleId) !== undefined

/** Asks for a confirmation, and closes the menu only after that. */
function ask(question: string, act: () => void) {
  const okHandler = () => {
    act()
    app.tipManager.hide()
  }
  gameData.ask(question, okHandler)
  return true
}

const look = ({ roleId, serverId }: MenuTarget) => void app.commonMessageSender.sendLookPlayer(roleId, serverId)
const changePosition = ({ roleId }: MenuTarget, job: number) =>
  void app.clubMessageSender.sendClubChangePosition(roleId, job)

function addFriend({ serverId, roleName, level, vipLevel }: MenuTarget) {
  if (level < friendLevel) return void sayText('PlayerMenuItem.text2', friendLevel)
  // Players with a much higher VIP level receive no requests.
  const own = gameData.selfPlayerInfo.vipLevel
  const isTooHigh = (own === 0 && vipLevel > 0) || (own < 3 && vipLevel >= own + 2)
  if (isTooHigh) return void sayText('SelfDataMessageSender.text2')
  app.selfDataMessageSender.sendAddFriend(serverId, roleName)
}

function promote(target: MenuTarget) {
  const { roleId, clubJob = 0 } = target
  if (clubJob < ClubJob.deputy) return changePosition(target, clubJob + 1)
  return ask('转让盟主后，您将降为成员，是否继续？', () => app.clubMessageSender.sendClubLeaderTransfer(roleId))
}

const rows = {
  look: { icon: 'iconNew/ui_menuIcon4.png', run: look },
  lookAgain: { icon: 'iconNew/ui_menuIcon7.png', run: look },
  chat: {
    icon: 'iconNew/ui_menuIcon6.png',
    needLevel: friendLevel,
    run: (target) => void (isFriend(target) || sayText('PlayerMenuItem.text1')),
  },
  removeFriend: {
    icon: 'iconNew/ui_menuIcon8.png',
    needLevel: friendLevel,
    run: ({ roleId, roleName }) =>
      ask(app.languagePack.getText('PlayerMenuItem.tips1', playerText(roleName)), () =>
        app.selfDataMessageSender.sendRemoveRelation(roleId, Relation.friend),
      ),
  },
  addFriend: { icon: 'iconNew/ui_menuIcon10.png', needLevel: friendLevel, run: addFriend },
  promote: { icon: 'iconNew/ui_menuIcon11.png', run: promote },
  demote: {
    icon: 'iconNew/ui_menuIcon12.png',
    run: (target) => changePosition(target, (target.clubJob ?? 0) - 1),
  },
  expel: {
    icon: 'iconNew/ui_menuIcon13.png',
    run: ({ roleId }) => void app.clubMessageSender.sendClubKickOut(roleId),
  },
} satisfies Record<string, MenuRow>

export function menuRows(type: number, target: MenuTarget): MenuRow[] {
  const friendRow = isFriend(target) ? rows.removeFriend : rows.addFriend
  if (type === MENUTYPE.player) return [rows.look, rows.lookAgain, rows.chat, friendRow]
  if (type === MENUTYPE.friend) return [rows.look, rows.lookAgain, friendRow]
  return clubRows(gameData.selfPlayerInfo.clubJob, target.clubJob ?? 0)
}

/** Returns the actions for a member of the guild. Only leaders have any, and only for members with a lower post. */
function clubRows(ownJob: number, job: number) {
  if (ownJob < ClubJob.deputy || job >= ownJob) return []
  if (job === 0) return [rows.promote, rows.expel, rows.look]
  const canRise = ownJob === ClubJob.leader || job + 1 < ownJob
  return [...(canRise ? [rows.promote] : []), rows.demote, rows.expel, rows.look]
}
