import { beforeEach, expect, test } from 'vitest'
import { TestClient } from '../../../test/client'
import { listen } from '../../../test/events'
import { gameData } from '../../core/app'
import { fill } from '../tables/templateFile'
import { COMMONSTATICTYPE } from '../types/CommonStaticType'
import { COPYTYPE } from '../types/CopyType'
import { FigureStyleInfo } from './FigureStyleInfo'

const s = COMMONSTATICTYPE
const [ROBE, SPEAR, HORSE, CLOAK, FROG] = [11, 12, 13, 14, 15]
// Default look of the first career
const BARE = 110801
const STICK = 110001
const worn = { [s.style_Fashion]: ROBE, [s.style_ShenBing]: SPEAR, [s.style_Horse]: HORSE, [s.style_Cloak]: CLOAK }

let jumping: boolean
let style: FigureStyleInfo
let announced: unknown[]

beforeEach(async () => {
  await TestClient.start()
  const { figureTemplateList, fashionTemplateList } = gameData.templates
  const ids = [ROBE, SPEAR, HORSE, CLOAK, FROG, BARE, STICK]
  fill(
    figureTemplateList,
    ids.map((id) => ({
      id,
      resName: `${id}`,
      actionRows: [[0, 1]],
      bodyHeight: id === HORSE ? 170 : 120,
      offsetY: 20,
    })),
  )
  fill(
    fashionTemplateList,
    ids.map((id) => ({ templateId: id, figureId: id })),
  )
  jumping = false
  style = new FigureStyleInfo({ roleId: 1, career: 1, stateInfo: { getJumping: () => jumping } })
  style.setActionType(0)
  announced = []
  const { playerInfo_styleUpdate, playerInfo_styleDirUpdate } = gameData.eventTypes
  listen(announced, style, playerInfo_styleUpdate, playerInfo_styleDirUpdate)
})

const wear = (values: Record<number, number>) =>
  style.setStyleValues(new Map(Object.entries(values).map(([slot, id]) => [Number(slot), id])))
const parts = () => style.parts.map(({ sheetPath }) => Number(/\d+(?=\.)/.exec(sheetPath)?.[0] ?? 0))

test.each([
  ['nothing', {}, [BARE, STICK, 0, 0, 0], 120],
  ['clothes and a cloak', worn, [ROBE, SPEAR, 0, CLOAK, 0], 120],
  ['the same on horseback', { ...worn, [s.style_RideState]: 1 }, [ROBE, SPEAR, HORSE, CLOAK, 0], 170],
  [
    'another body after a transformation',
    { ...worn, [s.style_RideState]: 1, [s.style_BuffChange]: FROG },
    [FROG, 0, 0, 0, 0],
    120,
  ],
])('a role wearing %s', (_, values, figures, height) => {
  wear(values)
  expect([parts(), style.getHeadHeight()]).toEqual([figures, height])
})

test('some dungeons hide cloaks', () => {
  gameData.copyInfo.copyId = COPYTYPE.MAN_ARENA
  wear(worn)
  expect(parts()[3]).toBe(0)
})

test('announces only visible changes', () => {
  wear(worn)
  wear({ ...worn, [s.style_Garniture]: 5 })
  expect([announced, style.getStyleValue(s.style_Garniture)]).toEqual([[gameData.eventTypes.playerInfo_styleUpdate], 5])
})

test('a role that mounts in the air shows its mount after landing', () => {
  wear(worn)
  jumping = true
  style.setRiding(true)
  expect([style.isRiding(), parts()[2], announced.length]).toEqual([false, 0, 1])
  jumping = false
  style.reflesh()
  expect([style.isRiding(), parts()[2], style.getFigureOffsetY()]).toEqual([true, HORSE, 20])
})

test('a plain style shows one figure and has the height of that figure', () => {
  const plain = new FigureStyleInfo()
  plain.setStyleFigureId(HORSE)
  plain.setActionType(0)
  plain.setAdtCharacterYOffset(12)
  expect([plain.parts.length, plain.getHeadHeight(), plain.getFigureOffsetY()]).toEqual([1, 170, -12])
})
