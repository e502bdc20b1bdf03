import { createServer } from 'node:http'
import { places } from '../../content/tables/places'
import { arrivalOn } from '../../realm/scene/arrivalOn'
import { relive } from '../../realm/scene/deaths'
import { attack } from '../../realm/scene/fights'
import { Scene } from '../../realm/scene/Scene'
import { sceneRoleOf } from '../../realm/scene/SceneRole'
import { travel } from '../../realm/scene/travel'
import { skillsOf } from '../../realm/skill/skills'
import { startRealm } from '../../realm/startRealm'
import { addBots } from './bots'
import { type Figure, median, timeOf } from './figures'

const FIGHTERS = 40
/** Milliseconds between two ticks of the server. */
const TICK = 50
/** Milliseconds between two attacks of a player. */
const ATTACK_INTERVAL = 500
const SECONDS = 61

/** Lets two sides fight at one spot. Everyone uses all skills that are ready, and is sent the attacks of all others. */
export function measureFights(): Figure[] {
  let now = Date.now()
  const realm = startRealm(createServer(), undefined, { now: () => now, isGrown: true })
  const scene = new Scene(realm, places.contestField)
  const place = arrivalOn(places.contestField)
  const fighters = addBots(realm, FIGHTERS).map((player, i) => {
    const { role } = player
    const sceneRole = sceneRoleOf(role)
    travel(role, scene, place)
    Object.assign(sceneRole, { player, sides: [1 + (i % 2)] })
    scene.enter(sceneRole)
    return sceneRole
  })
  const fight = (tick: number) => {
    for (const [i, fighter] of fighters.entries()) {
      if ((tick + i) % (ATTACK_INTERVAL / TICK)) continue
      if (fighter.isDead) relive(fighter, place)
      // Some attacks push their target out of reach.
      else fighter.standAt(place)
      const enemy = fighters[(i + 1) % FIGHTERS]
      const aim = { targetType: fighter.type, targetId: enemy?.id ?? 0, ...place }
      skillsOf(fighter.role)
        .toReversed()
        .some(({ id, level }) => attack(fighter, level, { ...aim, skillId: id }))
    }
    realm.tick()
  }
  const seconds = Array.from({ length: SECONDS }, (_, second) =>
    timeOf(() => {
      for (let time = 0; time < 1000; time += TICK) {
        now += TICK
        fight((second * 1000 + time) / TICK)
      }
    }),
  )
  realm.close()
  return [
    {
      name: 'Forty players in one fight, as a share of the time that their server has',
      value: median(seconds) / 1000,
      most: 0.1,
    },
  ]
}
