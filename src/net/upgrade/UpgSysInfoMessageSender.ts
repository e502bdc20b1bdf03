import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import {
  CloakNimbusBreakRequest,
  CloakNimbusDevelopRequest,
  CloakNimbusInfoRequest,
  DevelopInfoAnswer,
  DevelopRequest,
  HorseInfoAnswer,
  HorseLevelUpRequest,
  HorsePillRequest,
  HorseStrengthenRequest,
  HorseWearRequest,
  PartnerDevelopRequest,
  PartnerInfoAnswer,
  PartnerLearnAnswer,
  PartnerLearnRequest,
  PartnerLockRequest,
  PartnerPillRequest,
  PartnerStrengthenRequest,
  PartnerWearRequest,
  PartnerWornAnswer,
  SystemOpenRequest,
} from './upgradeMessages'

/** Items of the bag and how many of each to use up. */
type Materials = { id: number; count: number }[]

/** Texts by the result of learning a skill. */
const learnTexts = ['技能学习失败，请再接再厉！', '技能学习成功！']

/** Mount, partner, cloak and sword sheath. `FashionMessageSender` handles their looks. */
export class UpgSysInfoMessageSender {
  add() {
    const { messageManager } = app
    const { horseInfo, partnerInfo } = gameData.upgSysTotalInfo
    messageManager.handle(HorseInfoAnswer, (answer) => horseInfo.update(answer))
    messageManager.handle(PartnerInfoAnswer, (answer) => partnerInfo.update(answer))
    messageManager.handle(DevelopInfoAnswer, (answer) => getDeveloped(answer.kind)?.update(answer))
    messageManager.handle(PartnerWornAnswer, () => say('装备强化经验已全数转移'))
    messageManager.handle(PartnerLearnAnswer, ({ result }) => {
      partnerInfo.learning.answered()
      const text = learnTexts[result]
      if (text) say(text)
    })
  }

  /** Opens an upgrade system, or the dragon patterns, by style type. */
  sendUpgSysJihuo(type: number) {
    app.messageManager.request(SystemOpenRequest, { type })
  }

  // Cloak and sword sheath

  /** `kind` is that of the develop table. */
  sendSheathDevelop(templateId: number, count: number, kind: number) {
    app.messageManager.request(DevelopRequest, { templateId, count, kind })
  }

  // Mount

  sendHorseLevelUp(tag = 0) {
    app.messageManager.request(HorseLevelUpRequest, { tag })
  }
  sendHorseNeidanUse(templateId: number) {
    app.messageManager.request(HorsePillRequest, { templateId })
  }
  sendHorseWearEquip(itemId: number) {
    app.messageManager.request(HorseWearRequest, { itemId })
  }
  sendHorseStrengthen(itemId: number, materials: Materials) {
    app.messageManager.request(HorseStrengthenRequest, { itemId, materials })
  }

  // Partner

  sendPartnerDevelop(items: { templateId: number; count: number }[]) {
    app.messageManager.request(PartnerDevelopRequest, { items })
  }
  sendPartnerNeidanUse(templateId: number) {
    app.messageManager.request(PartnerPillRequest, { templateId })
  }
  sendPartnerWearEquip(itemId: number) {
    app.messageManager.request(PartnerWearRequest, { itemId })
  }
  sendPartnerEquipStrengthen(itemId: number, materials: Materials, isBreakthrough = false) {
    app.messageManager.request(PartnerStrengthenRequest, { itemId, isBreakthrough, materials })
  }
  sendPartnerLearnSkill(groupId: number, level: number, buyLocks = false) {
    app.messageManager.request(PartnerLearnRequest, { groupId, level, buyLocks })
  }
  /** The complete list of skill groups to lock. */
  sendPartnerSkillLock(groupIds: number[]) {
    app.messageManager.request(PartnerLockRequest, { groupIds })
  }

  // Part of the agreed interface, not called yet

  sendCloakNimbusInfo() {
    app.messageManager.request(CloakNimbusInfoRequest, {})
  }
  sendCloakNimbusDevelop() {
    app.messageManager.request(CloakNimbusDevelopRequest, {})
  }
  sendCloakNimbusBreak() {
    app.messageManager.request(CloakNimbusBreakRequest, {})
  }
}

function getDeveloped(kind: number) {
  const { sheathTemplateList } = gameData.templates
  const { sheathInfo, cloakInfo } = gameData.upgSysTotalInfo
  if (kind === sheathTemplateList.sheathType) return sheathInfo
  return kind === sheathTemplateList.cloakType ? cloakInfo : undefined
}
