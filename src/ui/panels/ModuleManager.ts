import { print } from '../../core/log'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import type { BaseModule, ModuleData } from './BaseModule'

type ModuleClass = new () => BaseModule

/** Opens features by their module id. */
export class ModuleManager {
  private readonly classes = new Map<number, ModuleClass>()
  private readonly modules = new Map<number, BaseModule>()

  /** Each feature registers its own class. */
  registerModule(id: number, moduleClass: ModuleClass) {
    this.classes.set(id, moduleClass)
  }

  /**
   * Opens a module. Returns `undefined` if the id is unknown, or if the player's level is too low for the first tab in
   * `data`.
   */
  openModule(id: number, data?: ModuleData): BaseModule | undefined {
    if (data && !PANELTABTYPE.checkSingleOpenLv(data, true)) return undefined
    const open = this.modules.get(id)
    if (open) {
      open.reopen(data)
      return open
    }
    const moduleClass = this.classes.get(id)
    if (!moduleClass) {
      print('模块未注册', id)
      return undefined
    }
    const module = new moduleClass()
    this.modules.set(id, module)
    module.moduleId = id
    module.setup(data)
    return module
  }

  getModule(id: number) {
    return this.modules.get(id)
  }

  teardown() {
    for (const module of this.modules.values()) module.teardown?.()
    this.modules.clear()
  }
}
