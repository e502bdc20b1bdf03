import { WindowController } from '../../ui/panels/WindowController'
import type { OpenKuangHuanModule } from './OpenKuangHuanModule'
import { OpenKuangHuanModulePanel } from './OpenKuangHuanModulePanel'

export class OpenKuangHuanController extends WindowController<OpenKuangHuanModule, OpenKuangHuanModulePanel> {
  protected newPanel = () => new OpenKuangHuanModulePanel(this.module)
}
