import type { TriggerInfo } from './TriggerInfo'

declare module '../types/EventType' {
  interface EventData {
    // Walking and flying

    /** Template id of the NPC. */
    trigger_walkToNpc: number
    /**
     * Template id of the NPC. The role always walks there instead of flying. Despite the name, the NPC's panel opens on
     * arrival.
     */
    trigger_walkToNpcNoPanel: number
    /** Template id of the monster. */
    trigger_walkToMonster: number
    /** Template id of the thing to collect. */
    trigger_walkToCollect: number
    trigger_walkToPoint: readonly [mapId: number, x: number, y: number]
    trigger_walkToPointDirect: readonly [mapId: number, x: number, y: number, nextTriggerId: number]
    trigger_rushToCollect: TriggerInfo
    /** Template id of the NPC. */
    trigger_flyToNpc: number
    /** Template id of the monster. */
    trigger_flyToMonster: number
    /** Template id of the thing to collect. */
    trigger_flyToCollect: number
    trigger_flyToPoint: readonly [mapId: number, x: number, y: number]
    /** Id of the map. */
    trigger_flyToMap: number
    trigger_stopWalk: undefined

    // Guide steps

    /** One of `GUIDECLICKTYPE`. */
    guide_click_btn: number
    /** Parameters of the step: type and id of the task. Without them, the player continues with the main task. */
    guide_taskViewSwitch: readonly number[] | undefined
    /** Parameters of the step: id of the task. */
    guide_taskFlyShoeClick: readonly number[]
    guide_npcPanelClick: readonly number[]
    guide_showRideGuide: undefined
    /** Claims today's gift. */
    guide_sevenDayLoginClick: undefined
    guide_funPre_panel: TriggerInfo
    guide_funOpen_panel: TriggerInfo
    guide_icon_move: readonly [kind: number, id: number, style: number, nextTriggerId: number, wasFighting?: boolean]
    /** Key of the text. */
    show_dialoguePanel: string

    // Cutscenes

    /** Parameters of the step: 1 = show, then the template id. */
    npcShowHide: readonly number[]
    /** Parameters of the step: the template id. */
    collectShowHide: readonly number[]
    guideMovieCamera: TriggerInfo
    guideMovieShake: TriggerInfo
    guideMovieNextId: TriggerInfo
    guideMovieMonsterAdd: TriggerInfo
    guideMovieSceenBlack: TriggerInfo
    guideMovieBoatMove: TriggerInfo
    guideMoviceAddBuff: TriggerInfo
    guideMovieSceenLock: TriggerInfo
  }
}
