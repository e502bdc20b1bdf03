import { after } from '../core/after'
import { app, gameData } from '../core/app'
import { say } from '../core/say'
import type { ServerItemInfo } from '../data/login/ServerItemInfo'
import { ALERTTYPE } from '../data/types/AlertType'
import { MODULETYPE } from '../data/types/ModuleType'
import { panelClassType } from '../data/types/PanelClassType'
import type { NxSprite } from '../ui/display/NxSprite'
import { CreateRolePanel, createPictures, type UnfinishedRole } from './CreateRolePanel'
import { fetchPictures } from './fetchPictures'
import { GameConnection } from './GameConnection'
import { GameFiles } from './GameFiles'
import { LoginQueuingPanel } from './LoginQueuingPanel'
import { LOGIN_PICTURE } from './LoginScenery'
import { OperatorService } from './OperatorService'
import { StartBackdrop } from './StartBackdrop'
import { StartFiles } from './StartFiles'
import { StartLoginView } from './StartLoginView'
import { StartServerChooseView } from './StartServerChooseView'
import { serverIcons } from './serverIcons'

const { startLoginView, startServerChooseView, startCreatePanel, loginQueuingPanel } = panelClassType
/** Each panel is created when it is first shown. */
export const startPopups = [
  { panelKey: startLoginView, panelClass: StartLoginView },
  { panelKey: startServerChooseView, panelClass: StartServerChooseView },
  { panelKey: startCreatePanel, panelClass: CreateRolePanel },
  { panelKey: loginQueuingPanel, panelClass: LoginQueuingPanel },
] as const

/**
 * Milliseconds to wait for the pictures of the next step, which then starts without them. Shorter than the longest step
 * of the connection.
 */
const LONGEST_WAIT = 9000

/**
 * Leads the player from the first file to the entered role, and back to the login view. Exists as long as the client.
 */
export class StartController {
  private readonly files = new StartFiles()
  private readonly gameFiles = new GameFiles(() => this.connection.tryGameLogin())
  private readonly connection: GameConnection = new GameConnection(this.gameFiles)
  private readonly operator = new OperatorService()
  private readonly backdrop = new StartBackdrop()
  /** The newest attempt to enter a server. Addresses that arrive for older attempts are ignored. */
  private newestTry: object | undefined
  unfinishedRole: UnfinishedRole | undefined

  start() {
    const { eventTypes, loginInfo } = gameData
    loginInfo.addEventListener(eventTypes.login_roleListUpdate, this.onRoleList, this)
    loginInfo.addEventListener(eventTypes.login_enterGame, this.enterGame, this)
    app.eventBus.addEventListener(eventTypes.login_restart, this.reStartLogin, this)
    this.files.load(() => this.showLoginView())
  }

  // Panels

  /** Shows the login view, which removes the host's own view once it has something to show. */
  showLoginView() {
    this.connection.close()
    // The next login may be another account.
    this.unfinishedRole = undefined
    // The view starts its own music once nothing else is loading.
    if (!this.loginView) app.soundManager.playMusic(0)
    this.loginView?.initView()
    this.loginView?.refreshSelectedServer()
    this.show(startLoginView)
  }
  hideLoginView() {
    app.panelManager.hidePanel(startLoginView)
  }
  private get loginView() {
    return app.panelManager.getPanelByType(startLoginView) as StartLoginView | undefined
  }

  showServerChooser() {
    this.show(startServerChooseView)
  }
  hideServerChooser() {
    app.panelManager.hidePanel(startServerChooseView)
  }
  showCreatePanel() {
    this.show(startCreatePanel)
  }
  hideCreatePanel() {
    app.panelManager.hidePanel(startCreatePanel)
  }
  showQueuePanel() {
    app.statusOverlays.endLoginWaiting('loginServer')
    this.show(loginQueuingPanel)
  }
  hideQueuePanel() {
    app.panelManager.hidePanel(loginQueuingPanel)
  }
  private show(key: (typeof startPopups)[number]['panelKey']) {
    app.panelManager.showPanel(key, this)
  }

  // Tables and operator

  loadAllTables() {
    this.gameFiles.loadAll()
  }
  loadDescriptOnly() {
    this.gameFiles.loadDescriptions()
  }
  sdkLogin() {
    this.operator.sdkLogin()
  }
  doPostURL(arrived: () => void, account: string) {
    const show = () => {
      arrived()
      this.loginView?.refreshSelectedServer()
    }
    this.operator.doPostURL(show, account)
  }
  checkServerState() {
    this.operator.checkServerState()
  }

  // Servers

  openServerChooser() {
    const { loginInfo, gameConfig } = gameData
    const account = this.loginView?.getAccountText() ?? ''
    if (this.operator.hasListOf(account)) return this.showServerChooser()
    if (!gameConfig.isNoSdkOrTestSdk() && !loginInfo.accountLoggedIn) return
    this.askForServers(account, () => {
      if (loginInfo.hasServers()) this.showServerChooser()
      else say('暂无可用的服务器，请稍后再试')
    })
  }
  /** Requests the servers while the player sees that the game is waiting. */
  askForServers(account: string, arrived: () => void) {
    app.statusOverlays.showLoginWaiting('loadServerList')
    this.doPostURL(() => {
      app.statusOverlays.endLoginWaiting('loadServerList')
      arrived()
    }, account)
  }

  loadIconBySeverState({ state }: ServerItemInfo, icon: NxSprite) {
    const frame = serverIcons[state]
    if (frame) icon.setFrame(frame)
  }

  /** `account` is the typed one. It is only used without an operator's login. */
  enterServer(server: ServerItemInfo, account: string) {
    const { loginInfo, gameConfig } = gameData
    this.operator.stopWaitingForLists()
    app.statusOverlays.showLoginWaiting('loginServer')
    if (gameConfig.isNoSdkOrTestSdk()) loginInfo.account = account
    loginInfo.serverId = server.id
    loginInfo.serverName = server.name
    const thisTry = {}
    this.newestTry = thisTry
    server.getIPPort(
      (ip, port) => {
        if (thisTry === this.newestTry) this.goTo(server, ip, port)
      },
      () => {
        if (thisTry === this.newestTry) this.onNoAddress(server, account)
      },
    )
  }

  private goTo(server: ServerItemInfo, ip: string, port: number) {
    const { loginInfo, gameConfig } = gameData
    if (gameConfig.isNoSdkOrTestSdk()) {
      app.sdk.saveLoginName(loginInfo.account)
      app.sdk.saveLastServer(server.getAreaId(), server.id)
    }
    loginInfo.ip = app.sdk.changeHostToIp(ip)
    loginInfo.port = port
    gameData.queueRate = server.queueRate
    gameData.queuePosition = server.queuePosition
    gameData.queueWaiting = server.queueWaiting
    if (server.queuePosition > 0) this.showQueuePanel()
    else this.connectSocket()
  }

  private onNoAddress(server: ServerItemInfo, account: string) {
    app.statusOverlays.endLoginWaiting('loginServer')
    // The server may have moved since the list arrived.
    const okHandler = () => this.askForServers(account, () => this.enterServer(server, account))
    gameData
      .getAlert()
      .show(ALERTTYPE.question, `无法连接${server.name}，是否重试？`, { okHandler, changeSceneClose: false })
  }

  connectSocket() {
    // The login view disappears as soon as the server answers.
    if (this.loginView) this.backdrop.show(LOGIN_PICTURE)
    this.connection.connectSocket()
  }

  // Roles

  /** Loads the pictures of the next step first, so that it appears complete. */
  private onRoleList() {
    if (!this.connection.advance('login', 'roles')) return
    const showRoles = () => this.onRolesReady()
    after(LONGEST_WAIT, showRoles)
    if (gameData.loginInfo.roleList.length) this.backdrop.show('roleSelectBg.png', showRoles)
    else this.backdrop.show('roleCreateBg.png', () => fetchPictures(createPictures, showRoles))
  }

  /** Enters with the first role of the list, because players cannot choose a role. */
  private onRolesReady() {
    if (!this.connection.advance('roles', 'entering')) return
    app.layerManager.closeAllPanels()
    app.eventBus.announce(gameData.eventTypes.global_roleListShow)
    const [role] = gameData.loginInfo.roleList
    if (role) {
      app.commonMessageSender.sendSelectRole(role.roleId)
      app.sdk.regNotify(role.roleId)
    } else {
      this.connection.arrive()
      this.showCreatePanel()
    }
  }

  private enterGame() {
    this.connection.arrive()
    this.backdrop.hide()
    this.hideLoginView()
    this.hideServerChooser()
    this.hideCreatePanel()
  }

  /** Called after a logout, or when the player gives up reconnecting. */
  private reStartLogin() {
    // Otherwise the lost game would continue behind the login view.
    if (!this.loginView) app.resetGameState()
    gameData.loginInfo.resetData()
    app.moduleManager.openModule(MODULETYPE.startModule)
    gameData.loggingOut = false
  }
}
