import { beforeEach, expect, it } from 'vitest'
import { monsters } from '../../../content/tables/monsters'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { framesIn } from '../../../test/framesIn'
import { enterMonster, enterRole } from '../../../test/mapObjects'
import { app, gameData } from '../../core/app'
import { GAMESETTINGTYPE } from '../../data/types/GameSettingType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { ServerSettingRequest, ServiceAnswer, ZhiZunServiceAnswer } from '../../net/settings/settingMessages'

const { settingAfkPanel, settingServicePanel, settingZhiZunServicePanel } = PANELTABTYPE
const [TEL, WECHAT, QQ] = [1, 2, 3]

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.bamboo)
})

const open = (...tabs: number[]) => client.open(MODULETYPE.setting, ...tabs)

it('hides what the player has chosen to hide, at once and for good', () => {
  const player = enterRole(client)
  const monster = enterMonster(client, monsters[0]?.id ?? 0)
  const { titleLayer } = app.layerManager
  const { settingInfo } = gameData
  const shown = () => [
    player?.figure?.isShown(),
    titleLayer.visible,
    settingInfo.getSetByType(GAMESETTINGTYPE.SHOWEFFECT),
    settingInfo.getSetByType(GAMESETTINGTYPE.SKILLSHAKE),
    monster?.figure?.isShown(),
  ]
  const captions = ['屏蔽其他玩家', '屏蔽称号', '屏蔽特效', '屏蔽震屏', '屏蔽怪物']
  open()
  for (const [i, caption] of captions.entries()) {
    client.tapText(caption)
    expect(shown()).toEqual(captions.map((_, other) => other > i))
  }
  client.tapText('确 定')
  open()
  expect(captions.map(isTicked)).toEqual(captions.map(() => true))
  client.tapText(...captions)
  expect(shown()).toEqual(captions.map(() => true))
})
const isTicked = (caption: string) => {
  const box = client.findText(caption)?.getParent()
  return box && framesIn(box, 'btnNew/ui_checkBox2.png').length > 0
}

it('muting keeps the volumes, whatever turns it on or off', () => {
  const { audio } = client.platform
  const volumes = () => [audio.musicVolume, audio.effectsVolume]
  /** Taps the bar at this fraction of its length. */
  const set = (bar: string, share: number) => client.tapAt(client.named(bar).toWorld(456 * share, 0))
  open()
  client.tapText('静音')
  expect(volumes()).toEqual([0, 0])
  client.tapText('静音')
  expect(volumes()).toEqual([0.3, 0.5])

  client.tapText('静音')
  set('musicPos', 0.8)
  expect(volumes()).toEqual([0.8, 0.5])

  set('musicPos', 0)
  expect(volumes()).toEqual([0, 0.5])
  set('soundPos', 0)
  expect(volumes()).toEqual([0, 0])
  set('musicPos', 0.8)
  expect(volumes()).toEqual([0.8, 0])

  set('musicPos', 0)
  client.tapText('静音')
  expect(volumes()).toEqual([0.3, 0.5])
})

it('applies auto-fight settings at once', () => {
  open(settingAfkPanel)
  const { TONGZHITYPE1, AUTOSMELT, AUTOSELL, AUTOANGERSKILL } = GAMESETTINGTYPE
  for (const name of ['autoBuyBackBtn', 'autoSwallowBtn', 'autoSellBtn', 'fightValueBtn'])
    client.tap(client.named(name))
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

it('offers help when the server sends contacts, in rows without gaps', () => {
  open(settingAfkPanel)
  expect(client.sees('客 服')).toEqual([])
  offerHelp(TEL, WECHAT, QQ)
  // The open page stays.
  expect(client.sees('客 服', '自动出售')).toHaveLength(2)
  client.tapText('客 服')
  const first = client.named('text3').toWorld().y

  offerHelp(QQ)
  expect(client.sees('No. 1', 'No. 2', 'No. 3')).toEqual(['No. 3'])
  expect(client.named('text5').toWorld().y).toBe(first)
  client.tapText('复 制')
  expect(client.platform.shell.clipBoard).toBe('No. 3')

  client.receive(ServiceAnswer, { contacts: undefined })
  expect(client.sees('No. 3', '静音')).toEqual(['静音'])
})

it.each([
  [1000, undefined],
  [1001, '您还差3999元宝就可以看到妹纸QQ啦！'],
  [5000, '您已是超级至尊玩家！'],
])('shows players who have paid %i ingots: %s', (totalRecharge, text) => {
  gameData.selfPlayerInfo.moneyInfo.totalRecharge = totalRecharge
  client.receive(ZhiZunServiceAnswer, { services: [{ oneCondition: 1000, twoCondition: 5000, serviceNumber: '77' }] })
  open(settingZhiZunServicePanel)
  expect(client.sees('至尊客服')).toHaveLength(text ? 1 : 0)
  if (text) expect(client.texts).toContain(text)
  expect(client.sees('QQ：77')).toHaveLength(totalRecharge >= 5000 ? 1 : 0)
})

it('logging out closes the window', () => {
  open(settingServicePanel)
  client.tapText('切换账号')
  expect([client.sees('切换账号'), app.messageManager.isConnected]).toEqual([[], false])
})
