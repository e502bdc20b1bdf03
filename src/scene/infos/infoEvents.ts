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
  /** Told on the lists. Who is removed is disposed of right after it. */
  interface EventData {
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
    sceneInfo_collectAdd: SceneCollectInfo
    sceneInfo_portalAdd: ScenePortalInfo
    sceneInfo_portalRemove: ScenePortalInfo
  }
}
