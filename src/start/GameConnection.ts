import { after } from '../core/after'
import { app, gameData } from '../core/app'
import { errorText, print } from '../core/log'
import { MS } from '../core/utils/times'
import { ALERTTYPE } from '../data/types/AlertType'
import { MODULETYPE } from '../data/types/ModuleType'
import { LogoutReason } from '../net/common/commonMessages'
import { platform } from '../platform/Platform'
import type { AlertPanel } from '../ui/dialogs/AlertPanel'
import type { GameFiles } from './GameFiles'

/** Maximum seconds for a step. Equals the time for which the player sees that the game is waiting. */
const LONGEST_STEP = 10
/** In seconds. Longer frames count as this, because pages in the background stand still. */
const LONGEST_FRAME = 0.1
const AUTOMATIC_RECONNECTS = 3
/** Seconds until the client reconnects automatically. */
const RECONNECT_DELAY = 10
/**
 * Milliseconds. If the server does not answer within this time after a change of the network or a stay in the
 * background, the connection is lost.
 */
const LONGEST_SILENCE = 5 * MS.second

const UNSTABLE = '您的网络不稳定，请重新连接服务器'
const logoutTexts: Readonly<Record<number, string>> = {
  [LogoutReason.elsewhere]: '您的账号已在其他地方登录！',
  [LogoutReason.suspicious]: '您的账号存在异常，请联系客服！',
}

/**
 * Progress of the login on the game server. A connection takes each step only once, even if an answer arrives twice.
 */
type Step = 'offline' | 'connecting' | 'connected' | 'login' | 'roles' | 'entering'

const isOnline = () => platform.shell.getNetworkState() > 0

/** The connection to the selected server. Logs in, and reconnects after a lost connection. */
export class GameConnection {
  private step: Step = 'offline'
  /** Seconds since the step began. */
  private waited = 0
  /** Asks the player whether to reconnect. May answer itself after some time. */
  private question: AlertPanel | undefined
  /** Whether the network has changed or the player has returned to the page within the last seconds. */
  private isInDoubt = false
  private cancelCheck = () => {}

  constructor(private readonly gameFiles: GameFiles) {
    platform.shell.watchNetwork(() => this.checkNetwork())
    // Phones cut the connections of hidden pages, often without closing them.
    platform.shell.watchBackground((isHidden) => {
      if (!isHidden) this.checkNetwork()
    })
  }

  /** Closes an earlier connection. */
  connectSocket() {
    const { serverName, ip, port } = gameData.loginInfo
    app.messageManager.setCallbacks(this.onConnected, this.onDisconnected, this.onConnectFailed, this)
    print('连接服务器:', serverName, ip, port)
    this.isInDoubt = false
    this.enter('connecting')
    // The server may have been updated together with the client, and expect the new one.
    void app.restartChecker.restartIfOutdated()
    try {
      app.messageManager.connectServer(ip, port)
    } catch (error) {
      this.leave()
      gameData.getAlert().show(ALERTTYPE.notice, `连接服务器出错:${errorText(error)}`)
    }
  }

  /** Logs in once the client has the files to read the server's answers. */
  tryGameLogin() {
    if (!this.gameFiles.areLoaded || !this.advance('connected', 'login')) return
    app.resetGameState()
    this.showWaiting()
    app.commonMessageSender.sendLogin()
  }

  /**
   * Moves on to the next step. Returns false if the client is not at the first of the two steps, because the connection
   * was lost or has already moved on.
   */
  advance(from: Step, to: Step) {
    if (this.step !== from || !app.messageManager.isConnected) return false
    this.enter(to)
    return true
  }

  // Timeout. A step that never ends counts as a lost connection

  private enter(step: Step) {
    this.step = step
    this.waited = 0
    app.ticker.addFrameCallback(this.waitTick, this)
    this.showWaiting()
  }
  private showWaiting() {
    // End the old one first, so that it is shown as long as the step may last.
    app.statusOverlays.endLoginWaiting('loginServer')
    app.statusOverlays.showLoginWaiting('loginServer')
  }
  private waitTick(seconds: number) {
    this.waited += Math.min(seconds, LONGEST_FRAME)
    if (this.waited < LONGEST_STEP) return
    // The server has done its part. Either the client's own files are still loading, or the player is asked about them.
    if (this.step === 'connected') return this.gameFiles.areLoading ? this.enter('connected') : this.rest()
    print('服务器没有回应')
    app.ticker.removeFrameCallback(this.waitTick, this)
    app.messageManager.close()
  }

  /** Called after a successful login. The player takes the next step. */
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
    // There will be no answer any more.
    app.statusOverlays.endLoginWaiting('createRole')
  }
  /** Called when the player is back at the login view, which needs no connection. */
  close() {
    this.question?.dispose()
    gameData.reconnectTime = 0
    // The next login may be another account.
    gameData.createRole = false
    this.leave()
    app.messageManager.close()
  }

  // Events of the socket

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
    if (!gameData.loggingOut) return this.isCutOff ? this.closeConfirm() : this.showConnectError()
    app.moduleManager.openModule(MODULETYPE.startModule)
    gameData.loggingOut = false
  }

  // Lost connections

  /**
   * Another network often cuts the connection without closing it. If the server does not answer, the client reconnects
   * without a question, because the new network is ready. A device that has gone offline only reconnects when it is
   * online again. Steps of the login have their own timeout.
   */
  private checkNetwork() {
    if (this.question?.released === false && isOnline() && gameData.logoutReconnect()) {
      this.question.dispose()
      return this.closeConfirm()
    }
    if (this.step !== 'entering') return
    const askedAt = platform.clock.elapsed()
    this.isInDoubt = true
    app.commonMessageSender.sendHeartbeat()
    this.cancelCheck()
    this.cancelCheck = after(LONGEST_SILENCE, () => {
      if (this.step !== 'entering' || app.messageManager.connectedAt > askedAt) return
      // Other messages may have been on their way already.
      if (app.commonMessageSender.isHeartbeatAnswered) this.isInDoubt = false
      else app.messageManager.close()
    })
  }
  /** Whether a closed connection has not survived a change of the network or a stay in the background. */
  private get isCutOff() {
    return this.isInDoubt && !app.commonMessageSender.isHeartbeatAnswered && isOnline() && gameData.logoutReconnect()
  }

  /**
   * Reconnects automatically a few times, unless the server's reason speaks against it. After that, the player decides,
   * and can also go back to choose another server.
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
    // The question has no close button, because closing it would leave the player with a dead screen.
    alert.getChildByName('closeBtn').setVisible(false)
  }

  /** Looks for a newer client first if a day has passed or the server says so. */
  private closeConfirm() {
    const isOld = gameData.connectTime > 0 && gameData.getConnectIsOutsideDay()
    if (!isOld && !gameData.logoutRestart()) return this.connectSocket()
    app.statusOverlays.showLoginWaiting('loginServer')
    app.restartChecker.startRestartCheck()
  }
}
