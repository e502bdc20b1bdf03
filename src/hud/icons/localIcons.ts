import { app } from '../../core/app'
import { ICONTYPE } from '../../data/types/IconType'
import { ControlPadView } from '../pads/ControlPadView'
import { SkillPadView } from '../pads/SkillPadView'
import { menuIcons } from './buttons/menuIcons'
import type { LocalIconController } from './LocalIconController'
import { SceneBagIconView } from './SceneBagIconView'

/** The methods of an icon that its owner calls. */
export interface LocalIcon {
  /** Called once after the icon is created. */
  start?(): void
  show(): void
  hide(): void
  /** The kinds of red dots that the icon wants to be told of. */
  readonly watchedPopTypes?: readonly number[]
  /** Called when the count of a kind of red dots has changed. Without a kind, any may have. */
  updatePaoPaoNum(kind?: number): void
  dispose(): void
}

/** The fixed controls over the map. */
export const localIcons = {
  [ICONTYPE.controlPad]: ({ controller }: LocalIconController) => new ControlPadView(controller),
  [ICONTYPE.skillPad]: ({ controller }: LocalIconController) =>
    new SkillPadView(controller, app.layerManager.mainmenuUnhideContainer),
  [ICONTYPE.bag]: (owner: LocalIconController) => new SceneBagIconView(owner),
  ...menuIcons,
} satisfies { [type: number]: (owner: LocalIconController) => LocalIcon }

export type LocalIcons = { [T in keyof typeof localIcons]: ReturnType<(typeof localIcons)[T]> }
