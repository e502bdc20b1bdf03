import { type Body, type Drawing, EFFECT_ROOM, posesOf } from '../tables/figures'
import { creatures } from './creatures/creatures'
import { type Creature, person } from './creatures/living'
import { mounts } from './creatures/mounts'
import { effectSheet } from './effects/effects'
import { shade } from './effects/surroundings'
import { figure, figureSheet, framed } from './figures/figure'
import { actions, type View } from './figures/pose'
import { move } from './picture'

const MOUNT_SHADE = 58

export function drawerOf(drawing: Body): Creature {
  if ('person' in drawing) return person(drawing.person)
  if ('mount' in drawing) {
    const mount = mounts[drawing.mount]
    const stride = (index: number) => index / actions.rideWalk.count
    // The mount has the only shadow, so the rider's is left out.
    return (view, action, index) =>
      framed(shade(MOUNT_SHADE) + mount(view, action === 'rideWalk' ? stride(index) : undefined))
  }
  if ('layer' in drawing) return (...moment) => figure(drawing.look, drawing.layer, ...moment)
  const creature = creatures[drawing.creature]
  if (!creature) throw new Error(`There is no drawing of the creature ${drawing.creature}`)
  return creature
}

const enlarged =
  (draw: Creature, size: number, view: View): Creature =>
  (_, ...moment) => {
    const { width, height, body } = draw(view, ...moment)
    return { width: width * size, height: height * size, body: move(0, 0, body, size) }
  }

/** Returns the pictures of figures and effects, with the names that the client expects. */
export function sheetPictures(name: string, drawing: Drawing) {
  if ('effects' in drawing) return drawing.effects.flatMap((effect, i) => effectSheet(name, effect, i * EFFECT_ROOM))
  const poses = posesOf(drawing)
  if ('large' in drawing) {
    const { large, size, view } = drawing
    return figureSheet(name, enlarged(drawerOf(large), size, view), poses, ['front'])
  }
  return figureSheet(name, drawerOf(drawing), poses)
}
