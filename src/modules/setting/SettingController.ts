import { WindowController } from '../../ui/panels/WindowController'
import { SettingMainPanel } from './SettingMainPanel'
import type { SettingModule } from './SettingModule'

export class SettingController extends WindowController<SettingModule, SettingMainPanel> {
  protected newPanel = () => new SettingMainPanel()
}
