import { app, gameData } from '../../core/app'
import { TaskTemplateInfo } from '../../data/tables/TaskTemplateInfo'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { NpcPanel } from './NpcPanel'

function talk(name: string, npcId: number, taskId: number, change?: () => void) {
  specimen('NpcPanel', name, () => {
    becomePlayer({ level: 1, roleName: '青衫客' })
    change?.()
    const panel = new NpcPanel()
    app.layerManager.mainmenuUnhideContainer.addChild(panel)
    panel.setTask(npcId, taskId)
  })
}

talk('first words', 100101, 1001)
talk('no task', 100102, -1)
talk('task at level 20', 100201, 1009, () => becomePlayer({ level: 20 }))
const MUCH = 1
talk('much to say', 100101, MUCH, () => {
  const { records } = gameData.templates.taskTemplateList
  const task = records.get(1002) as TaskTemplateInfo
  const awards = [...task.awards, ...task.awards, ...task.awards]
  records.set(MUCH, Object.assign(new TaskTemplateInfo(), task, { id: MUCH, acceptTalkKey: 'zhengba01', awards }))
})
