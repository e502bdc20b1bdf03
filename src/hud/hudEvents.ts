import type { CopyNewExitRewardInfo } from '../data/copy/CopyNewExitRewardInfo'
import type { CountQuestion } from '../ui/dialogs/NumberPanelOld'
import type { TaskAwardOptions } from '../ui/dialogs/TaskAwardView'

declare module '../data/types/EventType' {
  interface EventData {
    /** Sent when the player releases the joystick. */
    global_padReset: undefined
    mainmenu_headClick: undefined
    mainmenu_updateSkillPad: undefined
    /** Sent when the rows of icons on the right have folded or unfolded. */
    mainmenu_rowsFold: undefined
    /** Sent when a dungeon is over, so that its icons fold. */
    pop_allCopyIcon: undefined
    common_showBuyNumberPanel: CountQuestion
    task_showTaskAwardView: TaskAwardOptions
    copy_showCopyCompletePanel: CopyNewExitRewardInfo
  }
}
