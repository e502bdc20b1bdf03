import { expect, it } from 'vitest'
import { MS } from '../../src/core/utils/times'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { ClubCreateRequest } from '../../src/net/club/clubMessages'
import { CopyEnterRequest, CopyExitRequest } from '../../src/net/copy/copyMessages'
import { PkModeAnswer, PkModeRequest } from '../../src/net/scene/roleMessages'
import { PairMatchRequest } from '../../src/net/war/warMessages'
import { activityIn } from '../activity/hours'
import { visitOf } from '../copy/Visit'
import { Contender } from '../testing/Contender'

const [ALL, SIDES] = [2, 3]

it('scheduled battles open and close on time', async () => {
  const player = await Contender.open()
  const { host, visitor, role } = player
  visitor.send(ClubCreateRequest, { payment: 1, name: '听雨楼', notice: '' })
  for (const copyId of Object.keys(activityIn).map(Number)) visitor.send(CopyEnterRequest, { copyId, mission: 1 })
  await visitor.settled()
  expect(visitOf(role)).toBeUndefined()
  await player.enter(COPYTYPE.WAR_CLUB_LEAGUR)
  host.pass(MS.hour)
  expect(visitOf(role)).toBeUndefined()
})

it('in a battle the player fights for a side; the chosen fight mode returns afterwards', async () => {
  const { host, visitor } = await Contender.open()
  const readMode = async () => {
    await visitor.arrive()
    return (await visitor.latest(PkModeAnswer)).mode
  }
  await visitor.arrive()
  visitor.send(PkModeRequest, { mode: ALL })
  visitor.send(PairMatchRequest, { type: 1 })
  await visitor.settled()
  host.passSeconds(3)
  expect(await readMode()).toBe(SIDES)
  visitor.send(CopyExitRequest, {})
  expect(await readMode()).toBe(ALL)
})
