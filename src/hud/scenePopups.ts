import type { PopupKey } from '../app/popups'
import { app, gameData } from '../core/app'
import type { EventOf } from '../core/GameEvent'
import { AchievementState } from '../data/tables/AchieveTemplateInfo'
import { COPYTYPE } from '../data/types/CopyType'
import { type EventId, EVENTTYPE as events } from '../data/types/EventType'
import { PANELTABTYPE } from '../data/types/PanelTabType'
import type { Point } from '../platform/engine/EngineNode'
import type { BuyOffer } from '../ui/dialogs/BuyNumberPanel'
import { countToBuy } from '../ui/dialogs/purchase'
import type { PanelOptions } from '../ui/panels/LayerManager'
import type { PopupWait } from './PopupQueue'

/** Defines which event opens a popup, and how. */
export interface ScenePopup {
  event: EventId
  /** The source of the event. Default: the event bus. */
  on?: 'activityIconInfo' | 'clubActivityInfo' | 'copyInfo' | 'huSongInfo' | 'selfPlayerInfo' | 'vipInfo'
  key: PopupKey
  /** Converts the event's data into the popup's argument. Nothing opens if it returns `undefined`. */
  argument?(data: never): unknown
  /** Whether the argument is passed to `setData`, each time the event comes. */
  isRefreshed?: boolean
  /** Whether a new popup replaces one that is still open. */
  isNew?: boolean
  options?: PanelOptions
  /** Returns the position of the lower left corner. */
  place?(): Point
  closeEvent?: EventId<undefined>
  /** Delays the popup until the player can see it. Over its own `window` it opens at once. */
  waits?: PopupWait | (() => PopupWait | false)
  /** The module type of the window that the popup belongs to. */
  window?: number
}

/** The place above the skills, for popups that invite the player to something. Unfolded icons push them aside. */
export function promptPlace() {
  const isFolded = app.sceneModule?.panelController.mainMenu2.localIconController.folds.isFolded ?? true
  return { x: gameData.screenWidth - (isFolded ? 410 : 545), y: gameData.screenHeight - 460 }
}
const duelPlace = () => ({ x: gameData.screenWidth / 2 - 400, y: gameData.screenHeight / 2 - 180 })
const rechargePlace = () => ({ x: gameData.screenWidth - 490, y: gameData.screenHeight - 446 })

/** Stays open when the map changes. */
export const kept = { closeOnSceneChange: false }
const placed = { center: false }
export const placedAndKept = { ...kept, ...placed }
/** For invitations, which open below existing panels. */
const prompt = { ...placed, below: true }
export const keptPrompt = { ...placedAndKept, ...prompt }

/** One row per popup. Nothing opens if the popup's class is not registered. */
export const scenePopups: readonly ScenePopup[] = [
  // Dungeons
  { event: events.copy_showCopyCompletePanel, on: 'copyInfo', key: 'CopyComplatePanel' },
  { event: events.copy_showFailedPanel, key: 'CopyFailedPanel', options: kept },
  { event: events.showCopySweepSuccessPanel, key: 'CopySweepSuccessPanel' },
  { event: events.common_copy_exp_guwu, key: 'CopyExpGuWuPanel' },
  { event: events.common_copy_exp_drug, key: 'CopyExpDrugPanel', closeEvent: events.common_copy_exp_drug_hide },
  { event: events.show_miJingPanel, key: 'MiJingPanel' },
  { event: events.show_miJingExchangePanel, key: 'MiJingExchangePanel' },
  { event: events.show_matchingPanel, key: 'MatchingPanel', closeEvent: events.hide_matchingPanel },

  // Bosses, escorts, quiz
  {
    event: events.showBossRemindPanel,
    key: 'SceneBossRemindPanel',
    isRefreshed: true,
    options: prompt,
    place: promptPlace,
  },
  { event: events.showBossExpellPanel, key: 'SceneBossExpellPanel' },
  { event: events.show_huSongPanel, key: 'HuSongPanel', closeEvent: events.husong_hidePanel },
  { event: events.husong_result, on: 'huSongInfo', key: 'HuSongResultPanel' },
  { event: events.showAnswerPanel, key: 'AnswerPanel', isNew: true },

  // Battles
  {
    event: events.warCompelteInfo,
    key: 'WarComplatePanel',
    argument: resultOf(COPYTYPE.WARSPORTS_ID, COPYTYPE.MAN_ARENA),
    isRefreshed: true,
    options: kept,
  },
  {
    event: events.warCompelteInfo,
    key: 'WarSportsResultPanel',
    argument: resultOf(COPYTYPE.WAR2v2_ID),
    isRefreshed: true,
    options: kept,
  },
  { event: events.war_jiange_rank_panel_show, key: 'WarJianGeRankPanel', options: kept },
  { event: events.common_2v2_invite_panel, key: 'War2v2InvitePanel' },
  {
    event: events.common_2v2_agree_panel,
    key: 'War2v2AgreePanel',
    argument: () => gameData.warInfo.war2v2Info.isAsked || undefined,
    // A friend waits for the answer.
    waits: 'window',
    window: PANELTABTYPE.warModule,
  },
  { event: events.man_arena_show_panel, key: 'ManArenaPanel' },
  { event: events.man_arena_buy, key: 'ManArenaBuyPanel' },
  { event: events.man_arena_match, key: 'ManArenaMatchPanel', options: placed, place: duelPlace },
  { event: events.common_war_club_league_detail, key: 'WarClubLeagueDetailPanel' },
  { event: events.common_war_club_league_match, key: 'WarClubLeagueMatchPanel' },
  { event: events.war_club_league_one_result, key: 'WarClubLeagueOneResultPanel', options: kept },
  { event: events.war_club_league_final, key: 'WarClubLeagueFinalPanel', options: kept },
  {
    event: events.club_warcraft_resultRankInfo,
    on: 'clubActivityInfo',
    key: 'ClubWarcraftResualtPanel',
    options: kept,
  },
  { event: events.showClubZBJZJGPanel, key: 'ClubZBJZJGPanel', isNew: true, closeEvent: events.hideClubZBJZJGPanel },

  // Team and friends
  {
    event: events.common_showTeamPanel,
    key: 'TeamManagerPanel',
    argument: teamTarget,
    closeEvent: events.common_hideTeamPanel,
  },
  { event: events.showTeamSurePanel, key: 'TeamSurePanel', closeEvent: events.hideTeamSurePanel },
  { event: events.showTeamInviteSelfPanel, key: 'TeamInviteSelfPanel', closeEvent: events.hideTeamInviteSelfPanel },
  { event: events.showFriendApplyListPanel, key: 'FriendApplyListPanel', closeEvent: events.hideFriendApplyListPanel },
  { event: events.common_look_player, key: 'LookPlayerPanel' },

  // Items and shops
  { event: events.common_itemDragPanel, key: 'ItemDragPanel' },
  { event: events.common_show_box_use, key: 'ItemBoxUsePanel', isRefreshed: true },
  { event: events.common_showBuyNumberPanel, key: 'NumberPanelOld' },
  { event: events.common_showNumberPanel2, key: 'BuyNumberPanel', argument: buyOffer },
  { event: events.shop_buySuccessPanel, key: 'ShopBuySuccessPanel', isRefreshed: true },
  { event: events.weapon_StoneNotice, key: 'WeaponStoneNoticePanel' },
  { event: events.weapon_StoneUp, key: 'WeaponStoneUpPanel' },

  // Achievements of the player
  { event: events.playerInfo_careerLevelChange, on: 'selfPlayerInfo', key: 'TransferSuccessPanel' },
  {
    event: events.chengjiuSuccessPanel,
    key: 'ChengJiuSuccessPanel',
    argument: unclaimed,
    isRefreshed: true,
    // Otherwise it would cover the buttons of a window.
    waits: () => app.layerManager.isPlayerBusy && 'window',
  },
  {
    event: events.rolePet_showAlertTips,
    key: 'RolePetTipsPanel',
    isRefreshed: true,
    options: prompt,
    place: promptPlace,
  },
  { event: events.guide_funOpen_panel, key: 'GuideFunOpenPanel', options: kept, waits: 'fight' },
  {
    event: events.guide_showRideGuide,
    key: 'RideGuidePanel',
    options: kept,
    closeEvent: events.global_socketClosed,
    waits: 'notice',
  },

  // Tasks
  { event: events.common_taskRewardPanel, key: 'SceneTaskAdtRewardPanel', waits: 'notice' },
  { event: events.task_showTaskAwardView, key: 'TaskAwardView', closeEvent: events.common_hideTaskRewardPanel },
  { event: events.common_showTaskDianJinView, key: 'TaskDianJinView' },
  { event: events.common_flyShoesTipsPanel, key: 'FlyShoesTipsPanel' },

  // Rewards, recharge and activities
  {
    event: events.mainmenu_activityIconUpdate,
    on: 'activityIconInfo',
    key: 'ActivityJoinPanel',
    argument: invitation,
    isRefreshed: true,
    options: keptPrompt,
    place: promptPlace,
  },
  { event: events.qmxb_awardInfoUpdate, on: 'vipInfo', key: 'JiPinXunBaoAwardPanel', isRefreshed: true },
  { event: events.award_showOnlineAward, key: 'OnlineAwardPanel' },
  { event: events.award_showOfflineAward, key: 'OffLineAwardPanel' },
  { event: events.activity_showXydbPanel, key: 'XydbPanel' },
  { event: events.show_xuanZhuangShopPanel, key: 'XuanZhuangShopPanel' },
  { event: events.show_happyGoldPanel, key: 'HappyGoldPanel' },
  { event: events.show_sevenDayLoginPanel, key: 'SevenDayLoginPanel' },
  {
    event: events.show_LuckyRechargePanel,
    key: 'LuckyRechargePanel',
    waits: () => gameData.roleOrders.isByItself && 'notice',
  },
  {
    event: events.show_LuckyRecharge_View,
    key: 'LuckyRechargeView',
    options: prompt,
    place: rechargePlace,
    waits: 'fight',
  },
  { event: events.show_hundredTimesReturnPanel, key: 'HundredTimesReturnPanel' },
  { event: events.show_sevenInvestMentPanel, key: 'SevenInvestMentPanel' },
  { event: events.show_activityAlertPanel, key: 'ActivityAlertPanel', waits: 'notice' },
  { event: events.show_cloudBuyPanel, key: 'OpenCloudBuyPanel' },
  { event: events.show_activityMRLCPanel, key: 'ActivityMRLCPanel' },
  {
    event: events.showVipExperiencePanel,
    key: 'VipExperiencePanel',
    // A guide presents the beginning of the trial, but not its end.
    waits: () => gameData.vipInfo.isVipExperienceToConfirm() && 'notice',
    window: PANELTABTYPE.vipModule,
  },
]

/** Returns the result only for these battles. The others show their own. */
function resultOf(...battles: number[]) {
  return (result: EventOf<'warCompelteInfo'>['data']) => (battles.includes(result.warId) ? result : undefined)
}

/** Without a target in the event, the panel starts with the team's own. */
function teamTarget(target: EventOf<'common_showTeamPanel'>['data']) {
  const { aimCopyId, missionId } = target ?? gameData.teamInfo
  return { aimCopyId, missionId }
}

/** The most pieces of an item that can be bought at once. */
const MAX_BOUGHT = 999

/** Limits the offer to what the player can pay. */
function buyOffer(offer: EventOf<'common_showNumberPanel2'>['data']): BuyOffer | undefined {
  const { id, goodsTemplate, price, payType, bundleCount } = offer
  return (
    goodsTemplate && {
      shopItemId: id,
      itemTemp: goodsTemplate,
      price,
      payType,
      initCount: 1,
      canBuyCount: countToBuy(offer, MAX_BOUGHT),
      groupCount: bundleCount,
      maxCount: MAX_BOUGHT,
      needVipLv: offer.getNeedVipLevel(),
    }
  )
}

/** Returns the achievement, unless the player has claimed it while the notice was waiting. */
function unclaimed(achievement: EventOf<'chengjiuSuccessPanel'>['data']) {
  const { flag } = gameData.achievementInfo.achievementInfoList[achievement.id] ?? achievement
  return flag === AchievementState.claimed ? undefined : achievement
}

/** Returns the activity that has just begun, unless the player knows about it. */
function invitation(type: EventOf<'mainmenu_activityIconUpdate'>['data']) {
  const { activityIconInfo } = gameData
  return activityIconInfo.isShowActivity(type) ? activityIconInfo.timedIcons.get(type) : undefined
}
