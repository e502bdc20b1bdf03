import { expect, it } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { SWEEP_TICKET } from '../../src/data/copy/copyRules'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { CopyStatsAnswer } from '../../src/net/copy/copyMessages'
import { give } from '../testing/gifts'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'
import { copyCountOf } from './counts'

const copyId = COPYTYPE.COPY_WYMS

it('who has mastered a dungeon sweeps it for three tickets, and again while both last', async () => {
  const host = await TestRealm.open({ isGrown: true })
  const client = await WholeClient.inGame(host)
  const role = host.newestRole
  give(role, SWEEP_TICKET, 7)
  const count = copyCountOf(role, copyId)
  count.maxMissionId = host.realm.templates.copyTemplateList.getItem(copyId)?.missions.at(-1)?.id ?? 0
  role.player?.send(CopyStatsAnswer, { counts: [count] })
  await client.until(() => gameData.bagInfo.getItemCountByTempId(SWEEP_TICKET) === 7)

  client.act(() => app.copyTester.sweepCopy(copyId))
  await client.until(() => app.panelManager.getPanelByType('CopySweepSuccessPanel'))
  expect(client.sees('4/3', '再次扫荡')).toHaveLength(2)
  client.tapNamed('btnDo')
  await client.until(() => app.copyTester.getCopyResCount(copyId) === 0)
  expect(client.sees('1/3', '再次扫荡')).toEqual(['1/3'])
})
