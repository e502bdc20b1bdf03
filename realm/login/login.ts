import { MS } from '../../src/core/utils/times'
import { TIME_ZONE } from '../../src/core/utils/timeZone'
import {
  ClientErrorRequest,
  EnterGameAnswer,
  HeartbeatAnswer,
  HeartbeatRequest,
  LoginRequest,
  LogoutReason,
  LogoutRequest,
  RoleCreateAnswer,
  RoleCreateRequest,
  RoleListAnswer,
  RoleSelectRequest,
  ServerTimeAnswer,
  WEEK_VERSION,
} from '../../src/net/common/commonMessages'
import { RoleBriefInfo } from '../../src/net/common/RoleBriefInfo'
import { secondsOfDay } from '../daily/days'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { makeRole, refuseRole } from './newRole'
import { OperatorSign } from './OperatorSign'
import { LONGEST_ACCOUNT, serveOperator } from './operator'
import { Servers } from './servers'

/** Milliseconds between two messages with the server's time. */
const CLOCK_INTERVAL = MS.minute
/** A report counts as this many requests, because the server waits until the terminal has shown it. */
const ERROR_COST = 25

/** Handles accounts, servers, roles, heartbeat and clock, from the operator's login into the game. */
export function login(realm: Realm) {
  const servers = new Servers(realm)
  const operatorSign = new OperatorSign()
  serveOperator(realm, servers, operatorSign)

  /** Midnight of the server's first day. */
  const serverOpenTime = realm.seconds - secondsOfDay(realm) - realm.initialAge
  const sendTime = (player: Player) => player.send(ServerTimeAnswer, { time: realm.seconds, timeZone: TIME_ZONE })
  const rolesOf = ({ account, serverId }: Player) =>
    [...realm.roles.values()].filter((role) => role.account === account && role.serverId === serverId)

  realm.answerEarly(LoginRequest, RoleCreateRequest, RoleSelectRequest)
  realm.answerEarly(HeartbeatRequest, LogoutRequest, ClientErrorRequest)
  realm.on(LoginRequest, (player, { account, serverId, time, sign }) => {
    if (player.account) return
    if (!servers.isOpen(serverId)) return player.logOut(LogoutReason.maintenance)
    if (!account || account.length > LONGEST_ACCOUNT || !operatorSign.isProven(account, time, sign)) {
      return player.logOut(LogoutReason.suspicious)
    }
    for (const other of realm.players) {
      if (other.account !== account) continue
      other.logOut(LogoutReason.elsewhere)
      realm.leave(other)
    }
    player.account = account
    player.serverId = serverId
    sendTime(player)
    player.send(RoleListAnswer, { weekVersion: WEEK_VERSION, roles: rolesOf(player).map(brief) })
  })

  realm.on(RoleCreateRequest, (player, request) => {
    if (!player.account) return
    // A repeated request means that the first answer was lost, so return the same role.
    const known = rolesOf(player).find((role) => role.roleName === request.nickName)
    const refusal = known ? undefined : refuseRole(realm, player, request)
    const role = refusal ? undefined : (known ?? makeRole(realm, player, request))
    player.send(RoleCreateAnswer, { success: !refusal, text: refusal ?? '', roleId: role?.roleId ?? 0 })
  })

  realm.on(RoleSelectRequest, (player, { roleId }) => {
    const role = rolesOf(player).find((role) => role.roleId === roleId)
    if (!role || (player.isInGame && player.role !== role)) return
    player.send(EnterGameAnswer, {
      weekVersion: WEEK_VERSION,
      serverOpenTime,
      timeZone: TIME_ZONE,
      unusedIds: [],
      roleId,
      player: role,
      mapId: 0,
      createTime: role.createTime,
      levelUpTime: role.levelUpTime,
      unusedTime: 0,
    })
    if (!player.isInGame) realm.enter(player, role)
  })

  realm.on(HeartbeatRequest, (player) => player.send(HeartbeatAnswer, {}))
  realm.on(LogoutRequest, (player) => player.close())
  realm.on(ClientErrorRequest, (_player, { error }) => realm.warnAboutClient('A client reports:', printable(error)), {
    cost: ERROR_COST,
  })

  realm.every(CLOCK_INTERVAL, () => {
    for (const player of realm.playersInGame) sendTime(player)
  })
}

/** Removes control characters, which a terminal would obey. */
const printable = (error: string) => error.slice(0, 2000).replace(/[^\P{Cc}\n]/gu, '')

const brief = ({ roleId, level, account, roleName, serverId, career }: Role) =>
  new RoleBriefInfo({ roleId, level, account, nickName: roleName, serverId, careerSex: career, immortalRank: 0 })
