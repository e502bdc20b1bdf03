import { expect, it } from 'vitest'
import { MS } from '../../src/core/utils/times'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { ClubCreateRequest } from '../../src/net/club/clubMessages'
import { CopyEnterRequest } from '../../src/net/copy/copyMessages'
import { activityIn } from '../activity/hours'
import { visitOf } from '../copy/Visit'
import { Contender } from '../testing/Contender'

it('scheduled battles open and close on time', async () => {
  const player = await Contender.open()
  const { host, visitor, role } = player
  visitor.send(ClubCreateRequest, { payment: 1, name: '听雨楼', notice: '' })
  for (const copyId of Object.keys(activityIn).map(Number)) visitor.send(CopyEnterRequest, { copyId, mission: 1 })
  await visitor.heard()
  expect(visitOf(role)).toBeUndefined()
  await player.enter(COPYTYPE.WAR_CLUB_LEAGUR)
  host.pass(MS.hour)
  expect(visitOf(role)).toBeUndefined()
})
