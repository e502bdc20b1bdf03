import type { SceneCollectInfo } from '../infos/SceneCollectInfo'
import { SceneObjectView } from './SceneObjectView'

/** Something that can be gathered. */
export class SceneCollect extends SceneObjectView<SceneCollectInfo> {}
