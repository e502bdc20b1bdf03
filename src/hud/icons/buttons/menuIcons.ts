import { app, gameData } from '../../../core/app'
import { say } from '../../../core/say'
import { waitingCount } from '../../../data/checks/waitingCount'
import { ICONTYPE } from '../../../data/types/IconType'
import { MAPTYPE } from '../../../data/types/MapType'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { POPUPTYPE } from '../../../data/types/PopUpType'
import { PK_LEVEL } from '../../../data/world/attackRules'
import type { LocalIconController } from '../LocalIconController'
import { MenuAFKIcon } from './MenuAFKIcon'
import { MenuBuffIcon } from './MenuBuffIcon'
import { MenuFoldIcon } from './MenuFoldIcon'
import { MenuIcon } from './MenuIcon'
import { MenuSmallMapIcon } from './MenuSmallMapIcon'
import { MenuVipIcon } from './MenuVipIcon'
import { MenuYBInvestIcon } from './MenuYBInvestIcon'
import { SceneFunPreIconView } from './SceneFunPreIconView'

const { SHEJIAO_FRIEND, SHEJIAO_MAIL, SHEJIAO_SILIAO } = POPUPTYPE

/** The fixed buttons over the map. */
export const menuIcons = {
  [ICONTYPE.settingBtn]: (owner: LocalIconController) =>
    new MenuIcon(owner, {
      picture: 'sceneIconNew/ui_settingIcon.png',
      x: 22,
      y: 28,
      act: () => app.moduleManager.openModule(MODULETYPE.setting),
    }),
  [ICONTYPE.afkBtn]: (owner: LocalIconController) => new MenuAFKIcon(owner),
  /** At the edge of the own role's bar, like the buffs. */
  [ICONTYPE.stateBtn]: (owner: LocalIconController) =>
    new MenuIcon(owner, {
      picture: `sceneIconNew/ui_pkBtn${gameData.pkMode}.png`,
      x: 177.5,
      y: gameData.screenHeight - 98,
      container: app.layerManager.mainmenuUnhideContainer,
      act: changePkMode,
    }),
  [ICONTYPE.buffBtn]: (owner: LocalIconController) => new MenuBuffIcon(owner),
  [ICONTYPE.vipBtn]: (owner: LocalIconController) => new MenuVipIcon(owner),
  /** Folds the rows on the right. */
  [ICONTYPE.menuBottomBtn]: (owner: LocalIconController) =>
    new MenuFoldIcon(owner, {
      picture: 'sceneIconNew/ui_menuBtn2.png',
      x: gameData.screenWidth - 37,
      y: gameData.screenHeight - 245,
      foldedAngle: 0,
      unfoldedAngle: 90,
      turns: true,
      kinds: rightRowKinds,
      act: () => owner.toggleFold(),
    }),
  /** Folds the rows at the top. */
  [ICONTYPE.menuUpBtn]: (owner: LocalIconController) =>
    new MenuFoldIcon(owner, {
      picture: 'sceneIconNew/ui_menuBtn1.png',
      x: gameData.screenWidth - 186,
      y: gameData.screenHeight - 41,
      foldedAngle: 180,
      unfoldedAngle: 0,
      kinds: topRowKinds,
      act: () => owner.toggleTopFold(),
    }),
  [ICONTYPE.socialBtn]: (owner: LocalIconController) =>
    new MenuIcon(owner, {
      picture: 'sceneIconNew/ui_friendsChatIcon.png',
      x: gameData.screenWidth / 2 + 172,
      y: gameData.screenFoot + 36.5,
      kinds: [SHEJIAO_SILIAO, SHEJIAO_FRIEND, SHEJIAO_MAIL],
      act: openSocial,
    }),
  [ICONTYPE.smallMapBtn]: (owner: LocalIconController) => new MenuSmallMapIcon(owner),
  [ICONTYPE.ybInvestBtn]: (owner: LocalIconController) => new MenuYBInvestIcon(owner),
  [ICONTYPE.funPre]: (owner: LocalIconController) => new SceneFunPreIconView(owner),
}

/** Opens the tab that has news. */
function openSocial() {
  const tab = waitingCount(SHEJIAO_FRIEND, SHEJIAO_SILIAO)
    ? PANELTABTYPE.friend
    : waitingCount(SHEJIAO_MAIL)
      ? PANELTABTYPE.mail
      : undefined
  app.moduleManager.openModule(MODULETYPE.shejiao, tab && [tab])
}

function changePkMode() {
  const modes = MAPTYPE.getMapTemplate(gameData.currentMapId)?.pkModes ?? []
  if (modes.length <= 1) say('当前地图禁止切换PK模式')
  else if (gameData.selfPlayerInfo.level < PK_LEVEL) say('角色未满60级，还请以和为贵')
  else app.sceneModule?.panelController?.showPkModePanel()
}

// The notices of the icons that the fold buttons hide

const rightRowKinds = [
  POPUPTYPE.HORSE_NEIDAN,
  POPUPTYPE.HORSE_DEVOLOP,
  POPUPTYPE.HORSE_HUANHUA,
  POPUPTYPE.ROLE_TOUXIAN,
  POPUPTYPE.FASHION_CLOTH,
  POPUPTYPE.FASHION_CLOTH_CLOSET,
  POPUPTYPE.FASHION_GARNITURE,
  POPUPTYPE.FASHION_GARNITURE_CLOSET,
  POPUPTYPE.SHENBING_CuiLian,
  POPUPTYPE.SHENBING_HuanHua,
  POPUPTYPE.SHENBING_LongWen,
  POPUPTYPE.WEAPON_STRENGTH,
  POPUPTYPE.WEAPON_STONE,
  POPUPTYPE.WEAPON_SUIT,
  POPUPTYPE.WEAPON_XILIAN,
  POPUPTYPE.PARTNER_NEIDAN,
  POPUPTYPE.PARTNER_DEVELOP,
  POPUPTYPE.PARTNER_HANNHUA,
  POPUPTYPE.CHENGJIU_ACTIVE,
  POPUPTYPE.CLUB_LEVELUP,
  POPUPTYPE.CLUB_WELFARE,
  POPUPTYPE.CLUB_HONGBAO,
  POPUPTYPE.CLUB_MEMBERAPPLY,
  POPUPTYPE.CLUB_GONGFA,
  POPUPTYPE.CLUB_ZBGETREWARD,
  POPUPTYPE.CLUB_ZBGETWINALLOT,
  POPUPTYPE.CLUB_ZBGETENDALLOT,
  POPUPTYPE.CLUB_ZBISSTARTING,
  POPUPTYPE.SWORD_DEVOLOP,
  POPUPTYPE.SWORD_HUANHUA,
  POPUPTYPE.CLOAK_DEVELOP,
  POPUPTYPE.CLOAK_HUANHUA,
  POPUPTYPE.JUEXUEXIULIAN,
  POPUPTYPE.JUEXUEZHAOSHI,
]
/** Without the daily tasks, because some are always left. */
const topRowKinds = [
  POPUPTYPE.FIRST_PAY,
  POPUPTYPE.PAY_BINDYUANBAOGIFT,
  POPUPTYPE.PAY_MONTHINVEST,
  POPUPTYPE.OPEN_LEICHONG,
  POPUPTYPE.EVERYDAY_CHARGE,
  POPUPTYPE.OPEN_SEVENDAY,
  POPUPTYPE.OPEN_CHONGBANG,
  POPUPTYPE.COLLECTWORD,
  POPUPTYPE.QYSG_CANREWARD,
  POPUPTYPE.WELFARE_SIGN,
  POPUPTYPE.WELFARE_LEVEL,
  POPUPTYPE.WELFARE_QIYUAN,
  POPUPTYPE.WELFARE_CONVERT,
  POPUPTYPE.OPEN_CLOUDBUY,
]
