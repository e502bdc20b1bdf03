import { app, gameData } from '../core/app'
import type { EventOf } from '../core/GameEvent'
import { Ties } from '../core/Ties'
import { CHANNELTYPE } from '../data/types/ChannelType'
import { COPYTYPE } from '../data/types/CopyType'
import { ICONTYPE } from '../data/types/IconType'
import { MAPTYPE } from '../data/types/MapType'
import { MODULETYPE } from '../data/types/ModuleType'
import { ChatDrawer } from './ChatDrawer'
import { ExpBar } from './ExpBar'
import { LocalIconController } from './icons/LocalIconController'
import { KuozhanDownController } from './KuozhanDownController'
import { MainView } from './MainView'
import { SceneChatView } from './SceneChatView'
import type { ScenePanelController } from './ScenePanelController'

const { privateChat, club, clubNotice, clubActivityNotice, team, tabChannelList } = CHANNELTYPE

const EXP_BAR_DEPTH = 99
const CHAT_DEPTH = 9
/** The chat's lower left corner, from the middle of the screen's lower edge. */
const CHAT_PLACE = { x: -177, y: 6 }

/** The main screen: all controls that lie over the map. */
export class MainMenu2 {
  viewType: MainView = MainView.none
  readonly localIconController
  private readonly chatDrawer = new ChatDrawer()
  private readonly kuozhanDownController = new KuozhanDownController()
  private readonly expBar = app.layerManager.hudBottomContainer.addChild(new ExpBar(), EXP_BAR_DEPTH)
  private readonly chatView = app.layerManager.hudLayer.addChild(new SceneChatView(), CHAT_DEPTH)
  private readonly ties = new Ties(this)
  private isShown = true

  constructor(readonly controller: ScenePanelController) {
    this.localIconController = new LocalIconController(this)
    const { eventTypes, chatInfo, screenWidth, screenFoot } = gameData
    this.chatView.setPosition(screenWidth / 2 + CHAT_PLACE.x, screenFoot + CHAT_PLACE.y)
    this.ties.listen(app.eventBus, eventTypes.playerInfo_selfInfoUpdate, this.onPlayerEntered)
    this.ties.listen(app.eventBus, eventTypes.enterMapComplate, this.onMapArrived)
    this.ties.listen(app.eventBus, eventTypes.mainmenu_headClick, this.openRoleWindow)
    this.ties.listen(chatInfo, eventTypes.chat_recordAdd, this.onChatMessage)
  }

  show() {
    if (this.isShown) return
    this.isShown = true
    this.localIconController.showAllIcon()
    this.localIconController.updateAllIcon(true, { always: true })
    this.chatView.setVisible(true)
  }
  hide() {
    if (!this.isShown) return
    this.isShown = false
    this.localIconController.hideAllIcon()
    this.chatView.setVisible(false)
  }
  /** Hides or shows the main screen with all windows. */
  hidePanelInPVP(isVisible: boolean) {
    if (isVisible) this.show()
    else this.hide()
    app.layerManager.panelLayer.setVisible(isVisible)
  }

  private onPlayerEntered() {
    this.chatView.clearChatItems()
    this.localIconController.getIcon(ICONTYPE.skillPad)?.initSkillBtnList()
  }
  private onMapArrived() {
    const { copyInfo, currentMapId, templates } = gameData
    const { MAN_ARENA } = COPYTYPE
    // After a lost connection, the end of the fight was never reported, and no window would open any more.
    const arena = templates.copyTemplateList.getItem(MAN_ARENA)
    if (arena && copyInfo.copyId === MAN_ARENA && arena.mapId !== currentMapId) copyInfo.clearCurrentScene()
    const { viewType, localIconController } = this
    this.viewType = getViewType()
    if (this.viewType !== viewType) localIconController.resetIcon(viewType)
    this.hidePanelInPVP(this.viewType !== MainView.arena)
    localIconController.enterMapHandler()
  }
  private openRoleWindow() {
    app.moduleManager.openModule(MODULETYPE.role)
  }

  /**
   * Leaves private lines to the friends window. All others are shown, and count as unread while their tab is closed.
   */
  private onChatMessage({ data: record }: EventOf<'chat_recordAdd'>) {
    const { chatInfo, friendInfo, eventTypes } = gameData
    const { channel, sender } = record
    if (channel === privateChat) {
      friendInfo.announce(eventTypes.friendPrivateChatUpdate, [chatInfo.getTotalUnreadCount(), sender.roleId])
      return
    }
    if (channel === clubActivityNotice) return
    this.chatView.addChatItem(record)
    if ((channel === club || channel === clubNotice) && !isReading(club)) {
      chatInfo.clubNoReadCount++
      chatInfo.announce(eventTypes.clubChannelUpdate)
    } else if (channel === team && !isReading(team)) {
      chatInfo.teamNoReadCount++
      chatInfo.announce(eventTypes.teamChannelUpdate)
    }
  }

  dispose() {
    this.ties.cut()
    this.chatDrawer.dispose()
    this.expBar.dispose()
    this.chatView.dispose()
    this.localIconController.dispose()
    this.kuozhanDownController.dispose()
  }
}

const isReading = (tabChannel: number) => tabChannelList[gameData.chatTabIndex] === tabChannel

function getViewType() {
  const { currentMapId, copyInfo } = gameData
  if (MAPTYPE.getIsPersonalPVPFight()) return MainView.personalFight
  if (copyInfo.copyId === COPYTYPE.MAN_ARENA) return MainView.arena
  const isDungeon = copyInfo.copyId > 0 || MAPTYPE.isBossOrHomeMap(currentMapId)
  return isDungeon ? MainView.dungeon : MainView.field
}
