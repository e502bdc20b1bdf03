import { app } from '../core/app'
import { reportOnce } from '../core/log'
import {
  CollectStatesAnswer,
  CollectsAnswer,
  DropOwnerAnswer,
  DropsEnterAnswer,
  DropsLeaveAnswer,
  type SceneCollectRecord,
  type SceneDropRecord,
} from '../net/scene/thingMessages'
import { SceneCollectInfo } from './infos/SceneCollectInfo'
import { SceneDropInfo } from './infos/SceneDropInfo'
import type { SceneModule } from './SceneModule'

/** Handles drops and collectable objects. */
export function handleThingAnswers(module: SceneModule) {
  const { messageManager } = app
  const { dropList, collectList, roleList } = module.sceneInfo
  messageManager.handle(DropsEnterAnswer, ({ drops }) => {
    for (const record of drops) enterDrop(module, record)
    dropList.updateAllDropList()
  })
  messageManager.handle(DropsLeaveAnswer, ({ dropIds }) => {
    for (const id of dropIds) dropList.removeDrop(id)
  })
  messageManager.handle(DropOwnerAnswer, ({ dropId, ownerId }) => {
    const drop = dropList.getDrop(dropId)
    if (drop) drop.ownerId = ownerId
    module.dropController.refreshInView()
  })

  messageManager.handle(CollectsAnswer, ({ collects }) => {
    for (const { collectId, point } of collects) {
      if (point) enterCollect(module, collectId, point)
      else collectList.removeCollect(collectId, true)
    }
  })
  messageManager.handle(CollectStatesAnswer, ({ roles }) => {
    for (const { roleId, collectId } of roles) {
      const role = roleList.getRole(roleId)
      if (!role) continue
      role.collectTargetId = collectId
      if (!collectId) role.stopCollecting('taken')
    }
  })
}

function enterDrop(module: SceneModule, { dropId, templateId, ownerId, teamId, x, y }: SceneDropRecord) {
  const { dropList } = module.sceneInfo
  const known = dropList.getDrop(dropId)
  const drop = known?.templateId === templateId ? known : new SceneDropInfo(module)
  drop.setId(dropId)
  drop.setTemplateId(templateId)
  if (!drop.itemTemplate) reportOnce('Drop', `${templateId} is in no table`)
  drop.ownerId = ownerId
  drop.teamId = teamId
  drop.setScenePos({ x, y })
  dropList.addDrop(drop)
}
function enterCollect(module: SceneModule, id: number, { warState, templateId, x, y }: SceneCollectRecord) {
  const { collectList } = module.sceneInfo
  const known = collectList.getCollectById(id)
  const collect = known?.templateId === templateId ? known : new SceneCollectInfo(module)
  collect.setId(id)
  collect.setTemplateId(templateId)
  if (!collect.template) reportOnce('Thing to gather', `${templateId} is in no table`)
  collect.warState = warState
  collect.setScenePos({ x, y })
  collectList.addCollect(collect)
}
