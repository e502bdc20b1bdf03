import type { NxNode } from '../display/NxNode'
import type { BaseModule } from './BaseModule'

/** The module, parent and id of a page. Pages only pass it on to their base class. */
export interface TabPlace<M extends BaseModule = BaseModule> {
  readonly module: M
  /** Parent of the page while it is visible. */
  readonly container: NxNode
  readonly tabId: number
}
