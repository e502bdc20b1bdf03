import type { TabPageClass } from '../../ui/panels/TabGroup'
import type { ClubModule } from './ClubModule'

export interface ClubTab {
  id: number
  name: string
  page: TabPageClass<ClubModule>
  /** The kinds of red dots that it counts. */
  dots: readonly number[]
}
