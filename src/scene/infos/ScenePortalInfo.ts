import type { GateTemplateInfo } from '../../data/tables/GateTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import type { SceneModule } from '../SceneModule'
import { SceneObjectInfo } from './SceneObjectInfo'

/** A gate to another map. */
export class ScenePortalInfo extends SceneObjectInfo {
  constructor(
    readonly template: GateTemplateInfo,
    sceneModule: SceneModule,
  ) {
    super(sceneModule)
    this.setId(template.id)
    this.setScenePos(template.pos, false)
  }

  override getObjType() {
    return COMMONSTATICTYPE.soType_portal
  }
  override getName() {
    return this.template.getMapName()
  }
  override getNameColor() {
    return COLORTYPE.yellow
  }
}
