import { app, gameData } from '../core/app'
import { specimen } from '../gallery/gallery'
import type { BasePanel } from '../ui/panels/BasePanel'
import { CreateRolePanel } from './CreateRolePanel'
import { LoginNoticePanel } from './LoginNoticePanel'
import { LoginQueuingPanel } from './LoginQueuingPanel'
import { StartController } from './StartController'
import { StartLoginView } from './StartLoginView'
import { StartServerChooseView } from './StartServerChooseView'

const open = (panel: BasePanel) => app.layerManager.addPanel(panel)

/** Fills the list with areas that have servers in every state. */
function fillList(areas: number, ls: object[]) {
  const sl = Array.from({ length: 10 }, (_, i) => ({ sid: i + 1, tt: `${i + 1}`, st: i + 1 }))
  const asl = Object.fromEntries(
    Array.from({ length: areas }, (_, i) => [i + 1, { ai: { name: `烟雨江南${i + 1}区` }, sl }]),
  )
  gameData.loginInfo.resetData()
  gameData.loginInfo.parseServerList({ asl, ls }, true)
}

specimen('StartLoginView', 'login', () => {
  fillList(1, [])
  open(new StartLoginView(new StartController()))
})

const roles = [7, 4, 1].map((sid) => ({ aid: 2, sid, nick_name: '独孤青锋剑', lv: 100 * sid }))
for (const [name, areas, ls] of [
  ['without roles', 2, []],
  ['roles', 12, roles],
] as const) {
  specimen('StartServerChooseView', name, () => {
    fillList(areas, [...ls])
    open(new StartServerChooseView(new StartController()))
  })
}

for (const [name, queuePosition] of [
  ['short', 9],
  ['long', 80_000],
  ['full', 200_000],
] as const) {
  specimen('LoginQueuingPanel', name, () => {
    Object.assign(gameData, { queuePosition, queueWaiting: queuePosition, queueRate: 1 })
    open(new LoginQueuingPanel(new StartController()))
  })
}

specimen('LoginNoticePanel', 'notice', () => {
  const panel = new LoginNoticePanel()
  panel.showNotice(true)
  return panel
})
specimen('CreateRolePanel', 'new role', () => open(new CreateRolePanel(new StartController())))
