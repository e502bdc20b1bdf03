import { app } from '../../core/app'
import { SOUNDTYPE } from '../../data/types/SoundType'
import { WindowController } from '../../ui/panels/WindowController'
import type { WeaponModule } from './WeaponModule'
import { WeaponModulePanel } from './WeaponModulePanel'

export class WeaponController extends WindowController<WeaponModule, WeaponModulePanel> {
  protected override readonly panelOptions = { closeOnSceneChange: false }

  protected newPanel() {
    app.soundManager.playSound(SOUNDTYPE.PANEL_WEAPON_OPEN, { waits: true })
    return new WeaponModulePanel(this.module)
  }
}
