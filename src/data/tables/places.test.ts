import { beforeEach, describe, expect, it } from 'vitest'
import type { GameData } from '../../app/GameData'
import { setGameData } from '../../core/app'
import { ByteArray } from '../../core/ByteArray'
import { bytesOf, text } from '../../core/kinds'
import { type Platform, setPlatform } from '../../platform/Platform'
import { MapTemplateInfo } from './MapTemplateInfo'
import { somePoint } from './placeKinds'
import { TemplateRegistry } from './TemplateRegistry'
import { fill } from './templateFile'

let templates: TemplateRegistry

beforeEach(() => {
  templates = new TemplateRegistry()
  setGameData({ templates, currentMapId: 7, gameConfig: {} } as unknown as GameData)
})

const ofText = (source: string) => new ByteArray().wrap(bytesOf(text, source))

describe('maps', () => {
  it.each([
    ['', ['', 0, '', 0]],
    ['bg01,0', ['bg01', 0, '', 0]],
    ['bg01,500,bg02', ['bg01', 500, '', 0]],
    ['bg01,500,bg02,900', ['bg01', 500, 'bg02', 900]],
  ])('parse the background %j', (source, expected) => {
    const map = new MapTemplateInfo({ background: MapTemplateInfo.fields.background.read(ofText(source)) })
    expect([map.bgPicture, map.flipX, map.bgPicture2, map.bgSwitchY]).toEqual(expected)
  })

  it('ignore limits without a value and areas of another kind', () => {
    const limits = MapTemplateInfo.fields.limits.read(ofText('1,30|2|3,5|9,9'))
    expect(limits).toEqual({ minLevel: 30, maxLevel: 0, needVipLvl: 5, costYB: 0, freeVipLvl: 0 })
    const areas = MapTemplateInfo.fields.areaRects.read(ofText('1,10,20,30,40|2,1,1,1,1|1,5'))
    expect(areas).toEqual([{ x: 10, y: 20, width: 30, height: 40 }])
  })

  it('list their monsters and jump points', () => {
    fill(templates.mapTemplateList, [
      { mapId: 9, isShowWorldMap: true },
      { mapId: 8 },
      { mapId: 3, isShowWorldMap: true },
    ])
    fill(templates.mapMonsterTemplateList, [
      { mapId: 7, monsterId: 5, exp: 1 },
      { mapId: 7, monsterId: 2 },
      { mapId: 7, monsterId: 5, exp: 2 },
    ])
    fill(templates.jumpPointTemplateList, [
      { id: 1, mapId: 6, startPos: { x: 0, y: 0 } },
      { id: 2, mapId: 7, startPos: { x: 30, y: 40 } },
      { id: 3, mapId: 7, startPos: { x: 0, y: 0 } },
    ])
    expect([...templates.mapTemplateList._worldMapList.keys()]).toEqual([3, 9])
    const monsters = templates.mapMonsterTemplateList.getMonsterListByMapId(7)
    expect([...(monsters ?? [])].map(([id, { exp }]) => [id, exp])).toEqual([
      [2, 0],
      [5, 2],
    ])
    expect(templates.mapMonsterTemplateList.getMonsterListByMapId(8)).toBeUndefined()
    expect(templates.jumpPointTemplateList.getJumpPointNear({ x: 0, y: 0 }, 51)?.id).toBe(2)
    expect(templates.jumpPointTemplateList.getJumpPointNear({ x: 0, y: 0 }, 50)?.id).toBe(3)
  })
})

describe('the way through gates', () => {
  // Two ways from map 1 to map 4 pass two gates, and one passes three. Map 6 has no gate of its own.
  const gates = [
    [13, 1, 3],
    [12, 1, 2],
    [35, 3, 5],
    [54, 5, 4],
    [24, 2, 4],
    [41, 4, 1],
    [46, 4, 6],
    [34, 3, 4],
  ]
  it.each([
    ['along the first of the shortest ways', 1, 4, [13, 34]],
    ['back to the same map', 1, 1, [13, 34, 41]],
    ['nowhere if the target has no gate', 1, 6, undefined],
    ['nowhere if the start has no gate', 6, 1, undefined],
  ])('leads %s', (_, from, to, way) => {
    fill(
      templates.gateTemplateList,
      gates.map(([id = 0, mapId = 0, targetMapId = 0]) => ({ id, mapId, targetMapId })),
    )
    expect(templates.gateTemplateList.find(from, to)).toEqual(way)
  })
})

describe('monsters and NPCs', () => {
  it.each([
    [10000, 0, [true, true, true, false]],
    [12, 2, [false, true, true, true]],
    [1100, 0, [true, false, false, true]],
  ])('have the flags %i', (flags, displayKind, expected) => {
    fill(templates.monsterTemplateList, [{ id: 1, flags }])
    const monster = templates.monsterTemplateList.getMonster(1)
    expect(monster?.displayKind).toBe(displayKind)
    expect([monster?.canBeAttacked, monster?.canBeSelected, monster?.isAutoTarget, monster?.alwaysShowName]).toEqual(
      expected,
    )
  })

  it('have the attributes and rules that boss windows show', () => {
    const scripts = [
      ['1', '77'],
      ['3', 'a', 'b'],
    ]
    fill(templates.monsterTemplateList, [
      { id: 1, max_hp: 9, attack_physics: 8, defanse_phyiscs: 7, hit_rate: 6, scripts },
    ])
    const monster = templates.monsterTemplateList.getMonster(1)
    expect(monster?.getBossShowProperties()).toEqual([
      [1, 9],
      [3, 8],
      [2, 7],
      [4, 6],
    ])
    expect(monster?.getScript(1)).toEqual(['1', '77'])
    expect(monster?.getScript(2)).toBeUndefined()
  })

  it('without a body are not listed; others can wait for a task or the guide', () => {
    fill(templates.npcTemplateList, [
      { templateId: 1, mapId: 7 },
      { templateId: 3, mapId: 8, figureId: 1, hideCode: 1 },
      { templateId: 2, mapId: 8, figureId: 1, hideCode: 120001 },
    ])
    expect(templates.npcTemplateList.getNpcsByMapId(7)).toEqual([])
    expect(templates.npcTemplateList.getNpcsByMapId(9)).toBeUndefined()
    expect(
      templates.npcTemplateList.getNpcsByMapId(8)?.map((npc) => [npc.templateId, npc.isDefaultHide, npc.taskId]),
    ).toEqual([
      [3, true, 0],
      [2, false, 120001],
    ])
  })

  it('have one of several positions, chosen at random', () => {
    setPlatform({ random: () => 0.99 } as Platform)
    expect(somePoint.read(ofText('1,2|3,4|5,6'))).toEqual({ x: 5, y: 6 })
    expect(somePoint.read(ofText(''))).toEqual({ x: 0, y: 0 })
  })
})
