import { app } from '../../core/app'
import { ICONTYPE } from '../../data/types/IconType'
import { ControlPadView } from '../pads/ControlPadView'
import { SkillPadView } from '../pads/SkillPadView'
import { menuIcons } from './buttons/menuIcons'
import type { LocalIconController } from './LocalIconController'
import { SceneBagIconView } from './SceneBagIconView'

/** What the owner of the icons does with all of them. */
export interface LocalIcon {
  /** Once, after it is made. */
  start?(): void
  show(): void
  hide(): void
  /** The kinds of red dots that it has to be told of. */
  readonly heardPopTypes?: readonly number[]
  /** The count of a kind of red dots has changed; without one, any may have. */
  updatePaoPaoNum(kind?: number): void
  dispose(): void
}

/** The fixed controls over the map, one line each. */
export const localIcons = {
  [ICONTYPE.controlPad]: ({ controller }: LocalIconController) => new ControlPadView(controller),
  [ICONTYPE.skillPad]: ({ controller }: LocalIconController) =>
    new SkillPadView(controller, app.layerManager.mainmenuUnhideContainer),
  [ICONTYPE.bag]: (owner: LocalIconController) => new SceneBagIconView(owner),
  ...menuIcons,
} satisfies { [type: number]: (owner: LocalIconController) => LocalIcon }

export type LocalIcons = { [T in keyof typeof localIcons]: ReturnType<(typeof localIcons)[T]> }
