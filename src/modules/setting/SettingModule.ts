import { WindowModule } from '../../ui/panels/WindowModule'
import { SettingController } from './SettingController'

/** The settings for display, sound and auto-fight, and the contacts for help. */
export class SettingModule extends WindowModule {
  readonly controller = new SettingController(this)
}
