import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { gameData } from '../../core/app'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { AchievementRankAnswer, AchievementsAnswer } from '../../net/achievement/achievementMessages'

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 100 })
})

const open = (...category: number[]) => client.open(MODULETYPE.chengjiu, PANELTABTYPE.chengjiu, ...category)
const groupsOf = (bigtype: number) => gameData.templates.achieveTemplateList.getGroupsByBigType(bigtype - 1) ?? []
/** The visible groups, and the number of achievements in the list. */
function shown() {
  client.tick(3)
  const titles = client.texts.filter((text) => /^\S{4}\(\d+\/\d+\)$/.test(text))
  const rows = client.nodes.filter(({ name }) => name === 'chengjiunum')
  return { groups: titles.map((title) => title.replace(/\(.*/, '')), rows: rows.length }
}
const claimable = (...claimableIds: number[]) =>
  client.receive(AchievementsAnswer, { points: 0, claimedIds: [], claimableIds })

it('opens the requested group, or the overview if it does not exist', () => {
  for (const category of [[], [1, 1], [8, 1], [3, -1]]) {
    open(...category)
    expect(shown()).toEqual({ groups: [], rows: 0 })
  }
  open(3, 0)
  expect(shown()).toEqual({ groups: ['良驹相伴', '知己同行'], rows: 4 })
  open(5, 2)
  expect(shown()).toEqual({ groups: ['勤勉不辍', '万象攀登'], rows: 4 })
  open(5, 99)
  expect(shown().rows).toBe(3)
  open(8, 1)
  expect(shown().rows).toBe(3)
})

it('counts the points of claimed achievements', () => {
  open()
  client.receive(AchievementsAnswer, { points: 10, claimedIds: [groupsOf(2)[0]?.[0]?.id ?? 0], claimableIds: [] })
  client.tick()
  expect(client.textOf('total_percent')).toMatch(/^10\//)
})

it('unfolds a category at the first award and folds it again without changing the list', () => {
  const [ladder = [], power = []] = groupsOf(2)
  claimable(power[0]?.id ?? 0)
  open()
  client.tapText('个人成长')
  expect(shown()).toEqual({ groups: ['步步登高', '战力非凡'], rows: power.length })
  client.tapText(`步步登高(0/${ladder.length})`)
  expect(shown().rows).toBe(ladder.length)
  client.tapText('个人成长')
  expect(shown()).toEqual({ groups: [], rows: ladder.length })
  client.tapText('成就总览')
  expect(shown().rows).toBe(0)
})

it.each([
  [0, '0%', '10%'],
  [99, '9.9%', '10%'],
  [100, '10%', '25%'],
  [899, '89.9%', '90%'],
  [900, '90%', undefined],
  [1000, '100%', undefined],
])('shows a share of %i thousandths as %s, with %s as the next step', (share, percent, next) => {
  open()
  client.receive(AchievementRankAnswer, { share })
  expect(client.textOf('levelNum1')).toBe(percent)
  expect(client.nodes.some(({ name }) => name === 'desprition2_3_4')).toBe(next !== undefined)
  if (next) expect(client.textOf('desprition2_3_4')).toBe(next)
})
