import type { SceneDropInfo } from '../infos/SceneDropInfo'
import { SceneObjectView } from './SceneObjectView'

/** An item that falls and lies on the ground. */
export class SceneDrop extends SceneObjectView<SceneDropInfo> {}
