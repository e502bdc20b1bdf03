import { app } from '../core/app'
import { ServerTimeInfo } from '../core/ServerTimeInfo'
import { AchievementInfo } from '../data/achievement/AchievementInfo'
import { ActivityIconInfo } from '../data/activity/ActivityIconInfo'
import { AnswerInfo } from '../data/activity/AnswerInfo'
import { HuSongInfo } from '../data/activity/HuSongInfo'
import { OpenActivityInfo } from '../data/activity/OpenActivityInfo'
import { SceneHongbaoInfo } from '../data/activity/SceneHongbaoInfo'
import { ManArenaInfo } from '../data/arena/ManArenaInfo'
import { BagInfo } from '../data/bag/BagInfo'
import { BossInfo } from '../data/boss/BossInfo'
import { BuffInfo } from '../data/buff/BuffInfo'
import { ZhuanZhiInfo } from '../data/career/ZhuanZhiInfo'
import { ChatFaceInfo } from '../data/chat/ChatFaceInfo'
import { ChatInfo } from '../data/chat/ChatInfo'
import { ClickInfo } from '../data/chat/ClickInfo'
import { ClubActivityInfo } from '../data/club/ClubActivityInfo'
import { ClubInfo } from '../data/club/ClubInfo'
import { ClubListInfo } from '../data/club/ClubListInfo'
import { CopyNewInfo } from '../data/copy/CopyNewInfo'
import { DailyActivityInfo } from '../data/daily/DailyActivityInfo'
import { ParticleEffectList } from '../data/effects/ParticleEffectList'
import { FashionInfo } from '../data/fashion/FashionInfo'
import { FurnaceInfo } from '../data/forge/FurnaceInfo'
import { FriendInfo } from '../data/friend/FriendInfo'
import { IconInfo } from '../data/icons/IconInfo'
import { JuexueInfo } from '../data/juexue/JuexueInfo'
import { JysgInfo } from '../data/juexue/JysgInfo'
import { LoginInfo } from '../data/login/LoginInfo'
import { LookInfo } from '../data/look/LookInfo'
import { MailInfo } from '../data/mail/MailInfo'
import { MarketInfo } from '../data/market/MarketInfo'
import { PetInfo } from '../data/pet/PetInfo'
import { RoleOrders } from '../data/player/RoleOrders'
import { SelfPlayerInfo } from '../data/player/SelfPlayerInfo'
import { RankInfo } from '../data/rank/RankInfo'
import { GuideDelayInfo } from '../data/settings/GuideDelayInfo'
import { SettingInfo } from '../data/settings/SettingInfo'
import { ShengQiInfo } from '../data/shengqi/ShengQiInfo'
import { SkillInfo } from '../data/skill/SkillInfo'
import { TemplateRegistry } from '../data/tables/TemplateRegistry'
import { TaskInfo } from '../data/task/TaskInfo'
import { TeamInfo } from '../data/team/TeamInfo'
import { TitleInfo } from '../data/title/TitleInfo'
import { ALERTTYPE } from '../data/types/AlertType'
import { EVENTTYPE } from '../data/types/EventType'
import { UpgSyszTotalInfo } from '../data/upgrade/UpgSyszTotalInfo'
import { VipInfo } from '../data/vip/VipInfo'
import { WarInfo } from '../data/war/WarInfo'
import { WelfareInfo } from '../data/welfare/WelfareInfo'
import { RandomNameInfo } from '../data/words/RandomNameInfo'
import { SensitiveWordFilter } from '../data/words/SensitiveWordFilter'
import { SignStateInfo } from '../data/world/SignStateInfo'
import { WorldMapInfo } from '../data/world/WorldMapInfo'
import type { SceneEffectCache } from '../scene/SceneEffectCache'
import { type AlertOptions, AlertPanel } from '../ui/dialogs/AlertPanel'
import { ItemAlert } from '../ui/dialogs/ItemAlert'
import { UILayoutList } from '../ui/layout/UILayoutList'
import { membersWith } from './membersWith'
import { SessionState } from './SessionState'

/** The state of all features and of the session. */
export class GameData extends SessionState {
  readonly eventTypes = EVENTTYPE
  readonly templates = new TemplateRegistry()
  readonly uiLayoutList = new UILayoutList()
  /** Survives `resetData`, because it leads from one login to the next. */
  readonly loginInfo = new LoginInfo()
  /** Empty before the first role enters the game. */
  readonly selfPlayerInfo = new SelfPlayerInfo()
  readonly roleOrders = new RoleOrders()
  readonly clickInfo = new ClickInfo()
  readonly chatInfo = new ChatInfo()
  readonly chatFaceInfo = new ChatFaceInfo()
  readonly friendInfo = new FriendInfo()
  readonly mailInfo = new MailInfo()
  readonly worldMapInfo = new WorldMapInfo()
  readonly signStateInfo = new SignStateInfo()
  readonly bagInfo = new BagInfo()
  readonly furnaceInfo = new FurnaceInfo()
  readonly lookInfo = new LookInfo()
  readonly fashionInfo = new FashionInfo()
  readonly upgSysTotalInfo = new UpgSyszTotalInfo()
  readonly titleList = new TitleInfo()
  readonly shengQiInfo = new ShengQiInfo()
  readonly petInfo = new PetInfo()
  readonly taskInfo = new TaskInfo()
  readonly skillInfo = new SkillInfo()
  readonly buffInfo = new BuffInfo()
  readonly zhuanZhiInfo = new ZhuanZhiInfo()
  readonly juexueInfo = new JuexueInfo()
  readonly jysgInfo = new JysgInfo()
  readonly teamInfo = new TeamInfo()
  readonly clubInfo = new ClubInfo()
  readonly clubListInfo = new ClubListInfo()
  readonly clubActivityInfo = new ClubActivityInfo()
  readonly marketInfo = new MarketInfo()
  readonly rankInfo = new RankInfo()
  readonly vipInfo = new VipInfo()
  readonly copyInfo = new CopyNewInfo()
  readonly bossInfo = new BossInfo()
  readonly warInfo = new WarInfo()
  /** Survives `resetData`, because its window requests everything again. */
  readonly manArenaInfo = new ManArenaInfo()
  readonly achievementInfo = new AchievementInfo()
  readonly dailyActivityInfo = new DailyActivityInfo()
  readonly welfareInfo = new WelfareInfo()
  readonly openActivityInfo = new OpenActivityInfo()
  readonly activityIconInfo = new ActivityIconInfo()
  readonly huSongInfo = new HuSongInfo()
  readonly answerInfo = new AnswerInfo()
  readonly sceneHongbaoInfo = new SceneHongbaoInfo()
  readonly serverTime = new ServerTimeInfo()
  readonly settingInfo = new SettingInfo()
  readonly iconInfo = new IconInfo()
  readonly guideDelayInfo = new GuideDelayInfo()
  readonly particleEffectList = new ParticleEffectList()
  /** Created by `registerGame`, because the login view does not need the code of the map. */
  declare sceneEffectCache: SceneEffectCache
  // Filled from the template file
  readonly wordFilter = new SensitiveWordFilter()
  readonly randomNames = new RandomNameInfo()
  /** The role that entered last. It stays known after a lost connection, like the own player's data. */
  private lastRoleId = 0

  /** Returns a new dialog for each message. */
  getAlert() {
    return new AlertPanel()
  }
  /** Asks the player to confirm. Use this before anything that costs something or cannot be undone. */
  ask(question: string, okHandler: () => void, options: AlertOptions = {}) {
    this.getAlert().show(ALERTTYPE.question, question, { ...options, okHandler })
  }
  getItemAlert() {
    return new ItemAlert()
  }

  /** Prepares what needs the configuration tables, before the player enters the game. */
  onTemplatesParsed() {
    app.preloadManager.preloadSounds()
    this.copyInfo.initLongWenChapterInfo()
    this.manArenaInfo.initData()
    this.iconInfo.init()
  }

  /** Clears data that no server sends again, but only for a different role, so that it survives a reconnect. */
  welcomeRole(roleId: number) {
    if (roleId === this.lastRoleId) return
    this.lastRoleId = roleId
    this.knownLevel = 0
    for (const owner of [this, app]) for (const member of membersWith(owner, 'forgetRole')) member.forgetRole()
  }

  /** Clears all data, so that nothing of one role shows up in the next. */
  override resetData() {
    super.resetData()
    for (const info of membersWith(this, 'resetData')) if (info !== this.loginInfo) info.resetData()
  }

  /** Clears what ends with the server's day. */
  clearDataWhenCrossDays() {
    for (const info of membersWith(this, 'clearDataWhenCrossDays')) info.clearDataWhenCrossDays()
  }
}
