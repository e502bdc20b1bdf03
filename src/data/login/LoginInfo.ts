import { app, gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { format } from '../../core/formatText'
import type { RoleBriefInfo } from '../../net/common/RoleBriefInfo'
import { platform } from '../../platform/Platform'
import { type Answer, intOf, isAnswer, textOf } from './operatorAnswer'
import { ServerAreaInfo } from './ServerAreaInfo'
import type { ServerItemInfo } from './ServerItemInfo'
import { ServerState } from './ServerState'
import { unescapeValue } from './unescapeValue'

/** A role of the account, as stored by the operator. */
export interface LastLogin {
  areaId: number
  serverId: number
  roleName: string
  level: number
}

/** Servers in other states are never recommended. */
const recommendedStates = [
  ServerState.new,
  ServerState.recommended,
  ServerState.busy,
  ServerState.normal,
  ServerState.maintenance,
]

/** The login, from the operator's answer to the entered role. Survives the reset of the game's other data. */
export class LoginInfo extends EventDispatcher {
  // The operator's answer. The game server gets it back unchanged
  account = ''
  time = 0
  sign = ''
  accessToken: string | undefined
  agentId = 0
  isImei = 0
  /** How payments are signed: 1 = hash the order's text, 2 = fill in `orderTemplate`. */
  orderMode = 0
  orderTemplate = ''
  accountLoggedIn = false
  /** Values from the operator's login page. */
  chanelInfo: ReadonlyMap<string, string | undefined> = new Map()

  // The server list
  /** In the order in which the areas first appeared. */
  areaList: readonly ServerAreaInfo[] = []
  /** Latest login first. */
  lastLoginList: readonly LastLogin[] = []
  selectedServer: ServerItemInfo | undefined
  private serverListLoaded = false

  // The server that the player entered
  serverId = 0
  serverName: string | undefined
  ip = ''
  port = 0
  roleList: readonly RoleBriefInfo[] = []

  // Operator

  /** Takes over the answer to a login. It may contain a list of servers. */
  parseLoginData(answer: Answer) {
    this.time = intOf(answer.time)
    this.sign = textOf(answer.sign)
    this.account = textOf(answer.un)
    this.agentId = intOf(answer.aid)
    this.isImei = intOf(answer.im)
    this.orderMode = intOf(answer.md)
    this.orderTemplate = textOf(answer.ostr)
    this.accessToken = textOf(answer.token) || undefined
    this.accountLoggedIn = true
    this.parseServerList(answer, false)
    this.setSelectedServer(this.getDefaultServer())
    gameData.gameConfig.setAgentId(this.agentId)
    app.sdk.setSdkAccessToken()
  }

  /** Parses "key=value&key=value" with percent-escapes. */
  setChanelInfo(text: string) {
    const pieces = text.split('&').filter(Boolean)
    this.chanelInfo = new Map(
      pieces.map((piece) => {
        const end = piece.indexOf('=')
        return end < 0
          ? [unescapeValue(piece), undefined]
          : [unescapeValue(piece.slice(0, end)), unescapeValue(piece.slice(end + 1))]
      }),
    )
  }

  /** Returns the account without the operator's prefix, which ends at the first "_". */
  getShortAccount() {
    return gameData.gameConfig.isNoSdkOrTestSdk() ? '' : this.account.split('_').slice(1).join('_')
  }

  // Servers

  /** `loaded` is true for a complete list. */
  parseServerList({ asl, ls }: Answer, loaded: boolean) {
    this.lastLoginList = Array.isArray(ls) ? ls.filter(isAnswer).map(readLastLogin) : []
    this.selectedServer = undefined
    for (const [id, area] of Object.entries(isAnswer(asl) ? asl : {})) {
      if (isAnswer(area)) this.getOrCreateArea(intOf(id)).parse(area)
    }
    this.serverListLoaded ||= loaded
  }
  isServerListLoaded() {
    return this.serverListLoaded
  }
  /** Whether there is any server to choose. The operator may have sent an empty list. */
  hasServers() {
    return this.areaList.some(({ serverList }) => serverList.length)
  }

  private getOrCreateArea(areaId: number) {
    const known = this.areaList.find((area) => area.id === areaId)
    if (known) return known
    const area = new ServerAreaInfo(areaId)
    this.areaList = [...this.areaList, area]
    return area
  }

  /** Returns the first recommended server if the requested one is unknown, or `undefined` if `force` is true. */
  getInfo(areaId: number, serverId: number, force = false) {
    const areas = areaId > 0 && serverId > 0 ? this.areaList.filter((area) => area.id === areaId) : []
    const server = areas.map((area) => area.getInfo(serverId)).find(Boolean)
    return server ?? (force ? undefined : this.getRecommendServers(1)[0])
  }

  /** Sorted by state, then by area and server, newest first. */
  getRecommendServers(count: number) {
    const servers = this.areaList.toReversed().flatMap((area) => area.serverList)
    return recommendedStates.flatMap((state) => servers.filter((server) => server.state === state)).slice(0, count)
  }

  setSelectedServer(server: ServerItemInfo | undefined) {
    this.selectedServer = server
    app.eventBus.announce(gameData.eventTypes.login_serverUpdate)
  }
  getSelectedServer() {
    this.selectedServer ??= this.getRecommendServers(1)[0]
    return this.selectedServer
  }
  /** Returns the server that the account played on last, or `undefined` if that server no longer exists. */
  getDefaultServer() {
    const [last] = this.lastLoginList
    return last ? this.getInfo(last.areaId, last.serverId, true) : this.getRecommendServers(1)[0]
  }

  /** Ignores late answers about servers that are not selected any more. */
  updateServerState({ sid, st }: Answer) {
    const server = this.selectedServer
    const state = intOf(st)
    if (!server || !state || intOf(sid) !== server.id) return
    server.state = state
    app.eventBus.announce(gameData.eventTypes.login_serverUpdate)
  }

  /** Reports the entered server, so that the operator preselects it next time. */
  reportLastServer() {
    const { gameConfig, selfPlayerInfo: player } = gameData
    const server = this.selectedServer
    const values = [
      this.account,
      server?.id,
      server?.getAreaId(),
      player.roleName,
      player.level,
      player.roleId,
      gameConfig.agentId,
    ]
    const url = format(
      gameConfig.lastServerUrl,
      values.map((value) => encodeURIComponent(value ?? '')),
    )
    // The answer is empty, and a lost report only costs the player one tap.
    platform.request(url).catch(() => {})
  }

  // Roles

  setRoleList(roles: readonly RoleBriefInfo[]) {
    this.roleList = roles
    this.announce(gameData.eventTypes.login_roleListUpdate)
  }
  enterGame() {
    this.announce(gameData.eventTypes.login_enterGame)
  }

  resetData() {
    this.resetTo(new LoginInfo())
  }
}

const readLastLogin = ({ aid, sid, nick_name, lv }: Answer): LastLogin => ({
  areaId: intOf(aid),
  serverId: intOf(sid),
  roleName: textOf(nick_name),
  level: intOf(lv),
})
