import type { SceneHorseInfo } from '../infos/SceneHorseInfo'
import { SceneMaskedFigureView } from './SceneMaskedFigureView'

/** The mount by itself, while its rider jumps on or off. */
export class SceneHorse extends SceneMaskedFigureView<SceneHorseInfo> {}
