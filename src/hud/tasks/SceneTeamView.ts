import { NxNode } from '../../ui/display/NxNode'

/** The own team, the search for one, or that there is none. */
export class SceneTeamView extends NxNode {}
