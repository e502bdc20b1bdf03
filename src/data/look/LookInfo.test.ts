import { beforeEach, expect, it, vi } from 'vitest'
import { newPlayer } from '../../../realm/player/newPlayer'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { LookAnswer, LookRequest } from '../../net/look/lookMessages'
import { IdentifiedItem } from '../../net/wire/IdentifiedItem'
import { EquipTemplateInfo } from '../tables/EquipTemplateInfo'
import { fillList, row } from '../tables/templateFile'
import { CATEGORYTYPE } from '../types/CategoryType'
import { EVENTTYPE } from '../types/EventType'

const SWORD = 1
let client: TestClient
const opened = vi.fn()
const showItemTip = vi.fn()

beforeEach(async () => {
  client = await TestClient.inGame()
  vi.clearAllMocks()
  Object.assign(gameData.selfPlayerInfo, { roleId: 1 })
  Object.assign(app.tipManager, { showItemTip })
  app.eventBus.addEventListener(EVENTTYPE.common_look_player, () => opened(), opened)
  fillList(gameData.templates.itemTemplateList, [
    row(EquipTemplateInfo, { templateId: SWORD, category: CATEGORYTYPE.WUQI }),
  ])
})

function look(roleName: string, showItemId: number, gemLevel = 0) {
  client.receive(LookAnswer, {
    showItemId,
    roleId: 2,
    role: newPlayer('', 1, roleName, 3),
    equips: [row(IdentifiedItem, { id: 70, templateId: SWORD, bagType: 4 })],
    gemLevels: gemLevel ? new Map([[10, new Map([[1, gemLevel]])]]) : new Map(),
    xiLianCategories: [],
  })
}

it('shows the whole player, and nothing of the previous one', () => {
  const { lookInfo } = gameData
  look('云中鹤', 0, 5)
  expect([lookInfo.viewedPlayer.roleName, lookInfo.getStoneLevel(10, 1)]).toEqual(['云中鹤', 5])
  look('雪里红', 0)
  expect([lookInfo.viewedPlayer.roleName, lookInfo.getStoneLevel(10, 1)]).toEqual(['雪里红', 0])
  expect(lookInfo.bodyEquips).toEqual([lookInfo.getEquipByPos(10)])
  expect(opened).toHaveBeenCalledTimes(2)
  expect(showItemTip).not.toHaveBeenCalled()
})

it('shows only one piece if only that was requested', () => {
  look('云中鹤', 70)
  look('云中鹤', 71)
  expect(showItemTip.mock.calls).toMatchObject([[{ id: 70 }, undefined, false]])
  expect(opened).not.toHaveBeenCalled()
})

it('refuses to look at the own player', () => {
  const show = vi.spyOn(app.tipManager.floatMessages, 'show')
  app.commonMessageSender.sendLookPlayer(1, 1)
  expect(show).toHaveBeenCalledWith('不能查看自己')
  app.commonMessageSender.sendLookPlayer(2, 1, 70)
  expect(client.sent(LookRequest)).toEqual([{ roleId: 2, serverId: 1, showItemId: 70 }])
})
