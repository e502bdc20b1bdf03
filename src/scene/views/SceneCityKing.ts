import { SceneRoleView } from './SceneRoleView'

/** The statue of the king, in the main city. */
export class SceneCityKing extends SceneRoleView {}
