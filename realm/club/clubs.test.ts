import { afterEach, beforeEach, expect, it } from 'vitest'
import { CONTEST_AWARDS } from '../../src/data/club/ClubActivityInfo'
import { TemplateRegistry } from '../../src/data/tables/TemplateRegistry'
import { fill } from '../../src/data/tables/templateFile'
import { ContestAwardsAnswer, ContestAwardsRequest } from '../../src/net/club/clubActivityMessages'
import { HongbaoIssueRequest } from '../../src/net/club/clubGoodsMessages'
import { ClubCreateAnswer, ClubCreateRequest, ClubListAnswer, ClubListRequest } from '../../src/net/club/clubMessages'
import { TestRealm } from '../testing/TestRealm'

const WELCOME = 10
const VIP = 18

let host: TestRealm
beforeEach(async () => {
  const templates = new TemplateRegistry()
  fill(templates.activityRankAwardTemplateList, [{ type: CONTEST_AWARDS, itemList: [[100, 1]] }])
  host = await TestRealm.open({ templates })
})
afterEach(() => host.close())

/** Somebody with a guild. */
async function lead(account: string, name: string, clubName: string) {
  const visitor = await host.enter(account, name)
  visitor.send(ClubCreateRequest, { payment: 1, name: clubName, notice: '' })
  await visitor.next(ClubCreateAnswer)
  return { visitor, role: host.newestRole }
}

it('a red packet that is gone meanwhile costs its owner nothing', async () => {
  const { visitor, role } = await lead('one', '林小雨', '听雨楼')
  role.money.yb = 100
  visitor.send(HongbaoIssueRequest, { id: 0, type: VIP, money: 20, count: 10 })
  visitor.send(HongbaoIssueRequest, { id: 4711, type: WELCOME, money: 20, count: 10 })
  // When this is answered, both have been heard.
  visitor.send(ClubListRequest, {})
  await visitor.next(ClubListAnswer)
  expect(role.money.yb).toBe(80)
})

it('each winner of the contest has awards of its own to give', async () => {
  const places: number[][] = []
  for (const [i, name] of ['林小雨', '慕容白'].entries()) {
    const { visitor, role } = await lead(name, name, ['听雨楼', '望江阁'][i] ?? '')
    role.fightValue = (i + 1) * 1e9
    for (const roleId of [0, role.roleId]) {
      visitor.send(ContestAwardsRequest, { roleId, place: 0 })
      places.push((await visitor.next(ContestAwardsAnswer)).places)
    }
  }
  expect(places).toEqual([[], [0], [], [0]])
})
