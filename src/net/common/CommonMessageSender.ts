import { app, gameData } from '../../core/app'
import type { ByteArray } from '../../core/ByteArray'
import { say } from '../../core/say'
import { MS } from '../../core/utils/times'
import { ALERTTYPE } from '../../data/types/AlertType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PlayerProgress } from '../../platform/host/GameScene'
import { platform } from '../../platform/Platform'
import { handleSceneActivityAnswers, sceneActivityRequests } from '../activity/sceneActivitySender'
import { chatRequests, handleChatAnswers } from '../chat/chatSender'
import { dailyRequests, handleDailyAnswers } from '../daily/dailySender'
import { handleLookAnswers, lookRequests } from '../look/lookSender'
import { withRequests } from '../withRequests'
import { handleWorldAnswers, worldRequests } from '../world/worldSender'
import {
  ClientErrorRequest,
  EnterGameAnswer,
  HeartbeatAnswer,
  HeartbeatRequest,
  LoginRequest,
  LogoutAnswer,
  LogoutRequest,
  RoleCreateAnswer,
  RoleCreateRequest,
  RoleIdRequest,
  RoleListAnswer,
  RoleSelectRequest,
  ServerTimeAnswer,
} from './commonMessages'

const TICKS_BETWEEN_CHECKS = 11
/** Milliseconds. */
const HEARTBEAT_INTERVAL = 10_000
/** One more unanswered heartbeat closes the connection. */
const MAX_UNANSWERED = 3

/** Logs in, selects a role, enters the game and keeps the connection alive. */
export class CommonMessageSender extends withRequests({
  ...chatRequests,
  ...lookRequests,
  ...worldRequests,
  ...dailyRequests,
  ...sceneActivityRequests,
}) {
  private lastHeartbeatTime = Number.NEGATIVE_INFINITY
  private heartbeatFrameCount = 0
  private unansweredHeartbeats = 0
  /** When the heartbeats without an answer were sent. The server answers in this order. */
  private readonly heartbeatTimes: number[] = []
  /** The server has handled all requests that were sent before this time. */
  handledUntil = Number.NEGATIVE_INFINITY
  private hadSendError = false

  add() {
    const { messageManager } = app
    handleChatAnswers()
    handleLookAnswers()
    handleWorldAnswers()
    handleDailyAnswers()
    handleSceneActivityAnswers()
    const checkVersion = (payload: ByteArray) => this.checkVersion(payload.readShort())
    messageManager.handle(RoleListAnswer, ({ roles }) => gameData.loginInfo.setRoleList(roles), checkVersion)
    messageManager.handle(EnterGameAnswer, (answer) => this.enterGame(answer), checkVersion)
    messageManager.handle(RoleCreateAnswer, (answer) => this.onRoleCreated(answer))
    messageManager.handle(HeartbeatAnswer, () => {
      this.unansweredHeartbeats = 0
      this.handledUntil = this.heartbeatTimes.shift() ?? this.handledUntil
    })
    messageManager.handle(LogoutAnswer, ({ reason }) => {
      gameData.logoutReason = reason
    })
    messageManager.handle(ServerTimeAnswer, ({ time, timeZone }) => {
      gameData.serverTime.setTimeZone(timeZone)
      gameData.serverTime.setServerTime(time)
    })
  }

  // Login and roles

  sendLogin(roleId = 0) {
    const { serverId, time, isImei, orderMode, account, sign, agentId } = gameData.loginInfo
    const login = { serverId, time, cm: 0, roleId, isImei, orderMode, account, sign, agentId }
    app.messageManager.request(LoginRequest, login)
    this.startHeartbeat()
  }
  sendCreateRole(serverId: number, nickName: string, career: number) {
    const device = { deviceName: app.sdk.getDeviceName(), macAddress: app.sdk.getMacAddress() }
    app.messageManager.request(RoleCreateRequest, { career, serverId, nickName, ...device })
  }
  sendSelectRole(roleId: number) {
    app.messageManager.request(RoleSelectRequest, { roleId })
  }

  /** Some answers begin with the server's protocol version. If it differs, the rest cannot be read. */
  private checkVersion(serverWeek: number) {
    this.unansweredHeartbeats = 0
    const isSame = serverWeek === gameData.weekVersion
    if (!isSame) this.askForRestart(serverWeek)
    return isSame
  }
  private askForRestart(serverWeek: number) {
    app.statusOverlays.endLoginWaiting('loginServer')
    // Reconnecting would not help.
    app.messageManager.setIgnoreClose(true)
    app.messageManager.close()
    const text = `游戏版本有更新，请重启游戏(C:${gameData.weekVersion}-S:${serverWeek})`
    const okHandler = () => app.restartChecker.restart()
    gameData.getAlert().show(ALERTTYPE.notice, text, { okHandler, changeSceneClose: false })
  }

  private onRoleCreated({ success, text, roleId }: RoleCreateAnswer) {
    app.statusOverlays.endLoginWaiting('createRole')
    if (!success) return say(text)
    // Block the screen until the game starts, so that the player does not create the role twice.
    app.statusOverlays.showLoginWaiting('loginServer')
    gameData.createRole = true
    app.scene.stat(PlayerProgress.hasMadeRole)
    this.sendSelectRole(roleId)
  }

  private enterGame(answer: EnterGameAnswer) {
    gameData.serverOpenTime = answer.serverOpenTime
    gameData.serverTime.setTimeZone(answer.timeZone)
    const player = this.takeRole(answer)
    app.createMainPopTester()
    gameData.loginInfo.enterGame()
    app.moduleManager.openModule(MODULETYPE.sceneModule)
    player.createTime = answer.createTime * MS.second
    player.levelUpTime = answer.levelUpTime * MS.second
    player.notifySelfInfoUpdate()
    app.selfDataMessageSender.sendPlayerDataRequest()
    player.refreshShortAccount()
    this.reportEntering()
    app.sheetPreloader.startPreload()
    if (gameData.createRole) {
      gameData.createRole = false
      app.sdk.createRole()
    }
    gameData.setConnectTime()
  }

  /** Updates the player object, which stays the same for every login. */
  private takeRole({ roleId, player: record }: EnterGameAnswer) {
    gameData.welcomeRole(roleId)
    const player = gameData.selfPlayerInfo
    player.resetFigureInfo()
    player.roleId = roleId
    app.dataParser.parseSelfPlayer(player, record)
    return player
  }

  private reportEntering() {
    app.sdk.setPlayerInfo()
    app.sdk.enterGameServer()
    gameData.loginInfo.reportLastServer()
    app.scene.stat(PlayerProgress.hasEntered)
  }

  // Heartbeat

  /** Sends the first heartbeat at the next check. */
  startHeartbeat() {
    this.lastHeartbeatTime = Number.NEGATIVE_INFINITY
    this.unansweredHeartbeats = 0
    this.heartbeatTimes.length = 0
    app.ticker.addFrameCallback(this.heartbeatTick, this)
  }
  private heartbeatTick() {
    if (++this.heartbeatFrameCount < TICKS_BETWEEN_CHECKS) return
    this.heartbeatFrameCount = 0
    const isDue = platform.clock.elapsed() - this.lastHeartbeatTime > HEARTBEAT_INTERVAL
    if (!app.messageManager.isConnected || !isDue) return
    this.sendHeartbeat()
    if (this.unansweredHeartbeats > MAX_UNANSWERED) app.messageManager.close()
  }
  get isHeartbeatAnswered() {
    return this.unansweredHeartbeats === 0
  }
  sendHeartbeat() {
    this.lastHeartbeatTime = platform.clock.elapsed()
    this.unansweredHeartbeats++
    this.askWhenHandled()
  }
  /** Updates `handledUntil` as soon as the server has handled all requests so far. */
  askWhenHandled() {
    this.heartbeatTimes.push(platform.clock.elapsed())
    app.messageManager.request(HeartbeatRequest, {})
  }

  // Trouble

  /** Reports an error to the server, but only the first one until the client restarts. */
  sendError(error: string) {
    if (this.hadSendError) return
    this.hadSendError = true
    app.messageManager.request(ClientErrorRequest, { error })
  }

  // Part of the agreed interface, not called yet

  sendRoleId(roleId: number) {
    app.messageManager.request(RoleIdRequest, { roleId })
  }
  sendLogout() {
    app.messageManager.request(LogoutRequest, {})
  }
}
