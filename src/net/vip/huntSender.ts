import { app, gameData } from '../../core/app'
import {
  EquipmentFindsAnswer,
  EquipmentHuntRequest,
  HuntBagRequest,
  HuntBagTakeRequest,
  HuntRecordsAnswer,
  HuntRecordsRequest,
  HuntScoreAnswer,
  OwnHuntRecordsAnswer,
  PatternFindsAnswer,
  PatternHuntRequest,
} from './huntMessages'

export const huntRequests = {
  /** `kind` is one of `HuntOrder`. */
  sendGetQmxbAward(kind: number, count: number) {
    app.messageManager.request(EquipmentHuntRequest, { kind, count })
  },
  sendGetLwxbAward(count: number) {
    app.messageManager.request(PatternHuntRequest, { count })
  },
  /** Requests the recent finds of one kind of hunt. */
  sendGetQmxbAwardRecord(kind: number) {
    app.messageManager.request(HuntRecordsRequest, { kind })
  },
  sendQmxbWarehouseGetInfo() {
    app.messageManager.request(HuntBagRequest, {})
  },
  sendQmxbWarehouseGetItems(itemIds: readonly number[]) {
    if (itemIds.length) app.messageManager.request(HuntBagTakeRequest, { itemIds: [...itemIds] })
  },
}

export function handleHuntAnswers() {
  const { messageManager } = app
  const { vipInfo } = gameData
  messageManager.handle(HuntScoreAnswer, ({ score }) => vipInfo.qmxbInfoUpdate(score))
  messageManager.handle(EquipmentFindsAnswer, ({ finds, isShown }) => vipInfo.qmxbAwardReturn(finds, isShown))
  messageManager.handle(PatternFindsAnswer, ({ finds }) => vipInfo.lwxbAwardUpdate(finds))
  messageManager.handle(HuntRecordsAnswer, ({ kind, records }) => vipInfo.qmxbRecordUpdate(kind, records))
  messageManager.handle(OwnHuntRecordsAnswer, ({ records }) => vipInfo.jpxbSelfRecordUpdate(records))
}
