import { expect, it } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { MAX_STARS, SWEEP_TICKET } from '../../src/data/copy/copyRules'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { CopyStatsAnswer } from '../../src/net/copy/copyMessages'
import { bagOf } from '../bag/bagOf'
import { give } from '../testing/gifts'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'
import { copyCountOf } from './counts'

const copyId = COPYTYPE.COPY_WYMS
const PAGE = 240_203

it('a player with three stars sweeps a dungeon for three tickets, and again while tickets and entries last', async () => {
  const host = await TestRealm.open({ isGrown: true })
  const player = await WholeClient.inGame(host)
  const role = host.newestRole
  give(role, SWEEP_TICKET, 7)
  const count = copyCountOf(role, copyId)
  const { missions = [] } = host.realm.templates.copyTemplateList.getItem(copyId) ?? {}
  Object.assign(count, { maxMissionId: missions.at(-1)?.id, maxMissionStar: MAX_STARS })
  role.player?.send(CopyStatsAnswer, { counts: [count] })
  await player.until(() => gameData.bagInfo.getItemCountByTempId(SWEEP_TICKET) === 7)
  const pages = bagOf(role).count(PAGE)

  player.act(() => app.copyTester.sweepCopy(copyId))
  await player.until(() => app.panelManager.getPanelByType('CopySweepSuccessPanel'))
  expect(player.sees('4/3', '再次扫荡')).toHaveLength(2)
  // The rewards of all ten floors
  expect(bagOf(role).count(PAGE)).toBe(pages + 55)
  player.tapNamed('btnDo')
  await player.until(() => app.copyTester.getCopyResCount(copyId) === 0)
  expect(player.sees('1/3', '再次扫荡')).toEqual(['1/3'])
})
