import { HuSongPanel } from './escort/HuSongPanel'
import { HuSongResultPanel } from './escort/HuSongResultPanel'
import { AnswerPanel } from './quiz/AnswerPanel'
import { MiJingCompletePanel } from './secretRealm/MiJingCompletePanel'
import { MiJingExchangePanel } from './secretRealm/MiJingExchangePanel'
import { MiJingPanel } from './secretRealm/MiJingPanel'

export const activityPopups = [
  { panelKey: 'AnswerPanel', panelClass: AnswerPanel },
  { panelKey: 'HuSongPanel', panelClass: HuSongPanel },
  { panelKey: 'HuSongResultPanel', panelClass: HuSongResultPanel },
  { panelKey: 'MiJingCompletePanel', panelClass: MiJingCompletePanel },
  { panelKey: 'MiJingExchangePanel', panelClass: MiJingExchangePanel },
  { panelKey: 'MiJingPanel', panelClass: MiJingPanel },
] as const
