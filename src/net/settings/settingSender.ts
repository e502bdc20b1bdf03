import { app, gameData } from '../../core/app'
import {
  ClientSettingsAnswer,
  ClientSettingsRequest,
  ServerSettingRequest,
  ServerSettingsAnswer,
  ServiceAnswer,
  ServiceRequest,
  ZhiZunServiceAnswer,
} from './settingMessages'

export const settingRequests = {
  sendSettingService() {
    app.messageManager.request(ServiceRequest, { agentId: gameData.gameConfig.agentId })
  },
  sendTongzhiSetting(key: number, value: boolean) {
    app.messageManager.request(ServerSettingRequest, { key, value })
  },
  sendClientSettingData(text: string) {
    app.messageManager.request(ClientSettingsRequest, { text })
  },
}

export function handleSettingAnswers() {
  const { messageManager } = app
  const { settingInfo } = gameData
  messageManager.handle(ServiceAnswer, ({ contacts = [] }) => settingInfo.serviceUpdate(contacts))
  messageManager.handle(ZhiZunServiceAnswer, ({ services = [] }) => settingInfo.zhiZunServiceUpdate(services))
  messageManager.handle(ServerSettingsAnswer, ({ switches }) => settingInfo.updateSetting(switches))
  messageManager.handle(ClientSettingsAnswer, ({ text }) => settingInfo.initSettingStr(text))
}
