import type { SceneDogInfo } from '../infos/SceneDogInfo'
import { SceneCharacterView } from './SceneCharacterView'

/** Walks with its player, and fetches what lies about. */
export class SceneDog extends SceneCharacterView<SceneDogInfo> {}
