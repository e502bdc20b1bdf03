import { TIMINGACTIVITYTPYE } from '../../data/types/TimingActivityType'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { ActivityJoinPanel } from './ActivityJoinPanel'

specimen('ActivityJoinPanel', 'longest name', () => {
  becomePlayer()
  const panel = new ActivityJoinPanel()
  panel.setData({ type: TIMINGACTIVITYTPYE.HUSONG })
  return panel
})
