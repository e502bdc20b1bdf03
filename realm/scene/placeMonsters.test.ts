import { expect, it } from 'vitest'
import { getPointDistance } from '../../src/core/utils/points'
import { TestRealm } from '../testing/TestRealm'
import { openScene } from './openScene'

it('monsters keep away from gates, so that fighters are not sent to another map', async () => {
  const { realm } = await TestRealm.open()
  const near = [...realm.templates.gateTemplateList.records.values()].flatMap(({ mapId, pos }) =>
    [...openScene(realm, mapId).monsters].filter((monster) => getPointDistance(monster, pos) < 350),
  )
  expect(near.map(({ template }) => template.name)).toEqual([])
})

it('characters do not stand among monsters', async () => {
  const { realm } = await TestRealm.open()
  const people = [...realm.templates.npcTemplateList.records.values()]
  const beset = people.filter(({ mapId, targetPos }) => {
    const isNear = (monster: { x: number; y: number }) => getPointDistance(monster, targetPos) < 250
    return mapId > 0 && [...openScene(realm, mapId).monsters].filter(isNear).length > 2
  })
  expect(beset.map(({ name }) => name)).toEqual([])
})

it('nothing to gather grows in front of a character', async () => {
  const { realm } = await TestRealm.open()
  const people = [...realm.templates.npcTemplateList.records.values()].filter(({ mapId }) => mapId > 0)
  const hidden = people.filter((person) =>
    [...openScene(realm, person.mapId).collects].some((find) => getPointDistance(find, person) < 100),
  )
  expect(hidden.map(({ name }) => name)).toEqual([])
})
