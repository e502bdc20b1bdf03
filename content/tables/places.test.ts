import { expect, test } from 'vitest'
import { gridCell, walkable } from '../art/lands/feet'
import { lands } from '../art/lands/lands'
import { monsters } from './monsters'
import { collects, npcs } from './people'
import { gates, landOf, type Place, places } from './places'

test.each(Object.keys(places) as Place[])('whoever is on the %s can be reached', (place) => {
  const ground = walkable(lands[landOf(place)])
  const mapId = places[place]
  const all = [
    ...monsters.filter(({ homeMapId }) => homeMapId === mapId).map(({ name, targetPos }) => ({ name, at: targetPos })),
    ...npcs.filter((npc) => npc.mapId === mapId).map(({ name, targetPos }) => ({ name, at: targetPos })),
    ...collects.filter((find) => find.mapId === mapId).map(({ name, pos }) => ({ name, at: pos })),
    ...gates.filter((gate) => gate.mapId === mapId).map(({ id, pos }) => ({ name: `gate ${id}`, at: pos })),
  ]
  const isReached = ({ at }: (typeof all)[number]) => at && 'x' in at && ground.has(`${gridCell(at)}`)
  expect(all.filter((one) => !isReached(one)).map(({ name }) => name)).toEqual([])
})
