import type { PopupKey } from '../../../app/popups'
import { app, gameData } from '../../../core/app'
import { becomePlayer } from '../../../gallery/becomePlayer'
import { specimen } from '../../../gallery/gallery'
import { give } from '../../../gallery/give'

/** Puts the player on a square, with this many scrolls. */
function play(grid: number, diceNums: number, { restNums = 0, scrolls = 30 } = {}) {
  becomePlayer({ level: 300 })
  if (scrolls) give(gameData.templates.itemTemplateList.miJingExchangeId, { count: scrolls })
  gameData.welfareInfo.updateMiJingInfo({ grid, diceNums, restNums, diceValue: 4, goods: [] })
}
const show = (panelKey: PopupKey) => app.panelManager.showPanel(panelKey)

specimen('MiJingPanel', 'start', () => {
  play(1, 0, { scrolls: 0 })
  show('MiJingPanel')
})
specimen('MiJingPanel', 'paid throws', () => {
  play(14, 3)
  show('MiJingPanel')
})
specimen('MiJingPanel', 'end', () => {
  play(26, 12)
  show('MiJingPanel')
})
specimen('MiJingPanel', 'end, nothing left', () => {
  play(26, 12, { restNums: 2, scrolls: 99_999 })
  show('MiJingPanel')
})
specimen('MiJingExchangePanel', 'scrolls for some', () => {
  play(26, 12)
  show('MiJingExchangePanel')
})
specimen('MiJingCompletePanel', 'end', () => {
  play(26, 12)
  show('MiJingCompletePanel')
})
