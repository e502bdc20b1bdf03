import { beforeEach, describe, expect, it, test } from 'vitest'
import { places } from '../../content/tables/places'
import { TestClient } from '../../test/client'
import { DEAD } from '../../test/mapObjects'
import type { PopupKey } from '../app/popups'
import { app, gameData } from '../core/app'
import { GameEvent } from '../core/GameEvent'
import { EVENTTYPE } from '../data/types/EventType'
import { TIMINGACTIVITYTPYE } from '../data/types/TimingActivityType'
import { CopyResultAnswer } from '../net/copy/copyMessages'
import { ReliveAnswer, ReliveRequest, StateFlagsAnswer } from '../net/scene/fightMessages'
import { BasePanel } from '../ui/panels/BasePanel'
import { type ScenePopup, scenePopups } from './scenePopups'

/** Replaces the popups of all features. */
class Popup extends BasePanel {
  constructor(public data?: unknown) {
    super()
    this.setContentSize(200, 176)
  }
  setData(data: unknown) {
    this.data = data
  }
}
const others: PopupKey[] = [
  'CopyExpCompletePanel',
  'CopyLongWenNewGetPanel',
  'ReliveHBossPanel',
  'ReliveCommonPanel',
  'WelcomePanel',
]
const keys = [...new Set([...scenePopups.map(({ key }) => key), ...others])]

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town)
  app.panelManager.registerPanelList(keys.map((panelKey) => ({ panelKey, panelClass: Popup })))
})

const popup = (key: PopupKey) => app.panelManager.getPanelByType(key) as Popup | undefined
const openKeys = () => keys.filter((key) => popup(key)?.isOnScreen)
const shopRow = () => [...gameData.templates.shopTemplateList.records.values()].find(({ isBatchBuy }) => isBatchBuy)

describe('popups in any order', () => {
  /** Data for events whose popup does not receive it unchanged. */
  const data: Record<number, () => unknown> = {
    [EVENTTYPE.common_showNumberPanel2]: shopRow,
    [EVENTTYPE.chengjiuSuccessPanel]: () => ({ id: 1 }),
    [EVENTTYPE.warCompelteInfo]: () => ({ warId: 80035 }),
  }
  const raise = ({ event, on }: ScenePopup) => {
    const source = on ? gameData[on] : app.eventBus
    source.dispatchEvent(new GameEvent(event, source, data[event]?.()))
  }
  const raiseAll = () => {
    for (const row of scenePopups) raise(row)
    for (const row of [...scenePopups].reverse()) raise(row)
  }

  it('open only once, and close with their event', () => {
    raiseAll()
    const open = app.layerManager.panelLayer.children.filter((node) => node instanceof Popup)
    expect(open).toHaveLength(keys.filter(popup).length)
    expect(open.length).toBeGreaterThan(50)
    const closing = scenePopups.filter(({ closeEvent }) => closeEvent)
    for (const { closeEvent } of closing) if (closeEvent) app.eventBus.announce(closeEvent)
    expect(closing.filter(({ key }) => popup(key))).toEqual([])
  })
  it('close on the next map, except for results', async () => {
    raiseAll()
    await client.enterMap(places.creek)
    const results = scenePopups.filter(({ options }) => options?.closeOnSceneChange === false)
    expect(openKeys().filter((key) => !results.some((row) => row.key === key))).toEqual([])
    expect(openKeys()).toContain('CopyFailedPanel')
  })
  it('leave nothing to the next player', async () => {
    raiseAll()
    app.resetGameState()
    raiseAll()
    app.resetGameState()
    client.tick(60)
    expect(openKeys()).toEqual([])
    expect(client.texts).toEqual([])
    await client.enterMap(places.town)
    expect(client.texts).toContain('任务')
  })
})

describe('a finished dungeon', () => {
  const victory = { value1: 0, value2: 0, value3: 0, value4: 0, items: [] }
  const finish = (copyId: number, missionId: number) => client.receive(CopyResultAnswer, { copyId, missionId, victory })

  it.each([
    ['brings experience', 70002, 1, 'CopyExpCompletePanel'],
    ['brings rewards', 70003, 1, 'CopyComplatePanel'],
    ['brings no new patterns', 70001, 70001, 'CopyComplatePanel'],
    ['brings new patterns', 70001, 70004, 'CopyLongWenNewGetPanel'],
  ])('that %s opens its popup', (_, copyId, missionId, key) => {
    finish(copyId, missionId)
    expect(openKeys()).toEqual([key])
  })
  it('shows the first result until the player has closed it', () => {
    finish(70002, 1)
    finish(70003, 1)
    expect(openKeys()).toEqual(['CopyExpCompletePanel'])
    popup('CopyExpCompletePanel')?.dispose()
    finish(70003, 2)
    expect(popup('CopyComplatePanel')?.data).toMatchObject({ copyId: 70003, missionId: 2 })
  })
})

describe('the death of the own role', () => {
  const die = () => app.eventBus.announce(EVENTTYPE.common_relive_panel)
  const own = () => app.sceneModule?.sceneInfo.roleList.selfRole
  beforeEach(() => {
    own()?.actionState.setAutoFight()
    gameData.settingInfo.setSetByType(1, true)
    gameData.selfPlayerInfo.moneyInfo.bindYb = 20
  })

  test('during auto-fight, the player pays to continue', () => {
    die()
    expect([openKeys(), client.sent(ReliveRequest)]).toEqual([[], [{ kind: 2 }]])
  })
  test('if the server refuses the payment, the player has to choose', () => {
    client.receive(StateFlagsAnswer, { objId: 1, objType: 1, stateFlags: DEAD })
    expect([openKeys(), client.sent(ReliveRequest)]).toEqual([[], [{ kind: 2 }]])
    client.seconds(5)
    expect(openKeys()).toEqual(['ReliveCommonPanel'])
  })
  test('if the connection is lost during the payment, no choice covers the question whether to reconnect', () => {
    client.receive(StateFlagsAnswer, { objId: 1, objType: 1, stateFlags: DEAD })
    client.socket.close()
    client.seconds(6)
    expect(openKeys()).toEqual([])
  })
  it.each<[string, () => unknown]>([
    ['too poor', () => (gameData.selfPlayerInfo.moneyInfo.bindYb = 19)],
    [
      'too poor for this map',
      () => gameData.templates.mapTemplateList.getMapTemplate(places.town)?.reliveScript.splice(1, 1, [2, 0, 21]),
    ],
    ['not willing to pay', () => gameData.settingInfo.setSetByType(1, false)],
    ['led by the player', () => own()?.actionState.setAttackingTarget()],
  ])('a role that is %s has to choose, until it lives again', (_, change) => {
    change()
    die()
    expect([openKeys(), client.sent(ReliveRequest)]).toEqual([['ReliveCommonPanel'], []])
    client.receive(ReliveAnswer, { roleId: 1, x: 100, y: 100, hp: 10, stateFlags: 1 })
    expect(openKeys()).toEqual([])
  })
})

test('limits a purchase to what the player can pay', () => {
  const row = shopRow()
  if (!row) throw new Error('Nothing is sold in numbers')
  gameData.selfPlayerInfo.moneyInfo.getMoney = () => row.price * 9.5
  app.eventBus.announce(EVENTTYPE.common_showNumberPanel2, row)
  expect(popup('BuyNumberPanel')?.data).toMatchObject({ shopItemId: row.id, canBuyCount: 9 })
})

test('a dialog that only asks for a number buys nothing', () => {
  const itemTemp = shopRow()?.goodsTemplate
  if (!itemTemp) throw new Error('Nothing is sold in numbers')
  const counts = { initCount: 1, canBuyCount: 9, groupCount: 1 }
  app.eventBus.announce(EVENTTYPE.common_showBuyNumberPanel, { itemTemp, ...counts, onConfirm() {} })
  expect(openKeys()).toEqual(['NumberPanelOld'])
})

test('invites the player to each new activity, until he has answered', () => {
  const { QUESTION } = TIMINGACTIVITYTPYE
  const { activityIconInfo } = gameData
  const begin = () => activityIconInfo.updateActivityIcon({ type: QUESTION, state: 1, startTime: 0, endTime: 60 })
  begin()
  expect(popup('ActivityJoinPanel')).toMatchObject({ x: 870, y: 260, data: { type: QUESTION } })
  popup('ActivityJoinPanel')?.dispose()
  activityIconInfo.setHasClick(QUESTION)
  begin()
  expect(openKeys()).toEqual([])
})

test('shows the first gift with nothing else on the screen', () => {
  gameData.vipInfo.announce(EVENTTYPE.show_welcomePanel)
  expect(client.texts).not.toContain('任务')
  popup('WelcomePanel')?.dispose()
  expect(client.texts).toContain('任务')
})
