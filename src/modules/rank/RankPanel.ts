import { app, gameData } from '../../core/app'
import type { RankTabInfo } from '../../data/rank/RankInfo'
import { RankItemInfo } from '../../data/rank/RankItemInfo'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { inList, onPress } from '../../ui/display/onPress'
import { RowList } from '../../ui/lists/RowList'
import { BasePanel } from '../../ui/panels/BasePanel'
import { RankButton } from './RankButton'
import { RankItem } from './RankItem'
import type { rankPanel } from './RankPanel.layout'

const PAGE_SIZE = 50
const titles = ['title1', 'title2', 'title3', 'title4', 'title5'] as const

/** The best players of the server in one of nine rankings, and below them the own player. */
export class RankPanel extends BasePanel<typeof rankPanel> {
  private readonly info = gameData.rankInfo
  private readonly rows = new RowList(
    this.getChildByName('listView'),
    (row: RankItemInfo, index) => new RankItem(row, index),
  ).withSign(this.getChildByName('empty'))
  private readonly buttons = this.info.tabInfos.map((tab) => this.newButton(tab))
  private current: RankTabInfo | undefined
  private ownRow: RankItem | undefined

  constructor() {
    super('rankPanel.ExportJson')
    const { common_rankListUpdate, common_rankInfoClear } = gameData.eventTypes
    this.listen(this.info, common_rankListUpdate, this.setData)
    this.listen(this.info, common_rankInfoClear, this.refreshList)
    this.select(this.info.tabInfos[0])
    // Reopening the window loads the rankings again.
    this.atEnd(() => this.info.onRankRefreshNotice())
  }
  override getModulePanelID() {
    return PANELTABTYPE.rankModule
  }

  private newButton(tab: RankTabInfo) {
    const button = new RankButton(tab)
    onPress(button, () => this.select(tab), inList)
    this.getChildByName('tabLayer').pushItem(button)
    return button
  }
  private select(tab: RankTabInfo) {
    if (tab === this.current) return
    this.current = tab
    for (const button of this.buttons) button.setSelectState(button.rankTabInfo === tab)
    for (const [i, name] of titles.entries()) this.getChildByName(name).setString(tab.tabTitles[i] ?? '')
    this.refreshList()
  }

  private refreshList() {
    const type = this.current?.type ?? 0
    if (this.info.rankItemMap.get(type)?.has(1)) return this.setData()
    this.rows.clear()
    this.ownRow?.dispose()
    app.rankMessageSender.sendReqRankList(type, 1, PAGE_SIZE)
  }
  private setData() {
    const type = this.current?.type ?? 0
    const places = this.info.rankItemMap.get(type)
    // An answer for the ranking that was selected before does not fill this one.
    if (!places) return
    this.rows.show([...places.values()].sort((a, b) => a.rank - b.rank).slice(0, PAGE_SIZE))
    const own = new RankItemInfo()
    own.setItemToSelfData(this.info.selfRankMap.get(type) || Number.POSITIVE_INFINITY, type)
    this.ownRow?.dispose()
    this.ownRow = this.getChildByName('selfItemLayer').addChild(new RankItem(own))
  }
}
