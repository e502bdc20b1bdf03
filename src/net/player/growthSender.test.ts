import { beforeEach, expect, it, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { RoleCareerAnswer, RoleLevelAnswer } from './playerMessages'

const OWN = 2 ** 40
const raised = { roleId: OWN, level: 24, totalHp: 900, hp: 800, levelUpTime: 1000 }

let client: TestClient
beforeEach(async () => {
  client = await TestClient.inGame({ roleId: OWN, level: 23, careerLevel: 0 })
})

it('updates level and career of the own role and ignores unknown roles', () => {
  const player = gameData.selfPlayerInfo
  // The shell must be called after all values have changed.
  const reported = vi.fn(() => player?.levelUpTime)
  Object.assign(app.sdk, { reportLevelChange: reported })
  client.receive(RoleLevelAnswer, raised)
  client.receive(RoleCareerAnswer, { roleId: OWN, career: 2, careerLevel: 1 })
  client.receive(RoleLevelAnswer, { ...raised, roleId: 7, level: 99 })
  client.receive(RoleCareerAnswer, { roleId: 7, career: 3, careerLevel: 5 })
  expect(reported.mock.results.map(({ value }) => value)).toEqual([1_000_000])
  expect(player).toMatchObject({ level: 24, totalHp: 900, hp: 800, career: 2, careerLevel: 1 })
})
