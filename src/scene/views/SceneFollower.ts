import type { SceneFollowerInfo } from '../infos/SceneFollowerInfo'
import { SceneMaskedFigureView } from './SceneMaskedFigureView'

/** The cart that a player escorts. */
export class SceneFollower extends SceneMaskedFigureView<SceneFollowerInfo> {}
