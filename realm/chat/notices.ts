import { SystemMessageAnswer, SystemMessagePlace } from '../../src/net/chat/chatMessages'
import { NoticeValue } from '../../src/net/notice/noticeParam'
import { PlayerNoticeAnswer } from '../../src/net/notice/playerNoticeMessages'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'

/** Ids in the notices table. */
export const NoticeKind = {
  newcomer: 1,
  level: 2,
  boss: 3,
  bossBack: 4,
  find: 5,
  soon: 6,
  over: 7,
  joined: 8,
  left: 9,
  bagFull: 10,
  tooLow: 11,
  tooFast: 12,
  flowers: 13,
  manyFlowers: 14,
} as const

type Param = Parameters<typeof PlayerNoticeAnswer.write>[1]['params'][number]

/** Shows a notice in the chat. Some notices also appear on the screen. */
export function announce(to: Iterable<Player | undefined>, notice: number, ...params: Param[]) {
  for (const player of to)
    player?.send(PlayerNoticeAnswer, { params: [{ type: NoticeValue.number, value: notice }, ...params] })
}
/** Makes a name that opens the role's menu. */
export const linkTo = ({ roleId, serverId, roleName }: Role): Param => ({
  type: NoticeValue.role,
  value: { roleId, serverId, roleName },
})

/** Shows the text in the middle of the player's screen. */
export function inform(player: Player, text: string) {
  player.send(SystemMessageAnswer, { type: SystemMessagePlace.scene, code: 0, color: 0, text })
}
/** Tells the player why a request failed. Always returns false. */
export function refuse(player: Player, text: string) {
  inform(player, text)
  return false
}

/** Like `refuse`, with a text of the notices table. */
export function refuseWithNotice(player: Player, notice: number, ...params: Param[]) {
  announce([player], notice, ...params)
  return false
}

const WELCOME = '欢迎来到江湖。路遇不平，可拔刀；路遇好友，可喝茶。'
/** Milliseconds between two announcements of new players, because anyone can create many accounts. */
const PAUSE = 5000
const announcedOf = keepForRoles(() => ({ isKnown: false }))

/** Welcomes every player and announces new ones. */
export function welcomeMessages(realm: Realm) {
  let announcedAt = Number.NEGATIVE_INFINITY
  realm.onEnter((player) => {
    player.send(SystemMessageAnswer, { type: SystemMessagePlace.chat, code: 0, color: 0, text: WELCOME })
    const announced = announcedOf(player.role)
    if (!announced.isKnown && realm.now() - announcedAt >= PAUSE) {
      announcedAt = realm.now()
      announce(realm.playersInGame, NoticeKind.newcomer, linkTo(player.role))
    }
    announced.isKnown = true
  })
}
