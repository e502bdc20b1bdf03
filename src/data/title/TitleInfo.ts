import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import type { TitleTemplateInfo } from '../tables/TitleTemplateInfo'
import type { TitleItemInfo } from './TitleItemInfo'

/** The own player's titles, and the one that other players see. */
export class TitleInfo extends EventDispatcher {
  /** By template id. */
  private readonly titles = new Map<number, TitleItemInfo>()
  /** 0 = none. */
  currentTitleId = 0

  getTitle(id: number) {
    return this.titles.get(id)
  }
  getList(): ReadonlyMap<number, TitleItemInfo> {
    return this.titles
  }
  /** Whether the bag has the item that unlocks this new title. */
  canActivate({ id, toolId }: TitleTemplateInfo) {
    return !this.titles.has(id) && gameData.bagInfo.getItemCountByTempId(toolId) > 0
  }

  setCurrentTitle(id: number) {
    if (id === this.currentTitleId) return
    this.currentTitleId = id
    this.announce(gameData.eventTypes.playerInfo_currentTitleUpdate, id)
  }
  addTitle(title: TitleItemInfo) {
    if (this.titles.has(title.templateId)) return
    this.titles.set(title.templateId, title)
    this.announce(gameData.eventTypes.playerInfo_titleAdd, title)
  }
  removeTitle(id: number) {
    if (this.titles.delete(id)) this.announce(gameData.eventTypes.playerInfo_titleRemove, id)
  }

  resetData() {
    this.resetTo(new TitleInfo())
  }

  // Part of the agreed interface, not called yet

  countTitlesByType(type: number) {
    return [...this.titles.values()].filter((title) => title.getTemplate()?.type === type).length
  }
}
