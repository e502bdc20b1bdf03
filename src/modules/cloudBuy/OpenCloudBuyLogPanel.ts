import { app, gameData } from '../../core/app'
import type { OpenCloudBuyAwardInfo } from '../../data/activity/OpenCloudBuyAwardInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { RowList } from '../../ui/lists/RowList'
import { BasePanel } from '../../ui/panels/BasePanel'
import { OpenCloudBuyLogItemView } from './OpenCloudBuyLogItemView'
import type { openCloudBuyLogPanel } from './OpenCloudBuyLogPanel.layout'

/** Who has won the great prizes. */
export class OpenCloudBuyLogPanel extends BasePanel<typeof openCloudBuyLogPanel> {
  private readonly list = this.getChildByName('ScrollView__1')
  private readonly rows = new RowList(this.list, (award: OpenCloudBuyAwardInfo) => new OpenCloudBuyLogItemView(award))
  private readonly emptyLabel = this.addChild(app.uiFactory.newNxLabel())

  constructor() {
    super('openCloudBuyLogPanel.ExportJson')
    const { x, y, width, height } = this.list
    this.emptyLabel.setColor(COLORTYPE.brown)
    this.emptyLabel.setString('无大奖信息')
    this.emptyLabel.setPosition(x + width / 2, y + height * 0.65)
    const { eventTypes, openActivityInfo } = gameData
    this.listen(openActivityInfo, eventTypes.openInfo_cloudBuyLog_Update, this.update)
    this.update()
    app.selfDataMessageSender.sendActiveCloudBuyLog()
  }

  private update() {
    const { openCloudBuyAwardInfoList: awards } = gameData.openActivityInfo.openCloudBuyInfo
    this.rows.show(awards)
    this.emptyLabel.setVisible(!awards.length)
    this.getChildByName('emptyImg').setVisible(!awards.length)
  }
}
