import type { PanelInfo } from '../../ui/panels/PanelManager'
import { HuSongPanel } from './escort/HuSongPanel'
import { HuSongResultPanel } from './escort/HuSongResultPanel'
import { AnswerPanel } from './quiz/AnswerPanel'

export const activityPopups: PanelInfo[] = [
  { panelKey: 'AnswerPanel', panelClass: AnswerPanel },
  { panelKey: 'HuSongPanel', panelClass: HuSongPanel },
  { panelKey: 'HuSongResultPanel', panelClass: HuSongResultPanel },
]
