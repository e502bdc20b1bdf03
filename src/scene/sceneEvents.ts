import type { SkillItemInfo } from '../data/skill/SkillItemInfo'

declare module '../data/types/EventType' {
  interface EventData {
    enterMapServerComplate: undefined
    enterMapComplate: undefined
    common_mapArrived: undefined
    /** The name of the grid file. */
    sceneInfo_mapDataReady: string
    /** Whether the map follows the camera. */
    screenFollow: boolean
    /** Moves the visible part of the map, in its pixels. */
    mapOffset: readonly [x: number, y: number]
    /** The area type of the cell on which the own role stands. */
    changeAreaType: number
    /** Starts or stops auto-fight. */
    sceneInfo_afkSwitch: boolean
    playerInfo_autoFightUpdate: boolean
    /** The player has pressed the button of a skill that needs no target. */
    sceneInfo_skillPadUse: SkillItemInfo
    /** The player wants to attack, and needs a target. */
    sceneInfo_skillPadRetarget: undefined
    /** true = mount, false = dismount. */
    doRideHorse: boolean
    /** The template id of the NPC whom the player has reached. */
    show_npcPanel: number
    common_relive_panel: undefined
    playerInfo_angerSkillUpdate: undefined
    /** The template id of the NPC who says a line. */
    common_102502: number
  }
}
