import type { ScenePetInfo } from '../infos/ScenePetInfo'
import { SceneCharacterView } from './SceneCharacterView'

/** Walks with its player, and fights. */
export class ScenePet extends SceneCharacterView<ScenePetInfo> {}
