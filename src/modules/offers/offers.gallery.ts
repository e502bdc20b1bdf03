import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { ActivityAlertPanel } from './ActivityAlertPanel'

for (const [name, type] of [
  ['first recharge', 1],
  ['hundredfold return', 2],
  ['investment', 3],
] as const) {
  specimen('ActivityAlertPanel', name, () => {
    becomePlayer()
    new ActivityAlertPanel(type).show()
  })
}
