import { WindowModule } from '../../ui/panels/WindowModule'
import { OpenKuangHuanController } from './OpenKuangHuanController'

export class OpenKuangHuanModule extends WindowModule {
  readonly controller = new OpenKuangHuanController(this)
}
