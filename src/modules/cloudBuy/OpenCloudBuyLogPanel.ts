import { app, gameData } from '../../core/app'
import type { OpenCloudBuyAwardInfo } from '../../data/activity/OpenCloudBuyAwardInfo'
import { RowList } from '../../ui/lists/RowList'
import { BasePanel } from '../../ui/panels/BasePanel'
import { OpenCloudBuyLogItemView } from './OpenCloudBuyLogItemView'
import type { openCloudBuyLogPanel } from './OpenCloudBuyLogPanel.layout'

/** Lists the winners of the grand prizes. */
export class OpenCloudBuyLogPanel extends BasePanel<typeof openCloudBuyLogPanel> {
  private readonly list = new RowList(
    this.getChildByName('ScrollView__1'),
    (award: OpenCloudBuyAwardInfo) => new OpenCloudBuyLogItemView(award),
  ).withSign(this.getChildByName('empty'))

  constructor() {
    super('openCloudBuyLogPanel.ExportJson')
    const { eventTypes, openActivityInfo } = gameData
    this.listen(openActivityInfo, eventTypes.openInfo_cloudBuyLog_Update, this.update)
    app.selfDataMessageSender.sendActiveCloudBuyLog()
  }

  private update() {
    this.list.show(gameData.openActivityInfo.openCloudBuyInfo.openCloudBuyAwardInfoList)
  }
}
