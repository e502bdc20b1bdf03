import { expect, it } from 'vitest'
import { MS } from '../../src/core/utils/times'
import { BAGTYPE } from '../../src/data/bag/BagType'
import { ClubJob } from '../../src/data/club/ClubJob'
import { ItemUseRequest } from '../../src/net/bag/bagMessages'
import { ChatAnswer } from '../../src/net/chat/chatMessages'
import {
  ClubApplyRequest,
  ClubExitRequest,
  ClubInvitationsAnswer,
  ClubInviteRequest,
} from '../../src/net/club/clubMessages'
import { BlackListRequest, FriendAddRequest, FriendApplyAnswer } from '../../src/net/friend/friendMessages'
import { PlayerNoticeAnswer } from '../../src/net/notice/playerNoticeMessages'
import {
  TeamApplicationsAnswer,
  TeamApplyRequest,
  TeamCallRequest,
  TeamCreateRequest,
  TeamExitRequest,
  TeamInvitationAnswer,
  TeamInviteRequest,
} from '../../src/net/team/teamMessages'
import { PairInvitationAnswer, PairInviteRequest } from '../../src/net/war/warMessages'
import { bagOf } from '../bag/bagOf'
import { clubsByPower } from '../club/Club'
import { addMember } from '../club/members'
import { teamOf } from '../team/Team'
import { TestRealm } from '../testing/TestRealm'

const RUDE = '林小雨'
const OTHER = '慕容白'
const BUNCH = 250_103
/** Players below this level cannot fight in pairs. */
const PAIR_LEVEL = 100
const anywhere = { aimCopyId: 0, missionId: 0, minLevel: 0 }

async function meet() {
  const host = await TestRealm.open()
  const rude = await host.enter('rude', RUDE)
  const asker = host.newestRole
  const other = await host.enter('other', OTHER)
  const asked = host.newestRole
  return { host, rude, asker, other, asked, named: { serverId: 1, nickName: OTHER }, id: { roleId: asked.roleId } }
}
type Meeting = Awaited<ReturnType<typeof meet>>

it.each([
  [
    'to be friends',
    FriendApplyAnswer,
    ({ rude }: Meeting) =>
      () =>
        rude.send(FriendAddRequest, { serverId: 1, name: OTHER }),
  ],
  [
    'to fight in pairs',
    PairInvitationAnswer,
    ({ rude, asker, asked, id }: Meeting) => {
      for (const role of [asker, asked]) role.level = PAIR_LEVEL
      return () => rude.send(PairInviteRequest, id)
    },
  ],
  [
    'to join a team',
    TeamInvitationAnswer,
    ({ rude, named }: Meeting) => {
      rude.send(TeamCreateRequest, anywhere)
      return () => rude.send(TeamInviteRequest, named)
    },
  ],
  [
    'for a place in the team',
    TeamApplicationsAnswer,
    ({ rude, other, asked }: Meeting) => {
      other.send(TeamCreateRequest, anywhere)
      return () => rude.send(TeamApplyRequest, { teamId: teamOf(asked)?.teamId ?? 0 })
    },
  ],
  [
    'to join a guild',
    ClubInvitationsAnswer,
    ({ host, rude, asker, id }: Meeting) => {
      const [club] = clubsByPower(host.realm)
      if (club) addMember(club, asker, ClubJob.leader)
      return () => rude.send(ClubInviteRequest, id)
    },
  ],
])(
  'a request %s that is repeated sixty times a minute arrives once, and never from a blocked player',
  async (_, question, prepare) => {
    const meeting = await meet()
    const { host, rude, asker, other } = meeting
    const ask = prepare(meeting)
    await rude.settled()
    const pester = async () => {
      await other.settled()
      const before = other.count(question)
      for (let i = 0; i < 60; i++) {
        ask()
        await rude.settled()
        // Short enough that neighbours do not send requests too
        host.pass(MS.second / 3)
      }
      await other.settled()
      return other.count(question) - before
    }
    expect(await pester()).toBe(1)
    other.send(BlackListRequest, { roleId: asker.roleId })
    await other.settled()
    host.pass(MS.minute)
    expect(await pester()).toBe(0)
  },
)

it.each([
  [
    'calls for members, with a new team each time,',
    ChatAnswer,
    1,
    ({ rude }: Meeting) => {
      rude.send(TeamCreateRequest, anywhere)
      rude.send(TeamCallRequest, {})
      rude.send(TeamExitRequest, {})
    },
  ],
  [
    'creates new roles',
    PlayerNoticeAnswer,
    1,
    async ({ host }: Meeting) => {
      const count = host.realm.roles.size
      const another = await host.enter(`rude${count}`, `路人${count}`)
      another.close()
    },
  ],
  [
    'scatters flowers',
    PlayerNoticeAnswer,
    1,
    ({ rude, asker }: Meeting) => {
      const [item] = [...bagOf(asker).items.values()].filter(({ templateId }) => templateId === BUNCH)
      rude.send(ItemUseRequest, { itemId: item?.id ?? 0, bagType: BAGTYPE.main, count: 1 })
    },
  ],
  [
    'joins and leaves the guild',
    PlayerNoticeAnswer,
    2,
    ({ rude, asked }: Meeting) => {
      rude.send(ClubApplyRequest, { clubId: asked.club.clubId })
      rude.send(ClubExitRequest, {})
    },
  ],
])('a player who %s twenty times in a second does not flood others with messages', async (_, news, count, disturb) => {
  const meeting = await meet()
  const { host, rude, asker, other, asked } = meeting
  const club = clubsByPower(host.realm).find(({ autoInCondition }) => autoInCondition)
  if (club) addMember(club, asked)
  bagOf(asker).give(BUNCH, 20)
  host.pass(5 * MS.second)
  await other.codes()
  for (let i = 0; i < 20; i++) await disturb(meeting)
  await rude.settled()
  await other.settled()
  expect(other.count(news)).toBe(count)
})
