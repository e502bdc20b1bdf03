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
    // Events of the objects

    playerInfo_posUpdate: undefined
    playerInfo_faceDirectionUpdate: undefined
    playerInfo_targetSelectUpdate: undefined
    playerInfo_pkValueUpdate: undefined
    /** The path. Its last point is the target. */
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

    // Events of the lists. Removed objects are disposed of right afterwards.

    /** The own role was added. */
    sceneInfo_roleListAdd: undefined
    /** Any role, including the own one. */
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

    /** Sent by `SceneInfo`. */
    sceneInfo_targetSelected: undefined

    // Events of the event bus

    /** The id of the monster. */
    sceneInfo_monsterDead: number
    /** The template id of a monster that died in a cut-scene. */
    sceneInfo_monserDeadRemove: number
  }
}
