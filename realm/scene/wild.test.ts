import { expect, it } from 'vitest'
import { getPointDistance } from '../../src/core/utils/points'
import { TestRealm } from '../testing/TestRealm'
import { openScene } from './openScene'

it('no beast lives so near to a gate that whoever fights it is taken away', async () => {
  const { realm } = await TestRealm.open()
  const near = [...realm.templates.gateTemplateList.records.values()].flatMap(({ mapId, pos }) =>
    [...openScene(realm, mapId).monsters].filter((monster) => getPointDistance(monster, pos) < 350),
  )
  expect(near.map(({ template }) => template.name)).toEqual([])
})

it('nobody to talk to stands in the middle of a pack', async () => {
  const { realm } = await TestRealm.open()
  const people = [...realm.templates.npcTemplateList.records.values()]
  const beset = people.filter(({ mapId, targetPos }) => {
    const isNear = (monster: { x: number; y: number }) => getPointDistance(monster, targetPos) < 250
    return mapId > 0 && [...openScene(realm, mapId).monsters].filter(isNear).length > 2
  })
  expect(beset.map(({ name }) => name)).toEqual([])
})

it('nothing to gather grows before somebody who would be talked to', async () => {
  const { realm } = await TestRealm.open()
  const people = [...realm.templates.npcTemplateList.records.values()].filter(({ mapId }) => mapId > 0)
  const hidden = people.filter((one) =>
    [...openScene(realm, one.mapId).collects].some((find) => getPointDistance(find, one) < 100),
  )
  expect(hidden.map(({ name }) => name)).toEqual([])
})
