import { app } from '../../core/app'
import { print } from '../../core/log'
import { TRIGGEREVENTTYPE } from '../../data/types/TriggerEventType'
import type { TriggerActions } from './registerTriggers'

export const taskTriggers: TriggerActions = {
  [TRIGGEREVENTTYPE.taskAccept]: ({ params: [id = 0] }) => {
    print(`=========####部署接受任务:${id}========`)
    app.selfDataMessageSender.sendAcceptTask(id)
  },
  [TRIGGEREVENTTYPE.taskSubmit]: ({ params: [id = 0] }) => {
    print(`=========####部署提交任务:${id}========`)
    app.selfDataMessageSender.sendSubmitTask(id)
  },
}
