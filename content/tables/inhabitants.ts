import { CollectTemplateInfo } from '../../src/data/tables/CollectTemplateInfo'
import { HIDDEN, NpcTemplateInfo } from '../../src/data/tables/NpcTemplateInfo'
import { isInView, isOpen } from '../art/lands/footing'
import { lands } from '../art/lands/lands'
import type { Spot } from '../art/picture'
import { figure } from './figures'
import { type Find, type FindName, finds } from './finds'
import { type PersonName, people } from './people'
import { type LandName, landOf, places, spot } from './places'
import { rows } from './rows'
import { type StoryTitle, storyTask } from './tasks'
import { addText } from './texts'

/** Returns places to talk to somebody without hiding him. There are several, so that players stand side by side. */
function besideOf(land: LandName, { x, y }: Spot) {
  const sides = [
    [70, 28],
    [-70, 28],
    [115, 8],
    [-115, 8],
    [100, 64],
    [-100, 64],
  ] as const
  const places = sides.map(([right, down]) => ({ x: x + right, y: y + down }))
  const fit = [isInView, isOpen].map((isFit) => places.filter((place) => isFit(lands[land], place)))
  return fit.find(({ length }) => length) ?? { x, y: y + 48 }
}

/** People who only appear after a task of the story, or when a cut-scene brings them. */
const newcomers: { [Name in PersonName]?: StoryTitle | typeof HIDDEN } = { 老铁匠: '铁面之下', 船家: HIDDEN }
/** Finds that only exist during a task of the story. */
const wanted: { [Name in FindName]?: StoryTitle } = { 镖局木箱: '失落的镖箱' }
const hideCodeFor = (task?: StoryTitle | typeof HIDDEN) => (typeof task === 'string' ? storyTask(task) : (task ?? 0))

export const npcs = rows(
  NpcTemplateInfo,
  people.map(({ id, name, at: [place, column, row], lines }: (typeof people)[number]) => {
    const { x, y } = spot(landOf(place), column, row)
    return {
      templateId: id,
      name,
      chatKey: addText(`npc${id}`, lines.join('|')),
      mapId: places[place],
      x,
      y,
      targetPos: besideOf(landOf(place), { x, y }),
      figureId: id - 80_000,
      headPic: `${id}`,
      face: 1 + (id % 2),
      hideCode: hideCodeFor(newcomers[name]),
    }
  }),
)

const FIRST_FIND = 10_400
export const collects = rows(
  CollectTemplateInfo,
  finds.map(({ id, name, bar, creature, place, at, minLevel = 1, collectOnce = 0 }: Find<FindName>, i) => ({
    id,
    name,
    collectTime: 2000,
    res: `${figure(FIRST_FIND + i, creature, { creature }, { bodyHeight: creature === 'swordAltar' ? 120 : 56 })}`,
    mapId: places[place],
    pos: spot(landOf(place), ...at),
    autoContinue: true,
    minLevel,
    maxLevel: 999,
    barText: bar,
    canAutoAfk: true,
    hideCode: hideCodeFor(wanted[name]),
    collectOnce,
  })),
)
