import { app, gameData } from '../../core/app'
import { playerText } from '../../data/chat/links'
import {
  HongbaoClaimAnswer,
  HongbaoClaimRequest,
  HongbaoRainAnswer,
  QuizChoicesAnswer,
  QuizGainsAnswer,
  QuizNews,
  QuizNoticeAnswer,
  QuizQuestionAnswer,
  QuizRequest,
  QuizResultAnswer,
} from './sceneActivityMessages'

export const sceneActivityRequests = {
  /** The chosen answer, or a `QuizPresence`. */
  sendAnswer(value: number) {
    app.messageManager.request(QuizRequest, { value })
  },
  sendHongbaoClaim(kind: number) {
    app.messageManager.request(HongbaoClaimRequest, { kind })
  },
}

export function handleSceneActivityAnswers() {
  const { messageManager } = app
  const { answerInfo, sceneHongbaoInfo } = gameData
  messageManager.handle(QuizQuestionAnswer, (question) => answerInfo.updateMainInfo(question))
  messageManager.handle(QuizGainsAnswer, (gains) => answerInfo.applyUpdate(gains))
  messageManager.handle(QuizNoticeAnswer, (notice) => answerInfo.updateNotice(describe(notice)))
  messageManager.handle(QuizResultAnswer, ({ text }) => answerInfo.updateResult(text))
  messageManager.handle(QuizChoicesAnswer, (choices) => answerInfo.updateState(choices))
  messageManager.handle(HongbaoRainAnswer, ({ kind }) => sceneHongbaoInfo.readHongbaoRainNotice(kind))
  messageManager.handle(HongbaoClaimAnswer, ({ state }) => sceneHongbaoInfo.readHongbaoStateByte(state))
}

function describe({ kind, answerId, name }: QuizNoticeAnswer) {
  const playerName = `   [0x04c416]${playerText(name)}[-]`
  if (kind === QuizNews.leastPopular) return `${playerName}选择了[0x04c416]支持率最低[-]的答案！`
  if (kind !== QuizNews.chosen) return `${playerName}抛弃了[0xff7200]支持率最高[-]的答案！`
  return `${playerName}选择了答案[0xff7200]${app.descriptionTable.getDescription(answerId)}[-]，它会是本轮的大话答案吗？`
}
