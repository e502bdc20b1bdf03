export type ModuleData = readonly number[]

/** The base of all features that the module manager opens. It owns their controllers and windows. */
export class BaseModule {
  /** 0 until the manager has set it. */
  moduleId = 0
  /** The data of the last opening: the tab to select, then the group that contains it. */
  moduleData: ModuleData | undefined

  setup(data?: ModuleData) {
    this.moduleData = data
  }
  /** Called when the module is opened again. */
  reopen(data?: ModuleData) {
    this.moduleData = data
  }
  /** Called once before the client restarts. */
  teardown?(): void

  // Part of the agreed interface, not called yet

  clear() {}
}
