import { app, gameData } from '../../core/app'
import { NeidanPanel } from '../growth/NeidanPanel'

export class HorseNeidanPanel extends NeidanPanel {
  constructor() {
    super('horseNeidanPanel.ExportJson', {
      info: gameData.upgSysTotalInfo.horseInfo,
      eat: (templateId) => app.upgSysInfoMessageSender.sendHorseNeidanUse(templateId),
    })
  }
}
