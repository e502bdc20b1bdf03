import { app, gameData } from '../../core/app'
import { NeidanPanel } from './NeidanPanel'

export class PartnerNeidanPanel extends NeidanPanel {
  constructor() {
    super('partnerNeidanPanel.ExportJson', {
      info: gameData.upgSysTotalInfo.partnerInfo,
      eat: (templateId) => app.upgSysInfoMessageSender.sendPartnerNeidanUse(templateId),
      fullText: '内丹使用已达上限',
    })
  }
}
