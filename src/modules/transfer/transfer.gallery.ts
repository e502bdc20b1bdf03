import { app, gameData } from '../../core/app'
import { TaskItemInfo } from '../../data/task/TaskItemInfo'
import { TaskProgressInfo } from '../../data/task/TaskProgressInfo'
import { MODULETYPE } from '../../data/types/ModuleType'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { TransferStageView } from './TransferStageView'
import { TransferSuccessPanel } from './TransferSuccessPanel'

/** Gives the player a career task with this remaining count, or a finished one. */
function become(careerLevel: number, level: number, stage: number, left?: number) {
  becomePlayer({ level: 300, careerLevel })
  const template = gameData.zhuanZhiInfo.getZhuanInfoList(level)?.at(stage)
  if (!template) return
  const task = new TaskProgressInfo(template)
  task.updateProgress([left ?? 0])
  task.updateState()
  gameData.taskInfo.zhuanZhiTask = left === undefined ? new TaskItemInfo(template) : task
}
const page = (name: string, ...way: Parameters<typeof become>) =>
  specimen('TransferPanel', name, () => {
    become(...way)
    app.moduleManager.openModule(MODULETYPE.transfer)
  })
page('first level', 0, 1, 0, 12)
page('third level', 2, 3, 1, 40)
page('at the end', 3, 3, -1)
specimen('TransferStageView', 'under way', () => {
  become(2, 3, 1, 40)
  new TransferStageView(3).show()
})
specimen('TransferSuccessPanel', 'show', () => {
  become(2, 2, -1)
  new TransferSuccessPanel().show()
})
