import { expect, it } from 'vitest'
import { app, gameData } from '../src/core/app'
import { SECONDS } from '../src/core/utils/times'
import { POPUPTYPE } from '../src/data/types/PopUpType'
import { GongfaUpRequest } from '../src/net/club/clubGoodsMessages'
import { ClubCreateRequest, ClubPayment } from '../src/net/club/clubMessages'
import { TeamCreateRequest } from '../src/net/team/teamMessages'
import { pathsOf, windows } from '../test/openAt'
import { type Club, clubOf } from './club/Club'
import { countVictory } from './club/honours'
import { growTo } from './testing/gifts'
import { keepConnected } from './testing/keepConnected'
import { TestRealm } from './testing/TestRealm'
import { WholeClient } from './testing/WholeClient'

const LIFE = 1
/** Seconds after which all regular updates were sent. */
const UPDATE_SECONDS = 10
/** Seconds after a login in which all red dots are counted. */
const FIRST_SECONDS = 360

const kindOf = new Map<number, string>(Object.entries(POPUPTYPE).flatMap(([name, kind]) => [[Number(kind), name]]))
/** Returns the red dots, the guild, the team and the friends that the client knows. */
function noted() {
  const { clubInfo, teamInfo, friendInfo } = gameData
  const dots = [...(app.mainPopTester?.popCoutDic ?? [])].filter(([, count]) => count)
  return JSON.parse(
    JSON.stringify({
      dots: Object.fromEntries(dots.map(([kind, count]) => [kindOf.get(kind), count])),
      guild: [clubInfo.memberList, clubInfo.applyList, [...clubInfo.gongfaAttrList]],
      team: teamInfo.teamMembers,
      friends: friendInfo.friendLists,
    }),
  )
}
function openAll() {
  for (const [, id] of windows) for (const _ of pathsOf(id));
  app.layerManager.closeAllPanels()
  // Makes the client count all red dots again.
  gameData.selfPlayerInfo.announce(gameData.eventTypes.playerInfo_careerLevelChange)
}

it('the client knows all red dots before any window was opened', async () => {
  const host = await TestRealm.open({ isGrown: true })
  const player = await WholeClient.inGame(host)
  const arrive = await keepConnected(player, host)
  const role = host.newestRole
  player.act(() => {
    app.messageManager.request(ClubCreateRequest, { payment: ClubPayment.ingots, name: '听雨楼', notice: '' })
    app.messageManager.request(GongfaUpRequest, { attributeId: LIFE })
    app.messageManager.request(TeamCreateRequest, { aimCopyId: 0, missionId: 0 })
  })
  await player.settled()

  const changes = {
    'the guild has won': () => countVictory(host.realm, clubOf(role) as Club),
    'the leader has risen': () => growTo(role, role.level + 1),
    'the connection was lost': () => {
      player.act(() => app.messageManager.close())
      return arrive()
    },
    'a day has begun': () => player.skip(SECONDS.day),
  }
  for (const [what, change] of Object.entries(changes)) {
    await change()
    await player.skip(UPDATE_SECONDS)
    player.tick(FIRST_SECONDS)
    await player.answered()
    const before = player.act(noted)
    expect([before.guild[0][0].level, before.team[0].level], what).toEqual([role.level, role.level])
    player.act(openAll)
    await player.answered()
    expect(player.act(noted), what).toEqual(before)
  }
})
