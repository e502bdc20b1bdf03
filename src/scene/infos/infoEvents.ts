import type { Point } from '../../platform/engine/EngineNode'
import type { SceneCollectInfo } from './SceneCollectInfo'
import type { SceneDogInfo } from './SceneDogInfo'
import type { SceneDropInfo } from './SceneDropInfo'
import type { SceneFollowerInfo } from './SceneFollowerInfo'
import type { SceneMonsterInfo } from './SceneMonsterInfo'
import type { SceneNpcInfo } from './SceneNpcInfo'
import type { ScenePetInfo } from './ScenePetInfo'
import type { ScenePlayerInfo } from './ScenePlayerInfo'
import type { ScenePortalInfo } from './ScenePortalInfo'

declare module '../../data/types/EventType' {
  interface EventData {
    // Told by the objects themselves

    playerInfo_posUpdate: undefined
    playerInfo_faceDirectionUpdate: undefined
    playerInfo_targetSelectUpdate: undefined
    playerInfo_pkValueUpdate: undefined
    /** The way, which ends where the object wants to be. */
    sceneInfo_walkPathUpdate: readonly Point[]
    sceneInfo_walkEnd: undefined
    playerInfo_jumpEnd: undefined
    playerInfo_hpUpdate: undefined
    playerInfo_warStateUpdate: undefined
    playerInfo_titleUpdate: undefined
    playerInfo_actionStateUpdate: undefined
    playerInfo_clientStateUpdate: undefined
    playerInfo_buffStatesUpdate: undefined
    playerInfo_playerDisposed: undefined
    playerInfo_collectIdUpdate: undefined
    playerInfo_collectNameUpdate: undefined
    sceneInfo_npcStateUpdate: undefined
    sceneInfo_petTemplateUpdate: undefined
    sceneInfo_petVisableUpdate: undefined
    sceneInfo_resetPetAction: undefined
    sceneInfo_dogUpdate: undefined
    sceneInfo_dogVisableUpdate: undefined
    sceneInfo_resetDogAction: undefined
    sceneInfo_followerUpdate: undefined

    // Told by the lists. Who is removed is disposed of right after it.

    /** The own role has come. */
    sceneInfo_roleListAdd: undefined
    /** Any role, the own one too. */
    sceneInfo_roleAdd: ScenePlayerInfo
    sceneInfo_roleRemove: ScenePlayerInfo
    sceneInfo_cityKingUpdate: ScenePlayerInfo
    sceneInfo_monsterAdd: SceneMonsterInfo
    sceneInfo_monsterRemove: SceneMonsterInfo
    sceneInfo_npcAdd: SceneNpcInfo
    sceneInfo_npcRemove: SceneNpcInfo
    sceneInfo_petAdd: ScenePetInfo
    sceneInfo_petRemove: ScenePetInfo
    sceneInfo_addDog: SceneDogInfo
    sceneInfo_removeDog: SceneDogInfo
    sceneInfo_followerAdd: SceneFollowerInfo
    sceneInfo_followerRemove: SceneFollowerInfo
    sceneInfo_dropAdd: SceneDropInfo
    sceneInfo_dropRemove: SceneDropInfo
    sceneInfo_allDropUpdate: undefined
    sceneInfo_collectAdd: SceneCollectInfo
    sceneInfo_collectRemove: { readonly id: number; readonly playEffect: boolean }
    sceneInfo_portalAdd: ScenePortalInfo
    sceneInfo_portalRemove: ScenePortalInfo

    /** Told by `SceneInfo`. */
    sceneInfo_targetSelected: undefined

    // Told to everybody

    /** The monster's own id. */
    sceneInfo_monsterDead: number
    /** The template of a monster that died in a scene played to the player. */
    sceneInfo_monserDeadRemove: number
  }
}
