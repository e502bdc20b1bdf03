import { COLORTYPE } from '../../data/types/ColorType'
import { ScenePetInfo } from './ScenePetInfo'

export class SelfScenePetInfo extends ScenePetInfo {
  override getNameColor() {
    return COLORTYPE.yellow
  }
}
