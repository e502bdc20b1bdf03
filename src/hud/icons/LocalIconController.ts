import { Ties } from '../../core/Ties'
import type { IconBaseItemInfo } from '../../data/icons/IconBaseItemInfo'
import type { MainMenu2, MainView } from '../MainMenu2'
import { type LocalIcon, type LocalIcons, localIcons } from './localIcons'

/** Owns all icons over the map, folds and unfolds them, and sends each touch to the one that it is meant for. */
export class LocalIconController {
  /** False while the whole main screen is hidden; no icon shows itself then. */
  isShowAll = true
  private readonly ties = new Ties(this)
  private readonly localIconList = new Map<number, LocalIcon>()

  constructor(readonly mainMenu: MainMenu2) {
    for (const [type, make] of Object.entries(localIcons)) {
      const icon: LocalIcon = make(this)
      this.localIconList.set(Number(type), icon)
      icon.start?.()
    }
  }
  get controller() {
    return this.mainMenu.controller
  }

  // All at once

  showAllIcon() {
    this.isShowAll = true
    for (const icon of this.localIconList.values()) icon.show()
  }
  hideAllIcon() {
    this.isShowAll = false
    for (const icon of this.localIconList.values()) icon.hide()
  }
  /** The main screen is for something else now. */
  resetIcon(_oldViewType: MainView) {}
  enterMapHandler() {
    this.updateAllIcon(true, { always: true })
  }
  /** Those that belong to this map, with their rows folded or not; `always` also if they are so already. */
  updateAllIcon(_isFolded: boolean, _options: { always?: boolean } = {}) {}

  // One of them

  /** A fixed control. */
  getIcon<T extends keyof LocalIcons>(type: T) {
    return this.localIconList.get(type) as LocalIcons[T] | undefined
  }
  /** Whichever icon has the type. */
  getIconViewByType(type: number): LocalIcon | undefined {
    return this.localIconList.get(type)
  }

  // Fold buttons; without a state they change it

  toggleFold(_isFolded?: boolean) {}
  toggleTopFold(_isFolded?: boolean) {}

  // The buttons that one icon unfolds

  /** Opens them, or closes them if they are open. */
  initTriggerUI(_info: IconBaseItemInfo, _dots: readonly (number | undefined)[], _shown: readonly boolean[]) {}
  hideTriggerUI() {}
  /** Red dots of the icon's buttons have changed. */
  triggerPopUpdate(_dots: readonly (number | undefined)[], _type: number) {}

  dispose() {
    this.ties.cut()
    for (const icon of this.localIconList.values()) icon.dispose()
    this.localIconList.clear()
  }
}
