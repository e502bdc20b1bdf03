import { app, gameData } from '../core/app'
import { MAPTYPE } from '../data/types/MapType'
import {
  AttackAnswer,
  BottomHintAnswer,
  BuffStatesAnswer,
  type HitRecord,
  HpAnswer,
  KillStreakAnswer,
  PartnerSkillAnswer,
  ReliveAnswer,
  StateFlagsAnswer,
  TimedEffectAnswer,
} from '../net/scene/fightMessages'
import { AttackInfo } from './behaviours/AttackInfo'
import { BehitInfo } from './behaviours/BehitInfo'
import { placeBeside, updateFollower } from './companions'
import type { SceneFighterInfo } from './infos/SceneFighterInfo'
import { ScenePlayerInfo } from './infos/ScenePlayerInfo'
import type { SceneModule } from './SceneModule'
import { TimedFigureEffect } from './views/TimedFigureEffect'

/** Handles attacks, damage, death and revival. */
export function handleFightAnswers(module: SceneModule) {
  const { messageManager } = app
  const { sceneInfo } = module
  messageManager.handle(AttackAnswer, (answer) => {
    if (sceneInfo.roleList.selfRole) showAttack(module, answer)
  })

  messageManager.handle(HpAnswer, ({ objType, objId, hp, maxHp }) => {
    const object = sceneInfo.findObjectInfo(objType, objId)
    object?.setHp(hp, maxHp)
    object?.checkKilled()
  })
  messageManager.handle(StateFlagsAnswer, ({ objType, objId, stateFlags }) => {
    const object = sceneInfo.findObjectInfo(objType, objId)
    if (!object) return
    object.setStateFlags(stateFlags)
    const { actionState } = object
    const isAtRest = !actionState.isAutoFighting() && !actionState.isFighting() && actionState.isAlive()
    // Mount again after a fight.
    if (object.isOwnRole() && isAtRest) app.eventBus.announce(gameData.eventTypes.doRideHorse, true)
  })
  messageManager.handle(BuffStatesAnswer, ({ objType, objId, buffStates }) => {
    const object = sceneInfo.findObjectInfo(objType, objId)
    if (!object) return
    object.buffState.clearBuffStates()
    for (const id of buffStates) object.buffState.addBuffState(id)
    object.buffState.refreshBuffStates()
    if (object instanceof ScenePlayerInfo) updateFollower(object)
  })
  messageManager.handle(TimedEffectAnswer, ({ objType, objId, duration }) => {
    const object = sceneInfo.findObjectInfo(objType, objId)
    if (object && duration > 0) new TimedFigureEffect(object, duration)
  })
  messageManager.handle(ReliveAnswer, (answer) => relive(module, answer))

  messageManager.handle(KillStreakAnswer, ({ kills }) => module.panelController.updateKillStreak(kills))
  messageManager.handle(PartnerSkillAnswer, ({ skillId, lastUseTime }) =>
    gameData.upgSysTotalInfo.partnerInfo.updateDefaulSkillItem(skillId, lastUseTime),
  )
  messageManager.handle(BottomHintAnswer, ({ textId, text }) =>
    app.tipManager.floatMessages.showBottomHint(textId ? app.descriptionTable.getDescription(textId) : text),
  )
}

/** Skips the attacks of the own role and its pet, which were shown when they began. */
function showAttack({ sceneInfo }: SceneModule, { hits, ...values }: AttackAnswer) {
  const { attackerType, attackerId, attackerStateFlags } = values
  const attacker = sceneInfo.findObjectInfo(attackerType, attackerId)
  const attack = new AttackInfo({ ...values, attackerName: attacker?.getName() ?? '' })
  if (!attack.isOwnAttack()) attacker?.startAttack(attack)
  attacker?.setStateFlags(attackerStateFlags)

  const targets: SceneFighterInfo[] = []
  for (const hit of hits) {
    const target = sceneInfo.findObjectInfo(hit.objType, hit.objId)
    attack.hits.push(applyHit(hit, target))
    if (!target) continue
    targets.push(target)
    if (!target.isOwnRole()) continue
    sceneInfo.resetSelectByAttack(attackerType, attackerId)
    gameData.roleOrders.showFight()
  }
  for (const target of targets) target.addBehitBehavior(attack)
}

function applyHit({ objId, objType, strokes, knockBackPos, stateFlags }: HitRecord, target?: SceneFighterInfo) {
  let hp = target?.getHp() ?? 0
  const hpChanges = strokes.map((stroke) => {
    const change = target ? stroke.hp - hp : 0
    hp = stroke.hp
    return change
  })
  const damageKinds = strokes.map(({ damageKind }) => damageKind)
  target?.setHp(hp, target.getMaxHp())
  // A monster that dies gets another id.
  target?.checkKilled()
  return new BehitInfo({
    objId: target?.getObjId() ?? objId,
    objType,
    objName: target?.getName() ?? '',
    hpChanges,
    damageKinds,
    knockBackPos,
    hp,
    stateFlags,
  })
}

function relive(module: SceneModule, { roleId, x, y, hp, stateFlags }: ReliveAnswer) {
  const role = module.sceneInfo.roleList.getRole(roleId)
  if (!role) return
  role.stopMove()
  role.setHp(hp, role.getMaxHp())
  role.setScenePos({ x, y })
  module.sceneInfo.petList.getPet(roleId)?.setScenePos(placeBeside({ x, y }))
  role.setStateFlags(stateFlags)
  if (!role.isOwnRole()) return
  module.messageSender.reviving.answered()
  module.sceneInfo.dropList.forgetRequests()
  module.panelController.hideRelivePanel()
  const { selfPlayerInfo, copyInfo, currentMapId, eventTypes } = gameData
  const continuesFight = selfPlayerInfo.relifeNeedAFK && (copyInfo.copyId > 0 || MAPTYPE.isBossMap(currentMapId))
  selfPlayerInfo.relifeNeedAFK = false
  if (continuesFight) app.eventBus.announce(eventTypes.sceneInfo_afkSwitch, true)
}
