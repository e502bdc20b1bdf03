import { specimen } from '../../gallery/gallery'
import { CountDownNumberPanel } from './CountDownNumberPanel'
import { KillStreakFlagView } from './KillStreakFlagView'
import { MatchingPanel } from './MatchingPanel'
import { XianWeiUpLevelPanel } from './XianWeiUpLevelPanel'

specimen('KillStreakFlagView', 'twelve', () => {
  const view = new KillStreakFlagView()
  view.setData(12)
  return view
})
specimen('MatchingPanel', 'waiting', () => new MatchingPanel(80035).show())
specimen('CountDownNumberPanel', 'from 30', () => new CountDownNumberPanel([30]).show())
specimen('XianWeiUpLevelPanel', 'new rank', () => new XianWeiUpLevelPanel().show())
