import { app, gameData } from '../../core/app'
import { openRecharge } from '../../ui/dialogs/purchase'
import { NxNode } from '../../ui/display/NxNode'
import { onPress } from '../../ui/display/onPress'
import type { settingZhiZunServicePanel } from './SettingZhiZunServicePanel.layout'

/** Special help for players who have paid much. The contact itself appears only for those who have paid even more. */
export class SettingZhiZunServicePanel extends NxNode<typeof settingZhiZunServicePanel> {
  constructor(window: NxNode) {
    super('settingZhiZunServicePanel.ExportJson')
    onPress(this.getChildByName('btn1'), () => {
      window.dispose()
      openRecharge()
    })
    this.showService()
    this.listen(app.eventBus, gameData.eventTypes.setting_zhiZunServiceUpdate, this.showService)
  }

  private showService() {
    const { twoCondition = 0, serviceNumber = '' } = gameData.settingInfo.zhiZunServiceInfo ?? {}
    const missing = twoCondition - gameData.selfPlayerInfo.moneyInfo.totalRecharge
    const isTold = missing <= 0
    this.getChildByName('Image_cover').setVisible(!isTold)
    this.getChildByName('text1').setString(isTold ? `QQ：${serviceNumber}` : '')
    this.getChildByName('text3').setString(isTold ? '您已是超级至尊玩家！' : `您还差${missing}元宝就可以看到妹纸QQ啦！`)
  }
}
