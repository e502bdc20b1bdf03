import { MS } from '../../src/core/utils/times'
import { ServerState } from '../../src/data/login/ServerState'
import type { Realm } from '../Realm'

interface GameServer {
  /** Ids are unique across all areas. */
  id: number
  title: string
  state: number
  /** The login queue: players ahead, players behind, and players admitted each second. */
  queue?: { position: number; wait: number; low: number }
  /** Milliseconds. The server is under maintenance for this long after the start. */
  closedFor?: number
}

const areas: { id: number; name: string; servers: GameServer[] }[] = [
  {
    id: 1,
    name: '江湖',
    servers: [
      { id: 1, title: '1', state: ServerState.normal },
      { id: 2, title: '2', state: ServerState.busy, queue: { position: 50, wait: 120, low: 10 } },
    ],
  },
  {
    id: 2,
    name: '武林',
    servers: [
      { id: 3, title: '1', state: ServerState.new },
      { id: 4, title: '2', state: ServerState.normal, closedFor: 3 * MS.minute },
    ],
  },
]

/** The list of areas and servers. All of them are this one realm; only the roles are separate. */
export class Servers {
  private readonly start: number

  constructor(private readonly realm: Realm) {
    this.start = realm.now()
  }

  find(id: number) {
    return areas.flatMap(({ servers }) => servers).find((server) => server.id === id)
  }
  stateOf({ state, closedFor = 0 }: GameServer) {
    return this.realm.now() < this.start + closedFor ? ServerState.maintenance : state
  }
  isOpen(id: number) {
    const server = this.find(id)
    return server !== undefined && this.stateOf(server) !== ServerState.maintenance
  }

  /** Returns the list as the client reads it, with the account's roles, last played first. */
  list(account: string) {
    const roles = [...this.realm.roles.values()].filter((role) => role.account === account)
    roles.sort((one, other) => other.lastPlayed - one.lastPlayed)
    return {
      asl: Object.fromEntries(areas.map((area) => [area.id, this.describe(area)])),
      ls: roles.map(({ serverId, roleName, level }) => ({
        aid: areas.find(({ servers }) => servers.some(({ id }) => id === serverId))?.id,
        sid: serverId,
        nick_name: roleName,
        lv: level,
      })),
    }
  }
  private describe({ name, servers }: (typeof areas)[number]) {
    return {
      ai: { st: ServerState.normal, pre: '/game/api/get_address.php?server_id=', suf: '', name, msg: '', p: '1' },
      sl: servers.map((server) => ({ sid: server.id, tt: server.title, st: this.stateOf(server) })),
    }
  }
}
