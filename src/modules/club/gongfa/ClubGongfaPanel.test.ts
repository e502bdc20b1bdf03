import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../../content/tables/places'
import { TestClient } from '../../../../test/client'
import { gameData } from '../../../core/app'
import { row } from '../../../data/tables/templateFile'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { GongfaAnswer, GongfaUpRequest } from '../../../net/club/clubGoodsMessages'
import { ClubOwnDataAnswer, RoleClubAnswer } from '../../../net/club/clubMessages'

const [LIFE, ATTACK, DODGE] = [1, 3, 5]
const LAST = 100

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 300 })
  client.receive(RoleClubAnswer, { roleId: 1, clubId: 7, clubName: '听雨楼', clubJob: 1, clubLevel: 1 })
})

const own = (contribution: number) => client.receive(ClubOwnDataAnswer, row(ClubOwnDataAnswer, { contribution }))
function open(contribution: number, ...levels: [attributeId: number, level: number][]) {
  own(contribution)
  client.open(MODULETYPE.club, PANELTABTYPE.clubGongfa, PANELTABTYPE.clubGongfa)
  client.receive(GongfaAnswer, { levels: new Map(levels) })
  client.tick(5)
}
const refusedWith = (refusal: string) => client.textsAfter(() => client.tapNamed('upBtn'), refusal)
const texts = (...names: string[]) => names.map((name) => client.textOf(name))

it('buys a level for contributions, once however often the button is pressed', () => {
  open(259, [ATTACK, 12])
  expect(texts('curLevelTip', 'nextLevelTip', 'myNeedCount', 'nextNeedCount')).toEqual([
    '攻击+96',
    '攻击+104',
    '259',
    '/260',
  ])
  expect(refusedWith('帮贡不足，无法升级')).toHaveLength(1)
  own(15_260)
  expect(texts('myNeedCount')).toEqual(['1.5万'])
  client.tapNamed('upBtn', 'upBtn')
  expect(client.sent(GongfaUpRequest)).toEqual([{ attributeId: ATTACK }])
  client.receive(GongfaAnswer, { levels: new Map([[ATTACK, 13]]) })
  client.tapNamed('upBtn')
  expect([texts('curLevelTip'), client.sent(GongfaUpRequest).length]).toEqual([['攻击+104'], 2])
})

it('offers nothing after the last level, and begins another skill at its first', () => {
  open(99_999, [ATTACK, LAST])
  client.tapNamed('upBtn')
  expect([client.sees('已满级', '下一等级'), client.sent(GongfaUpRequest)]).toEqual([['已满级'], []])
  client.tapText('生生不息')
  expect([client.sees('升级技能', '下一等级', '未开启'), texts('nextLevelTip')]).toEqual([
    ['升级技能', '下一等级', '未开启'],
    ['生命+100'],
  ])
  client.tapNamed('upBtn')
  expect(client.sent(GongfaUpRequest)).toEqual([{ attributeId: LIFE }])
})

it('opens each skill at its own player level', () => {
  const needed = gameData.clubInfo.getClubGongfaNeedLevel(DODGE)
  gameData.selfPlayerInfo.level = needed - 1
  open(99_999)
  client.tapText('行云流水')
  expect(client.sees(`(${needed}级开启)`)).toHaveLength(1)
  expect([refusedWith('等级不足'), client.sent(GongfaUpRequest)]).toEqual([['等级不足'], []])
  gameData.selfPlayerInfo.setLevel(needed)
  expect(client.sees(`(${needed}级开启)`)).toEqual([])
})
