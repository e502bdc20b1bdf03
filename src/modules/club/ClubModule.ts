import { WindowModule } from '../../ui/panels/WindowModule'
import { ClubController } from './ClubController'

/** The guild: finding or founding one, and everything that its members share. */
export class ClubModule extends WindowModule {
  readonly controller = new ClubController(this)
}
