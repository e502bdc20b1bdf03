import { app, gameData } from '../../core/app'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import type { NxNode } from '../../ui/display/NxNode'
import type { ModuleData } from '../../ui/panels/BaseModule'
import { BasePanel } from '../../ui/panels/BasePanel'
import { SettingAFKPanel } from './SettingAFKPanel'
import { SettingBasicPanel } from './SettingBasicPanel'
import type { settingMainPanel } from './SettingMainPanel.layout'
import { SettingServicePanel } from './SettingServicePanel'
import { SettingTabItemView } from './SettingTabItemView'
import { SettingZhiZunServicePanel } from './SettingZhiZunServicePanel'

interface SettingTab {
  tabId: number
  title: string
  pageClass: new (window: SettingMainPanel) => NxNode
  /** Without it, the tab is always shown. */
  isOffered?: () => boolean
}

const tabs: readonly SettingTab[] = [
  { tabId: PANELTABTYPE.settingBasicPanel, title: '基本设置', pageClass: SettingBasicPanel },
  { tabId: PANELTABTYPE.settingAfkPanel, title: '挂机设置', pageClass: SettingAFKPanel },
  {
    tabId: PANELTABTYPE.settingServicePanel,
    title: '客服',
    pageClass: SettingServicePanel,
    isOffered: () => gameData.settingInfo.serviceInfo !== undefined,
  },
  {
    tabId: PANELTABTYPE.settingZhiZunServicePanel,
    title: '至尊客服',
    pageClass: SettingZhiZunServicePanel,
    isOffered: () => {
      const { oneCondition = Number.POSITIVE_INFINITY } = gameData.settingInfo.zhiZunServiceInfo ?? {}
      return gameData.selfPlayerInfo.moneyInfo.totalRecharge > oneCondition
    },
  },
]

/** A column of tabs, and the page of the selected one. Every switch takes effect at once. */
export class SettingMainPanel extends BasePanel<typeof settingMainPanel> {
  private readonly list = this.getChildByName('ListView_setting')
  private readonly pages = new Map<SettingTab, NxNode>()
  private listed: readonly SettingTab[] = []
  private chosen = tabs[0]
  private items: readonly SettingTabItemView[] = []

  constructor() {
    super('settingMainPanel.ExportJson')
    this.listTabs()
    const { setting_serviceUpdate, setting_zhiZunServiceUpdate } = gameData.eventTypes
    this.listen(app.eventBus, setting_serviceUpdate, this.listTabs)
    this.listen(app.eventBus, setting_zhiZunServiceUpdate, this.listTabs)
    app.selfDataMessageSender.sendSettingService()
  }

  /** Does nothing if the tab is not listed. */
  selectTabs([tabId]: ModuleData) {
    const tab = this.listed.find((tab) => tab.tabId === tabId)
    if (tab) this.select(tab)
  }

  /** Tabs can be added while the window is open. */
  private listTabs() {
    const listed = tabs.filter(({ isOffered }) => isOffered?.() ?? true)
    if (listed.length === this.listed.length && listed.every((tab, i) => tab === this.listed[i])) return
    this.listed = listed
    this.list.removeAllItems()
    this.items = listed.map((tab) => new SettingTabItemView(tab.title, () => this.select(tab)))
    for (const item of this.items) this.list.pushItem(item)
    const chosen = listed.find((tab) => tab === this.chosen) ?? listed[0]
    if (chosen) this.select(chosen)
  }

  private select(chosen: SettingTab) {
    this.chosen = chosen
    for (const [i, item] of this.items.entries()) item.setSelectState(this.listed[i] === chosen)
    if (!this.pages.has(chosen)) this.pages.set(chosen, this.addChild(new chosen.pageClass(this), 1))
    for (const [tab, page] of this.pages) page.setVisible(tab === chosen)
  }
}
