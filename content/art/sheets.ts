import { type Drawing, EFFECT_ROOM, posesOf } from '../tables/figures'
import { creatures } from './creatures/creatures'
import { type Creature, person } from './creatures/living'
import { mounts } from './creatures/mounts'
import { effectSheet } from './effects/effects'
import { figure, figureSheet, framed } from './figures/figure'
import { actions } from './figures/pose'

function drawerOf(drawing: Exclude<Drawing, { effects: unknown }>): Creature {
  if ('person' in drawing) return person(drawing.person)
  if ('mount' in drawing) {
    const mount = mounts[drawing.mount]
    const stride = (index: number) => index / actions.rideWalk.count
    return (view, action, index) => framed(mount(view, action === 'rideWalk' ? stride(index) : undefined))
  }
  if ('layer' in drawing) return (...moment) => figure(drawing.look, drawing.layer, ...moment)
  const creature = creatures[drawing.creature]
  if (!creature) throw new Error(`Nobody draws the creature ${drawing.creature}`)
  return creature
}

/** What figures and effects show, under the names that the client asks for. */
export const sheetPictures = (name: string, drawing: Drawing) =>
  'effects' in drawing
    ? drawing.effects.flatMap((effect, i) => effectSheet(name, effect, i * EFFECT_ROOM))
    : figureSheet(name, drawerOf(drawing), posesOf(drawing))
