import { beforeEach, describe, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { ALIVE, DEAD } from '../../../test/mapObjects'
import { gameData } from '../../core/app'
import { row } from '../../data/tables/templateFile'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { PetAttackRequest, ReliveAnswer } from '../../net/scene/fightMessages'
import { MonstersEnterAnswer, SceneMonsterRecord } from '../../net/scene/monsterMessages'
import { DropsEnterAnswer, PickUpRequest, SceneDropRecord } from '../../net/scene/thingMessages'
import { setDog, updatePet } from '../companions'
import type { SelfSceneDogInfo } from '../infos/SelfSceneDogInfo'
import type { SelfSceneRoleInfo } from '../infos/SelfSceneRoleInfo'
import type { SceneModule } from '../SceneModule'

const { style_Dog, style_Partner, soType_monster } = COMMONSTATICTYPE
const SELF = 1

let client: TestClient
let scene: SceneModule
let role: SelfSceneRoleInfo
beforeEach(async () => {
  client = await TestClient.onMap(places.stronghold, { warehouseCapacity: 8 })
  scene = client.sceneModule
  role = scene.sceneInfo.roleList.selfRole as SelfSceneRoleInfo
})

describe('the own dog', () => {
  let dog: SelfSceneDogInfo
  beforeEach(() => {
    const [pet] = gameData.templates.petTemplateList.recordsInOrder
    role.figureStyle.setStyleValue(style_Dog, pet?.style_bin ?? 0)
    setDog(role)
    dog = scene.sceneInfo.sceneDogList.selfDog as SelfSceneDogInfo
  })
  const drop = (dropId: number, dx: number, ownerId: number) => {
    const { x, y } = dog.scenePos
    client.receive(DropsEnterAnswer, {
      drops: [row(SceneDropRecord, { dropId, templateId: 100101, x: x + dx, y, ownerId })],
    })
    Object.assign(scene.sceneInfo.dropList.getDrop(dropId) ?? {}, { dropping: false })
  }
  const fetched = () => client.sent(PickUpRequest).map(({ dropId }) => dropId)

  it("fetches its player's drops one by one, and returns", () => {
    drop(5, 120, SELF)
    drop(6, -200, SELF)
    drop(7, 60, 99)
    client.tick(20)
    expect([dog.picking, dog.isMoving, fetched()]).toEqual([true, true, []])
    expect(scene.sceneInfo.dropList.getNearlyCanPickup()?.getObjId()).toBe(6)
    client.seconds(4)
    expect([dog.picking, fetched()]).toEqual([false, [5, 6]])
  })
  it('also fetches drops that belong to nobody', () => {
    drop(5, 60, 0)
    drop(6, 120, SELF)
    client.seconds(4)
    expect(fetched()).toEqual([5, 6])
  })
  it('leaves the drop that it was fetching to its player when it goes away', () => {
    drop(5, 200, SELF)
    client.tick(20)
    role.figureStyle.setStyleValue(style_Dog, 0)
    setDog(role)
    scene.attackController.startAutoFight()
    client.seconds(3)
    expect(fetched()).toEqual([5])
  })
  it('waits while its player is dead, and fetches again what the server has refused meanwhile', () => {
    drop(5, 200, SELF)
    drop(6, 60, SELF)
    client.tick(20)
    role.setStateFlags(DEAD)
    client.seconds(4)
    expect(fetched()).toEqual([5])
    client.receive(ReliveAnswer, { roleId: SELF, ...role.scenePos, hp: 9, stateFlags: ALIVE })
    client.seconds(6)
    expect(fetched().slice(1).sort()).toEqual([5, 6])
  })
  it('ignores drops when the bag is full', () => {
    for (let id = 0; id < 8; id++) client.give(100101, { id })
    drop(5, 60, SELF)
    client.seconds(1)
    expect([dog.picking, fetched()]).toEqual([false, []])
  })
})

describe('the own pet', () => {
  beforeEach(() => {
    role.figureStyle.setStyleValue(style_Partner, 1)
    updatePet(role)
    gameData.upgSysTotalInfo.partnerInfo.updateDefaulSkillItem(3201, 0)
  })
  const meet = (dx: number) => {
    const { x, y } = role.scenePos
    client.receive(MonstersEnterAnswer, {
      monsters: [row(SceneMonsterRecord, { monsterId: 1000, templateId: 200302, x: x + dx, y, hp: 900, maxHp: 900 })],
    })
    scene.sceneInfo.setSelectedTarget(scene.sceneInfo.monsterList.getMonster(1000))
  }
  const strikes = () => client.sent(PetAttackRequest).map(({ targetId, targetType }) => [targetId, targetType])

  it("attacks its player's target as often as its skill allows", () => {
    meet(-300)
    client.seconds(1)
    expect(strikes()).toEqual([])
    scene.attackController.startTargetAttack()
    client.tick(4)
    expect(strikes()).toEqual([[1000, soType_monster]])
    client.seconds(2.1)
    expect(strikes().length).toBe(2)
    scene.sceneInfo.setSelectedTarget(undefined)
    scene.attackController.clearClientState()
    client.seconds(3)
    expect(strikes().length).toBe(2)
  })
  it('waits until its player is near enough', () => {
    meet(-450)
    scene.attackController.startTargetAttack()
    client.tick(10)
    expect(strikes()).toEqual([])
  })
})
