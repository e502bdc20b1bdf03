import { readVoiceLine } from '../../src/data/chat/voiceLine'
import { CHANNELTYPE, channelCosts, LONGEST_PRIVATE_LINE, MOST_LETTERS } from '../../src/data/types/ChannelType'
import {
  ChatAnswer,
  ChatItem,
  ChatRequest,
  FilterWordsAnswer,
  RecentChatsAnswer,
} from '../../src/net/chat/chatMessages'
import { bagOf } from '../bag/bagOf'
import { isBlocked, meet } from '../friend/friends'
import { anyNeighbour, type Neighbour, neighbourOf, neighboursOf, THINKING } from '../neighbours/neighbours'
import { tipAbout } from '../neighbours/people'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { areTeammates } from '../team/areTeammates'
import { NoticeKind, refuseBy } from './notices'

const { world, club, team, laba, channel5, privateChat } = CHANNELTYPE
const channels: readonly number[] = [world, channel5, laba, club, team, privateChat]

/** The most characters in a line. Voice lines include the recognized text. */
const LONGEST = { typed: MOST_LETTERS, private: LONGEST_PRIVATE_LINE, voice: 400 }
const MOST_MISSED = 50
/** Milliseconds between two public lines of a player. The client waits even longer. */
const PAUSE = 1000
/** Private lines that a player may send in BREATH milliseconds. Nobody types faster. */
const MOST_WHISPERS = 10
const BREATH = 10_000
/** Milliseconds between two remarks by neighbours. */
const SILENCE = 45_000
/** Neighbours do not repeat their latest remarks, because players can still see them. */
const IN_SIGHT = 5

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
const spokenBy = keepForRoles(() => ({ time: Number.NEGATIVE_INFINITY }))
/** The times of the latest private lines. */
const whispersBy = keepForRoles(() => [] as number[])
/** Private lines that friends sent while the player was offline. */
const missedBy = keepForRoles(() => [] as { roleId: number; time: number; text: string }[])

function canHear(role: Role, from: Role, channel: number, to?: Role) {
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
  const hearers = from.realm.playersInGame.filter(({ role }) => canHear(role, from, channel, to))
  for (const player of hearers) player.send(ChatAnswer, line)
}

/**
 * Players chat, and neighbours talk too. Register this after the friends, because the client needs their lists first.
 */
export function chat(realm: Realm) {
  realm.onEnter((player) => {
    player.send(FilterWordsAnswer, { words: forbiddenWords.join('|||') })
    player.send(RecentChatsAnswer, { chats: missedBy(player.role).splice(0) })
  })

  realm.on(ChatRequest, (player, { channel, targetId, text, itemIds }) => {
    const { role } = player
    if (!text.trim() || !channels.includes(channel) || !isFit(role, channel, text)) return
    if (channel === privateChat) return whisper(role, realm.roles.get(targetId), text)
    const spoken = spokenBy(role)
    if (realm.now() - spoken.time < PAUSE || forbiddenWords.some((word) => text.includes(word))) return
    const bag = bagOf(role)
    if (channel === laba && !bag.take(realm.templates.itemTemplateList.chatLaba, 1)) return
    bag.tell(player)
    spoken.time = realm.now()
    const items = [...new Set(itemIds)].flatMap((id) => bag.items.get(id) ?? []).map((item) => new ChatItem(item))
    speak(role, { channel, text, items })
    answerSoon(realm.pick(neighboursOf(realm).filter((one) => canHear(one.role, role, channel))), text, channel)
  })

  /** Checks the client's own rules again. Voice lines must refer to a recording of the same role. */
  function isFit({ level, roleId }: Role, channel: number, text: string) {
    const rules = channelCosts[channel]
    if (rules !== undefined && level < realm.templates.costTemplateList.getValue(rules + 1)) return false
    const voice = readVoiceLine(text)
    if (voice) return text.length <= LONGEST.voice && voice.file.startsWith(`${roleId}_`)
    return text.length <= (channel === privateChat ? LONGEST.private : LONGEST.typed)
  }

  function whisper(role: Role, to: Role | undefined, text: string) {
    if (!to || to === role || isBlocked(to, role)) return
    const times = whispersBy(role)
    if (realm.now() - (times[MOST_WHISPERS - 1] ?? Number.NEGATIVE_INFINITY) < BREATH) {
      return void (role.player && refuseBy(role.player, NoticeKind.tooFast))
    }
    times.unshift(realm.now())
    times.splice(MOST_WHISPERS)
    meet(role, to)
    speak(role, { channel: privateChat, text, to })
    const neighbour = neighbourOf(to)
    if (neighbour) return answerSoon(neighbour, text, privateChat, role)
    if (to.player) return
    const missed = missedBy(to)
    missed.push({ roleId: role.roleId, time: realm.seconds, text })
    if (missed.length > MOST_MISSED) missed.shift()
  }

  function answerSoon(neighbour: Neighbour | undefined, text: string, channel: number, to?: Role) {
    const tip = tipAbout(text)
    realm.after(THINKING, () => say(neighbour, tip ? [tip] : neighbour?.person.answers, channel, to))
  }
  function say(neighbour: Neighbour | undefined, lines: readonly string[] = [], channel: number, to?: Role) {
    const text = realm.pick(lines)
    if (neighbour && text) speak(neighbour.role, { channel, text, ...(to && { to }) })
    return text
  }

  // The latest remarks, which are not repeated.
  const latest: (string | undefined)[] = []
  realm.every(SILENCE, () => {
    const neighbour = anyNeighbour(realm)
    const fresh = neighbour?.person.sayings.filter((saying) => !latest.includes(saying))
    latest.push(say(neighbour, fresh, world))
    if (latest.length > IN_SIGHT) latest.shift()
  })
}
