import { beforeEach, describe, expect, it } from 'vitest'
import { TestClient } from '../../../test/client'
import { FakeEffect } from '../../../test/FakeEffect'
import { app, gameData } from '../../core/app'
import type { ParticleEffect } from '../../data/effects/ParticleEffectList'
import { DIRECTTYPE } from '../../data/types/DirectType'
import type { EngineNode, Point } from '../../platform/engine/EngineNode'
import { playParticle } from '../behaviours/skillEffects'
import { FLASH } from './ScreenFlashBoard'
import { scriptedEffects } from './scriptedEffects'

const HEAD = { x: 1000, y: 800 }
const { left, right } = DIRECTTYPE

let client: TestClient
/** In the order of their creation. */
let figures: FakeEffect[]
/** A new figure is created for each thunderstorm. */
const START_FLASH = 1801
beforeEach(async () => {
  client = await TestClient.start()
  figures = []
  app.effectFactory.registerMaker((id) => {
    const figure = new FakeEffect(id)
    if (id !== START_FLASH) figures.push(figure)
    return figure
  })
})

const particleOf = (id: number) => gameData.sceneEffectCache.getParticle(id) as ParticleEffect & EngineNode
/** Plays an effect from the attacker's head to a point that is x and y away. */
function play(id: number, { x, y }: Point = { x: 300, y: 0 }, direction: number = right) {
  const to = { x: HEAD.x + x, y: HEAD.y + y }
  const particle = particleOf(id)
  particle.setBottomContainer(app.layerManager.effectBottomContainer)
  particle.setFaceDirection(direction)
  playParticle(particle, { at: HEAD, from: HEAD, to, degrees: DIRECTTYPE.getAngleDegrees(HEAD, to) })
  return particle
}
const hasBegun = (figure: FakeEffect) => figure.playAction.mock.calls.length > 0
const isGone = (figure: FakeEffect) => figure.stopAndHide.mock.calls.length > 0
const round = (value: number) => Math.round(value * 10) / 10 + 0
const places = () => figures.map(({ place: [x = 0, y = 0] }) => [round(x), round(y)])

describe.each(Object.entries(scriptedEffects))('%s', (id, { duration }) => {
  it('shows all figures in its time and leaves nothing, even when played again', () => {
    const frames = Math.ceil(duration * 60)
    for (const times of [1, 2]) {
      const particle = play(Number(id))
      client.tick(frames)
      expect([particle.getParent() !== undefined, figures.every(hasBegun)]).toEqual([true, true])
      client.tick()
      expect([particle.getParent(), figures.every(isGone)]).toEqual([undefined, true])
      expect(figures.map(({ playAction }) => playAction.mock.calls.length)).toEqual(figures.map(() => times))
    }
    client.tick(60)
    expect(app.layerManager.screenEffectLayer.children).toEqual([])
  })
})

it('shows each figure in its frame, and hides it after its last one', () => {
  play(3000)
  const begun: number[] = []
  for (let frame = 1; frame < 40; frame++) {
    client.tick()
    while (figures[begun.length] && hasBegun(figures[begun.length] as FakeEffect)) begun.push(frame)
  }
  expect(begun).toEqual([2, 14, 26])
  const [first, second] = figures
  first?.ended?.(gameData.templates.actionTemplateList.records.values().next().value as never)
  expect([first, second].map((figure) => figure && isGone(figure))).toEqual([true, false])
})

it('restarts at the new target if it is played again before its end', () => {
  const particle = play(2002)
  client.tick(60)
  play(2002, { x: 0, y: 200 })
  expect(places()[0]).toEqual([300, 0])
  client.tick(60)
  expect([places()[0], particle.x, particle.y]).toEqual([[0, -200], HEAD.x, -HEAD.y])
})

describe('depends on the direction of the attack', () => {
  it('balls fly up and fall around the target', () => {
    play(2001)
    client.tick(100)
    const up = [
      [0, 0],
      [42.9, -25.7],
      [0, 0],
      [-42.9, 25.7],
    ]
    const falls = [
      [300, 0],
      [115, -199.2],
      [430, 0],
      [147.8, 176.2],
    ]
    expect(places()).toEqual([...up, ...falls, ...falls.map(([x = 0, y = 0]) => [x, y + 500])])
  })
  it.each([
    [60, []],
    [61, [1, 3]],
    [120, [1, 3]],
    [-60, [0, 2]],
    [-120, [0, 2]],
    [121, [0, 1, 2, 3]],
    [180, [0, 1, 2, 3]],
    [-121, [0, 1, 2, 3]],
  ])('at %i degrees, the blasts %j are mirrored', (degrees, mirrored) => {
    const particle = particleOf(2202)
    particle.setAngle(degrees)
    particle.play()
    client.tick(20)
    expect(figures.flatMap((figure, i) => (figure.getScaleX() < 0 ? [i] : []))).toEqual(mirrored)
  })
  it.each([
    [right, 1],
    [left, -1],
    [DIRECTTYPE.topLeft, -1],
  ])('holds the muzzle upright for direction %i', (direction, scaleY) => {
    const particle = play(2000, { x: 0, y: 100 }, direction)
    client.tick(5)
    expect([particle.rotation, figures[1]?.getScaleY()]).toEqual([90, scaleY])
  })
  it('a dash ends at the target', () => {
    const particle = play(6000, { x: 0, y: 250 })
    client.tick(11)
    expect([particle.rotation, places()]).toEqual([90, [[250, 0]]])
  })
})

it('blades fly out and stay there', () => {
  play(2302)
  client.tick(20)
  const [, , early, onTime] = places()
  client.tick(4)
  const [, , , stopped] = places()
  expect(stopped).toEqual(onTime)
  expect(places()[2]).not.toEqual(early)
  const landed = places()
  client.tick(50)
  expect(places()).toEqual(landed)
})

it('a thunderstorm darkens the ground for its time', () => {
  const particle = play(5000)
  const mask = () => app.layerManager.camreaBottomEffectContainer.children[0]?.opacity
  const seen = [33, 18, 90, 1, 34, 4].map((frames) => {
    client.tick(frames)
    return [particle.opacity, mask()]
  })
  expect(seen).toEqual([
    [165, 198],
    [255, 200],
    [255, 200],
    [249, 194],
    [45, 0],
    [21, 0],
  ])
  client.tick()
  expect(mask()).toBeUndefined()
})

it('cancelled effects leave nothing on the screen', () => {
  const { layerManager } = app
  const { screenEffectLayer, effectBottomContainer, camreaBottomEffectContainer, sceneEffectLayer } = layerManager
  const layers = [screenEffectLayer, effectBottomContainer, camreaBottomEffectContainer, sceneEffectLayer]
  const count = () => layers.map(({ children }) => children.length)
  const before = count()
  for (const id of [1002, 1501, 5000]) play(id)
  client.tick(20)
  expect(count()).not.toEqual(before)
  gameData.sceneEffectCache.clearAll()
  expect(count()).toEqual(before)
})

it.each([
  ['flicker', [145, 145, 125, 5, 255, 0, 255, undefined]],
  ['storm', [145, 145, 255, 0, 0, 0, 0, 0]],
] as const)('darkens the screen in steps: %s', (type, expected) => {
  gameData.sceneEffectCache.screenFlash.play(FLASH[type])
  const board = () => app.layerManager.screenEffectLayer.children[0]?.opacity
  let last = 0
  const seen = [29, 31, 35, 59, 60, 65, 67, 72].map((step) => {
    client.tick(step - last)
    last = step
    return board()
  })
  expect(seen).toEqual(expected)
})
