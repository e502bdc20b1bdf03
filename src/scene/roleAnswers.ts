import { app, gameData } from '../core/app'
import { RoleInfo } from '../data/player/RoleInfo'
import { DIRECTTYPE } from '../data/types/DirectType'
import type { ArenaOpponentAnswer } from '../net/arena/arenaMessages'
import {
  CityKingAnswer,
  PkModeAnswer,
  PkValueAnswer,
  RoleNameAnswer,
  RoleStyleAnswer,
  RolesEnterAnswer,
  RolesLeaveAnswer,
  RoleTitleAnswer,
  type SceneRoleRecord,
  WarStatesAnswer,
} from '../net/scene/roleMessages'
import { setDog, updateFollower, updatePet } from './companions'
import { ScenePlayerInfo } from './infos/ScenePlayerInfo'
import { SelfSceneRoleInfo } from './infos/SelfSceneRoleInfo'
import type { SceneModule } from './SceneModule'

/** Handles the arrival of players, their looks and their enemies. */
export function handleRoleAnswers(module: SceneModule) {
  const { messageManager } = app
  const { sceneInfo } = module
  const { roleList } = sceneInfo
  messageManager.handle(RolesEnterAnswer, ({ roles }) => {
    for (const record of roles) {
      // Other roles depend on the own role, so they have to wait for it.
      if (!roleList.selfRole && record.roleId !== gameData.selfPlayerInfo.roleId) return
      enterView(module, record)
    }
  })
  messageManager.handle(RolesLeaveAnswer, ({ mapId, roleIds }) => {
    if (mapId !== gameData.currentMapId) return
    for (const id of roleIds) if (id !== gameData.selfPlayerInfo.roleId) leaveView(module, id)
  })

  messageManager.handle(RoleStyleAnswer, ({ roleId, warStates, styles, speed }) => {
    const role = roleList.getRole(roleId)
    if (!role) return
    role.setWarStates(warStates)
    role.figureStyle.setStyleValues(styles)
    role.speed = speed
    updatePet(role)
    setDog(role)
  })
  messageManager.handle(RoleTitleAnswer, ({ roleId, titleId }) => roleList.getRole(roleId)?.setPlayerTitle(titleId))
  messageManager.handle(RoleNameAnswer, ({ roleId, spouseId, marryType, name }) => {
    const role = roleList.getRole(roleId)?.roleInfo
    if (!role) return
    role.married = Number(spouseId > 0)
    role.marryType = marryType
    role.setRoleName(name)
  })
  messageManager.handle(CityKingAnswer, (king) => showCityKing(module, king))

  messageManager.handle(WarStatesAnswer, ({ objId, objType, warStates }) =>
    sceneInfo.findObjectInfo(objType, objId)?.setWarStates(warStates),
  )
  messageManager.handle(PkValueAnswer, ({ roleId, pkValue }) => roleList.getRole(roleId)?.setPkValue(pkValue))
  messageManager.handle(PkModeAnswer, ({ mode }) => gameData.setPkMode(mode))
}

/** Updates a known role without moving it: only its walk does that. */
function enterView(module: SceneModule, record: SceneRoleRecord) {
  const { roleList } = module.sceneInfo
  const known = roleList.getRole(record.roleId)
  const role = known ?? newRole(module, record.roleId)
  role.roleInfo.setFaceDirection(role.direction, false)
  role.setPkValue(record.pkValue)
  role.isOffLine = record.isOffLine
  describe(role, record)
  if (record.spouseId > 0) role.roleInfo.married = 1
  role.roleInfo.marryType = record.marryType
  if (!known) {
    role.setScenePos(record)
    roleList.addRole(role)
  }
  role.setStateFlags(record.stateFlags)
  for (const id of record.buffStates) role.buffState.addBuffState(id)
  if (record.buffStates.length) role.buffState.refreshBuffStates()
  const end = record.walk.points.at(-1)
  const isUnderWay = end && !(end.x === record.x && end.y === record.y)
  if (isUnderWay && !role.isOwnRole()) role.walkPath(record.walk.pointsAhead)
  updateFollower(role)
  updatePet(role)
  setDog(role)
}
function newRole(module: SceneModule, roleId: number) {
  const { selfPlayerInfo } = gameData
  if (roleId === selfPlayerInfo.roleId) return new SelfSceneRoleInfo(selfPlayerInfo, module)
  const role = new RoleInfo()
  role.roleId = roleId
  return new ScenePlayerInfo(role, module)
}
function describe(role: ScenePlayerInfo, record: SceneRoleRecord | ArenaOpponentAnswer) {
  role.setWarStates(record.warStates)
  role.setHp(record.hp, record.maxHp)
  app.dataParser.parseRoleBase(role.roleInfo, record.role)
  role.speed = record.speed
  role.setPlayerTitle(record.titleId)
}

function leaveView({ sceneInfo }: SceneModule, id: number) {
  sceneInfo.roleList.removeRole(id)
  sceneInfo.petList.removePet(id)
  sceneInfo.followerList.removeFollower(id)
  sceneInfo.sceneDogList.removeDog(id)
}

/** Adds the opponent of an arena fight, who faces the own role. */
export function addArenaOpponent(module: SceneModule, record: ArenaOpponentAnswer) {
  const role = newRole(module, record.roleId)
  role.setFaceDirection(DIRECTTYPE.bottomLeft)
  role.roleInfo.setFaceDirection(role.direction)
  describe(role, record)
  role.setScenePos(record)
  module.sceneInfo.roleList.addRole(role)
  role.setStateFlags(record.stateFlags)
}

/** Shows the statue of the king in the main city. */
function showCityKing(module: SceneModule, king: CityKingAnswer) {
  const { roleList } = module.sceneInfo
  const statue = roleList.statueRole ?? new ScenePlayerInfo(new RoleInfo(), module)
  const { serverId, roleId, name, career, vipLevel, level, immortalRank, fightValue, clubName, marryType } = king
  Object.assign(statue.roleInfo, {
    serverId,
    roleId,
    roleName: name,
    career,
    vipLevel,
    level,
    immortalRank,
    fightValue,
    clubName,
    marryType,
    married: Number(marryType > 0),
  })
  statue.playerTitle = king.titleId
  statue.figureStyle.setStyleValues(king.styles)
  // Without clothes of his own, the king wears those of his career.
  statue.figureStyle.reflesh()
  roleList.setStatueRole(statue)
}
