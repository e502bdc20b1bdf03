import type { SkillItemInfo } from '../data/skill/SkillItemInfo'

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
  }
}
