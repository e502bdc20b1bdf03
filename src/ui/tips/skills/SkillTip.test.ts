import { beforeEach, expect, test, vi } from 'vitest'
import { TestClient } from '../../../../test/client'
import { app, gameData } from '../../../core/app'
import { fill } from '../../../data/tables/templateFile'

/** The second skill of career 1. */
const FAN = 4113
const OTHER = 7000

let client: TestClient
beforeEach(async () => {
  client = await TestClient.inGame({ career: 1 })
  const level = { useLevel: 1, costItems: [], effectParams: [] }
  const levels = [
    { ...level, level: 1, descArgs: '120,5', newDescriptText: '' },
    { ...level, level: 2, descArgs: '150,6', newDescriptText: '五级时威力倍增' },
  ]
  fill(gameData.templates.skillTemplateList, [
    { templateId: FAN, name: '横扫', levels },
    { templateId: OTHER, name: '寒芒', levels },
  ])
  vi.spyOn(app.descriptionTable, 'getDescription').mockReturnValue('伤害{0}%，另加{1}点')
})

test.each<[id: number, level: number | undefined, texts: string[]]>([
  [FAN, undefined, ['伤害120%，另加5点']],
  [FAN, 1, ['类型  扇形', '等级  1', '伤害120%，另加5点', '下级效果', '伤害150%，另加6点']],
  [FAN, 0, ['类型  扇形', '等级  1', '伤害120%，另加5点', '下级效果', '伤害150%，另加6点']],
  [OTHER, 2, ['等级  2', '伤害150%，另加6点', '五级时威力倍增']],
])('shows the texts of skill %i at level %s', (id, level, texts) => {
  const skill = gameData.templates.skillTemplateList.getSkill(id)
  if (level === undefined) app.tipManager.showSkillTip(skill)
  else app.tipManager.showSkillLevelTip(skill, level)
  expect(client.texts.filter(Boolean).slice(1).toSorted()).toEqual(texts.toSorted())
})
