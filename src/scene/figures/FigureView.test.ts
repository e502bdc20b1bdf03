import { beforeEach, describe, expect, test, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { FigureStyleInfo } from '../../data/player/FigureStyleInfo'
import { fill } from '../../data/tables/templateFile'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { DIRECTTYPE } from '../../data/types/DirectType'
import { textureCache } from '../../platform/engine/TextureCache'
import { NxNode } from '../../ui/display/NxNode'
import { NxSprite } from '../../ui/display/NxSprite'
import { FigureView } from './FigureView'
import { newEffectFigure } from './newEffectFigure'

const [WOLF, HORSE, ROBE, SPEAR, CLOAK] = [1, 2, 3, 4, 5]
const sheets = ['', 'wolf', 'horse', 'robe', 'spear', 'cloak']
const { stand, walk, attack1, die, horseStand, monsterDead } = {
  stand: 0,
  walk: 1,
  attack1: 2,
  die: 4,
  horseStand: 6,
  monsterDead: 34,
}
/** Rows of the action table, which `beforeEach` fills. */
const [STAND, WALK, ATTACK, DIE, RIDE] = [1, 2, 3, 4, 5]
const sheetOf = (name: string) => `res/imgs/figures/${name}.png`

let client: TestClient
let map: NxNode

/** Each picture has its own width, by which the tests recognize it. Pictures from behind are 500 wider. */
const widthOf = (figure: number, picture: number, view: number) => figure * 1000 + view * 250 + picture

function putSheet(name: string, figure: number) {
  const header = new Uint8Array(24)
  new DataView(header.buffer).setUint32(0, 0x89504e47)
  header.set([0, 0, 0, 9, 0, 0, 0, 9], 16)
  const frames = Object.fromEntries(
    [0, 2].flatMap((view) =>
      [1, 2, 3, 4, 5, 6].map((n) => {
        const width = widthOf(figure, n, view)
        const frame = { x: 0, y: 0, width, height: 1, left: 0, top: 0, sourceWidth: width, sourceHeight: 1 }
        return [`${name}_${view}00${n}.png`, frame]
      }),
    ),
  )
  client.platform.files.put(sheetOf(name), header)
  client.platform.files.put(sheetOf(name).replace('png', 'plist'), JSON.stringify({ pixelsPerPoint: 1, frames }))
}

beforeEach(async () => {
  client = await TestClient.start()
  map = client.show(new NxNode())
  const { templates } = gameData
  fill(templates.actionTemplateList, [
    { id: STAND, frameNumbers: [1, 2], repeat: 2 },
    { id: WALK, frameNumbers: [3, 4] },
    { id: ATTACK, frameNumbers: [5, 6], time: 1, repeat: 2, holdFrames: 4 },
    { id: DIE, frameNumbers: [6, 5], time: 999 },
    { id: RIDE, frameNumbers: [1, 2] },
  ])
  const actionRows = [
    [stand, STAND],
    [walk, WALK],
    [attack1, ATTACK],
    [die, DIE],
    [monsterDead, DIE],
  ]
  const size = { figureScaleX: 1, figureScaleY: 1, bodyHeight: 100 }
  fill(templates.figureTemplateList, [
    { id: WOLF, resName: 'wolf', actionRows, ...size },
    { id: HORSE, resName: 'horse', actionRows: [[horseStand, RIDE]], ...size, bodyHeight: 170, offsetY: 20 },
    { id: ROBE, resName: 'robe', actionRows: [...actionRows, [horseStand, RIDE]], ...size },
    { id: SPEAR, resName: 'spear', actionRows: [...actionRows, [horseStand, RIDE]], ...size },
    { id: CLOAK, resName: 'cloak', actionRows: [...actionRows, [horseStand, RIDE]], ...size },
  ])
  fill(
    templates.fashionTemplateList,
    [HORSE, ROBE, SPEAR, CLOAK].map((id) => ({ templateId: id, figureId: id })),
  )
  sheets.forEach(putSheet)
})

/** Returns the visible pictures from back to front: sheet and number. Mirrored ones are negative. */
const seen = () =>
  client.nodes.flatMap((node) => {
    if (!(node instanceof NxSprite) || node.width < 1000) return []
    const side = Math.sign(node.getParent()?.scaleX ?? 1)
    return [`${sheets[Math.floor(node.width / 1000)]} ${(node.width % 1000) * side}`]
  })
/** Returns the pictures of the next frames. */
const film = (frames: number) =>
  Array.from({ length: frames }, () => {
    client.tick()
    return seen().join().replace('wolf ', '')
  })

function newWolf(options = {}) {
  const style = new FigureStyleInfo()
  style.setStyleFigureId(WOLF)
  return new FigureView(style, map, { disposeInfo: true, ...options })
}
function newRole(slots: Record<number, number>) {
  const style = new FigureStyleInfo({ roleId: 1, career: 1 })
  const { style_Fashion, style_ShenBing } = COMMONSTATICTYPE
  style.setStyleValues(
    new Map(
      Object.entries({ [style_Fashion]: ROBE, [style_ShenBing]: SPEAR, ...slots }).map(([slot, id]) => [
        Number(slot),
        id,
      ]),
    ),
  )
  return new FigureView(style, map)
}

describe('A figure', () => {
  test('shows each picture of its action for its time', async () => {
    const wolf = newWolf()
    wolf.playAction(walk)
    await client.load()
    wolf.playAction(stand)
    const drawn = vi.spyOn(NxSprite.prototype, 'setFrame')
    expect(film(7)).toEqual(['1', '1', '2', '2', '1', '1', '2'])
    // Unchanged pictures are not drawn again.
    expect(drawn).toHaveBeenCalledTimes(3)
    drawn.mockRestore()
  })

  test.each([
    ['disappears when it has played', attack1, ['5', '5', '6', '', '']],
    ['stays on the ground when it is dead', die, ['6', '5', '5', '5', '5']],
  ])('%s', async (_, action, pictures) => {
    const wolf = newWolf()
    wolf.playAction(stand)
    await client.load()
    wolf.playAction(action)
    expect(film(5)).toEqual(pictures)
  })

  test('finishes an attack before it does anything else, except for dying', async () => {
    const wolf = newWolf()
    const ended = vi.fn(() => void wolf.playAction(stand))
    wolf.setCallback(ended)
    wolf.playAction(attack1)
    await client.load()
    expect(ended).toHaveBeenCalledOnce()
    wolf.playAction(attack1)
    client.tick(2)
    expect([wolf.playAction(walk), wolf.playAction(die)]).toEqual([false, true])
    expect(film(2)).toEqual(['6', '5'])
  })

  test('can attack again after an attack, but falls only once', async () => {
    const wolf = newWolf()
    wolf.setCallback(() => {})
    wolf.playAction(attack1)
    await client.load()
    expect([wolf.playAction(attack1), wolf.playAction(attack1)]).toEqual([true, false])
    expect([wolf.playAction(monsterDead), wolf.playAction(monsterDead)]).toEqual([true, false])
    client.tick(5)
    expect(wolf.playAction(monsterDead)).toBe(false)
  })

  test.each([
    ['bottomRight', '1'],
    ['bottomLeft', '-1'],
    ['topRight', '501'],
    ['topLeft', '-501'],
  ] as const)('that faces the %s', async (direction, picture) => {
    const wolf = newWolf()
    wolf.playAction(stand)
    await client.load()
    wolf.playAction(walk)
    wolf.playAction(stand)
    wolf.getInfo().setFaceDirection(DIRECTTYPE[direction])
    expect(seen()).toEqual([`wolf ${picture}`])
  })

  test('can start an action at a given frame', async () => {
    const wolf = newWolf()
    wolf.playAction(walk)
    await client.load()
    wolf.setStartFrameIndex(2)
    wolf.playAction(stand)
    expect(film(2)).toEqual(['2', '2'])
    wolf.playAction(walk)
    expect(film(1)).toEqual(['3'])
  })

  test('pauses and continues; a paused figure shows its first picture if that is enabled', async () => {
    const wolf = newWolf()
    wolf.setFiguresLoadedFirstFrame(true)
    wolf.playAction(walk)
    wolf.stopNewAction()
    await client.load()
    expect(film(3)).toEqual(['3', '3', '3'])
    wolf.startNewAction()
    expect(film(3)).toEqual(['3', '4', '3'])
  })
})

describe('A role', () => {
  test.each([
    ['from the front', DIRECTTYPE.bottomRight, ['horse', 'cloak', 'robe', 'spear']],
    ['from behind', DIRECTTYPE.topRight, ['horse', 'robe', 'spear', 'cloak']],
  ])('seen %s has its parts in the right order', async (_, direction, order) => {
    const { style_Horse, style_RideState, style_Cloak } = COMMONSTATICTYPE
    const role = newRole({ [style_Horse]: HORSE, [style_RideState]: 1, [style_Cloak]: CLOAK })
    role.getInfo().setFaceDirection(direction)
    role.playAction(stand)
    await client.load()
    const parts = () => seen().map((picture) => picture.split(' ')[0])
    expect(parts()).toEqual(order)
    role.getInfo().setRiding(false)
    role.playAction(stand)
    expect(parts()).toEqual(order.slice(1))
  })
})

describe('Pictures', () => {
  test('of an old look stay until the new ones are loaded', async () => {
    const wolf = newWolf()
    wolf.playAction(stand)
    await client.load()
    wolf.getInfo().setStyleFigureId(ROBE)
    expect(seen()).toEqual([expect.stringContaining('wolf')])
    await client.load()
    expect(seen()).toEqual([expect.stringContaining('robe')])
    client.seconds(11)
    expect([textureCache.get(sheetOf('wolf')), textureCache.get(sheetOf('robe'))]).toEqual([
      undefined,
      expect.anything(),
    ])
  })

  test('of hidden figures leave the memory, and return with the figure', async () => {
    const wolf = newWolf()
    wolf.playAction(stand)
    await client.load()
    wolf.hide()
    client.seconds(5)
    wolf.show()
    expect(seen()).toHaveLength(1)
    wolf.hide()
    client.seconds(11)
    expect(textureCache.get(sheetOf('wolf'))).toBeUndefined()
    wolf.show()
    await client.load()
    expect(seen()).toHaveLength(1)
  })
})

describe('An effect', () => {
  test.each([
    ['that ends', attack1, true],
    ['that has no end', walk, true],
    ['that stays on its last picture', die, true],
    ['without the requested action', horseStand, false],
  ])('%s is returned once, and leaves the map', async (_, action, plays) => {
    const effect = newEffectFigure(WOLF, { disposeOnEnd: false })
    const giveBack = vi.fn()
    effect?.init(map)
    effect?.setRecyclable(giveBack)
    expect(effect?.playAction(action)).toBe(plays)
    await client.load()
    expect([giveBack.mock.calls.length, seen()]).toEqual([1, []])
    effect?.dispose()
  })

  test('ends with its container', async () => {
    const effect = app.effectFactory.attachEffect(WOLF, { container: map })
    await client.load()
    expect(seen()).toHaveLength(1)
    map.dispose()
    expect([effect?.playAction(), seen()]).toEqual([false, []])
    expect(app.effectFactory.create(404)).toBeUndefined()
  })
})
