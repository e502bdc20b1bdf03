import type { TaskTemplateInfo } from '../tables/TaskTemplateInfo'

/** A finished task, the last one of its group. */
export class TaskItemInfo {
  constructor(readonly template: TaskTemplateInfo) {}

  get taskId() {
    return this.template.id
  }
}
