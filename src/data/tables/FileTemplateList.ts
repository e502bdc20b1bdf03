import { FileTemplateInfo } from './FileTemplateInfo'
import { OrderedTemplateList } from './OrderedTemplateList'

/** All files on the download server. This table has its own file, which exists only in builds that download. */
export class FileTemplateList extends OrderedTemplateList<typeof FileTemplateInfo> {
  constructor() {
    super(FileTemplateInfo)
  }

  get allFiles() {
    return this.recordsInOrder.map(({ path }) => path)
  }
  /** The highest level with files of its own. */
  get highestLevel() {
    return this.recordsInOrder.reduce((highest, { level }) => Math.max(highest, level), 0)
  }
  getListByLevel(level: number) {
    return this.pathsWhere((file) => file.level === level)
  }
  getListByTaskId(taskId: number) {
    return this.pathsWhere((file) => file.taskId === taskId)
  }
  getListByDelTaskId(taskId: number) {
    return this.pathsWhere((file) => file.delTaskId === taskId)
  }

  private pathsWhere(isWanted: (file: FileTemplateInfo) => boolean) {
    return this.recordsInOrder.filter(isWanted).map(({ path }) => path)
  }
}
