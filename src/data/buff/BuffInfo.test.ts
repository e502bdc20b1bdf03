import { expect, it, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { gameData } from '../../core/app'
import { BuffsAnswer } from '../../net/player/playerMessages'
import { fill } from '../tables/templateFile'
import { EVENTTYPE } from '../types/EventType'

it('shows the buffs of the last message that have an icon', async () => {
  const client = await TestClient.inGame()
  const { buffInfo, templates } = gameData
  fill(templates.buffTemplateList, [
    { templateId: 1, type: 3, icon: '12' },
    { templateId: 2, type: 3, icon: '13' },
    { templateId: 3, type: 3, icon: '' },
    { templateId: 4, type: 3, icon: '0' },
  ])
  const listener = vi.fn()
  buffInfo.addEventListener(EVENTTYPE.buff_listUpdate, ({ data }) => listener(data), listener)
  const buff = (id: number) => ({ id, endTime: 9, level: 200 })
  client.receive(BuffsAnswer, { buffs: [3, 999, 2, 4, 1].map(buff) })
  expect(buffInfo.getBuffByType(buffInfo.EXP_BUFF)).toMatchObject({ id: 2, level: 200, template: { icon: '13' } })
  expect([1, 2, 3, 4, 999].map((id) => buffInfo.hasBuffByID(id))).toEqual([true, true, false, false, false])
  client.receive(BuffsAnswer, { buffs: [buff(3)] })
  expect(listener.mock.calls).toEqual([[2], [0]])
})
