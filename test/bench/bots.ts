import type { WebSocket } from 'ws'
import { makeRole } from '../../realm/login/newRole'
import { Player } from '../../realm/Player'
import type { Realm } from '../../realm/Realm'

const CAREERS = 3

/** A connection that ignores everything. */
const ignore = () => {}
const methods = { on: ignore, send: ignore, ping: ignore, close: ignore, terminate: ignore }
const socket = { bufferedAmount: 0, ...methods } as unknown as WebSocket

/** Creates players without clients, who enter the game one after the other. */
export function addBots(realm: Realm, count: number, pause = () => {}) {
  return Array.from({ length: count }, (_, i) => {
    pause()
    const player = new Player(socket, undefined)
    Object.assign(player, { account: `${i}`, serverId: 1 })
    realm.players.add(player)
    const looks = { nickName: `侠${i}`, career: 1 + (i % CAREERS), serverId: 1, deviceName: '', macAddress: '' }
    realm.enter(player, makeRole(realm, player, looks))
    return player
  })
}
