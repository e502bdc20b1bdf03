import { app, gameData } from '../../core/app'
import { formatNumToWan } from '../../core/utils/numberTexts'
import type { TaskTemplateInfo } from '../../data/tables/TaskTemplateInfo'
import type { TaskProgressInfo } from '../../data/task/TaskProgressInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { DEFAULT_FONT_SIZE } from '../display/NxLabel'
import { onPress } from '../display/onPress'
import { BasePanel } from '../panels/BasePanel'
import { scrollIfTall } from '../scroll/scrollIfTall'
import { legibleColor } from '../text/legibleColor'
import { type Award, existingAwards } from './newAwardCell'
import { newMessage } from './showMessage'
import { TaskAwardItem } from './TaskAwardItem'
import type { taskAwardView } from './TaskAwardView.layout'

export interface TaskAwardOptions {
  task: TaskTemplateInfo
  progress: Pick<TaskProgressInfo, 'progressList'>
  awards: readonly Award[]
  isFinished: boolean
  /** Called when the player takes the awards or wants to go to the task. */
  onGo?: () => void
}

/** Room for the description. */
const TEXT_AREA = { width: 439, height: 90 }
const MAX_AWARDS = 3
const STEP = 135
/** Type of the task for the next rank title, which requires battle power. */
const RANK_TITLE_TASK = 10

/** A task with its progress and awards. */
export class TaskAwardView extends BasePanel<typeof taskAwardView> {
  constructor(private readonly options: TaskAwardOptions) {
    super('taskAwardView.ExportJson')
    const { task, awards, isFinished, onGo } = options
    this.describe(app.descriptionTable.getDescription(`task${task.id}`))
    this.getChildByName('goBtn').setCaption(isFinished ? '领取' : '前往')
    if (task.type === RANK_TITLE_TASK) this.showPower()
    else this.showProgress()
    const shown = existingAwards(awards).slice(0, MAX_AWARDS)
    const left = ((MAX_AWARDS - shown.length) * STEP) / 2
    shown.forEach((award, i) => {
      this.getChildByName('awards')
        .addChild(new TaskAwardItem(award))
        .setPosition(left + i * STEP, 0)
    })
    onPress(this.getChildByName('goBtn'), () => {
      onGo?.()
      this.dispose()
    })
  }

  /** Centres the description in its room. */
  private describe(text: string) {
    const view = scrollIfTall(newMessage(text, TEXT_AREA.width, DEFAULT_FONT_SIZE), TEXT_AREA.height)
    view.setPosition((TEXT_AREA.width - view.width) / 2, (TEXT_AREA.height - view.height) / 2)
    this.getChildByName('description').addChild(view)
  }
  private showProgress() {
    const { task, progress } = this.options
    const [, needed = 0] = task.targets[0] ?? []
    const [left = needed] = progress.progressList
    this.write(`（${needed - left}/${needed}）`)
  }
  private showPower() {
    const { touXian, fightValue } = gameData.selfPlayerInfo
    const rank = this.options.isFinished ? touXian : touXian + 1
    const [needed = 0] = gameData.templates.touxianTemplateList.getTempInfo(rank)?.condition ?? []
    if (fightValue >= needed) this.write('(可飞升)', COLORTYPE.green2)
    else this.write(`(战力:${formatNumToWan(fightValue)}/${formatNumToWan(needed)})`)
  }
  private write(text: string, color: number = COLORTYPE.blue) {
    const label = this.getChildByName('taskNumsLabel')
    label.setString(text)
    label.setColor(legibleColor(color, COLORTYPE.system))
  }
}
