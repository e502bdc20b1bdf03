import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { IconActivityItemInfo } from './IconActivityItemInfo'
import { IconBaseItemInfo } from './IconBaseItemInfo'

/** All function icons over the map, by type. */
export class IconInfo extends EventDispatcher {
  private readonly icons = new Map<number, IconBaseItemInfo>()

  /** Once the tables are there. */
  init() {
    for (const type of gameData.templates.iconTemplateList.records.keys()) this.icons.set(type, newIcon(type))
  }

  /** In ascending type. */
  getList() {
    return [...this.icons.values()].sort((a, b) => a.type - b.type)
  }

  /** Something changed on which every icon may depend, such as the level. */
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
