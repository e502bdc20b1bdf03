import { app, gameData } from '../../core/app'
import { row } from '../../data/tables/templateFile'
import { TaskProgressInfo } from '../../data/task/TaskProgressInfo'
import { TeamMemberInfo } from '../../data/team/TeamMemberInfo'
import { TASKTYPE } from '../../data/types/TaskType'
import { arrived } from '../../gallery/arrived'
import { bareMap } from '../../gallery/bareMap'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { TeamAnswer } from '../../net/team/teamMessages'
import { FlyShoesTipsPanel } from './FlyShoesTipsPanel'
import { SceneTaskAdtRewardPanel } from './SceneTaskAdtRewardPanel'
import { SceneTaskAndTeamPanel } from './SceneTaskAndTeamPanel'
import { TaskDianJinView } from './TaskDianJinView'

function showPanel() {
  const panel = new SceneTaskAndTeamPanel(bareMap().panelController)
  panel.setBasePosition({ x: 4, y: gameData.screenHeight - 203 })
  app.layerManager.mainmenuUnhideContainer.addChild(panel)
  return panel
}

/** Adds tasks by title, each with its remaining progress. */
function begin(tasks: Record<string, number[]>) {
  for (const [title, left] of Object.entries(tasks)) {
    const template = [...gameData.templates.taskTemplateList.records.values()].find((task) => task.title[0] === title)
    if (!template) throw new Error(`No task is called ${title}`)
    const task = new TaskProgressInfo(template)
    task.updateProgress(left)
    task.updateState()
    gameData.taskInfo.addCurrentTask(task)
  }
}
specimen('Tasks', 'of a beginner', () => {
  becomePlayer({ level: 3 })
  begin({ 狼烟四起: [3] })
  showPanel()
})
specimen('Tasks', 'above the level', () => {
  becomePlayer({ level: 0 })
  showPanel()
})
specimen('Tasks', 'of a veteran', () => {
  becomePlayer({ level: 300 })
  begin({ 铁面之下: [0], 千锤之试: [57], 阿牛的矿石: [0] })
  showPanel()
})

const member = (nickName: string, values: Partial<TeamMemberInfo> = {}) =>
  row(TeamMemberInfo, { nickName, level: 82, isOnline: true, mapId: gameData.currentMapId, ...values })
function showTeam(members: ReturnType<typeof member>[], isMating = false) {
  becomePlayer({ roleId: 1 })
  const leaderId = 1
  gameData.teamInfo.bHasApplyed = true
  gameData.teamInfo.updateTeamInfo(
    arrived(TeamAnswer, row(TeamAnswer, { teamId: members.length, leaderId, members, isMating })),
  )
  showPanel().showTeam(true)
}
specimen('Team', 'of three', () =>
  showTeam([
    member('青衫客'),
    member('独孤求败天下第一', { level: 375, mapId: 7 }),
    member('小酒', { isOnline: false }),
  ]),
)
specimen('Team', 'of one', () => showTeam([member('青衫客', { level: 370 })]))
specimen('Team', 'none', () => showTeam([]))
specimen('Team', 'wanted', () => showTeam([member('青衫客')], true))

const popup = (panel: FlyShoesTipsPanel | SceneTaskAdtRewardPanel | TaskDianJinView) => {
  becomePlayer()
  panel.show()
}
specimen('FlyShoesTipsPanel', 'open', () => popup(new FlyShoesTipsPanel()))
specimen('SceneTaskAdtRewardPanel', 'of the day', () => popup(new SceneTaskAdtRewardPanel(TASKTYPE.DAILYTASK_PRE_ID)))
specimen('TaskDianJinView', 'small', () => popup(new TaskDianJinView(TASKTYPE.DIANJIN_TASK1)))
specimen('TaskDianJinView', 'large', () => popup(new TaskDianJinView(TASKTYPE.DIANJIN_TASK2)))
