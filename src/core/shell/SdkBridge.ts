import type { Product } from '../../data/tables/PayTemplateList'
import { platform } from '../../platform/Platform'
import { type PageAnswer, PageResult, type PlayerReport } from '../../platform/Shell'
import { app, gameData } from '../app'
import { strSplitToArrays } from '../utils/splitText'
import { MS } from '../utils/times'
import { makeBillUrl, makePayOrder } from './payment'

const LOGIN_NAME = 'SAVELOGINNAME'
const LAST_SERVER = 'SAVELASTSERVER'

/** Connects the client to the operator's shell: login, payment, reports, voice and the device. */
export class SdkBridge {
  // Device

  readKV(key: string) {
    return platform.store.readKV(key)
  }
  writeKV(key: string, value: string) {
    platform.store.writeKV(key, value)
  }
  getDeviceName() {
    return platform.shell.getDeviceName()
  }
  getMacAddress() {
    return platform.shell.getMacAddress()
  }
  /** In percent. −1 = unknown. */
  getBattery() {
    return platform.shell.getBattery()
  }
  /** 1 = charging. */
  isCharging() {
    return platform.shell.isCharging()
  }
  /** 0 = offline, 1 = other, 2 = Wi-Fi, 3 = mobile data. */
  getNetworkState() {
    return platform.shell.getNetworkState()
  }
  setClipBoard(text: string) {
    platform.shell.setClipBoard(text)
  }
  startLock() {
    platform.shell.startLock()
  }
  changeHostToIp(host: string) {
    return platform.shell.changeHostToIp(host)
  }
  regNotify(roleId: number) {
    platform.shell.regNotify(roleId)
  }
  /** Returns false if the file could not be removed. */
  removeFileIfExists(path: string) {
    try {
      platform.files.remove(path)
      return true
    } catch {
      return false
    }
  }
  isSupportKeyboard() {
    return platform.shell.isSupportKeyboard()
  }
  showKeyboard(text: string, confirmed: (text: string) => void) {
    platform.shell.showKeyboard(text, confirmed)
  }
  hideKeyBoard() {
    platform.shell.hideKeyBoard()
  }

  // Login

  /** Calls back once, with percent-encoded "key=value&key=value". */
  showSdkLoginPage(answered: (success: boolean, values: string) => void) {
    platform.shell.showLoginPage(gameData.gameConfig.loginPageUrl, (result, values) =>
      answered(result === PageResult.done, values),
    )
  }
  getLoginScriptName() {
    return platform.shell.getLoginScriptName()
  }
  enterSnsCenter() {
    platform.shell.enterSnsCenter()
  }
  saveLoginName(name: string) {
    this.writeKV(LOGIN_NAME, name)
  }
  getSavedLoginName() {
    return this.readKV(LOGIN_NAME)
  }
  saveLastServer(areaId: number, serverId: number) {
    this.writeKV(LAST_SERVER, `${areaId},${serverId}`)
  }
  /** The ids of the area and the server. Returns [''] if none was saved. */
  getSavedLastServer() {
    return this.readKV(LAST_SERVER).split(',')
  }

  /** Returns to the login view. If there is an open connection, closing it leads there. */
  logout() {
    const leave = () => {
      if (!app.messageManager.isConnected) return app.eventBus.announce(gameData.eventTypes.login_restart)
      app.resetGameState()
      gameData.loggingOut = true
      app.messageManager.close()
    }
    if (gameData.gameConfig.isNoSdkOrTestSdk()) leave()
    else platform.shell.logout(leave)
  }

  // Reports to the operator

  /** Called before the player has a role, so the account comes from the login. */
  setSdkAccessToken() {
    const shortAccount = gameData.loginInfo.getShortAccount()
    platform.shell.setPlayerInfo({ ...reportPlayer(), shortAccount })
    platform.shell.setAccessToken(shortAccount, gameData.loginInfo.accessToken ?? '')
  }
  setPlayerInfo() {
    platform.shell.setPlayerInfo(reportPlayer())
  }
  enterGameServer() {
    platform.shell.enterGameServer(reportPlayer())
  }
  createRole() {
    platform.shell.createRole(reportPlayer())
  }
  reportLevelChange() {
    platform.shell.reportLevelChange(reportPlayer().level)
  }

  // Payment

  /** Reports only how the payment page ended. What was bought comes from the game server. */
  pay(product: Product, answered: PageAnswer) {
    if (gameData.gameConfig.isNoSdkOrTestSdk()) return
    const time = Math.floor(gameData.serverTime.getServerTime())
    const order = makePayOrder(product, time)
    platform.shell.showPayPage(order, answered)
    // This only informs the operator's statistics, so a lost request does not matter.
    platform.request(makeBillUrl(order, product.payType, time)).catch(() => {})
  }
  popIndulgingView() {
    platform.shell.popIndulgingView((state) => {
      gameData.indulgingState = state
    })
  }

  // Voice

  /** Records a voice message and transcribes it. */
  startFanyiVoice(file: string) {
    platform.shell.voice.record(file, true)
  }
  /** Passes on the transcript, percent-encoded, or "false" if there is no recording. */
  stopFanyiVoice(callback: (text: string) => void) {
    platform.shell.voice.stop((text) => callback(text === undefined ? 'false' : encodeURIComponent(text)))
  }
  /** Uploads a voice message with additional form fields: "key,value|key,value". */
  uploadFile(file: string, ended: (success: boolean, answer: string) => void, fields = '') {
    const { voiceUploadUrl } = gameData.gameConfig
    platform.shell.voice.upload(voiceUploadUrl, file, Object.fromEntries(strSplitToArrays(fields)), ended)
  }
  downloadVoice(file: string, ended: (success: boolean, file: string) => void) {
    const url = gameData.gameConfig.voiceDownloadUrl + encodeURIComponent(file)
    platform.shell.voice.download(url, file, (success) => ended(success, file))
  }
  /** Calls back when the message was played or could not be played. */
  playVoice(file: string, ended: (file: string) => void) {
    platform.shell.voice.play(file, () => ended(file))
  }
  deleteFile(file: string) {
    platform.shell.voice.remove(file)
  }

  // Part of the agreed interface, not called yet

  getAccountDisplayName(account: string) {
    return platform.shell.getAccountDisplayName(account)
  }
  startVoice(file: string) {
    platform.shell.voice.record(file, false)
  }
  stopVoice() {
    platform.shell.voice.stop()
  }
}

function reportPlayer(): PlayerReport {
  const { selfPlayerInfo: player, loginInfo } = gameData
  const { yb = 0, totalRecharge, rechargeValue2 } = player.moneyInfo
  return {
    roleId: player.roleId,
    roleName: player.roleName,
    level: player.level,
    yb,
    serverId: player.serverId,
    serverName: loginInfo.serverName ?? '',
    vipLevel: player.vipLevel,
    shortAccount: player.shortAccount,
    createTime: Math.floor(player.createTime / MS.second),
    levelUpTime: Math.floor(player.levelUpTime / MS.second),
    totalRecharge,
    rechargeValue2,
  }
}
