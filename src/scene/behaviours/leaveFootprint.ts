import { app, gameData } from '../../core/app'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { COPYTYPE } from '../../data/types/CopyType'
import type { SceneInfo } from '../infos/SceneInfo'
import type { SceneMovableInfo } from '../infos/SceneMovableInfo'

/** Leaves a footprint behind a visible role whose look has one. */
export function leaveFootprint(info: SceneMovableInfo, { roleList, sceneModule }: SceneInfo) {
  if (info.getObjType() !== COMMONSTATICTYPE.soType_role) return
  const id = info.getObjId()
  const style = roleList.getRole(id)?.figureStyle
  const lookId = style?.isTransformed() ? 0 : style?.getFootprintStyleId()
  if (!lookId || COPYTYPE.isPlayerLookHidden(id) || !sceneModule.roleController.getRole(id)?.figure?.isShown()) return
  const figureId = gameData.templates.fashionTemplateList.getFashionInfo(lookId)?.figureId
  const effect = figureId ? gameData.sceneEffectCache.takeEffect(figureId) : undefined
  effect?.init(app.layerManager.groundEffectLayer)
  effect?.move(info.scenePos.x, info.scenePos.y)
  effect?.playAction()
}
