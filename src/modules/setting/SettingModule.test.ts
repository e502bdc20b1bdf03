import { afterEach, beforeEach, expect, it } from 'vitest'
import { TestClient } from '../../../test/client'
import { framesIn } from '../../../test/framesIn'
import { app, gameData } from '../../core/app'
import { GAMESETTINGTYPE } from '../../data/types/GameSettingType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { ServerSettingRequest, ServiceAnswer, ZhiZunServiceAnswer } from '../../net/settings/settingMessages'
import type { EngineNode } from '../../platform/engine/EngineNode'

const { settingAfkPanel, settingServicePanel, settingZhiZunServicePanel } = PANELTABTYPE
const [TEL, WECHAT, QQ] = [1, 2, 3]

let client: TestClient
beforeEach(async () => {
  client = await TestClient.inGame({ level: 50 })
})
afterEach(() => client.dispose())

const open = (...data: number[]) => {
  app.moduleManager.openModule(MODULETYPE.setting, data)
  client.tick(2)
}
const named = (name: string) => client.nodes.findLast((node) => node.name === name) as EngineNode
const sees = (text: string) => client.findText(text) !== undefined

it.each([
  ['屏蔽其他玩家', GAMESETTINGTYPE.SHOWOTHERPLAYER],
  ['屏蔽称号', GAMESETTINGTYPE.SHOWTITLE],
  ['屏蔽特效', GAMESETTINGTYPE.SHOWEFFECT],
  ['屏蔽震屏', GAMESETTINGTYPE.SKILLSHAKE],
  ['屏蔽怪物', GAMESETTINGTYPE.SHOWMONSTER],
] as const)('%s is ticked while the setting is off, also the next time', (caption, key) => {
  const isTicked = () => {
    const box = client.findText(caption)?.getParent()
    return box && framesIn(box, 'btnNew/ui_checkBox2.png').length > 0
  }
  open()
  expect(isTicked()).toBe(false)
  client.tapText(caption)
  expect([isTicked(), gameData.settingInfo.getSetByType(key)]).toEqual([true, false])
  client.tapText('确 定')
  open()
  expect(isTicked()).toBe(true)
  client.tapText(caption)
  expect([isTicked(), gameData.settingInfo.getSetByType(key)]).toEqual([false, true])
})

it('silence keeps the volumes for later, however it comes', () => {
  const { audio } = client.platform
  const heard = () => [audio.musicVolume, audio.effectsVolume]
  /** Taps the bar at a share of its length. */
  const set = (bar: string, share: number) => client.tapAt(named(bar).toWorld(456 * share, 0))
  open()
  client.tapText('静音')
  expect(heard()).toEqual([0, 0])
  client.tapText('静音')
  expect(heard()).toEqual([0.3, 0.5])

  client.tapText('静音')
  set('musicPos', 0.8)
  expect(heard()).toEqual([0.8, 0.5])

  set('musicPos', 0)
  expect(heard()).toEqual([0, 0.5])
  set('soundPos', 0)
  expect(heard()).toEqual([0, 0])
  client.tapText('静音')
  expect(heard()).toEqual([0, 0.5])
})

it('auto-fight is told at once what it may do', () => {
  open(settingAfkPanel)
  const { TONGZHITYPE1, AUTOSMELT, AUTOSELL, AUTOANGERSKILL } = GAMESETTINGTYPE
  for (const name of ['autoBuyBackBtn', 'autoSwallowBtn', 'autoSellBtn', 'fightValueBtn']) client.tap(named(name))
  expect(client.sent(ServerSettingRequest)).toEqual([
    { key: TONGZHITYPE1, value: true },
    { key: AUTOSMELT, value: false },
  ])
  const states = [AUTOSELL, AUTOANGERSKILL].map((key) => gameData.settingInfo.getSetByType(key))
  expect(states).toEqual([true, true])
})

const offerHelp = (...kinds: number[]) =>
  client.receive(ServiceAnswer, {
    contacts: [TEL, WECHAT, QQ].map((kind) => ({
      kind,
      isDisplay: kinds.includes(kind),
      serviceNumber: `No. ${kind}`,
    })),
  })

it('help is offered when the server tells of it, in rows without gaps', () => {
  open(settingAfkPanel)
  expect(sees('客   服')).toBe(false)
  offerHelp(TEL, WECHAT, QQ)
  expect([sees('客   服'), sees('静音')]).toEqual([true, true])
  client.tapText('客   服')
  const first = named('text3').toWorld().y

  offerHelp(QQ)
  expect([sees('No. 1'), sees('No. 2'), sees('No. 3')]).toEqual([false, false, true])
  expect(named('text5').toWorld().y).toBe(first)
  client.tapText('复 制')
  expect(client.platform.shell.clipBoard).toBe('No. 3')

  client.receive(ServiceAnswer, { contacts: undefined })
  expect([sees('No. 3'), sees('静音')]).toEqual([false, true])
})

it.each([
  [1000, undefined],
  [1001, '您还差3999元宝就可以看到妹纸QQ啦！'],
  [5000, '您还差0元宝就可以看到妹纸QQ啦！'],
  [5001, '您已是超级至尊玩家！'],
])('who has paid %i ingots reads: %s', (totalRecharge, text) => {
  gameData.selfPlayerInfo.moneyInfo.totalRecharge = totalRecharge
  client.receive(ZhiZunServiceAnswer, { services: [{ oneCondition: 1000, twoCondition: 5000, serviceNumber: '77' }] })
  open(settingZhiZunServicePanel)
  expect(sees('至尊客服')).toBe(text !== undefined)
  if (text) expect(client.texts).toContain(text)
  expect(sees('QQ：77')).toBe(totalRecharge > 5000)
})

it('the way out leaves no window behind', () => {
  open(settingServicePanel)
  client.tapText('切换账号')
  expect([sees('切换账号'), app.messageManager.isConnected]).toEqual([false, false])
})
