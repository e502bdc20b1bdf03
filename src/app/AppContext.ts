import { gameData } from '../core/app'
import { DescriptionTable } from '../core/DescriptionTable'
import { EventDispatcher } from '../core/EventDispatcher'
import { FrameTicker } from '../core/FrameTicker'
import { DownloadManager } from '../core/loading/DownloadManager'
import { PackageResourceLoader } from '../core/loading/PackageResourceLoader'
import { MessageManager } from '../core/net/MessageManager'
import { ResourcePaths } from '../core/ResourcePaths'
import { SoundManager } from '../core/SoundManager'
import { RestartChecker } from '../core/shell/RestartChecker'
import { SdkBridge } from '../core/shell/SdkBridge'
import { BossTester } from '../data/checks/BossTester'
import { CopyTester } from '../data/checks/CopyTester'
import { ItemUseTester } from '../data/checks/ItemUseTester'
import { MainPopTester } from '../data/checks/MainPopTester'
import { TaskAutoTester } from '../data/checks/TaskAutoTester'
import { TaskClientTester } from '../data/checks/TaskClientTester'
import { LanguagePack } from '../data/language/LanguagePack'
import { AlertRemindKeys } from '../data/settings/AlertRemindKeys'
import { TemplateTableLoader } from '../data/tables/TemplateTableLoader'
import { TriggerDispatcher } from '../data/triggers/TriggerDispatcher'
import { MODULETYPE } from '../data/types/ModuleType'
import type { ScenePanelController } from '../hud/ScenePanelController'
import { ManArenaMessageSender } from '../net/arena/ManArenaMessageSender'
import { BossMessageSender } from '../net/boss/BossMessageSender'
import { ClubActivityMessageSender } from '../net/club/ClubActivityMessageSender'
import { ClubMessageSender } from '../net/club/ClubMessageSender'
import { CommonMessageSender } from '../net/common/CommonMessageSender'
import { CopyMessageSender } from '../net/copy/CopyMessageSender'
import { StatMessageSender } from '../net/counters/StatMessageSender'
import { FashionMessageSender } from '../net/fashion/FashionMessageSender'
import { WeaponMessageSender } from '../net/forge/WeaponMessageSender'
import { MarketMessageSender } from '../net/market/MarketMessageSender'
import { PlayerNoticeManager } from '../net/notice/PlayerNoticeManager'
import { PlayerNoticeMessageSender } from '../net/notice/PlayerNoticeMessageSender'
import { PetMessageSender } from '../net/pet/PetMessageSender'
import { SelfDataMessageSender } from '../net/player/SelfDataMessageSender'
import { RankMessageSender } from '../net/rank/RankMessageSender'
import { TeamMessageSender } from '../net/team/TeamMessageSender'
import { UpgSysInfoMessageSender } from '../net/upgrade/UpgSysInfoMessageSender'
import { VipMessageSender } from '../net/vip/VipMessageSender'
import { WarMessageSender } from '../net/war/WarMessageSender'
import { WelfareMessageSender } from '../net/welfare/WelfareMessageSender'
import { CommonDataParser } from '../net/wire/CommonDataParser'
import type { Rect } from '../platform/engine/EngineNode'
import type { GameScene } from '../platform/host/GameScene'
import type { SceneModule } from '../scene/SceneModule'
import { PreLoadManager } from '../start/PreLoadManager'
import { SheetPreloader } from '../start/SheetPreloader'
import { startPopups } from '../start/StartController'
import { StartModule } from '../start/StartModule'
import { VersionControl } from '../start/VersionControl'
import { DisplayObjectPool } from '../ui/display/DisplayObjectPool'
import { EffectFactory } from '../ui/effects/EffectFactory'
import { GainEffectQueue } from '../ui/effects/GainEffectQueue'
import { GridEffectMoveUtil } from '../ui/effects/GridEffectMoveUtil'
import { ItemGrid } from '../ui/grids/ItemGrid'
import { LayoutBuilder } from '../ui/layout/LayoutBuilder'
import { GuideClickMask } from '../ui/overlays/GuideClickMask'
import { StatusOverlayManager } from '../ui/overlays/StatusOverlayManager'
import { LayerManager } from '../ui/panels/LayerManager'
import { ModuleManager } from '../ui/panels/ModuleManager'
import { PanelManager } from '../ui/panels/PanelManager'
import { TipManager } from '../ui/tips/TipManager'
import { UIFactory } from '../ui/UIFactory'
import { membersWith } from './membersWith'

interface TouchZone extends Rect {
  action: () => void
}

/** Holds every manager and message sender. They are created in this order. */
export class AppContext {
  readonly sdk = new SdkBridge()
  readonly eventBus = new EventDispatcher()
  readonly resourcePaths = new ResourcePaths()
  readonly uiFactory = new UIFactory()
  readonly layoutBuilder = new LayoutBuilder()
  readonly dataParser = new CommonDataParser()
  readonly moduleManager = new ModuleManager()
  readonly ticker = new FrameTicker()
  readonly displayPool = new DisplayObjectPool()
  readonly statusOverlays = new StatusOverlayManager()
  readonly descriptionTable = new DescriptionTable()
  readonly effectFactory = new EffectFactory()
  readonly soundManager = new SoundManager()
  readonly messageManager = new MessageManager()
  readonly commonMessageSender = new CommonMessageSender()
  readonly selfDataMessageSender = new SelfDataMessageSender()
  readonly statMessageSender = new StatMessageSender()
  readonly playerNoticeMessageSender = new PlayerNoticeMessageSender()
  readonly weaponMessageSender = new WeaponMessageSender()
  readonly fashionMessageSender = new FashionMessageSender()
  readonly upgSysInfoMessageSender = new UpgSysInfoMessageSender()
  readonly petMessageSender = new PetMessageSender()
  readonly teamMessageSender = new TeamMessageSender()
  readonly clubMessageSender = new ClubMessageSender()
  readonly clubActivityMessageSender = new ClubActivityMessageSender()
  readonly marketMessageSender = new MarketMessageSender()
  readonly rankMessageSender = new RankMessageSender()
  readonly copyMessageSender = new CopyMessageSender()
  readonly bossMessageSender = new BossMessageSender()
  readonly warMessageSender = new WarMessageSender()
  readonly manArenaMessageSender = new ManArenaMessageSender()
  readonly vipMessageSender = new VipMessageSender()
  readonly welfareMessageSender = new WelfareMessageSender()
  readonly languagePack = new LanguagePack()
  readonly alertRemindKeys = new AlertRemindKeys()
  readonly layerManager = new LayerManager()
  readonly restartChecker = new RestartChecker()
  readonly triggerDispatcher = new TriggerDispatcher()
  readonly loadManager = gameData.gameConfig.isDownload ? new DownloadManager() : new PackageResourceLoader()
  readonly versionControl = new VersionControl()
  readonly preloadManager = new PreLoadManager()
  readonly sheetPreloader = new SheetPreloader()
  readonly templateLoader = new TemplateTableLoader()
  readonly tipManager = new TipManager()
  readonly noticeManager = new PlayerNoticeManager()
  readonly itemUseTester = new ItemUseTester()
  readonly copyTester = new CopyTester()
  readonly taskAutoTester = new TaskAutoTester()
  readonly taskClientTester = new TaskClientTester()
  readonly bossTester = new BossTester()
  readonly panelManager = new PanelManager()
  readonly gainEffectQueue = new GainEffectQueue()
  readonly gridEffectMoveUtil = new GridEffectMoveUtil()
  /** Screen areas that receive a tap on the map first: 1 = the own head, 2 = the selected player's head. */
  readonly touchZones = new Map<number, TouchZone>()
  /** `undefined` before the player first enters the game. */
  mainPopTester: MainPopTester | undefined
  /** `undefined` before the first guide step that waits for a tap. */
  guideClickMask: GuideClickMask | undefined
  /** Set by `registerGame`, because the scene must not depend on the panels that are drawn over it. */
  newScenePanelController = (_module: SceneModule): ScenePanelController => {
    throw new Error('The game is not loaded yet')
  }

  constructor(readonly scene: GameScene) {}

  /** `undefined` before the player first enters the game. */
  get sceneModule() {
    return this.moduleManager.getModule(MODULETYPE.sceneModule) as SceneModule | undefined
  }

  /** Starts everything that needs the other members to exist. */
  init() {
    this.scene.schedule((seconds) => this.ticker.tick(seconds))
    this.messageManager.start()
    this.layerManager.start()
    this.loadManager.start()
    this.preloadManager.start()
    this.gainEffectQueue.start()
    this.restartChecker.start()
    gameData.serverTime.start()
    for (const sender of membersWith(this, 'add')) sender.add()
    for (const member of [...membersWith(this, 'addListeners'), ...membersWith(gameData, 'addListeners')]) {
      member.addListeners()
    }
    this.displayPool.setLimit(ItemGrid, 200)
    this.moduleManager.registerModule(MODULETYPE.startModule, StartModule)
    this.panelManager.registerPanelList(startPopups)
    gameData.settingInfo.init()
    gameData.chatInfo.clearVoiceFiles()
    gameData.bagInfo.registerFrameUpdate()
  }

  /** Loads the code of the map and all windows. The login view does not need it, and appears sooner without it. */
  async loadGame() {
    const { registerGame } = await import('./registerGame')
    // An empty script loads without an error. `index.html` replaces damaged scripts once it knows of one.
    if (!registerGame) reportError(new SyntaxError('The code of the game is missing'))
    registerGame()
  }

  /** Adds a zone centred on a point. An existing zone with this id stays. */
  addTouchZone(id: number, x: number, y: number, width: number, height: number, action: () => void) {
    if (this.touchZones.has(id)) return
    this.touchZones.set(id, { x: x - width / 2, y: y - height / 2, width, height, action })
  }
  removeTouchZone(id: number) {
    this.touchZones.delete(id)
  }

  createMainPopTester() {
    this.mainPopTester ??= new MainPopTester()
  }

  /** Takes the id of a row in the table of guide steps. */
  showGuideClickMask(stepId: number) {
    this.guideClickMask ??= new GuideClickMask()
    this.guideClickMask.showTip(stepId)
  }

  /**
   * Resets the state for another login: on each new connection before its first message, and after the operator's
   * logout.
   */
  resetGameState() {
    const { eventTypes } = gameData
    this.mainPopTester?.stop()
    this.eventBus.announce(eventTypes.common_closePopups)
    this.statusOverlays.reset()
    this.selfDataMessageSender.resetData()
    this.layerManager.closeAllPanels()
    this.tipManager.resetData()
    this.eventBus.announce(eventTypes.common_resetGame)
    gameData.resetData()
  }

  /** Call this before the whole client restarts. */
  teardown() {
    this.tipManager.clearForRestart()
    this.moduleManager.teardown()
    this.sheetPreloader.teardown()
    this.layerManager.closeAllPanels()
    this.statusOverlays.dispose()
    gameData.chatFaceInfo.unloadFaces()
    this.loadManager.clear()
  }
}
