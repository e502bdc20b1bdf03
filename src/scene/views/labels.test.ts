import { beforeEach, describe, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { ALIVE, enterMonster, enterRole, FIGHTING } from '../../../test/mapObjects'
import { gameData } from '../../core/app'
import { fill } from '../../data/tables/templateFile'
import { COLORTYPE } from '../../data/types/ColorType'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { COPYTYPE } from '../../data/types/CopyType'
import { SCRIPTTYPE } from '../../data/types/ScriptType'
import { WARSTATETYPE } from '../../data/types/WarStateType'
import { BossStatusAnswer } from '../../net/boss/bossMessages'
import { HpAnswer } from '../../net/scene/fightMessages'
import { WarStatesAnswer } from '../../net/scene/roleMessages'
import { nameColor } from './nameColor'
import { SceneBloodLabel } from './SceneBloodLabel'

const WOLF = 7
const APE = 8
const GRAVE = 9

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.bamboo, { roleId: 1, roleName: '侠客' }, { x: 900, y: 700 })
  fill(gameData.templates.monsterTemplateList, [
    { id: WOLF, name: '灰狼', level: 3, addAngerValue: 2 },
    { id: APE, name: '猿王', level: 40, type: 1 },
    { id: GRAVE, name: '猿王之墓', level: 40, scripts: [[`${SCRIPTTYPE.monster_is_dead_boss}`, `${APE}`]] },
  ])
})

const colorOf = (text: string) => client.findText(text)?.color
const heightOf = (text: string) => client.findText(text)?.toWorld().y ?? Number.NaN
/** The percentages of all health bars, and of what drains away behind them. */
const bars = () =>
  client.nodes.flatMap((node) =>
    node instanceof SceneBloodLabel ? [node.lastValue, node.curValue].filter((percent) => percent > 0) : [],
  )

describe('a name', () => {
  it('has a color for each kind of fighter', () => {
    enterRole(client)
    enterRole(client, { roleId: 3, pkValue: 5 }, { roleName: '恶人' })
    enterMonster(client, WOLF)
    enterMonster(client, APE, { monsterId: 1_000_001 })
    const { yellow, white, red } = COLORTYPE
    const shades = [yellow, white, red, white, red].map(nameColor)
    expect(['侠客', '小乙', '恶人', '灰狼(3级)', '猿王(40级)'].map(colorOf)).toEqual(shades)
  })

  it('changes with the player, and is hidden with him', () => {
    const view = enterRole(client)
    view?.info.roleInfo.setRoleName('小丙')
    view?.info.setPkValue(1)
    client.tick()
    expect([colorOf('小乙'), colorOf('小丙')]).toEqual([undefined, nameColor(COLORTYPE.red)])
    view?.setInView(false)
    expect(client.texts).not.toContain('小丙')
  })

  it('of some monsters is visible only while they are selected', () => {
    fill(gameData.templates.monsterTemplateList, [{ id: WOLF, name: '灰狼', level: 3, flags: 10000 }])
    const view = enterMonster(client, WOLF)
    const { sceneInfo } = client.sceneModule
    const other = enterMonster(client, APE, { monsterId: 1_000_001 })
    const shown = [other, view, other].map((target) => {
      sceneInfo.setSelectedTarget(target?.info)
      client.tick()
      return client.texts.includes('灰狼(3级)')
    })
    expect(shown).toEqual([false, true, false])
  })
})

describe('above a player', () => {
  it('shows the guild only while he has one', () => {
    const view = enterRole(client, {}, { club: { clubId: 5, clubName: '青云', clubJob: 0, clubLevel: 1 } })
    expect(heightOf('[帮]青云') - heightOf('小乙')).toBeGreaterThan(20)
    view?.info.roleInfo.setClubInfo({ clubId: 0, clubName: '', clubJob: 0, clubLevel: 0 })
    client.tick()
    expect(client.texts).not.toContain('[帮]青云')
  })

  it('shows the number of swords in the sword pavilion', () => {
    gameData.copyInfo.copyId = COPYTYPE.WARJIANGE_ID
    enterRole(client)
    for (const swords of [3, 0]) {
      gameData.warInfo.warJianGeInfo.warDouFaShengJianReturn(new Map([[2, swords]]))
      client.tick()
      expect(client.texts.includes('X3')).toBe(swords === 3)
    }
  })
})

describe('the health bar', () => {
  const MONSTER = { objType: COMMONSTATICTYPE.soType_monster, objId: 1_000_000 }
  const setHp = (hp: number) => client.receive(HpAnswer, { ...MONSTER, unused: undefined, hp, maxHp: 100 })

  it('is visible during the fights of possible targets', () => {
    const shown = [FIGHTING, ALIVE].map((stateFlags) => {
      enterMonster(client, WOLF, { stateFlags })
      enterRole(client, { stateFlags })
      return bars().length
    })
    // In this mode, the own role cannot attack players.
    expect(shown).toEqual([1, 0])
  })

  it('of a player appears as soon as the own role may attack him', () => {
    enterRole(client, { stateFlags: FIGHTING })
    const { soType_role: objType } = COMMONSTATICTYPE
    client.receive(WarStatesAnswer, { objId: 1, objType, warStates: [WARSTATETYPE.ALL] })
    client.tick()
    expect(bars()).toHaveLength(1)
  })

  it('lifts the name during the fight', () => {
    const [before, during, after] = [ALIVE, FIGHTING, ALIVE].map((stateFlags) => {
      enterMonster(client, WOLF, { stateFlags })
      return heightOf('灰狼(3级)')
    })
    expect([during, after]).toEqual([expect.any(Number), before])
    expect(during).toBeGreaterThan(before ?? 0)
  })

  it('falls at once, and the lost part drains away behind it', () => {
    enterMonster(client, WOLF, { stateFlags: FIGHTING })
    setHp(70)
    client.tick(10)
    expect(bars()).toEqual([90, 70])
    setHp(95)
    client.tick()
    expect(bars()).toEqual([95])
  })
})

describe('a dead boss', () => {
  const tell = (seconds: number) => {
    const refreshTime = gameData.serverTime.getServerTimeSec() + seconds
    client.receive(BossStatusAnswer, { bosses: [{ bossId: APE, refreshTime, kills: [] }] })
  }
  it('shows when it returns, as soon as the server has sent the time', async () => {
    await client.enterMap(places.bossDen)
    enterMonster(client, GRAVE)
    const countDowns = () => client.texts.filter((text) => text.includes('调息中'))
    tell(-5)
    expect(countDowns()).toEqual([])
    tell(90)
    expect(countDowns()).toEqual(['调息中 00:01:30'])
    client.seconds(2)
    expect(countDowns()).toEqual(['调息中 00:01:28'])
  })
})
