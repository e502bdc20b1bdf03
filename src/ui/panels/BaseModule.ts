export type ModuleData = readonly number[]

/** A feature as the module manager opens it: its controller and windows hang on it. */
export class BaseModule {
  /** 0 until the manager has set it. */
  moduleId = 0
  /** What it was last opened with: the tab that the window is to select, then the group that holds it. */
  moduleData: ModuleData | undefined

  setup(data?: ModuleData) {
    this.moduleData = data
  }
  /** Opened again, with new data. */
  reopen(data?: ModuleData) {
    this.moduleData = data
  }
  /** Once, before the client restarts. */
  teardown?(): void

  // Agreed on, not used yet

  clear() {}
}
