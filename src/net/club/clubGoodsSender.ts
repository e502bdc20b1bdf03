import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import {
  ClubGuessAnswer,
  ClubGuessRequest,
  ClubQuestionAnswer,
  ClubQuestionRequest,
  ClubQuizGainAnswer,
  ClubQuizResultAnswer,
  GongfaAnswer,
  GongfaRequest,
  GongfaUpRequest,
  HongbaoAnswer,
  HongbaoDetailAnswer,
  HongbaoDetailRequest,
  HongbaoGetAnswer,
  HongbaoGetRequest,
  HongbaoIssueAnswer,
  HongbaoIssueRequest,
  HongbaoRecordAnswer,
  VipHongbaoCountAnswer,
  WareHouseAnswer,
  WareHouseDestroyRequest,
  WareHouseDonateRequest,
  WareHouseExchangeRequest,
  WareHouseHistoryAnswer,
  WareHouseRequest,
} from './clubGoodsMessages'

/** The warehouse, the skills, the red packets and the quiz of a guild. */
export const clubGoodsRequests = {
  sendWareHouseInfo() {
    app.messageManager.request(WareHouseRequest, {})
  },
  sendWareHouseDonate(itemId: number) {
    app.messageManager.request(WareHouseDonateRequest, { itemId })
  },
  sendWareHouseExchange(itemId: number, count: number) {
    app.messageManager.request(WareHouseExchangeRequest, { itemId, count })
  },
  sendWareHouseDestoy(itemIds: readonly number[]) {
    app.messageManager.request(WareHouseDestroyRequest, { itemIds: [...itemIds] })
  },

  sendGongfaDataGet() {
    app.messageManager.request(GongfaRequest, {})
  },
  sendClubGongFaUp(attributeId: number) {
    app.messageManager.request(GongfaUpRequest, { attributeId })
  },

  sendHongbaoGet(roleId: number, type: number, id: number) {
    app.messageManager.request(HongbaoGetRequest, { roleId, type, id })
  },
  /** Id 0 creates a new red packet that the player pays for. */
  sendIssueHongbao(hongbao: { id: number; type: number; money: number; count: number }) {
    app.messageManager.request(HongbaoIssueRequest, hongbao)
  },
  sendHongbaoDetail(id: number) {
    app.messageManager.request(HongbaoDetailRequest, { id })
  },

  sendClubQuestionInfo() {
    app.messageManager.request(ClubQuestionRequest, {})
  },
  sendAnswerClubQuestion(guess: string) {
    app.messageManager.request(ClubGuessRequest, { guess })
  },
}

export function handleClubGoodsAnswers() {
  const { messageManager } = app
  const { clubInfo, eventTypes } = gameData
  messageManager.handle(WareHouseAnswer, ({ change }) => clubInfo.initWareHouseInfo(change))
  messageManager.handle(WareHouseHistoryAnswer, (history) => clubInfo.updateClubHistory(history))
  messageManager.handle(GongfaAnswer, ({ levels }) => clubInfo.clubGongFaInfo(levels))

  messageManager.handle(HongbaoAnswer, ({ change }) => clubInfo.updateHongbaoInfo(change))
  messageManager.handle(HongbaoGetAnswer, ({ id, type, result }) => {
    if (result === 0) say('红包已被领完!')
    clubInfo.announce(eventTypes.clubHongbaoGetReturn, [id, type])
  })
  messageManager.handle(HongbaoIssueAnswer, () => say('红包发放成功'))
  messageManager.handle(HongbaoDetailAnswer, ({ detail }) => {
    clubInfo.announce(eventTypes.clubHongbaoUpdateDetail, detail)
  })
  messageManager.handle(HongbaoRecordAnswer, ({ records }) => clubInfo.updateHongbaoRecord(records))
  messageManager.handle(VipHongbaoCountAnswer, ({ count }) => {
    clubInfo.vipHbCount = count
  })

  messageManager.handle(ClubQuestionAnswer, (question) => {
    clubInfo.clubQuestionInfo(question.questionCount, question.questionId)
  })
  messageManager.handle(ClubGuessAnswer, ({ name }) => clubInfo.clubQuestionReturn(name))
  messageManager.handle(ClubQuizResultAnswer, ({ best }) => {
    clubInfo.setQuestionResult(best.toSorted((a, b) => a.place - b.place).map(({ name }) => name))
  })
  messageManager.handle(ClubQuizGainAnswer, ({ exp, contribution }) => {
    clubInfo.updateClubQuestionAdward(exp, contribution)
  })
}
