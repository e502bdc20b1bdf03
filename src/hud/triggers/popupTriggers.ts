import { app, gameData } from '../../core/app'
import { EVENTTYPE } from '../../data/types/EventType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import type { TriggerActions } from './registerTriggers'

const windows: Record<number, number> = {
  [PANELTABTYPE.roleGroup]: MODULETYPE.role,
  [PANELTABTYPE.fashionGroup]: MODULETYPE.fashion,
  [PANELTABTYPE.bagModule]: MODULETYPE.bag,
  [PANELTABTYPE.weaponModule]: MODULETYPE.weapon,
  [PANELTABTYPE.shopModule]: MODULETYPE.shop,
  [PANELTABTYPE.bossModule]: MODULETYPE.boss,
  [PANELTABTYPE.copyModule]: MODULETYPE.copy,
  [PANELTABTYPE.composeModule]: MODULETYPE.compose,
  [PANELTABTYPE.shenBingModule]: MODULETYPE.shenBing,
  [PANELTABTYPE.welfareModule]: MODULETYPE.welfare,
  [PANELTABTYPE.warModule]: MODULETYPE.battle,
  [PANELTABTYPE.cloakModule]: MODULETYPE.cloak,
  [PANELTABTYPE.horseModule]: MODULETYPE.horse,
  [PANELTABTYPE.partnerModule]: MODULETYPE.partner,
  [PANELTABTYPE.clubModule]: MODULETYPE.club,
  [PANELTABTYPE.jysgModule]: MODULETYPE.jysg,
  [PANELTABTYPE.shejiaoModule]: MODULETYPE.shejiao,
  [PANELTABTYPE.vipModule]: MODULETYPE.vip,
  [PANELTABTYPE.swordModule]: MODULETYPE.sword,
  [PANELTABTYPE.xunbaoModule]: MODULETYPE.xunBao,
  [PANELTABTYPE.dailyModule]: MODULETYPE.daily,
  [PANELTABTYPE.sevenDayModule]: MODULETYPE.sevenDay,
  [PANELTABTYPE.transferModule]: MODULETYPE.transfer,
  [PANELTABTYPE.juexueModule]: MODULETYPE.juexue,
  [PANELTABTYPE.chongBangModule]: MODULETYPE.openChongBang,
  [PANELTABTYPE.openKuangHuanModule]: MODULETYPE.openKuangHuan,
  [PANELTABTYPE.rankModule]: MODULETYPE.rank,
}
const windowTriggers: TriggerActions = Object.fromEntries(
  Object.entries(windows).map(([tab, module]) => [
    tab,
    ({ params }) => void app.moduleManager.openModule(module, params),
  ]),
)

/** The event is the number of a window. The parameters are its tab, and data for that tab. */
export const popupTriggers: TriggerActions = {
  ...windowTriggers,
  [PANELTABTYPE.luckyRechargeModule]: () => app.eventBus.announce(EVENTTYPE.show_LuckyRechargePanel),
  [PANELTABTYPE.vipExperiencePanel]: () => {
    if (gameData.selfPlayerInfo.vipLevel <= 0) app.eventBus.announce(EVENTTYPE.showVipExperiencePanel)
  },
  [PANELTABTYPE.MRLCPanel]: () => {
    if (gameData.serverTime.getOpenServerDay() !== 1) app.eventBus.announce(EVENTTYPE.show_activityMRLCPanel)
  },
  [PANELTABTYPE.luckyDrawPanel]: () => app.eventBus.announce(EVENTTYPE.activity_showXydbPanel),
  [PANELTABTYPE.onlineAwardPanel]: () => app.eventBus.announce(EVENTTYPE.award_showOnlineAward),
  [PANELTABTYPE.lookShopPanel]: () => app.eventBus.announce(EVENTTYPE.show_xuanZhuangShopPanel),
  [PANELTABTYPE.sevenInvestPanel]: () => app.eventBus.announce(EVENTTYPE.show_sevenInvestMentPanel),
  [PANELTABTYPE.hundredTimesPanel]: () => app.eventBus.announce(EVENTTYPE.show_hundredTimesReturnPanel),
  [PANELTABTYPE.miJingPanel]: () => app.eventBus.announce(EVENTTYPE.show_miJingPanel),
  [PANELTABTYPE.chatPanel]: () => app.eventBus.announce(EVENTTYPE.common_showChatPanel),
}
