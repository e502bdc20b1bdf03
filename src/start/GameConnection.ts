import { app, gameData } from '../core/app'
import { errorText, print } from '../core/log'
import { ALERTTYPE } from '../data/types/AlertType'
import { MODULETYPE } from '../data/types/ModuleType'
import { LogoutReason } from '../net/common/commonMessages'
import type { AlertPanel } from '../ui/dialogs/AlertPanel'
import type { GameFiles } from './GameFiles'

/** Seconds that a step may take; as long as the player is shown that he waits. */
const LONGEST_STEP = 10
/** A page in the background stands still, and so does the patience with the server. */
const LONGEST_FRAME = 0.1
const AUTOMATIC_RECONNECTS = 3
/** Seconds until the client reconnects by itself. */
const RECONNECT_DELAY = 10

const UNSTABLE = '您的网络不稳定，请重新连接服务器'
const logoutTexts: Readonly<Record<number, string>> = {
  [LogoutReason.elsewhere]: '您的账号已在其他地方登录！',
  [LogoutReason.suspicious]: '您的账号存在异常，请联系客服！',
}

/** How far the client is with the game server. Each step is taken once on a connection, whatever arrives twice. */
type Step = 'offline' | 'connecting' | 'connected' | 'login' | 'roles' | 'entering'

/** The connection to the chosen server: the login on it, and what is to be done when it is lost. */
export class GameConnection {
  private step: Step = 'offline'
  /** Seconds since the step began. */
  private waited = 0
  /** Asks the player whether to connect again. It may answer itself. */
  private question: AlertPanel | undefined

  constructor(private readonly gameFiles: GameFiles) {}

  /** An earlier connection is given up. */
  connectSocket() {
    const { serverName, ip, port } = gameData.loginInfo
    app.messageManager.setCallbacks(this.onConnected, this.onDisconnected, this.onConnectFailed, this)
    print('连接服务器:', serverName, ip, port)
    this.enter('connecting')
    try {
      app.messageManager.connectServer(ip, port)
    } catch (error) {
      this.leave()
      gameData.getAlert().show(ALERTTYPE.notice, `连接服务器出错:${errorText(error)}`)
    }
  }

  /** As soon as the client can read what the server will answer. */
  tryGameLogin() {
    if (!this.gameFiles.areLoaded || !this.advance('connected', 'login')) return
    app.resetGameState()
    this.showWaiting()
    app.commonMessageSender.sendLogin()
  }

  /** False when the client is not at the first of the two steps, because it lost the connection or has moved on. */
  advance(from: Step, to: Step) {
    if (this.step !== from || !app.messageManager.isConnected) return false
    this.enter(to)
    return true
  }

  // Patience: a step that never ends is a lost connection

  private enter(step: Step) {
    this.step = step
    this.waited = 0
    app.ticker.addFrameCallback(this.waitTick, this)
    if (step !== 'entering') this.showWaiting()
  }
  private showWaiting() {
    // Anew, so that it lasts as long as the step may.
    app.statusOverlays.endLoginWaiting('loginServer')
    app.statusOverlays.showLoginWaiting('loginServer')
  }
  private waitTick(seconds: number) {
    this.waited += Math.min(seconds, LONGEST_FRAME)
    if (this.waited < LONGEST_STEP) return
    // The server has done its part: the client's own files are still missing, or the player is asked about them.
    if (this.step === 'connected') return this.gameFiles.areLoading ? this.enter('connected') : this.rest()
    print('服务器没有回应')
    app.ticker.removeFrameCallback(this.waitTick, this)
    app.messageManager.close()
  }

  /** The login has succeeded: the next step is the player's. */
  arrive() {
    gameData.reconnectTime = 0
    this.rest()
  }
  private rest() {
    app.ticker.removeFrameCallback(this.waitTick, this)
    app.statusOverlays.endLoginWaiting('loginServer')
  }
  private leave() {
    this.step = 'offline'
    this.rest()
    // No answer comes any more.
    app.statusOverlays.endLoginWaiting('createRole')
  }
  /** The player is back at the login view, where a connection means nothing. */
  close() {
    this.question?.dispose()
    gameData.reconnectTime = 0
    // Whoever enters next is somebody else.
    gameData.createRole = false
    this.leave()
    app.messageManager.close()
  }

  // What the socket tells

  private onConnected() {
    print('连接成功')
    app.messageManager.setIgnoreClose(false)
    gameData.logoutReason = undefined
    this.enter('connected')
    this.tryGameLogin()
  }

  private onConnectFailed() {
    if (this.step === 'offline') return
    print('连接失败')
    this.leave()
    app.messageManager.setIgnoreClose(false)
    this.showConnectError()
  }

  private onDisconnected() {
    if (this.step === 'offline') return
    print('断开连接')
    gameData.stopAfkAndWalk()
    app.eventBus.announce(gameData.eventTypes.global_socketClosed)
    this.leave()
    app.messageManager.setIgnoreClose(false)
    if (!gameData.loggingOut) return this.showConnectError()
    app.moduleManager.openModule(MODULETYPE.startModule)
    gameData.loggingOut = false
  }

  // Lost connections

  /**
   * The client reconnects by itself a few times, unless the server said something that speaks against it. After that the
   * player decides, who may also go back and choose another server.
   */
  private showConnectError() {
    const { logoutReason: reason } = gameData
    const text = reason === undefined ? UNSTABLE : (logoutTexts[reason] ?? `服务器连接断开，请重新连接(${reason})`)
    const isAutomatic = gameData.logoutReconnect() && gameData.reconnectTime < AUTOMATIC_RECONNECTS
    if (isAutomatic) gameData.reconnectTime++
    const alert = gameData.getAlert()
    this.question = alert
    alert.show(isAutomatic ? ALERTTYPE.notice : ALERTTYPE.question, text, {
      okHandler: () => this.closeConfirm(),
      cancelHandler: () => app.eventBus.announce(gameData.eventTypes.login_restart),
      time: isAutomatic ? RECONNECT_DELAY : 0,
      changeSceneClose: false,
    })
    // Without an answer the player would be left with a dead screen.
    alert.getChildByName('closeBtn').setVisible(false)
  }

  /** After a day the client may be out of date, as it is when the server says so. */
  private closeConfirm() {
    const isOld = gameData.connectTime > 0 && gameData.getConnectIsOutsideDay()
    if (!isOld && !gameData.logoutRestart()) return this.connectSocket()
    app.statusOverlays.showLoginWaiting('loginServer')
    app.restartChecker.startRestartCheck()
  }
}
