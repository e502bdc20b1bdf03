import { describe, expect, it } from 'vitest'
import { places } from '../../../../content/tables/places'
import { TestClient } from '../../../../test/client'
import { gameData } from '../../../core/app'
import { CopyCountInfo } from '../../../data/counters/CopyCountInfo'
import { row } from '../../../data/tables/templateFile'
import { TeamMemberInfo } from '../../../data/team/TeamMemberInfo'
import { COPYTYPE } from '../../../data/types/CopyType'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { CopyStatsAnswer } from '../../../net/copy/copyMessages'
import { TeamAnswer, TeamStatusAnswer, TeamStatusRequest, TeamTargetRequest } from '../../../net/team/teamMessages'
import type { NxListView } from '../../../ui/scroll/NxListView'
import { CopySweepPanel } from '../sweep/CopySweepPanel'

const [OWN, OTHER] = [1, 2]
const { COPY_SHILIAN, COPY_WYMS } = COPYTYPE
const trial = { copyId: COPY_SHILIAN, tab: PANELTABTYPE.copyShiLian }
const cave = { copyId: COPY_WYMS, tab: PANELTABTYPE.copyJueXue }
const TICKET = 240_202
/** Bosses are twenty levels apart. */
const [FIRST, FOURTH] = [21, 81]

let client: TestClient
async function open(tab: number, level = 300, counts: Partial<CopyCountInfo> = {}) {
  client = await TestClient.onMap(places.town, { roleId: OWN, level })
  client.give(TICKET)
  client.receive(CopyStatsAnswer, { counts: [Object.assign(new CopyCountInfo(), counts)] })
  client.open(MODULETYPE.copy, tab, PANELTABTYPE.copyMultiGroup)
  client.tick(60)
}

const missionOf = (copyId: number, place = 0) => ({ aimCopyId: copyId, missionId: copyId + place })
const villain = (place: number) =>
  gameData.templates.copyTemplateList.getItem(COPY_SHILIAN)?.missions[place]?.name ?? ''
const join = (leaderId: number) => {
  const members = [OWN, OTHER].map((roleId) => row(TeamMemberInfo, { roleId }))
  client.receive(TeamAnswer, { ...row(TeamAnswer, { teamId: 5 }), leaderId, members })
}

describe('the trial', () => {
  it.each([
    [FOURTH, 3, 18, 3],
    // The next boss is too strong.
    [FOURTH - 1, 2, 0, 3],
  ])('at level %i, selects the strongest boss that the role can fight', async (level, place, offset, tapped) => {
    await open(trial.tab, level)
    expect((client.named('itemListView') as NxListView).getOffset()).toBeCloseTo(offset)
    client.tapText(villain(tapped), '自动匹配')
    client.tapNamed('closeBtn')
    client.tapText(villain(0), '自动匹配')
    expect(client.sent(TeamStatusRequest)).toEqual([
      { isMating: true, ...missionOf(COPY_SHILIAN, place) },
      { isMating: true, ...missionOf(COPY_SHILIAN) },
    ])
  })

  it('without entries, shows a message and offers to buy one', async () => {
    await open(trial.tab, FIRST, { copyId: COPY_SHILIAN, enterCount: 3 })
    expect(client.sees('副本次数：0/2')).toHaveLength(1)
    expect(client.textsAfter(() => client.tapText('自动匹配'), '副本次数不足')).toHaveLength(1)
    expect([client.sees('购买次数').length, client.sent(TeamStatusRequest)]).toEqual([1, []])
    client.receive(CopyStatsAnswer, { counts: [new CopyCountInfo(COPY_SHILIAN)] })
    client.open(MODULETYPE.copy, trial.tab, PANELTABTYPE.copyMultiGroup)
    expect(client.sees('副本次数：2/2')).toHaveLength(1)
  })
})

it('without entries for the cave, shows a message, but offers none, because nobody can buy them', async () => {
  await open(cave.tab, 300, { copyId: COPY_WYMS, enterCount: 2 })
  expect(client.textsAfter(() => client.tapText('自动匹配'), '副本次数不足', '购买次数')).toEqual(['副本次数不足'])
})

describe.each([trial, cave])('dungeon $copyId', ({ copyId, tab }) => {
  const aim = missionOf(copyId)

  it('lets a leader start and stop the search for members', async () => {
    await open(tab, copyId === COPY_SHILIAN ? FIRST : 300)
    join(OWN)
    expect(client.textsAfter(() => client.tapText('自动匹配'), '匹配中')).toHaveLength(1)
    expect(client.sent(TeamTargetRequest)[0]).toEqual(aim)
    client.tapNamed('closeBtn')
    client.receive(TeamStatusAnswer, { isMating: true, ...aim })
    expect(client.sees('取消匹配')).toHaveLength(1)
    client.doubleTap(client.named('autoBtn'), () => client.receive(TeamStatusAnswer, { isMating: false, ...aim }))
    expect(client.sent(TeamStatusRequest)).toEqual([
      { isMating: true, ...aim },
      { isMating: false, ...aim },
    ])
    expect(client.sees('自动匹配')).toHaveLength(1)
  })

  it('leaves the search to the leader, but shows members their team', async () => {
    await open(tab, copyId === COPY_SHILIAN ? FIRST : 300)
    join(OTHER)
    expect(client.textsAfter(() => client.tapText('自动匹配'), '只有队长可以操作')).toHaveLength(1)
    client.tapText('组 队')
    client.tick(5)
    expect([client.sees('退出队伍').length, client.sent(TeamStatusRequest)]).toEqual([1, []])
  })
})

it.each([
  [10, 3, true],
  [10, 2, false],
  [9, 3, false],
])('after floor %i with %i stars, offers to sweep the cave: %s', async (floor, maxMissionStar, canSweep) => {
  await open(cave.tab, 300, { copyId: COPY_WYMS, maxMissionId: COPY_WYMS + floor - 1, maxMissionStar })
  expect(client.sees('扫 荡').length > 0).toBe(canSweep)
  if (!canSweep) return
  client.tapText('扫 荡')
  client.tick(5)
  expect(client.nodes.some((node) => node instanceof CopySweepPanel)).toBe(true)
})
