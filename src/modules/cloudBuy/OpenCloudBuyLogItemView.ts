import { gameData } from '../../core/app'
import type { OpenCloudBuyAwardInfo } from '../../data/activity/OpenCloudBuyAwardInfo'
import { NxNode } from '../../ui/display/NxNode'
import type { openCloudBuyLogItemView } from './OpenCloudBuyLogPanel.layout'
import { showPrize } from './showPrize'

/** A draw: its grand prize, time and winner. The prize is shown as the winner's career got it. */
export class OpenCloudBuyLogItemView extends NxNode<typeof openCloudBuyLogItemView> {
  constructor({ timestamp, name, day, periods, career }: OpenCloudBuyAwardInfo) {
    super('openCloudBuyLogItemView.ExportJson')
    const { serverTime, templates } = gameData
    this.getChildByName('timeLabel').setString(serverTime.formateDateString(timestamp, 'M月d日hh:mm'))
    this.getChildByName('nameLabel').setString(name)
    const list = templates.openCloudBuyTemplateList
    // This call fills the rows that are read below.
    list.getGrandAward3(day, periods, career)
    showPrize(this.getChildByName('cell'), list.getTemplate(day, periods)?.grandAwardDropList[0])
  }
}
