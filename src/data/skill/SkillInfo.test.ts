import { beforeEach, describe, expect, it, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { SkillsAnswer } from '../../net/player/playerMessages'
import type { SelfPlayerInfo } from '../player/SelfPlayerInfo'
import { fill } from '../tables/templateFile'
import { COPYTYPE } from '../types/CopyType'
import { EVENTTYPE } from '../types/EventType'
import { GAMESETTINGTYPE } from '../types/GameSettingType'

const { playerInfo_skillAdd, playerInfo_skillUpdate, playerInfo_skillRemove, playerInfo_skillListUpdate } = EVENTTYPE
// Skills of the first career
const USUAL = 4501
const THRUST = 4600
const RAGE = 4201
const MANUAL = 4700
const HELP = 6001

let client: TestClient
let player: SelfPlayerInfo

beforeEach(async () => {
  client = await TestClient.inGame({ career: 1, anger: 0 })
  player = gameData.selfPlayerInfo
  fill(gameData.templates.skillTemplateList, [
    { templateId: USUAL, cd: 500, isComboAttack: true, autoCast: true },
    { templateId: THRUST, cd: 3000, autoCast: true },
    { templateId: RAGE, cd: 3000, angerCost: 100 },
    { templateId: MANUAL },
    { templateId: HELP },
  ])
})

const now = () => gameData.serverTime.getServerTime()
const learn = (id: number, lastUseTime = 0, level = 1) => ({ id, state: { lastUseTime, level } })
const receive = (...skills: { id: number; state: { lastUseTime: number; level: number } | undefined }[]) =>
  client.receive(SkillsAnswer, { skills })

it('adds, updates and removes skills', () => {
  const announced: unknown[] = []
  const note = ({ type, data }: EventOf<'playerInfo_skillAdd' | 'playerInfo_skillListUpdate'>) =>
    announced.push(data ? [type, data.id] : type)
  for (const type of [
    playerInfo_skillAdd,
    playerInfo_skillUpdate,
    playerInfo_skillRemove,
    playerInfo_skillListUpdate,
  ]) {
    gameData.skillInfo.addEventListener(type, note, announced)
  }
  receive(learn(THRUST), { id: RAGE, state: undefined })
  receive(learn(THRUST, 0, 2))
  expect(gameData.skillInfo.getSkill(THRUST)?.level).toBe(2)
  receive({ id: THRUST, state: undefined })
  expect(gameData.skillInfo.getSkill(THRUST)).toBeUndefined()
  expect(announced).toEqual([
    [playerInfo_skillAdd, THRUST],
    playerInfo_skillListUpdate,
    [playerInfo_skillUpdate, THRUST],
    playerInfo_skillListUpdate,
    [playerInfo_skillRemove, THRUST],
    playerInfo_skillListUpdate,
  ])
})

describe('a skill', () => {
  it('cools down from its last use on', () => {
    receive(learn(THRUST, now() - 5000))
    const skill = gameData.skillInfo.getSkill(THRUST)
    const started = vi.fn()
    skill?.addEventListener(EVENTTYPE.playerInfo_skillUseTimeUpdate, ({ data }) => started(data), started)
    expect([skill?.getRemainCd(), skill?.canUse()]).toEqual([0, true])
    const time = now()
    skill?.setLastUseTime(time)
    skill?.setLastUseTime(time)
    expect(started.mock.calls).toEqual([[3000]])
    client.seconds(1)
    expect([Math.round(skill?.getRemainCd() ?? 0), skill?.canUse()]).toEqual([2000, false])
    client.seconds(2.1)
    expect(skill?.canUse()).toBe(true)
  })

  it('is blocked by the use of another skill, but never for less than its own cooldown', () => {
    receive(learn(THRUST))
    const skill = gameData.skillInfo.getSkill(THRUST)
    skill?.applyPublicCd(1000)
    expect(skill?.getRemainCd()).toBe(1000)
    skill?.setLastUseTime(now())
    skill?.applyPublicCd(1000)
    expect(skill?.getRemainCd()).toBe(3000)
  })
})

describe('auto-fight', () => {
  it.each([
    ['the normal attack if nothing else is ready', [USUAL, MANUAL, HELP], USUAL],
    ['any other skill before the normal attack', [USUAL, THRUST], THRUST],
    ['nothing if there is not enough anger for the rage skill', [RAGE], undefined],
    ['nothing without any skills', [], undefined],
  ])('chooses %s', (_, ids, chosen) => {
    receive(...ids.map((id) => learn(id)))
    expect(gameData.skillInfo.getAutoCastSkill()?.id).toBe(chosen)
  })

  it('uses the rage skill only if the player has switched it on', () => {
    player.anger = 100
    receive(learn(THRUST), learn(RAGE))
    expect(gameData.skillInfo.getAutoCastSkill()?.id).toBe(THRUST)
    gameData.settingInfo.setSetByType(GAMESETTINGTYPE.AUTOANGERSKILL, true)
    expect(gameData.skillInfo.getAutoCastSkill()?.id).toBe(RAGE)
  })
})

it('a dungeon can replace the skills, while the learned ones are still updated', () => {
  const { skillInfo } = gameData
  const [own = 0] = gameData.templates.skillTemplateList.skillPadListOf3v3
  gameData.copyInfo.copyId = COPYTYPE.WAR_3V3_ID
  receive(learn(USUAL))
  skillInfo.setSkillState(skillInfo.COPY_STATE)
  expect([skillInfo.getSkill(own)?.level, skillInfo.getSkill(USUAL)]).toEqual([1, undefined])
  expect(skillInfo.getSkillByState()).toContain(own)
  receive(learn(USUAL, 0, 5))
  expect(skillInfo.getSkill(USUAL, { checkState: false })?.level).toBe(5)
  expect(skillInfo.getDefaultSkill()?.level).toBe(5)
  gameData.resetData()
  expect(skillInfo.getSkillByState()).not.toContain(own)
})
