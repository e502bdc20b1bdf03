import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { dataOf } from '../../../test/events'
import { visibleNodes } from '../../../test/visibleNodes'
import { app, gameData } from '../../core/app'
import { fill, row } from '../../data/tables/templateFile'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { COPYTYPE } from '../../data/types/CopyType'
import { EVENTTYPE } from '../../data/types/EventType'
import { BossOwnersAnswer } from '../../net/boss/bossMessages'
import { HpAnswer } from '../../net/scene/fightMessages'
import { MonstersEnterAnswer, SceneMonsterRecord } from '../../net/scene/monsterMessages'
import { RolesEnterAnswer, SceneRoleRecord } from '../../net/scene/roleMessages'
import { RoleBaseRecord } from '../../net/wire/roleRecords'
import type { SceneInfo } from '../../scene/infos/SceneInfo'
import { LoadingBar } from '../../ui/display/LoadingBar'
import { NxNode } from '../../ui/display/NxNode'
import { ImageNumberLabel } from '../../ui/number/ImageNumberLabel'
import { RichLabel } from '../../ui/text/RichLabel'
import { FunctionTip } from '../../ui/tips/FunctionTip'
import { MonsterDynamicHpBar } from './MonsterDynamicHpBar'
import { MonsterHeadView } from './MonsterHeadView'

const { soType_monster, soType_role } = COMMONSTATICTYPE
const [BOSS, OTHER_BOSS, WOLF, PLAYER] = [21, 22, 23, 31]

let client: TestClient
let scene: SceneInfo
beforeEach(async () => {
  client = await TestClient.onMap(places.town, {}, { x: 1000, y: 500 })
  scene = (app.sceneModule as NonNullable<typeof app.sceneModule>).sceneInfo
  fill(gameData.templates.monsterTemplateList, [
    { id: 1, type: 1, name: '骨龙', hpBarCount: 5, addAngerValue: 15 },
    { id: 2, type: 1, name: '蛛后', hpBarCount: 2 },
    { id: 3, name: '野狼' },
  ])
  const here = { x: 1000, y: 500, hp: 100, maxHp: 100 }
  const monster = (monsterId: number, templateId: number) => row(SceneMonsterRecord, { ...here, monsterId, templateId })
  client.receive(MonstersEnterAnswer, { monsters: [monster(BOSS, 1), monster(OTHER_BOSS, 2), monster(WOLF, 3)] })
  const role = row(RoleBaseRecord, { roleName: '云中鹤', level: 79, career: 2 })
  client.receive(RolesEnterAnswer, { roles: [row(SceneRoleRecord, { ...here, roleId: PLAYER, role })] })
})

function select(id: number | undefined) {
  const type = id === PLAYER ? soType_role : soType_monster
  scene.setSelectedTarget(id ? scene.findObjectInfo(type, id) : undefined)
  client.tick()
}
const wound = (objId: number, hp: number, maxHp = 100) =>
  client.receive(HpAnswer, row(HpAnswer, { objType: soType_monster, objId, hp, maxHp }))
const tapAt = (x: number, y: number) => client.tap(client.show(new NxNode(), x, y))

it('shows the selected boss or player, where the dungeon allows it', () => {
  const heads = (id: number | undefined, copyId = 0) => {
    gameData.copyInfo.copyId = copyId
    select(undefined)
    select(id)
    // Only looks at the bars, because names over the map contain levels or guilds.
    const bars = app.layerManager.hudIconContainer.children.flatMap((node) => [...visibleNodes(node)])
    return ['骨龙', '野狼', '云中鹤'].filter((name) => bars.includes(client.findText(name) as NxNode))
  }
  const { WARSPORTS_ID, MAN_ARENA } = COPYTYPE
  expect(heads(BOSS)).toEqual(['骨龙'])
  expect(heads(PLAYER)).toEqual(['云中鹤'])
  expect(heads(WOLF)).toEqual([])
  expect([heads(BOSS, MAN_ARENA), heads(PLAYER, MAN_ARENA)]).toEqual([['骨龙'], []])
  expect([heads(BOSS, WARSPORTS_ID), heads(PLAYER, WARSPORTS_ID)]).toEqual([[], []])
})

it('hides the bar of an opponent while icons are unfolded over it', () => {
  select(BOSS)
  const { localIconController } = client.sceneModule.panelController.mainMenu2
  const shown = [false, true].map((isFolded) => {
    localIconController.toggleTopFold(isFolded)
    return client.nodes.some((node) => node instanceof MonsterHeadView)
  })
  expect(shown).toEqual([false, true])
})

it('accepts taps on the own bar, and on other players outside dungeons', () => {
  const opened = dataOf(app.eventBus, EVENTTYPE.mainmenu_headClick)
  const hasMenu = () => client.nodes.some((node) => node instanceof FunctionTip)
  tapAt(60, 680)
  app.layerManager.closeAllPanels()
  tapAt(600, 690)
  expect([opened.length, hasMenu()]).toEqual([1, false])
  select(PLAYER)
  gameData.copyInfo.copyId = COPYTYPE.COPY_EXP
  tapAt(600, 690)
  expect(hasMenu()).toBe(false)
  gameData.copyInfo.copyId = 0
  tapAt(600, 690)
  expect(hasMenu()).toBe(true)
})

it('disappears with its role', () => {
  const { selfHeadView } = (app.sceneModule as NonNullable<typeof app.sceneModule>).panelController.headViewController
  expect(selfHeadView.isOnScreen).toBe(true)
  app.resetGameState()
  expect(selfHeadView.isOnScreen).toBe(false)
})

// A boss has layers of hit points

const parts = () => {
  const bar = client.nodes.find((node) => node instanceof MonsterHeadView)
  return bar ? [...visibleNodes(bar)] : []
}
const count = () =>
  parts()
    .flatMap((node) => (node instanceof ImageNumberLabel ? node.getString() : []))
    .find((text) => text.startsWith('X'))
/** From front to back: the hit points, unless they are hidden, the drain of the last hit, and the next layer. */
const fills = () =>
  parts()
    .flatMap((node) => (node instanceof LoadingBar ? Math.round(node.getPercent()) : []))
    .reverse()
const trail = () =>
  parts()
    .find((node) => node instanceof MonsterDynamicHpBar)
    ?.getPercent() ?? 0

it.each([
  // Five layers of 20
  [100, 'X5', [100, 100]],
  [80, 'X4', [100, 100]],
  [79.9, 'X4', [100, 100]],
  [73, 'X4', [65, 100]],
  [20, 'X1', [100, 0]],
  [7, 'X1', [35, 0]],
])('at %d of 100, a boss with five layers shows %s', (hp, layers, [fill, next]) => {
  wound(BOSS, hp * 10, 1000)
  select(BOSS)
  expect([count(), fills()[0], fills()[2]]).toEqual([layers, fill, next])
})

it('a boss without a number of layers has one', () => {
  const template = gameData.templates.monsterTemplateList.getMonster(2)
  if (template) template.hpBarCount = 0
  wound(OTHER_BOSS, 40)
  select(OTHER_BOSS)
  expect([count(), fills()[0]]).toEqual(['X1', 40])
})

it('drains the damage of a hit layer by layer', () => {
  wound(BOSS, 79)
  select(BOSS)
  wound(BOSS, 65)
  client.seconds(2)
  expect(fills()).toEqual([25, 25, 100])
  wound(BOSS, 79)
  client.seconds(3)
  wound(BOSS, 50)
  // The old layer covers the new one until it has drained to its level.
  expect(fills()).toHaveLength(2)
  client.tick(37)
  expect([fills().length, trail() > 50]).toEqual([2, true])
  client.tick(1)
  expect(fills()).toEqual([50, 100, 100])
  client.tick(42)
  expect(fills()).toEqual([50, 50, 100])
})

it('starts afresh with another boss, and stops for a boss without hit points', () => {
  select(BOSS)
  wound(BOSS, 30)
  expect(fills()).toHaveLength(2)
  wound(OTHER_BOSS, 40)
  select(OTHER_BOSS)
  client.tick(30)
  expect([count(), ...fills()]).toEqual(['X1', 80, 0, 0])
  scene.findObjectInfo(soType_monster, OTHER_BOSS)?.setHp(0, 0)
  expect([count(), ...fills()]).toEqual(['X1', 80, 0, 0])
})

it("names the team that may take the boss's drops", () => {
  fill(gameData.templates.bossTemplateList, [{ bossID: 1 }])
  select(BOSS)
  client.receive(BossOwnersAnswer, { bosses: [{ bossId: 1, leaderName: '[0xff0000]青衫客[-]', memberIds: [5] }] })
  const texts = parts().flatMap((node) => (node instanceof RichLabel ? node.getString() : []))
  expect(texts).toEqual(['归属：[0xff0000]青衫客[-]的队伍'])
})
