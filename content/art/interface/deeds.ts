import { around, brush, move, times, turned } from '../picture'
import { type Drawn, numbered } from './drawn'
import { good } from './goods/drawnGoods'
import { ball, type Draw, gold, part, silk, spark } from './goods/kit'
import { disc, round } from './parts'
import { crossed, demon, flag, helmet, skull, swordCase } from './signs/fighting'
import { fellows, horse, partner } from './signs/living'
import { pen, secretBook, talk } from './signs/papers'
import { investment, pile, treasure } from './signs/riches'
import { tripod } from './signs/things'
import { beast } from './talents/medal'

/** An escort, with the hour at which it pays double. */
const escorted = (hour: string) => () => move(-5, 3, partner(), 0.94) + move(20, -20, hour)
const noon =
  times(8, (i) => turned(i * 45, part('M-3-12L0-18L3-12z', gold, 1.7))) + ball(0, 0, 10.5, silk('#f08a2c'), 1.9)
const midnight =
  ball(0, 0, 15, silk('#34509a'), 1.9) + brush('M2-8A8 8 0 1 0 8 2A7 7 0 0 1 2-8z', '#fff0b0', 2.4) + spark(7, -5, 4)

/** Daily activities and those at fixed times, numbered from 1. */
const deeds: Draw[] = [
  () => good(140800),
  () => beast('wolf'),
  crossed,
  horse,
  () => good(142314),
  secretBook,
  () => good(142302),
  () => demon(),
  skull,
  fellows,
  () => good(141200),
  () => good(143003),
  talk('#4a6d92'),
  escorted(noon),
  swordCase,
  pen,
  helmet,
  flag,
  escorted(midnight),
  tripod,
  treasure,
  () => good(300207),
  () => good(309),
  investment,
  pile,
  () => good(142316),
]
export const deedPictures: Drawn[] = numbered('activityIcon/#', deeds, (draw) =>
  round(74, disc(74, around('#fffaf0', '#f5e5c3', '#dfc28c')) + move(0, 0, draw(), 0.78)),
)
