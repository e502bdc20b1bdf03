import { app, gameData } from '../../core/app'
import { Novelty } from '../../data/welfare/Novelty'
import {
  AngerAnswer,
  AttributesAnswer,
  BuffsAnswer,
  ExpAnswer,
  FunctionOpenAnswer,
  FunctionOpenRequest,
  KillerNameAnswer,
  LoginDaysAnswer,
  LuckyDrawDoneRequest,
  LuckyDrawInfoAnswer,
  LuckyDrawRequest,
  LuckyDrawResultAnswer,
  MoneyAnswer,
  SelfCountsAnswer,
  SelfDataRequest,
  SelfStateAnswer,
  ShengQiAnswer,
  ShengQiRequest,
  ShengQiTipsAnswer,
  SkillsAnswer,
  TouXianLevelUpRequest,
  WorldLevelAnswer,
} from './playerMessages'

const EVERYTHING = 0x7fffffff

export const playerRequests = {
  sendPlayerDataRequest() {
    app.messageManager.request(SelfDataRequest, { value: EVERYTHING })
  },
  /** `way` is one of `TouXianPayment`. */
  sendTouXianLevelUp(way: number) {
    app.messageManager.request(TouXianLevelUpRequest, { way })
  },
  sendFunctionOpenNotice(type: number) {
    app.messageManager.request(FunctionOpenRequest, { type })
  },
  sendShengQiInfo(type: number) {
    app.messageManager.request(ShengQiRequest, { type })
  },
  /** `operation` is one of `LuckyDrawOrder`, `value` the number of draws or the box to claim. */
  sendLuckyDraw(operation: number, value: number) {
    app.messageManager.request(LuckyDrawRequest, { operation, value })
  },
  sendLuckyDrawDone() {
    app.messageManager.request(LuckyDrawDoneRequest, {})
  },
}

export function handlePlayerAnswers() {
  handleValues()
  const { messageManager, eventBus } = app
  const { skillInfo, buffInfo, shengQiInfo, vipInfo, eventTypes } = gameData
  messageManager.handle(SkillsAnswer, ({ skills }) => skillInfo.updateSkills(skills))
  messageManager.handle(BuffsAnswer, ({ buffs }) => buffInfo.init(buffs))
  messageManager.handle(FunctionOpenAnswer, ({ type }) => {
    eventBus.announce(eventTypes.welfare_popupNotice, [Novelty.shengQi, type])
  })
  messageManager.handle(ShengQiAnswer, ({ levels }) => shengQiInfo.init(levels))
  messageManager.handle(ShengQiTipsAnswer, ({ buffIds }) => shengQiInfo.setShengQiTips(buffIds))
  messageManager.handle(LuckyDrawInfoAnswer, (draws) => vipInfo.updateScoreInfo(draws))
  messageManager.handle(LuckyDrawResultAnswer, ({ cell }) => {
    eventBus.announce(eventTypes.activity_xydbDrawReturn, cell)
  })
}

function handleValues() {
  const { messageManager } = app
  const { selfPlayerInfo: player } = gameData
  messageManager.handle(SelfStateAnswer, ({ state }) => player.setSelfStateByte(state))
  messageManager.handle(KillerNameAnswer, ({ name, level }) => player.killerNameUpdate(name, level))
  messageManager.handle(AngerAnswer, ({ anger }) => player.setAnger(anger))
  messageManager.handle(WorldLevelAnswer, ({ worldLv, wordLvAdd }) => player.updateWorldLevelInfo(worldLv, wordLvAdd))
  messageManager.handle(MoneyAnswer, (money) => player.moneyInfo.updateMoney(money))
  messageManager.handle(LoginDaysAnswer, ({ days }) => player.setLoginDays(days))
  messageManager.handle(ExpAnswer, ({ exp, isFromMonster }) => player.refreshExp(exp, isFromMonster))
  messageManager.handle(SelfCountsAnswer, (counts) => player.updateXiLianFreeNum(counts))
  messageManager.handle(AttributesAnswer, (answer) => {
    app.dataParser.parseRoleAttributes(player, answer)
    player.setFightValue(answer.fightValue)
    player.setRankTitleLevel(answer.touXian)
  })
}
