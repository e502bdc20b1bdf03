import { app, gameData } from '../core/app'
import { say } from '../core/say'
import type { ServerItemInfo } from '../data/login/ServerItemInfo'
import { ServerState } from '../data/login/ServerState'
import { ALERTTYPE } from '../data/types/AlertType'
import { COLORTYPE } from '../data/types/ColorType'
import { PlayerProgress } from '../platform/host/GameScene'
import { platform } from '../platform/Platform'
import { onPress } from '../ui/display/onPress'
import { InputLabelController } from '../ui/inputs/InputLabelController'
import { BasePanel } from '../ui/panels/BasePanel'
import { LoginNoticePanel } from './LoginNoticePanel'
import { LoginScenery } from './LoginScenery'
import type { StartController } from './StartController'
import type { loginView } from './StartLoginView.layout'

const MUSIC = 1006
const ACCOUNT_AREA = { x: 25, y: 27, width: 340, height: 30 }
/** Seconds between the logo and the operator's login page. */
const LOGIN_DELAY = 0.8
/** Ticks between two requests whether a closed server has opened. */
const POLL_TICKS = 3600
/** Ticks in which the logo fades in. */
const LOGO_TICKS = 20
/** There are this many accounts for guests. */
const GUESTS = 10 ** 8

/** The login view, with the account, the server and the button to enter the game. */
export class StartLoginView extends BasePanel<typeof loginView> {
  override isHideBack = true
  private readonly contentPanel = this.getChildByName('contentPanel')
  private readonly logo = this.getChildByName('logoIconBg')
  private readonly accountInput = this.keep(
    new InputLabelController(this.getChildByName('nameLabelBg'), ACCOUNT_AREA, {
      maxLength: 12,
      color: COLORTYPE.white,
      placeHolder: app.languagePack.getText('start.loginTips1'),
    }),
  )
  private readonly scenery = this.keep(
    new LoginScenery(
      {
        back: this.getChildByName('scrollNode'),
        front: this.getChildByName('effectLayer'),
        strip: [this.getChildByName('scrollBg1'), this.getChildByName('scrollBg2')],
      },
      { onShown: () => app.scene.clearUpdateView(), onOpened: () => this.showContentPanel() },
    ),
  )
  private readonly notice: LoginNoticePanel
  private selectedServer: ServerItemInfo | undefined
  /** The account and the server that the view has filled in. The player may change both. */
  private proposal: { account: string; server: ServerItemInfo | undefined } = { account: '', server: undefined }
  private versionInfoIndex = 0
  private logoTicks = 0
  private loginDelayTicks = 0
  private maintenanceTicks = 0

  constructor(private readonly controller: StartController) {
    super('loginView.ExportJson')
    this.fitScreen()
    this.contentPanel.setVisible(false)
    this.getChildByName('tipsLabel').setString(app.languagePack.getText('start.loginTips4'))
    this.showNextVersionInfo()

    // Files load in the order of the requests, so start with the scenery.
    this.scenery.start()
    this.logo.loadOutPic('loginView/ui_gameLogoBg.png')
    this.notice = this.keep(new LoginNoticePanel())
    app.layerManager.panelLayer.addChild(this.notice, 99)
    controller.loadDescriptOnly()
    this.initView()
    this.listenToEvents()
    this.refreshSelectedServer()
    if (gameData.gameConfig.isWin) this.openShaderTest()
  }

  /** Loaded separately, because only developers need it. */
  private async openShaderTest() {
    const { TestController } = await import('./effects/TestController')
    if (!this.released) new TestController(this)
  }

  /** The view is in the middle of the screen, but some of its parts stay at the screen's edges. */
  private fitScreen() {
    const { screenWidth, screenHeight } = gameData
    const [left, bottom] = [(this.width - screenWidth) / 2, (this.height - screenHeight) / 2]
    for (const name of ['scrollNode', 'effectLayer'] as const) this.getChildByName(name).setPosition(left, bottom)
    this.contentPanel.setPositionY(bottom)
    this.getChildByName('noticeIcon').setPosition(left + screenWidth - 65, screenHeight - 80)
    this.getChildByName('versionLabel').setPosition(left + 24, bottom + screenHeight - 20)
    for (const name of ['tipsBg', 'tipsLabel'] as const) this.getChildByName(name).setPositionY(bottom + 23)
  }

  private listenToEvents() {
    const taps = {
      enterBtn: () => this.enter(),
      serverLabelBg: () => {
        // The player sees the roles of this account there, and decides.
        this.proposal.account = this.getAccountText()
        this.controller.openServerChooser()
      },
      versionLabel: () => this.showNextVersionInfo(),
      noticeIcon: () => this.notice.showNotice(true),
    }
    for (const [name, tap] of Object.entries(taps)) onPress(this.getChildByName(name as keyof typeof taps), tap)
    this.listen(app.eventBus, gameData.eventTypes.login_serverUpdate, this.refreshSelectedServer)
  }

  // Opening

  private showContentPanel() {
    this.contentPanel.setVisible(true)
    app.preloadManager.whenIdle(() => {
      if (!this.released) app.soundManager.playMusic(MUSIC, true)
    })
    this.logo.setOpacity(0)
    this.everyFrame(this.logoTick)
    // Load the tables while the player looks around, so that there is no wait later.
    this.controller.loadAllTables()
    if (this.hasOperatorLogin) this.startLoginDelay()
  }
  private logoTick() {
    const shown = ++this.logoTicks / LOGO_TICKS
    this.logo.setOpacity(255 * shown)
    this.logo.setScale(1 + 0.08 * (1 - shown) ** 2)
    if (shown >= 1) app.ticker.removeFrameCallback(this.logoTick, this)
  }

  // Account

  private get hasOperatorLogin() {
    return !gameData.gameConfig.isNoSdkOrTestSdk()
  }

  /** Also called when the player returns to the view. */
  initView() {
    const isTyped = !this.hasOperatorLogin
    this.getChildByName('nameLabelBg').setVisible(isTyped)
    if (isTyped) this.askForServers()
    else this.forgetAccount()
    app.sdk.startLock()
  }

  /** Clears the account and asks the operator for it again. The first time, this waits until the view has opened. */
  private forgetAccount() {
    gameData.loginInfo.resetData()
    if (this.contentPanel.visible) this.startLoginDelay()
  }

  private askForServers() {
    const saved = app.sdk.getSavedLoginName()
    if (saved) this.accountInput.setString(saved)
    this.controller.doPostURL(() => {
      if (this.released) return
      const { loginInfo } = gameData
      const last = app.sdk.getSavedLastServer().map(Number)
      const [areaId = 0, serverId = 0] = last.length === 2 ? last : []
      // The player may have chosen a server already.
      const server = loginInfo.selectedServer ?? loginInfo.getInfo(areaId, serverId)
      if (server) loginInfo.setSelectedServer(server)
      this.proposal = { account: saved, server }
    }, saved)
  }

  /** Enters with another account than the proposed one, on the server that it has played on last. */
  private followAccount(account: string) {
    this.controller.askForServers(account, () => {
      const { loginInfo } = gameData
      const last = loginInfo.lastLoginList.length ? loginInfo.getDefaultServer() : undefined
      if (last) loginInfo.setSelectedServer(last)
      this.proposal = { account, server: loginInfo.selectedServer }
      this.enter()
    })
  }

  /** Invents an account for a player who has typed none, because everybody with the same account shares its roles. */
  private nameGuest() {
    if (this.hasOperatorLogin || this.getAccountText()) return
    this.proposal.account = `游客${Math.floor(platform.random() * GUESTS)}`
    this.accountInput.setString(this.proposal.account)
  }
  getAccountText() {
    return this.hasOperatorLogin ? gameData.loginInfo.account : this.accountInput.getString().trim()
  }

  /** Restarts the delay if it is already running. */
  private startLoginDelay() {
    this.loginDelayTicks = LOGIN_DELAY * app.ticker.framesPerSecond
    this.everyFrame(this.loginDelayTick)
  }
  private loginDelayTick(_seconds: number, frames: number) {
    this.loginDelayTicks -= frames
    if (this.loginDelayTicks >= 0) return
    app.ticker.removeFrameCallback(this.loginDelayTick, this)
    this.controller.sdkLogin()
  }

  // Server

  refreshSelectedServer() {
    const server = gameData.loginInfo.getSelectedServer()
    if (server) this.showServer(server)
  }

  private showServer(server: ServerItemInfo) {
    this.selectedServer = server
    this.controller.loadIconBySeverState(server, this.getChildByName('serverStateImg'))
    this.getChildByName('serverLabel').setString(server.name)
    if (!this.hasOperatorLogin) return
    app.scene.stat(PlayerProgress.seesServers)
    this.everyFrame(this.maintenanceTick)
  }

  private maintenanceTick(_seconds: number, frames: number) {
    if (this.selectedServer?.state !== ServerState.maintenance) {
      app.ticker.removeFrameCallback(this.maintenanceTick, this)
      return
    }
    this.maintenanceTicks += frames
    if (this.maintenanceTicks < POLL_TICKS) return
    this.maintenanceTicks = 0
    this.controller.checkServerState()
  }

  private enter() {
    this.controller.loadAllTables()
    if (this.hasOperatorLogin && !gameData.loginInfo.accountLoggedIn) return this.startLoginDelay()
    this.nameGuest()
    const server = gameData.loginInfo.getSelectedServer()
    const account = this.getAccountText()
    const isProposed = server !== undefined && server === this.proposal.server
    if (isProposed && account !== this.proposal.account) return this.followAccount(account)
    if (server && server.state !== ServerState.maintenance) return this.controller.enterServer(server, account)
    if (server?.msg) gameData.getAlert().show(ALERTTYPE.notice, server.msg)
    else say(server ? '服务器正在维护，请稍等' : '请选择服务器')
    // The server may have opened since the list arrived. With an operator login, `maintenanceTick` checks this
    // regularly.
    if (!server || !this.hasOperatorLogin) this.controller.doPostURL(() => {}, account)
  }

  // Version

  /** Shows further information about this client with each tap. */
  private showNextVersionInfo() {
    const { gameConfig, loginInfo, expansionPackList } = gameData
    const { bigVersion, sdkId, resVersion, agentId, verUrl, loginUrl } = gameConfig
    const texts = [
      app.languagePack.getText('start.loginTips9', bigVersion),
      `build:${platform.shell.getBuild()},sdkid:${sdkId},res:${resVersion},agentId:${agentId}`,
      `account:${loginInfo.account}`,
      `verUrl:${verUrl}`,
      `loginUrl:${loginUrl}`,
      `pluslist:${expansionPackList?.join(',') || '[]'}`,
    ]
    this.getChildByName('versionLabel').setString(texts[this.versionInfoIndex] ?? '')
    this.versionInfoIndex = (this.versionInfoIndex + 1) % texts.length
  }
}
