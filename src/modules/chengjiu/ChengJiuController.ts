import { WindowController } from '../../ui/panels/WindowController'
import type { ChengJiuModule } from './ChengJiuModule'
import { ChengJiuPanel } from './ChengJiuPanel'

export class ChengJiuController extends WindowController<ChengJiuModule, ChengJiuPanel> {
  protected override readonly panelOptions = { closeOthers: true }
  protected newPanel = () => new ChengJiuPanel()
}
