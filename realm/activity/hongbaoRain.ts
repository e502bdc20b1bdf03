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

/** Milliseconds between two of them. */
const PAUSE = 30 * MS.minute
/** For which they are there. */
const SHOWN = 20 * MS.second
const NONE = 0
const KIND = 1
/** Bound ingots in the best one. */
const MOST = 10

/** Now and then red packets rise over the map. */
export function hongbaoRain(realm: Realm) {
  const claimed = new Map<Role, number>()

  realm.every(PAUSE, () => {
    claimed.clear()
    for (const player of realm.playersInGame) {
      claimed.set(player.role, 0)
      player.send(HongbaoRainAnswer, { kind: KIND })
    }
    realm.after(SHOWN, () => {
      claimed.clear()
      for (const player of realm.playersInGame) player.send(HongbaoRainAnswer, { kind: NONE })
    })
  })

  realm.on(HongbaoClaimRequest, (player) => {
    const count = claimed.get(player.role) ?? PACKETS
    const isThere = count < PACKETS
    if (isThere) {
      claimed.set(player.role, count + 1)
      earn(player, MONEYTYPE.bindYb, 1 + Math.floor(realm.random() * MOST))
    }
    player.send(HongbaoClaimAnswer, { state: Number(isThere) })
  })
}
