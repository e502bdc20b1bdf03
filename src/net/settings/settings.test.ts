import { beforeEach, expect, it, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { GAMESETTINGTYPE } from '../../data/types/GameSettingType'
import { ServerSettingRequest, ServerSettingsAnswer, ServiceAnswer, ZhiZunServiceAnswer } from './settingMessages'

let client: TestClient
beforeEach(async () => {
  client = await TestClient.inGame()
})

it('sends server-side settings to the server and receives them from it', () => {
  const { settingInfo } = gameData
  const { TONGZHITYPE1, TONGZHITYPE5 } = GAMESETTINGTYPE
  settingInfo.setSetByType(TONGZHITYPE1, true)
  expect(client.sent(ServerSettingRequest)).toEqual([{ key: TONGZHITYPE1, value: true }])
  client.receive(ServerSettingsAnswer, { switches: [{ key: TONGZHITYPE5, value: false }] })
  expect([settingInfo.getSetByType(TONGZHITYPE1), settingInfo.getSetByType(TONGZHITYPE5)]).toEqual([true, false])
})

it('adds and removes service contacts', () => {
  const { settingInfo, eventTypes } = gameData
  const updated = vi.fn()
  app.eventBus.addEventListener(eventTypes.setting_serviceUpdate, updated, {})
  const contact = { isDisplay: true, serviceNumber: '1' }
  client.receive(ServiceAnswer, {
    contacts: [
      { kind: 3, ...contact },
      { kind: 9, ...contact },
    ],
  })
  expect(settingInfo.serviceInfo).toEqual({ qq: contact })
  for (const contacts of [[], undefined]) {
    client.receive(ServiceAnswer, { contacts })
    expect(settingInfo.serviceInfo).toBeUndefined()
  }
  expect(updated).toHaveBeenCalledTimes(3)
  const service = { oneCondition: 10, twoCondition: 20, serviceNumber: '2' }
  client.receive(ZhiZunServiceAnswer, { services: [service, { ...service, serviceNumber: '3' }] })
  expect(settingInfo.zhiZunServiceInfo).toEqual(service)
})
