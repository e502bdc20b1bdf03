import { Ties } from '../core/Ties'
import type { ScenePanelController } from './ScenePanelController'

/** What the main screen is for: it decides which icons show. */
export const MainView = {
  /** Before the first map. */
  none: -1,
  /** Out in the world. */
  field: 1,
  /** A fight between two players. */
  personalFight: 2,
  /** A dungeon, or the land of a boss. */
  dungeon: 3,
  /** Nothing shows there, not even windows. */
  arena: 4,
} as const
export type MainView = (typeof MainView)[keyof typeof MainView]

/** The main screen: all controls that lie over the map. */
export class MainMenu2 {
  private readonly ties = new Ties(this)
  viewType: MainView = MainView.none

  constructor(readonly controller: ScenePanelController) {}

  show() {}
  hide() {}
  /** With all windows. */
  hidePanelInPVP(_visible: boolean) {}

  dispose() {
    this.ties.cut()
  }
}
