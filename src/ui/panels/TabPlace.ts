import type { NxNode } from '../display/NxNode'
import type { BaseModule } from './BaseModule'

/** Where a page of a window belongs; pages pass it on as it is. */
export interface TabPlace<M extends BaseModule = BaseModule> {
  readonly module: M
  /** Holds the page while it shows. */
  readonly container: NxNode
  readonly tabId: number
}
