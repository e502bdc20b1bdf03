import { beforeEach, describe, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { row } from '../../data/tables/templateFile'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { TimedEffectAnswer } from '../../net/scene/fightMessages'
import { RolesEnterAnswer, RolesLeaveAnswer, SceneRoleRecord } from '../../net/scene/roleMessages'
import { DamageNumber } from './DamageNumber'
import { NpcChatBubble } from './NpcChatBubble'
import { SkillNamePopup } from './SkillNamePopup'

const { soType_role } = COMMONSTATICTYPE
const OTHER = 2

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { roleId: 1 })
})

it('an NPC says one line at a time, for five seconds', () => {
  const npcs = [...gameData.templates.npcTemplateList.records.values()]
  const npc = npcs.find(({ mapId }) => mapId === places.town)
  Object.assign(npc ?? {}, { chatKey: '{0}，别来无恙' })
  const bubbles = () => client.nodes.filter((node) => node instanceof NpcChatBubble).length
  const talk = () => app.eventBus.announce(gameData.eventTypes.common_102502, npc?.templateId ?? 0)
  talk()
  expect(client.texts).toContain('侠客，别来无恙')
  client.seconds(4)
  talk()
  expect(bubbles()).toBe(1)
  client.seconds(1)
  expect(bubbles()).toBe(0)
  talk()
  expect(bubbles()).toBe(1)
})

it('the name of a skill appears beside the own role, and is reused', () => {
  const { sceneEffectCache } = gameData
  const play = () => {
    const popup = sceneEffectCache.getSkillName(4112)
    popup.play({ x: 1000, y: 800 })
    return popup
  }
  const names = () => client.nodes.filter((node) => node instanceof SkillNamePopup)
  const first = play()
  const second = play()
  expect(second).not.toBe(first)
  expect(Math.abs(second.y - first.y), 'one covers the other').toBeGreaterThanOrEqual(50)
  client.tick(2)
  const image = first.children[1]
  const early = [image?.scaleX, image?.opacity]
  client.tick(30)
  expect([early, image?.scaleX, image?.opacity]).toEqual([[6 * 1.2, 13], 1.2, 255])
  expect([first.x >= 1000 && first.x < 1060, first.y >= -780 && first.y < -680]).toEqual([true, true])
  client.tick(33)
  expect([names().length, [play(), play()].includes(first)]).toEqual([0, true])
})

it('a number starts small, even if its digits are reused', () => {
  const { floatTextLayer } = app.layerManager
  const sizes = [1, 2].map((source) => {
    const number = new DamageNumber(floatTextLayer)
    number.setData(-120, COMMONSTATICTYPE.hitNormal, source)
    number.play()
    const size = floatTextLayer.children[0]?.scaleX
    client.tick(45)
    return size
  })
  expect(sizes).toEqual([0.4, 0.4])
})

describe('an effect at the position of a player', () => {
  const effects = () => app.layerManager.sceneEffectLayer.children.filter(({ scaleX }) => scaleX === 2).length
  beforeEach(() => {
    const role = row(SceneRoleRecord, { roleId: OTHER, x: 900, y: 900, hp: 9, maxHp: 9 })
    client.receive(RolesEnterAnswer, { roles: [role] })
    client.receive(TimedEffectAnswer, row(TimedEffectAnswer, { objType: soType_role, objId: OTHER, duration: 3000 }))
    expect(effects()).toBe(1)
  })

  it('ends after its time', () => {
    client.seconds(2.9)
    expect(effects()).toBe(1)
    client.seconds(0.2)
    expect(effects()).toBe(0)
  })
  it('ends when the player leaves', () => {
    client.receive(RolesLeaveAnswer, { mapId: places.town, roleIds: [OTHER] })
    expect(effects()).toBe(0)
  })
  it('ends when the map changes', async () => {
    await client.enterMap(places.creek)
    expect(effects()).toBe(0)
  })
})
