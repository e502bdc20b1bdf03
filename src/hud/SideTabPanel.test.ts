import { beforeEach, expect, it } from 'vitest'
import { places } from '../../content/tables/places'
import { TestClient } from '../../test/client'
import { dataOf } from '../../test/events'
import { app } from '../core/app'
import { row } from '../data/tables/templateFile'
import { TeamApplyItemInfo } from '../data/team/TeamApplyItemInfo'
import { TeamMemberInfo } from '../data/team/TeamMemberInfo'
import { EVENTTYPE } from '../data/types/EventType'
import { TeamAnswer, TeamApplicationsAnswer } from '../net/team/teamMessages'
import type { EngineNode } from '../platform/engine/EngineNode'
import type { SideTabPanel } from './SideTabPanel'
import { SceneTaskView } from './tasks/SceneTaskView'
import { SceneTeamView } from './tasks/SceneTeamView'

const OWN = 1

let client: TestClient
let panel: SideTabPanel
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { roleId: OWN })
  panel = app.sceneModule?.panelController?.sceneTaskAndTeamPanel as SideTabPanel
})

const shows = (View: typeof SceneTaskView | typeof SceneTeamView) => client.nodes.some((node) => node instanceof View)
const joinTeam = (leaderId: number, members: number) =>
  client.receive(TeamAnswer, {
    ...row(TeamAnswer, { teamId: 5, leaderId }),
    members: Array.from({ length: members }, (_, i) => row(TeamMemberInfo, { roleId: OWN + i, isOnline: true })),
  })

it('switches to the team, and opens the team window with a second tap', () => {
  const windows = dataOf(app.eventBus, EVENTTYPE.common_showTeamPanel)
  client.tapText('组队')
  expect([shows(SceneTaskView), shows(SceneTeamView), windows.length]).toEqual([false, true, 0])
  client.tapText('组队')
  expect([shows(SceneTeamView), windows.length]).toEqual([true, 1])
  client.tapNamed('closeBtn')
  client.tapText('任务', '任务')
  expect([shows(SceneTaskView), shows(SceneTeamView), windows.length]).toEqual([true, false, 1])
})

it('counts the members, and shows a leader that there are applications', () => {
  /** The mark is the third part of the tab, after the ground and the caption. */
  const hasMark = (caption: string) => client.findText(caption)?.getParent()?.children[2]?.visible
  const apply = (...applications: TeamApplyItemInfo[]) => client.receive(TeamApplicationsAnswer, { applications })
  const somebody = row(TeamApplyItemInfo, { roleId: 9 }) as TeamApplyItemInfo
  joinTeam(2, 3)
  apply(somebody)
  expect(hasMark('组队x3')).toBe(false)
  joinTeam(OWN, 2)
  expect(hasMark('组队x2')).toBe(true)
  app.resetGameState()
  panel.show()
  expect(hasMark('组队')).toBe(false)
})

it('folds away over the edge, but keeps its button within reach', () => {
  const button = () => client.nodes.find((node) => node.getParent() === panel && node.width > 0) as EngineNode
  client.tap(button())
  client.seconds(1)
  expect([shows(SceneTaskView), panel.x < -250, button().toWorld(25).x > 0]).toEqual([false, true, true])
  // A tap while the panel moves turns it round
  client.tap(button())
  client.tick(10)
  client.tap(button())
  client.tick(10)
  client.tap(button())
  client.seconds(1)
  expect([shows(SceneTaskView), panel.x]).toEqual([true, 4])
})
