import type { ScenePortalInfo } from '../infos/ScenePortalInfo'
import { SceneObjectView } from './SceneObjectView'

/** A gate to another map. */
export class ScenePortal extends SceneObjectView<ScenePortalInfo> {}
