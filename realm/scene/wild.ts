import type { MapMonsterTemplateInfo } from '../../src/data/tables/MapMonsterTemplateInfo'
import type { MonsterTemplateInfo } from '../../src/data/tables/MonsterTemplateInfo'
import { gainExp } from '../player/experience'
import { countForTasks } from '../task/tasks'
import { drop } from './drops'
import { lootOf } from './loot'
import { placeNear } from './placeNear'
import type { Scene } from './Scene'
import { SceneMonster } from './SceneMonster'
import type { SceneRole } from './SceneRole'
import { gainAnger } from './temper'

/** How many of a kind live together, and how far from the middle. */
const PACK = 8
const TERRITORY = 260
/** Milliseconds until one comes again. */
const ABSENCE = 10_000
const LORD_ABSENCE = 60_000
/** The table tells the experience of a minute, in which so many are killed. */
const KILLS_A_MINUTE = 10

/** The wild animals, bandits and lords of a map, who come again when they have been killed. */
export function settleWild(scene: Scene) {
  const { mapMonsterTemplateList, monsterTemplateList, bossTemplateList } = scene.realm.templates
  for (const row of mapMonsterTemplateList.recordsInOrder) {
    const template = monsterTemplateList.records.get(row.monsterId)
    // The bosses of the boss window come when it says so.
    if (row.mapId !== scene.mapId || !template || bossTemplateList.getTemplate(row.monsterId)) continue
    for (let left = template.isBoss() ? 1 : PACK; left > 0; left--) settle(scene, template, row)
  }
}

function settle(scene: Scene, template: MonsterTemplateInfo, row: MapMonsterTemplateInfo) {
  const home = template.isBoss() ? template.targetPos : placeNear(scene, template.targetPos, TERRITORY)
  const comeAgain = () => settle(scene, template, row)
  const monster = new SceneMonster(scene, template, home, {
    onDeath: (killer) => {
      reward(killer, template, Math.floor(row.exp / KILLS_A_MINUTE))
      drop(killer, monster, lootOf(killer.role, template))
      scene.realm.after(template.isBoss() ? LORD_ABSENCE : ABSENCE, comeAgain)
    },
  })
  scene.monsters.add(monster)
}

function reward({ role, player }: SceneRole, { id, addAngerValue }: MonsterTemplateInfo, exp: number) {
  gainAnger(role, addAngerValue)
  if (!player) return
  gainExp(player, exp, true)
  countForTasks(player, id)
}
