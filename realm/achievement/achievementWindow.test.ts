import { beforeEach, expect, it } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { sumOf } from '../../src/core/utils/lists'
import { AchievementState } from '../../src/data/tables/AchieveTemplateInfo'
import { MODULETYPE } from '../../src/data/types/ModuleType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { AchievementsAnswer } from '../../src/net/achievement/achievementMessages'
import type { Role } from '../Role'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'

let host: TestRealm
let player: WholeClient
let role: Role
beforeEach(async () => {
  host = await TestRealm.open({ isGrown: true })
  player = await WholeClient.inGame(host)
  role = host.newestRole
})

const openLevels = () => player.open(MODULETYPE.chengjiu, PANELTABTYPE.chengjiu, 2, 1)
const tapClaim = () =>
  player.act((client) => {
    // Buttons farther down may be out of view.
    const [button] = client.nodes.filter(({ name }) => name === 'reward')
    for (let taps = 0; taps < 3 && button; taps++) client.tap(button)
  })

it('shows one notice for several new achievements, which opens the list; each reward is paid once', async () => {
  host.pass(3000)
  await player.until(() => app.panelManager.getPanelByType('ChengJiuSuccessPanel'))
  player.tick(10)
  expect(player.act(({ texts }) => texts.filter((text) => text === '成就达成'))).toHaveLength(1)
  player.tapText('成就达成')
  player.tick(10)
  expect(player.sees('成就达成', '成就总览')).toEqual(['成就总览'])
  expect(player.act(({ nodes }) => nodes.filter(({ name }) => name === 'reward'))).not.toEqual([])
  openLevels()
  const money = role.money.bindYb
  for (const claimed of [1, 2, 3, 4, 5]) {
    tapClaim()
    await player.until(() => gameData.achievementInfo.haveachievementInfoList.length === claimed)
    await player.untilSees(`步步登高(${claimed}/5)`)
  }
  expect(role.money.bindYb - money).toBe(300)
  // The total agrees with the bars below it.
  const { achievementInfo } = player.act(() => gameData)
  const parts = player.act(() => Object.values(achievementInfo.getAchievementPointList()))
  expect(sumOf(parts, (points) => points)).toBe(achievementInfo.totalAchievementPoint)
  // Some of the others now have fewer points.
  await player.until(() => gameData.achievementInfo.rankNum > 0)
})

it('the last task of the skill quest makes the skill claimable at once', async () => {
  host.pass(3000)
  const { claimable } = AchievementState
  const entries = player.act(() => gameData.jysgInfo._curTempList?.getList() ?? [])
  const [skill, ...tasks] = entries
  await player.until(() => tasks.every(({ flag }) => flag === claimable))
  player.act(() => {
    for (const { id } of tasks) app.selfDataMessageSender.sendChengJiuReward(id)
  })
  await player.until(() => skill?.flag === claimable)
})

it('a reward whose answer is lost is paid once and shown as claimed after the next login', async () => {
  host.pass(3000)
  await player.until(() => gameData.achievementInfo.getAchieveActiveNum())
  openLevels()
  const money = role.money.bindYb
  tapClaim()
  player.act(() => app.messageManager.close())
  const visitor = await host.enterAgain(role)
  expect((await visitor.next(AchievementsAnswer)).claimedIds).toHaveLength(1)
  expect(role.money.bindYb - money).toBe(20)
})
