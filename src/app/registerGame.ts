import { app, gameData } from '../core/app'
import { MODULETYPE } from '../data/types/ModuleType'
import { ScenePanelController } from '../hud/ScenePanelController'
import { registerTriggers } from '../hud/triggers/registerTriggers'
import { BagModule } from '../modules/bag/BagModule'
import { BossModule } from '../modules/boss/BossModule'
import { ChengJiuModule } from '../modules/chengjiu/ChengJiuModule'
import { ChongBangModule } from '../modules/chongBang/ChongBangModule'
import { CloakModule } from '../modules/cloak/CloakModule'
import { ClubModule } from '../modules/club/ClubModule'
import { ComposeModule } from '../modules/compose/ComposeModule'
import { CopyModule } from '../modules/copy/CopyModule'
import { DailyModule } from '../modules/daily/DailyModule'
import { RoleFashionModule } from '../modules/fashion/RoleFashionModule'
import { HorseModule } from '../modules/horse/HorseModule'
import { JuexueModule } from '../modules/juexue/JuexueModule'
import { JYSGModule } from '../modules/jysg/JYSGModule'
import { OpenKuangHuanModule } from '../modules/kuangHuan/OpenKuangHuanModule'
import { MarketModule } from '../modules/market/MarketModule'
import { PartnerModule } from '../modules/partner/PartnerModule'
import { RankModule } from '../modules/rank/RankModule'
import { RoleModule } from '../modules/role/RoleModule'
import { SettingModule } from '../modules/setting/SettingModule'
import { SevenDayModule } from '../modules/sevenDay/SevenDayModule'
import { ShejiaoModule } from '../modules/shejiao/ShejiaoModule'
import { ShenBingModule } from '../modules/shenbing/ShenBingModule'
import { ShopModule } from '../modules/shop/ShopModule'
import { SwordModule } from '../modules/sword/SwordModule'
import { TransferModule } from '../modules/transfer/TransferModule'
import { VipModule } from '../modules/vip/VipModule'
import { WarModule } from '../modules/war/WarModule'
import { WeaponModule } from '../modules/weapon/WeaponModule'
import { WelfareModule } from '../modules/welfare/WelfareModule'
import { WorldMapModule } from '../modules/worldMap/WorldMapModule'
import { XunBaoModule } from '../modules/xunbao/XunBaoModule'
import { scriptedEffects } from '../scene/effects/scriptedEffects'
import { newEffectFigure } from '../scene/figures/newEffectFigure'
import { SceneEffectCache } from '../scene/SceneEffectCache'
import { SceneModule } from '../scene/SceneModule'
import { popups } from './popups'

/** Registers everything that players see after the login: the map, its panels, and the windows of all features. */
export function registerGame() {
  const { effectFactory, moduleManager, panelManager } = app
  effectFactory.registerMaker(newEffectFigure)
  gameData.sceneEffectCache = new SceneEffectCache()
  gameData.particleEffectList.register(scriptedEffects)
  registerTriggers()
  app.newScenePanelController = (module) => new ScenePanelController(module)
  moduleManager.registerModule(MODULETYPE.sceneModule, SceneModule)
  moduleManager.registerModule(MODULETYPE.worldMap, WorldMapModule)
  moduleManager.registerModule(MODULETYPE.setting, SettingModule)
  moduleManager.registerModule(MODULETYPE.role, RoleModule)
  moduleManager.registerModule(MODULETYPE.bag, BagModule)
  moduleManager.registerModule(MODULETYPE.juexue, JuexueModule)
  moduleManager.registerModule(MODULETYPE.jysg, JYSGModule)
  moduleManager.registerModule(MODULETYPE.compose, ComposeModule)
  moduleManager.registerModule(MODULETYPE.shejiao, ShejiaoModule)
  moduleManager.registerModule(MODULETYPE.club, ClubModule)
  moduleManager.registerModule(MODULETYPE.copy, CopyModule)
  moduleManager.registerModule(MODULETYPE.boss, BossModule)
  moduleManager.registerModule(MODULETYPE.fashion, RoleFashionModule)
  moduleManager.registerModule(MODULETYPE.horse, HorseModule)
  moduleManager.registerModule(MODULETYPE.cloak, CloakModule)
  moduleManager.registerModule(MODULETYPE.sword, SwordModule)
  moduleManager.registerModule(MODULETYPE.partner, PartnerModule)
  moduleManager.registerModule(MODULETYPE.weapon, WeaponModule)
  moduleManager.registerModule(MODULETYPE.shenBing, ShenBingModule)
  moduleManager.registerModule(MODULETYPE.transfer, TransferModule)
  moduleManager.registerModule(MODULETYPE.rank, RankModule)
  moduleManager.registerModule(MODULETYPE.battle, WarModule)
  moduleManager.registerModule(MODULETYPE.market, MarketModule)
  moduleManager.registerModule(MODULETYPE.vip, VipModule)
  moduleManager.registerModule(MODULETYPE.shop, ShopModule)
  moduleManager.registerModule(MODULETYPE.xunBao, XunBaoModule)
  moduleManager.registerModule(MODULETYPE.welfare, WelfareModule)
  moduleManager.registerModule(MODULETYPE.sevenDay, SevenDayModule)
  moduleManager.registerModule(MODULETYPE.daily, DailyModule)
  moduleManager.registerModule(MODULETYPE.openKuangHuan, OpenKuangHuanModule)
  moduleManager.registerModule(MODULETYPE.chengjiu, ChengJiuModule)
  moduleManager.registerModule(MODULETYPE.openChongBang, ChongBangModule)
  panelManager.registerPanelList(popups)
}
