import { beforeEach, describe, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { DEAD } from '../../../test/mapObjects'
import { app, gameData } from '../../core/app'
import { row } from '../../data/tables/templateFile'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { GAMESETTINGTYPE } from '../../data/types/GameSettingType'
import { BuffStatesAnswer, ReliveAnswer, StateFlagsAnswer } from '../../net/scene/fightMessages'
import { CityKingAnswer, RoleStyleAnswer, RolesEnterAnswer, SceneRoleRecord } from '../../net/scene/roleMessages'
import { RoleBaseRecord } from '../../net/wire/roleRecords'
import type { SceneModule } from '../SceneModule'

const { style_Partner, style_Dog, soType_role } = COMMONSTATICTYPE
const [SELF, OTHER] = [1, 2]
// Buffs
const ESCORT = 4
const HIDES = 13

let client: TestClient
let scene: SceneModule
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { roleId: SELF })
  scene = client.sceneModule
  const { x = 0, y = 0 } = scene.sceneInfo.roleList.selfRole?.scenePos ?? {}
  const role = row(RoleBaseRecord, { roleName: '云中鹤', level: 9, career: 1 }) as RoleBaseRecord
  client.receive(RolesEnterAnswer, {
    roles: [row(SceneRoleRecord, { roleId: OTHER, role, x: x - 80, y, hp: 9, maxHp: 9 })],
  })
  client.tick(30)
})

const firstLook = (style: number) => gameData.templates.fashionTemplateList.getList(style)?.[0]?.templateId ?? 0
/** Gives each role a partner and a pet. */
function wear(...roleIds: number[]) {
  const styles = new Map([style_Partner, style_Dog].map((style) => [style, firstLook(style)]))
  for (const roleId of roleIds) client.receive(RoleStyleAnswer, { roleId, warStates: [], styles, speed: 4 })
  client.tick(30)
}
const pet = (id: number) => scene.petController.getPet(id)
const dog = (id: number) => Reflect.get(scene.sceneDogController, 'find').call(scene.sceneDogController, id)
const seen = () => [pet(SELF), pet(OTHER), dog(SELF), dog(OTHER)].map((view) => !!view?.figure?.isShown())

it('shows the own animals even if others are hidden', () => {
  wear(SELF, OTHER)
  expect(seen()).toEqual([true, true, true, true])
  gameData.settingInfo.setSetByType(GAMESETTINGTYPE.SHOWOTHERPLAYER, false)
  expect(seen()).toEqual([true, false, true, false])
})

it('hides animals in water', () => {
  wear(OTHER)
  for (const isSwimming of [true, false]) {
    for (const view of [pet(OTHER), dog(OTHER)]) {
      Object.assign(view?.info ?? {}, { isSwimming })
      Reflect.get(view?.info ?? {}, 'announceSwimming').call(view?.info)
    }
    expect(seen()).toEqual([false, !isSwimming, false, !isSwimming])
  }
})

describe('a pet', () => {
  const actionOf = (id: number) => pet(id)?.figure?.getInfo().getActionType()
  const glow = () => app.layerManager.petGroundEffectLayer.children.filter(({ visible }) => visible).length

  it.each([
    ['walks', 0],
    ['glides on its glow', 1],
  ])('%s', (_, hasGlow) => {
    const { petStand, petWalk } = gameData.templates.actionTemplateList
    const look = gameData.templates.fashionTemplateList.getFashionInfo(firstLook(style_Partner))
    const figure = gameData.templates.figureTemplateList.getFigureTemplate(look?.figureId ?? 0)
    Object.assign(figure ?? {}, { _adtFigureId: hasGlow })
    wear(OTHER)
    const info = scene.sceneInfo.petList.getPet(OTHER)
    info?.walkPath([{ x: info.scenePos.x + 100, y: info.scenePos.y }])
    expect([actionOf(OTHER), glow()]).toEqual([hasGlow ? petStand : petWalk, hasGlow])
    info?.stopMove()
    gameData.settingInfo.setSetByType(GAMESETTINGTYPE.SHOWOTHERPLAYER, false)
    expect([actionOf(OTHER), glow()]).toEqual([petStand, 0])
  })
})

it('a pet stays with its dead player, and walks again after his revival', () => {
  wear(OTHER)
  const info = scene.sceneInfo.petList.getPet(OTHER)
  info?.walkPath([{ x: 0, y: 1000 }])
  client.receive(StateFlagsAnswer, { objType: soType_role, objId: OTHER, stateFlags: DEAD })
  expect(pet(OTHER)?.figure?.getInfo().getActionType()).toBe(gameData.templates.actionTemplateList.petStand)
  client.receive(ReliveAnswer, { roleId: OTHER, x: 1000, y: 1000, hp: 9, stateFlags: 0 })
  info?.walkPath([{ x: 0, y: 1000 }])
  const start = { ...info?.scenePos }
  client.tick(10)
  expect(info?.scenePos).not.toEqual(start)
})

it('the escorted cart follows its player, and his pet is hidden', () => {
  wear(SELF)
  const escort = (...buffStates: number[]) => {
    client.receive(BuffStatesAnswer, { objType: soType_role, objId: SELF, buffStates })
    client.tick(10)
    const follower = Reflect.get(scene.followerController, 'find').call(scene.followerController, SELF)
    return [!!follower?.figure?.isShown(), pet(SELF)?.figure?.isShown()]
  }
  expect(escort(ESCORT)).toEqual([true, false])
  const player = scene.sceneInfo.roleList.selfRole
  for (let steps = 0; steps < 4; steps++) {
    player?.setScenePos({ x: player.scenePos.x + 200, y: player.scenePos.y })
  }
  expect(scene.sceneInfo.followerList.getFollower(SELF)?.isMoving).toBe(true)
  expect(escort()).toEqual([false, true])
})

it('animals return after an escort, and when their player is visible again', () => {
  const bear = (objId: number, ...buffStates: number[]) => {
    client.receive(BuffStatesAnswer, { objType: soType_role, objId, buffStates })
    client.tick(10)
    return [...seen(), client.texts.includes('云中鹤')]
  }
  bear(SELF, ESCORT)
  wear(SELF, OTHER)
  expect([bear(SELF, ESCORT), bear(SELF), bear(OTHER, HIDES), bear(OTHER)]).toEqual([
    [false, false, false, false, true],
    [true, true, true, true, true],
    [true, false, true, false, false],
    [true, true, true, true, true],
  ])
})

it('shows the statue of the king only in the main city', async () => {
  const crown = () =>
    client.receive(CityKingAnswer, row(CityKingAnswer, { roleId: 77, name: '独孤', career: 2, level: 80 }))
  const hasStatue = () => {
    client.tick(2)
    return client.texts.includes('独孤')
  }
  gameData.settingInfo.setSetByType(GAMESETTINGTYPE.SHOWOTHERPLAYER, false)
  crown()
  const seenIn = [hasStatue()]
  const { figure } = Reflect.get(scene.roleController, 'cityKingView')
  expect(figure.getInfo().parts[0].resName).not.toBe('')
  await client.enterMap(places.creek)
  seenIn.push(hasStatue())
  crown()
  seenIn.push(hasStatue())
  expect(seenIn).toEqual([true, false, false])
})
