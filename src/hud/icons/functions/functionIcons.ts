import { app, gameData } from '../../../core/app'
import type { IconBaseItemInfo } from '../../../data/icons/IconBaseItemInfo'
import { ICONTYPE } from '../../../data/types/IconType'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { POPUPTYPE } from '../../../data/types/PopUpType'
import type { LocalIconController } from '../LocalIconController'
import { SceneBaseIconView } from '../SceneBaseIconView'
import { type FunctionIcon, FunctionIconView } from './FunctionIconView'
import { SceneActivityIconView } from './SceneActivityIconView'
import { SceneChengJiuIconView } from './SceneChengJiuIconView'
import { SceneDaBaoIconView } from './SceneDaBaoIconView'
import { SceneOpenActivityIconView } from './SceneOpenActivityIconView'
import { SceneRechargeIconView } from './SceneRechargeIconView'

const pop = POPUPTYPE
const module = MODULETYPE

const opens = (id: number, ...popTypes: number[]): FunctionIcon => ({
  popTypes,
  open: () => app.moduleManager.openModule(id),
})

/** Icons that open a single window, with the notices that they count. */
const rows: { [type: number]: FunctionIcon } = {
  [ICONTYPE.role]: opens(
    module.role,
    pop.ROLE_TOUXIAN,
    pop.FASHION_CLOTH,
    pop.FASHION_CLOTH_CLOSET,
    pop.FASHION_GARNITURE,
    pop.FASHION_GARNITURE_CLOSET,
  ),
  [ICONTYPE.weapon]: opens(module.weapon, pop.WEAPON_STRENGTH, pop.WEAPON_STONE, pop.WEAPON_SUIT, pop.WEAPON_XILIAN),
  [ICONTYPE.club]: opens(
    module.club,
    pop.CLUB_WELFARE,
    pop.CLUB_LEVELUP,
    pop.CLUB_HONGBAO,
    pop.CLUB_MEMBERAPPLY,
    pop.CLUB_GONGFA,
    pop.CLUB_ZBGETREWARD,
    pop.CLUB_ZBGETWINALLOT,
    pop.CLUB_ZBGETENDALLOT,
    pop.CLUB_ZBISSTARTING,
  ),
  [ICONTYPE.shenBing]: opens(module.shenBing, pop.SHENBING_CuiLian, pop.SHENBING_HuanHua, pop.SHENBING_LongWen),
  [ICONTYPE.horse]: opens(module.horse, pop.HORSE_NEIDAN, pop.HORSE_DEVOLOP, pop.HORSE_HUANHUA),
  [ICONTYPE.cloak]: opens(module.cloak, pop.CLOAK_DEVELOP, pop.CLOAK_HUANHUA),
  [ICONTYPE.rolePet]: opens(module.partner, pop.PARTNER_DEVELOP, pop.PARTNER_HANNHUA, pop.PARTNER_NEIDAN),
  [ICONTYPE.shop]: opens(module.shop),
  [ICONTYPE.rank]: opens(module.rank),
  [ICONTYPE.war]: opens(module.battle),
  [ICONTYPE.copy]: opens(module.copy),
  [ICONTYPE.juexue]: opens(module.juexue, pop.JUEXUEXIULIAN, pop.JUEXUEZHAOSHI),
  [ICONTYPE.transfer]: opens(module.transfer),
  [ICONTYPE.sheath]: opens(module.sword, pop.SWORD_DEVOLOP, pop.SWORD_HUANHUA),
  [ICONTYPE.welfare]: opens(
    module.welfare,
    pop.WELFARE_SIGN,
    pop.WELFARE_LEVEL,
    pop.WELFARE_QIYUAN,
    pop.WELFARE_CONVERT,
  ),
  [ICONTYPE.daily]: opens(
    module.daily,
    pop.DAILY_BIZUO,
    pop.DAILY_COPY_FREE,
    pop.DAILY_LIMIACTIVITY,
    pop.DAILY_REVOERRES,
  ),
  [ICONTYPE.market]: opens(module.market),
  [ICONTYPE.hecheng]: opens(module.compose),
  [ICONTYPE.treasureHunt]: opens(module.xunBao, pop.XUNBAO_LONGWEN, pop.XUNBAO_JIPING, pop.XUNBAO_SCORESHOP),
  [ICONTYPE.dynasty]: {
    popTypes: [pop.CLUB_ZBGETREWARD, pop.CLUB_ZBGETWINALLOT, pop.CLUB_ZBGETENDALLOT],
    open: () => app.eventBus.announce(gameData.eventTypes.showClubZBJZJGPanel),
  },
  [ICONTYPE.leichong]: {
    popTypes: [pop.OPEN_LEICHONG],
    effectPopTypes: [pop.OPEN_LEICHONG_1],
    open: () => app.moduleManager.openModule(module.vip, [PANELTABTYPE.openLeiChong]),
  },
  [ICONTYPE.buyCloud]: {
    popTypes: [pop.OPEN_CLOUDBUY],
    effectPopTypes: [pop.OPEN_CLOUDBUY_1],
    open: () => app.eventBus.announce(gameData.eventTypes.show_cloudBuyPanel),
  },
  [ICONTYPE.everyDayCharge]: {
    popTypes: [pop.EVERYDAY_CHARGE],
    effectPopTypes: [pop.EVERYDAY_CHARGE_1],
    open: () => app.eventBus.announce(gameData.eventTypes.show_activityMRLCPanel),
  },
}

/** Icons with a class of their own. */
const views: { [type: number]: typeof SceneBaseIconView } = {
  [ICONTYPE.dabao]: SceneDaBaoIconView,
  [ICONTYPE.achieve]: SceneChengJiuIconView,
  [ICONTYPE.recharge]: SceneRechargeIconView,
  [ICONTYPE.openActivity]: SceneOpenActivityIconView,
  [ICONTYPE.combatAct]: SceneActivityIconView,
  [ICONTYPE.VS1]: SceneActivityIconView,
  [ICONTYPE.VS2]: SceneActivityIconView,
  [ICONTYPE.VS3]: SceneActivityIconView,
}

export function newFunctionIcon(info: IconBaseItemInfo, owner: LocalIconController): SceneBaseIconView {
  const row = rows[info.type]
  if (row) return new FunctionIconView(info, owner, row)
  return new (views[info.type] ?? SceneBaseIconView)(info, owner)
}
