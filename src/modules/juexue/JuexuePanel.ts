import { gameData } from '../../core/app'
import { say } from '../../core/say'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import type { NxNode } from '../../ui/display/NxNode'
import { onPress } from '../../ui/display/onPress'
import type { ModuleData } from '../../ui/panels/BaseModule'
import { BasePanel } from '../../ui/panels/BasePanel'
import type { JuexueController } from './JuexueController'
import { JuexueMainView } from './JuexueMainView'
import type { juexuePanel } from './JuexuePanel.layout'
import { XiulianView } from './XiulianView'
import { ZhaoshiView } from './ZhaoshiView'

const FIRST_MANUAL = 1
const FIRST_MOVE = 1
const tabs = ['xiulianBtn', 'zhaoshiBtn'] as const
type Tab = (typeof tabs)[number]

/** Shows the list of manuals, or the moves or cultivation of one manual. */
export class JuexuePanel extends BasePanel<typeof juexuePanel> {
  override isHideBack = true
  private mainView: JuexueMainView | undefined
  private zhaoshiView: ZhaoshiView | undefined
  private xiulianView: XiulianView | undefined
  private shownView: NxNode | undefined
  private selectedTab: Tab = 'zhaoshiBtn'

  constructor(private readonly controller: JuexueController) {
    super('juexuePanel.ExportJson')
    onPress(this.getChildByName('closeBtn'), () => this.goBack())
    onPress(this.getChildByName('zhaoshiBtn'), () => this.showZhaoshiView())
    onPress(this.getChildByName('xiulianBtn'), () => this.tryXiulianView())
    const { bagInfo, eventTypes, juexueInfo, selfPlayerInfo } = gameData
    this.listen(juexueInfo, eventTypes.playerInfo_updateJuexue, this.checkRedDot)
    this.listen(bagInfo, eventTypes.common_bagItemsChange, this.checkRedDot)
    this.listen(selfPlayerInfo, eventTypes.updateSelfYueliNum, this.checkRedDot)
  }
  override getModulePanelID = () => PANELTABTYPE.juexueModule

  /** Shows the list if no tab was requested. */
  override prepare() {
    if (!this.shownView) this.showMainView()
  }
  /** Takes a tab. For the moves, a manual and a move can follow. */
  selectTabs([tab, manual, move]: ModuleData) {
    const isMoves = tab === PANELTABTYPE.zhaoshiView
    this.showMainView((isMoves && manual) || FIRST_MANUAL)
    if (isMoves) this.showZhaoshiView(manual || FIRST_MANUAL, move || FIRST_MOVE)
    if (tab === PANELTABTYPE.xiulianView) this.showXiulianView()
  }

  private goBack() {
    if (this.shownView === this.mainView) this.dispose()
    else this.showMainView()
  }
  private tryXiulianView() {
    const { selfPlayerInfo, templates } = gameData
    const { openLv = 0 } = templates.xiulianTemplateList.getTempInfo(this.controller.groupId ?? FIRST_MANUAL, 1) ?? {}
    if (selfPlayerInfo.level < openLv) say('当前秘籍修炼条件不足！')
    else this.showXiulianView()
  }

  private showMainView(manual = FIRST_MANUAL) {
    this.mainView ??= this.addChild(new JuexueMainView(manual, (chosen) => this.showZhaoshiView(chosen)))
    this.showView(this.mainView, 'zhaoshiBtn')
  }
  private showZhaoshiView(manual = this.controller.groupId ?? FIRST_MANUAL, move?: number) {
    this.controller.groupId = manual
    this.zhaoshiView ??= this.addChild(new ZhaoshiView())
    this.zhaoshiView.setData(manual, move)
    this.showView(this.zhaoshiView, 'zhaoshiBtn')
  }
  private showXiulianView() {
    this.controller.groupId ??= FIRST_MANUAL
    this.xiulianView ??= this.addChild(new XiulianView())
    this.xiulianView.setData(this.controller.groupId)
    this.showView(this.xiulianView, 'xiulianBtn')
  }

  private showView(shown: NxNode, tab: Tab) {
    this.shownView = shown
    this.getChildByName('bg').setVisible(shown === this.mainView)
    this.selectedTab = tab
    for (const view of [this.mainView, this.zhaoshiView, this.xiulianView]) view?.setVisible(view === shown)
    for (const name of tabs) {
      const button = this.getChildByName(name)
      button.setVisible(shown !== this.mainView)
      button.showAsTab(name === tab, 'btnNew/ui_btn10_1.png', 'btnNew/ui_btn10_2.png')
    }
    this.checkRedDot()
  }

  /** The open tab shows no red dot. */
  private checkRedDot() {
    const { juexueInfo } = gameData
    const { groupId = 0 } = this.controller
    const waiting = {
      zhaoshiBtn: juexueInfo.checkZhaoshiRedDot(groupId),
      xiulianBtn: juexueInfo.checkSingleXiulianRedDot(groupId),
    }
    for (const name of tabs) this.getChildByName(name).setRedDot(waiting[name] && name !== this.selectedTab)
  }
}
