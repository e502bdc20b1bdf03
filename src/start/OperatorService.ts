import { app, gameData } from '../core/app'
import { format } from '../core/formatText'
import { print, reportOnce } from '../core/log'
import { type Answer, askOperator, intOf, isAnswer, textOf } from '../data/login/operatorAnswer'
import { ALERTTYPE } from '../data/types/AlertType'
import { NoSuchFile } from '../platform/downloads/NoSuchFile'

const ACCEPTED = 1
const NO_CONNECTION = '无法连接服务器，请检查网络'
const LIST_LOST = '服务器列表加载失败，请检查网络后重试'
const WRONG_HOST = '服务器列表加载失败，游戏的设置有误，请联系客服'

/** Requests to the operator's web server during the login: the account, the list of servers and their state. */
export class OperatorService {
  private newestListRequest: object | undefined
  private listedAccount: string | undefined

  /** Shows the operator's login page and sends its values to the login address. */
  sdkLogin() {
    if (gameData.loginInfo.accountLoggedIn) app.sdk.enterSnsCenter()
    app.sdk.showSdkLoginPage((success, values) => {
      if (success) this.askLogin(values)
      else this.refuse('sdk失败')
    })
  }

  private async askLogin(values: string) {
    const { loginInfo, gameConfig } = gameData
    loginInfo.setChanelInfo(values)
    const query = [...loginInfo.chanelInfo].map((pair) => pair.map((part) => encodeURIComponent(part ?? '')).join('='))
    const url = `${gameConfig.loginUrl}${app.sdk.getLoginScriptName()}.php?${query.join('&')}`
    app.statusOverlays.showLoginWaiting('loginServer')
    try {
      const { rs, msg, data } = (await askOperator(url)) ?? {}
      if (intOf(rs) === ACCEPTED && isAnswer(data)) loginInfo.parseLoginData(data)
      else this.refuse(textOf(msg) || '未知空返回')
    } catch (error) {
      reportOnce('Operator login', error)
      this.refuse(NO_CONNECTION)
    } finally {
      app.statusOverlays.endLoginWaiting('loginServer')
    }
  }

  private refuse(reason: string) {
    print('#登录失败？重试？')
    const okHandler = () => this.sdkLogin()
    gameData.getAlert().show(ALERTTYPE.notice, `登录失败：${reason}`, { okHandler, changeSceneClose: false })
  }

  /** Whether the loaded list contains the roles of this account. */
  hasListOf(account: string) {
    return gameData.loginInfo.isServerListLoaded() && account === this.listedAccount
  }

  /** Requests the servers of an account. Also calls `arrived` if the operator refuses to send them. */
  async doPostURL(arrived: () => void, account: string) {
    const request = {}
    this.newestListRequest = request
    // The account may have a new role since then.
    this.listedAccount = undefined
    try {
      const { rs, data } = (await askOperator(gameData.gameConfig.getServerUrl(account))) ?? {}
      if (intOf(rs) === ACCEPTED && isAnswer(data)) this.takeList(data, account)
    } catch (error) {
      print('#doPostURL error:', error)
      // Ask only once, however many requests there were, and not at all if the player has moved on.
      if (request !== this.newestListRequest) return
      app.statusOverlays.endLoginWaiting('loadServerList')
      const okHandler = () => this.doPostURL(arrived, account)
      const text = error instanceof NoSuchFile ? WRONG_HOST : LIST_LOST
      gameData.getAlert().show(ALERTTYPE.notice, text, { okHandler, changeSceneClose: false })
      return
    }
    if (this.newestListRequest) arrived()
  }
  /** Call this when the player has chosen a server, so that late lists do not get in the way. */
  stopWaitingForLists() {
    this.newestListRequest = undefined
    app.statusOverlays.endLoginWaiting('loadServerList')
  }

  /** Keeps the player's selected server when a new list arrives. */
  private takeList(list: Answer, account: string) {
    const { loginInfo } = gameData
    const { selectedServer } = loginInfo
    loginInfo.parseServerList(list, true)
    loginInfo.selectedServer = selectedServer
    if (loginInfo.hasServers()) this.listedAccount = account
  }

  /** Requests whether the selected server has opened meanwhile. */
  async checkServerState() {
    const { gameConfig, loginInfo } = gameData
    const server = loginInfo.getSelectedServer()
    if (gameConfig.isNoSdkOrTestSdk() || gameConfig.isReviewVersion() || !server) return
    const values = [loginInfo.account, server.id, server.getAreaId(), gameConfig.agentId]
    const url = format(
      gameConfig.checkServerUrl,
      values.map((value) => encodeURIComponent(value)),
    )
    const answer = await askOperator(url).catch((error: unknown) => reportOnce('State of a server', error))
    if (answer) loginInfo.updateServerState(answer)
  }
}
