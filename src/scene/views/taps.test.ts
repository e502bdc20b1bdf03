import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { enterMonster, enterRole } from '../../../test/mapObjects'
import { gameData } from '../../core/app'
import { fill, row } from '../../data/tables/templateFile'
import { COPYTYPE } from '../../data/types/CopyType'
import { WARSTATETYPE } from '../../data/types/WarStateType'
import { MonstersEnterAnswer, SceneMonsterRecord } from '../../net/scene/monsterMessages'
import { NxSprite } from '../../ui/display/NxSprite'
import type { SceneModule } from '../SceneModule'
import type { SceneObjectView } from './SceneObjectView'

const WOLF = 7
const MARK = { width: 130, height: 66 }

let client: TestClient
let scene: SceneModule
beforeEach(async () => {
  client = await TestClient.onMap(places.bamboo, { roleId: 1 }, { x: 900, y: 700 })
  scene = client.sceneModule
  fill(gameData.templates.monsterTemplateList, [{ id: WOLF, name: '灰狼', level: 3 }])
})

/** Taps on the body. Returns whether the object is selected, and whether the own role attacks it. */
const tap = (view: SceneObjectView | undefined) => {
  const { x, y } = view?.getScenePos() ?? { x: 0, y: 0 }
  client.tapMap({ x, y: y - 30 })
  const isFighting = scene.sceneInfo.roleList.selfRole?.actionState.isAttackingTarget()
  return [scene.sceneInfo.selectedTarget === view?.info, isFighting]
}
const marks = () =>
  client.nodes.filter((node) => node instanceof NxSprite && node.width === MARK.width && node.height === MARK.height)

it('the first tap on a player selects him, the second one attacks him or explains why not', () => {
  const view = enterRole(client, { x: 1000 })
  expect([tap(view), tap(view)]).toEqual([
    [true, false],
    [true, false],
  ])
  expect(client.texts).toContain('和平模式不能攻击')
  scene.sceneInfo.roleList.selfRole?.setWarStates([WARSTATETYPE.ALL])
  expect(tap(view)).toEqual([true, true])
})

it.each([false, true])('a player can be tapped on the head (riding: %s)', (isRiding) => {
  const view = enterRole(client, { x: 1000 })
  view?.info.roleInfo.setRiding(isRiding)
  const { x, y } = view?.getScenePos() ?? { x: 0, y: 0 }
  client.tapMap({ x, y: y - (view?.info.figureStyle.getHeadHeight() ?? 0) + 10 })
  expect(scene.sceneInfo.selectedTarget).toBe(view?.info)
})

it('the opponent in the arena cannot be tapped', () => {
  const view = enterRole(client, { x: 1000 })
  gameData.copyInfo.copyId = COPYTYPE.MAN_ARENA
  expect(tap(view)).toEqual([false, false])
})

it('a single tap on a monster attacks it, except during auto-fight', () => {
  const view = enterMonster(client, WOLF, { x: 1000 })
  expect(tap(view)).toEqual([true, true])
  scene.attackController.startAutoFight()
  expect(tap(view)).toEqual([true, false])
})

it('a tap on a boss shows a message if the player is too tired to fight it', () => {
  const [bossId = 0] = gameData.templates.bossTemplateList.tireIDArr
  gameData.bossInfo.updateTire(3)
  const view = enterMonster(client, bossId, { x: 1000 })
  expect(tap(view)).toEqual([false, false])
  expect(client.texts).toContain('您的疲劳值已满，无法对该boss造成伤害')
  expect(scene.sceneInfo.roleList.selfRole?.isMoving).toBe(false)
})

it('marks the selected object, with the same opacity, until it is gone', () => {
  const [one, other] = [enterRole(client, { x: 1000 }), enterRole(client, { roleId: 3, x: 800 })]
  one?.setAlpha(100)
  const places = [one, other].map((view) => {
    tap(view)
    return marks().map((mark) => [mark.x, mark.opacity])
  })
  expect(places).toEqual([[[1000, 100]], [[800, 255]]])
  scene.sceneInfo.roleList.removeRole(3)
  expect(marks()).toEqual([])
})

it('the nearest monster of a pack is selected before it is visible, and is marked when it appears', () => {
  const monsters = [1200, 1100, 1000].map((x, i) =>
    row(SceneMonsterRecord, { monsterId: 1_000_000 + i, templateId: WOLF, hp: 9, maxHp: 9, x, y: 700 }),
  )
  client.receive(MonstersEnterAnswer, { monsters })
  client.tick(20)
  expect(marks().map(({ x }) => x)).toEqual([1000])
})
