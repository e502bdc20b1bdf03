import type { SkillItemInfo } from '../data/skill/SkillItemInfo'
import type { Point } from '../platform/engine/EngineNode'

declare module '../data/types/EventType' {
  interface EventData {
    enterMapServerComplate: undefined
    enterMapComplate: undefined
    common_mapArrived: undefined
    /** The file of the grid. */
    sceneInfo_mapDataReady: string
    /** Whether the map follows the camera. */
    screenFollow: boolean
    /** Moves what shows of the map, in its pixels. */
    mapOffset: readonly [x: number, y: number]
    /** The type of the cells on which the own role stands. */
    changeAreaType: number
    /** On or off. */
    sceneInfo_afkSwitch: boolean
    playerInfo_autoFightUpdate: boolean
    /** The player has pressed a skill that needs no target. */
    sceneInfo_skillPadUse: SkillItemInfo
    /** The player wants to strike, whoever is there. */
    sceneInfo_skillPadRetarget: undefined
    /** Up or down. */
    doRideHorse: boolean
    /** The template of the one whom the player has reached. */
    show_npcPanel: number
    common_relive_panel: undefined
    playerInfo_angerSkillUpdate: undefined
    /** The template of the one who says a line. */
    common_102502: number

    // Objects, told on themselves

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

    // What comes and goes

    sceneInfo_targetSelected: undefined
    /** The monster's own id. */
    sceneInfo_monsterDead: number
    /** The template of a monster that died in a scene played to the player. */
    sceneInfo_monserDeadRemove: number
    sceneInfo_collectRemove: { readonly id: number; readonly playEffect: boolean }
    sceneInfo_allDropUpdate: undefined
  }
}
