import { gameData } from '../core/app'
import type { ServerItemInfo } from '../data/login/ServerItemInfo'
import type { NxNode } from '../ui/display/NxNode'
import { onPress } from '../ui/display/onPress'
import { BasePanel } from '../ui/panels/BasePanel'
import type { StartController } from './StartController'
import { StartServerAreaBtn } from './StartServerAreaBtn'
import type { startServerChooseView } from './StartServerChooseView.layout'
import { StartServerItem } from './StartServerItem'
import { StartServerRoleItem } from './StartServerRoleItem'

const MAX_RECOMMENDED = 6
const COLUMNS = 2
const CELL = { width: 290, height: 76 }

/** Height of the strip above the list, including its line. */
const LAST_LOGIN_HEIGHT = 72

type Cells = readonly (() => NxNode)[]

/** The window in which the player chooses a server. */
export class StartServerChooseView extends BasePanel<typeof startServerChooseView> {
  private readonly serverList = this.getChildByName('serverItemScrollView__1')
  /** Tabs with the content of their lists. */
  private readonly tabs = new Map<StartServerAreaBtn, () => Cells>()
  private selected: StartServerAreaBtn | undefined
  private cells: Cells = []

  constructor(private readonly controller: StartController) {
    super('startServerChooseView.ExportJson')
    const { areaList } = gameData.loginInfo
    onPress(this.getChildByName('backBtn'), () => controller.hideServerChooser())
    this.serverList.setCallbacks(
      (index) => this.cells[index]?.(),
      (index) => index,
      this,
    )
    this.showLastLogin()
    this.addTab('已有角色', () => this.roleCells())
    this.addTab('推荐服务器', () => this.serverCells(gameData.loginInfo.getRecommendServers(MAX_RECOMMENDED)))
    for (const area of areaList) this.addTab(area.name, () => this.serverCells(area.serverList))
    const [first] = this.tabs.keys()
    if (first) this.select(first)
  }

  private addTab(title: string, cells: () => Cells) {
    const tab = new StartServerAreaBtn(title, (button) => this.select(button))
    this.tabs.set(tab, cells)
    this.getChildByName('btnListView').pushItem(tab)
  }

  /** Shows the server and role of the last login. */
  private showLastLogin() {
    const [last] = gameData.loginInfo.lastLoginList
    const server = gameData.loginInfo.getDefaultServer()
    for (const name of [
      'lastBg',
      'lastLabel',
      'lastRoleName',
      'lastRoleLevel',
      'lastServerName',
      'lastServerStateIcon',
    ] as const) {
      this.getChildByName(name).setVisible(last !== undefined)
    }
    if (!last) return this.serverList.setPositionY(this.serverList.y + LAST_LOGIN_HEIGHT)
    this.getChildByName('lastRoleName').setString(last.roleName)
    this.getChildByName('lastRoleLevel').setString(`${last.level}级`)
    this.getChildByName('lastServerName').setString(server?.name ?? '')
    if (!server) return
    this.controller.loadIconBySeverState(server, this.getChildByName('lastServerStateIcon'))
    onPress(this.getChildByName('lastBg'), () => this.choose(server))
  }

  /** The first tab contains the account's roles. */
  private select(tab: StartServerAreaBtn) {
    if (tab === this.selected) return
    const [ofRoles] = this.tabs.keys()
    this.selected?.setSelected(false)
    tab.setSelected(true)
    this.selected = tab
    this.cells = this.tabs.get(tab)?.() ?? []
    this.getChildByName('line').setVisible(tab === ofRoles && this.cells.length > 0)
    this.getChildByName('emptyLabel').setVisible(!this.cells.length)
    this.serverList.clearItems()
    this.serverList.setFormat(COLUMNS, this.cells.length, CELL, 8, 0, true)
  }

  private roleCells(): Cells {
    const { lastLoginList } = gameData.loginInfo
    return lastLoginList.map(
      (role) => () => new StartServerRoleItem(this.controller, role, (item) => this.choose(item)),
    )
  }
  private serverCells(servers: readonly ServerItemInfo[]): Cells {
    return servers.map((server) => () => new StartServerItem(this.controller, server, (item) => this.choose(item)))
  }

  private choose(server: ServerItemInfo | undefined) {
    if (server) gameData.loginInfo.setSelectedServer(server)
    this.controller.hideServerChooser()
  }
}
