import { MS } from '../../src/core/utils/times'
import { playerText } from '../../src/data/chat/links'
import { readVoiceLine } from '../../src/data/chat/voiceLine'
import { CHANNELTYPE, channelCosts, LONGEST_PRIVATE_LINE, MAX_LETTERS } from '../../src/data/types/ChannelType'
import {
  ChatAnswer,
  ChatItem,
  ChatRequest,
  FilterWordsAnswer,
  RecentChatsAnswer,
} from '../../src/net/chat/chatMessages'
import { bagOf } from '../bag/bagOf'
import { addRecentContacts, isBlocked } from '../friend/friends'
import {
  anyNeighbour,
  NEIGHBOUR_ANSWER_DELAY,
  type Neighbour,
  neighbourOf,
  neighboursOf,
} from '../neighbours/neighbours'
import { tipAbout } from '../neighbours/people'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { areTeammates } from '../team/areTeammates'
import { NoticeKind, refuseWithNotice } from './notices'

const { world, club, team, laba, channel5, privateChat } = CHANNELTYPE
const channels: readonly number[] = [world, channel5, laba, club, team, privateChat]

/** The most characters in a line. Voice lines include the recognized text. */
const MAX_LENGTH = { typed: MAX_LETTERS, private: LONGEST_PRIVATE_LINE, voice: 400 }
const MAX_MISSED = 50
/** Milliseconds between two public lines of a player. The client waits even longer. */
const LINE_INTERVAL = 1000
/**
 * Milliseconds by which each line of the last minute makes the interval longer, on channels that everybody reads.
 * Otherwise a few dozen accounts could push the lines of all others out of the list.
 */
const CROWD_PAUSE = 50
/** Private lines that a player may send in PRIVATE_LINES_PERIOD milliseconds. Nobody types faster. */
const MAX_PRIVATE_LINES = 10
const PRIVATE_LINES_PERIOD = 10_000
/** Milliseconds between two remarks by neighbours. */
const REMARK_INTERVAL = 45_000
/** Neighbours do not repeat their latest remarks, because players can still see them. */
const VISIBLE_REMARKS = 5

/** Words that players of this server may not send. */
const forbiddenWords = ['代练', '刷元宝', '加我微信']

interface Line {
  channel: number
  text: string
  /** The receiver of a private line. */
  to?: Role
  items?: readonly ChatItem[]
}

/** When a role last sent a public line. */
const lastPublicLineOf = keepForRoles(() => ({ time: Number.NEGATIVE_INFINITY }))
/** The times of the latest private lines. */
const privateLineTimesOf = keepForRoles(() => [] as number[])
/** Private lines that the player has perhaps not received, the oldest first. */
const missedLinesOf = keepForRoles(() => [] as { roleId: number; time: number; text: string; receipt: number }[])

function canRead(role: Role, from: Role, channel: number, to?: Role) {
  if (isBlocked(role, from)) return false
  if (channel === privateChat) return role === to
  if (channel === club) return role.club.clubId > 0 && role.club.clubId === from.club.clubId
  return channel !== team || areTeammates(role, from)
}

/** Sends the line to all players who may read the channel. */
export function speak(from: Role, { channel, text, to, items = [] }: Line) {
  const { serverId, level, vipLevel, roleName, career, careerLevel, roleId, club: membership } = from
  const sender = { serverId, level, vipLevel, gm: 0, roleName, career, careerLevel, roleId }
  const line = {
    ...sender,
    clubJob: membership.clubJob,
    channel,
    targetId: to?.roleId ?? roleId,
    text,
    items: [...items],
  }
  const readers = from.realm.playersInGame.filter(({ role }) => canRead(role, from, channel, to))
  for (const player of readers) player.send(ChatAnswer, line)
}

/**
 * Players chat, and neighbours talk too. Register this after the friends, because the client needs their lists first.
 */
export function chat(realm: Realm) {
  realm.onEnter((player) => {
    player.send(FilterWordsAnswer, { words: forbiddenWords.join('|||') })
    const missed = missedLinesOf(player.role)
    player.send(RecentChatsAnswer, { chats: missed })
    const receipt = player.requestReceipt()
    for (const line of missed) line.receipt = receipt
    player.onLeave(() => {
      missed.splice(0, missed.filter((line) => player.hasReceived(line.receipt)).length)
    })
  })

  /** Lines to everybody in the last minute. */
  let linesForAll = 0
  realm.on(ChatRequest, (player, { channel, targetId, text, itemIds }) => {
    const { role } = player
    if (!text.trim() || !channels.includes(channel) || !isFit(role, channel, text)) return
    if (channel === privateChat) return whisper(role, realm.roles.get(targetId), text)
    const spoken = lastPublicLineOf(role)
    const isForAll = channel === world || channel === channel5
    const pause = Math.max(LINE_INTERVAL, isForAll ? linesForAll * CROWD_PAUSE : 0)
    if (forbiddenWords.some((word) => text.includes(word))) return
    if (realm.now() - spoken.time < pause) return void refuseWithNotice(player, NoticeKind.tooFast)
    if (isForAll) {
      linesForAll++
      realm.after(MS.minute, () => linesForAll--)
    }
    const bag = bagOf(role)
    if (channel === laba && !bag.take(realm.templates.itemTemplateList.chatLaba, 1)) return
    bag.send(player)
    spoken.time = realm.now()
    const items = [...new Set(itemIds)].flatMap((id) => bag.items.get(id) ?? []).map((item) => new ChatItem(item))
    speak(role, { channel, text, items })
    answerSoon(
      realm.pick(neighboursOf(realm).filter((neighbour) => canRead(neighbour.role, role, channel))),
      text,
      channel,
    )
  })

  /** Checks the client's own rules again. Voice lines must refer to a recording of the same role. */
  function isFit({ level, roleId }: Role, channel: number, text: string) {
    const rules = channelCosts[channel]
    if (rules !== undefined && level < realm.templates.costTemplateList.getValue(rules + 1)) return false
    const voice = readVoiceLine(playerText(text))
    if (voice) return text.length <= MAX_LENGTH.voice && voice.file.startsWith(`${roleId}_`)
    return text.length <= (channel === privateChat ? MAX_LENGTH.private : MAX_LENGTH.typed)
  }

  function whisper(role: Role, to: Role | undefined, text: string) {
    if (!to || to === role || isBlocked(to, role)) return
    const times = privateLineTimesOf(role)
    if (realm.now() - (times[MAX_PRIVATE_LINES - 1] ?? Number.NEGATIVE_INFINITY) < PRIVATE_LINES_PERIOD) {
      return void (role.player && refuseWithNotice(role.player, NoticeKind.tooFast))
    }
    times.unshift(realm.now())
    times.splice(MAX_PRIVATE_LINES)
    addRecentContacts(role, to)
    speak(role, { channel: privateChat, text, to })
    const neighbour = neighbourOf(to)
    if (neighbour) return answerSoon(neighbour, text, privateChat, role)
    const receipt = to.player?.requestReceipt() ?? Number.POSITIVE_INFINITY
    const missed = missedLinesOf(to)
    missed.push({ roleId: role.roleId, time: realm.seconds, text, receipt })
    if (missed.length > MAX_MISSED) missed.shift()
  }

  function answerSoon(neighbour: Neighbour | undefined, text: string, channel: number, to?: Role) {
    const tip = tipAbout(text)
    realm.after(NEIGHBOUR_ANSWER_DELAY, () => say(neighbour, tip ? [tip] : neighbour?.person.answers, channel, to))
  }
  function say(neighbour: Neighbour | undefined, lines: readonly string[] = [], channel: number, to?: Role) {
    const text = realm.pick(lines)
    if (neighbour && text) speak(neighbour.role, { channel, text, ...(to && { to }) })
    return text
  }

  // The latest remarks, which are not repeated.
  const latest: (string | undefined)[] = []
  realm.every(REMARK_INTERVAL, () => {
    const neighbour = anyNeighbour(realm)
    const fresh = neighbour?.person.sayings.filter((saying) => !latest.includes(saying))
    latest.push(say(neighbour, fresh, world))
    if (latest.length > VISIBLE_REMARKS) latest.shift()
  })
}
