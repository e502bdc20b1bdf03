import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { WindowController } from '../../ui/panels/WindowController'
import type { HorseModule } from './HorseModule'
import { HorseModulePanel } from './HorseModulePanel'
import { HorseNeidanPanel } from './HorseNeidanPanel'

export class HorseController extends WindowController<HorseModule, HorseModulePanel> {
  protected newPanel = () => new HorseModulePanel(this.module)
  protected override readonly popups = { [PANELTABTYPE.horse_neidan]: () => new HorseNeidanPanel().show() }
}
