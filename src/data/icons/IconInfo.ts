import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { IconActivityItemInfo } from './IconActivityItemInfo'
import { IconBaseItemInfo } from './IconBaseItemInfo'

/** All function icons over the map, by type. */
export class IconInfo extends EventDispatcher {
  private readonly icons = new Map<number, IconBaseItemInfo>()

  /** Call this once the tables are loaded. */
  init() {
    for (const type of gameData.templates.iconTemplateList.records.keys()) this.icons.set(type, newIcon(type))
  }

  /** Sorted by type. */
  getList() {
    return [...this.icons.values()].sort((a, b) => a.type - b.type)
  }

  /** Call this after changes that can affect every icon, such as a new level. */
  updateAll() {
    this.announce(gameData.eventTypes.sceneIconInfo_All_Update)
  }
  updateItem(type: number, data?: readonly number[]) {
    const icon = this.icons.get(type) ?? newIcon(type)
    icon.update(data)
    if (icon.shouldRemove()) this.icons.delete(type)
    else this.icons.set(type, icon)
    this.announce(gameData.eventTypes.sceneIconInfo_Single_Update, icon)
  }
}

function newIcon(type: number) {
  const isActivity = gameData.templates.activityTimeTemplateList.getInfo(type)
  return isActivity ? new IconActivityItemInfo(type) : new IconBaseItemInfo(type)
}
