import { gameData } from '../../core/app'

/** A title that the own player has. */
export class TitleItemInfo {
  constructor(
    readonly templateId: number,
    /** In seconds, by the server's clock. 0 = never. */
    public endTime = 0,
  ) {}

  isNotExpired() {
    return this.endTime === 0 || this.endTime > gameData.serverTime.getServerTimeSec()
  }
  getTemplate() {
    return gameData.templates.titleTemplateList.getTitle(this.templateId)
  }
}
