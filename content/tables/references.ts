import type { TriggerInfo } from '../../src/data/triggers/TriggerInfo'
import { TRIGGEREVENTTYPE } from '../../src/data/types/TriggerEventType'
import { actionRows } from './figures'
import * as levels from './levels'
import * as looks from './looks'
import * as monsters from './monsters'
import * as people from './people'
import * as places from './places'
import { properties } from './properties'
import * as skills from './skills'
import { tasks } from './tasks'
import { texts } from './texts'
import { world } from './worldTables'

type Id = number | string
const idsOf = <T>(list: readonly T[], idOf: (row: T) => Id) => new Set(list.map((row) => `${idOf(row)}`))

/** What rows can ask for. */
const things = {
  item: idsOf([...world.goods, ...world.equipment], ({ templateId }) => templateId),
  'drop bag': idsOf(world.drops, ({ bagId }) => bagId),
  property: idsOf(properties, ({ id }) => id),
  map: idsOf(places.mapRows, ({ mapId }) => mapId),
  monster: idsOf(monsters.monsters, ({ id }) => id),
  npc: idsOf(people.npcs, ({ templateId }) => templateId),
  find: idsOf(people.collects, ({ id }) => id),
  task: idsOf(tasks, ({ id }) => id),
  skill: idsOf(skills.skills, ({ templateId }) => templateId),
  'buff effect': idsOf(skills.buffEffects, ({ id }) => id),
  figure: idsOf(world.figures, ({ id }) => id),
  action: idsOf(actionRows, ({ id }) => id),
  fashion: idsOf(looks.fashions, ({ templateId }) => templateId),
  trigger: idsOf(levels.triggerRows, ({ id }) => id),
  text: new Set(texts.keys()),
}
type Thing = keyof typeof things

const faults: string[] = []
/** Says what the rows of a table ask for. 0 and an empty text ask for nothing. */
function check<T>(
  name: string,
  list: readonly T[],
  idOf: (row: T) => Id,
  wants: { [K in Thing]?: (row: T) => readonly (Id | undefined)[] },
) {
  for (const row of list) {
    for (const [thing, wanted] of Object.entries(wants)) {
      for (const id of wanted(row)) {
        if (id && !things[thing as Thing].has(`${id}`)) {
          faults.push(`${name} ${idOf(row)} wants ${thing} ${id}, which does not exist`)
        }
      }
    }
  }
}

const firsts = (rows: readonly (readonly number[])[]) => rows.map(([first]) => first)
const { walk, ...events } = TRIGGEREVENTTYPE
/** Whom triggers lead to. */
const targets = (event: number, triggers: readonly Partial<TriggerInfo>[]) =>
  triggers.flatMap(({ type, eventType, params }) => (type === walk && eventType === event ? [params?.[0]] : []))
const taskTriggers = (task: (typeof tasks)[number]) => [
  ...task.acceptTriggers,
  ...task.progressTriggers,
  ...task.completeTriggers,
  ...task.submitTriggers,
]
check('item', [...world.goods, ...world.equipment], ({ templateId }) => templateId, {
  text: ({ descriptionKey }) => [descriptionKey],
  figure: ({ dropEffectId }) => [dropEffectId],
})
check('equipment', world.equipment, ({ templateId }) => templateId, {
  property: ({ baseProperties }) => baseProperties.map(({ id }) => id),
})
check('drop bag', world.drops, ({ bagId }) => bagId, { item: ({ templateId }) => [templateId] })
check('gate', places.gates, ({ id }) => id, { map: ({ mapId, targetMapId }) => [mapId, targetMapId] })
check('map effect', places.mapEffects, ({ id }) => id, {
  map: ({ mapId }) => [mapId],
  figure: ({ effectId }) => [effectId],
})
check('monster', monsters.monsters, ({ id }) => id, {
  map: ({ homeMapId }) => [homeMapId],
  figure: ({ figureId }) => [figureId],
})
check('boss', monsters.bosses, ({ bossID }) => bossID, {
  monster: ({ bossID }) => [bossID],
  map: ({ mapID }) => [mapID],
  item: ({ dropItems }) => dropItems.map(({ templateId }) => templateId),
})
check('npc', people.npcs, ({ templateId }) => templateId, {
  map: ({ mapId }) => [mapId],
  figure: ({ figureId }) => [figureId],
  text: ({ chatKey }) => [chatKey],
  task: ({ hideCode }) => [hideCode],
})
check('find', people.collects, ({ id }) => id, {
  map: ({ mapId }) => [mapId],
  figure: ({ res }) => [res],
  task: ({ hideCode }) => [hideCode],
})
check('task', tasks, ({ id }) => id, {
  npc: (task) => [task.acceptNpcId, task.submitNpcId, ...targets(events.walkToNpc, taskTriggers(task))],
  monster: (task) => targets(events.walkToMonster, taskTriggers(task)),
  find: (task) => targets(events.walkToCollect, taskTriggers(task)),
  item: ({ awards }) => awards.map(({ templateId }) => templateId),
  task: ({ preTaskIds, nextTaskIds }) => [...preTaskIds, ...nextTaskIds],
  text: ({ acceptTalkKey, submitTalkKey }) => [acceptTalkKey, submitTalkKey],
})
check('skill', skills.skills, ({ templateId }) => templateId, {
  text: ({ templateId }) => [`skillDes${templateId}`],
  item: ({ levels }) => levels.flatMap(({ costItems }) => firsts(costItems)),
})
check('buff', skills.buffs, ({ templateId }) => templateId, { 'buff effect': ({ buffEffectId }) => [buffEffectId] })
check('figure', world.figures, ({ id }) => id, { action: ({ actionRows }) => actionRows.map(([, action]) => action) })
check('fashion', looks.fashions, ({ templateId }) => templateId, {
  item: ({ icon, stars }) => [icon, ...Object.values(stars).flatMap(({ requiredItems }) => firsts(requiredItems))],
  figure: ({ figureId }) => [figureId],
})
check('fashion star', looks.fashionStars, ({ templateId }) => templateId, {
  fashion: ({ templateId }) => [templateId],
  item: ({ upgradeItems }) => firsts(upgradeItems),
})
check('preview', levels.functionPreviews, ({ id }) => id, { trigger: ({ openTriggerId }) => [openTriggerId] })

/** Rows that ask for others that do not exist. */
export const findFaults = () => faults
