import { MS } from '../../src/core/utils/times'
import { PACKETS } from '../../src/data/activity/SceneHongbaoInfo'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import {
  HongbaoClaimAnswer,
  HongbaoClaimRequest,
  HongbaoRainAnswer,
} from '../../src/net/activity/sceneActivityMessages'
import { earn } from '../purse'
import type { Realm } from '../Realm'
import type { Role } from '../Role'

/** Milliseconds between two rains. */
const RAIN_INTERVAL = 30 * MS.minute
/** Milliseconds for which the packets can be claimed. */
const RAIN_DURATION = 20 * MS.second
// Kinds of rain
const NO_RAIN = 0
const RAIN_KIND = 1
/** The most bound ingots in a packet. */
const MAX_INGOTS = 10

/** Red packets appear for all players at regular intervals. */
export function hongbaoRain(realm: Realm) {
  const claimed = new Map<Role, number>()

  realm.every(RAIN_INTERVAL, () => {
    claimed.clear()
    for (const player of realm.playersInGame) {
      claimed.set(player.role, 0)
      player.send(HongbaoRainAnswer, { kind: RAIN_KIND })
    }
    realm.after(RAIN_DURATION, () => {
      claimed.clear()
      for (const player of realm.playersInGame) player.send(HongbaoRainAnswer, { kind: NO_RAIN })
    })
  })

  realm.on(HongbaoClaimRequest, (player) => {
    const count = claimed.get(player.role) ?? PACKETS
    const isThere = count < PACKETS
    if (isThere) {
      claimed.set(player.role, count + 1)
      earn(player, MONEYTYPE.bindYb, 1 + Math.floor(realm.random() * MAX_INGOTS))
    }
    player.send(HongbaoClaimAnswer, { state: Number(isThere) })
  })
}
