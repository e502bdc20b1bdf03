import type { TriggerInfo } from './TriggerInfo'

declare module '../types/EventType' {
  interface EventData {
    // Walking and flying

    /** The template. */
    trigger_walkToNpc: number
    /** The template. It never flies there; the panel opens all the same. */
    trigger_walkToNpcNoPanel: number
    /** The template. */
    trigger_walkToMonster: number
    /** The template. */
    trigger_walkToCollect: number
    trigger_walkToPoint: readonly [mapId: number, x: number, y: number]
    trigger_walkToPointDirect: readonly [mapId: number, x: number, y: number, nextTriggerId: number]
    trigger_rushToCollect: TriggerInfo
    /** The template. */
    trigger_flyToNpc: number
    /** The template. */
    trigger_flyToMonster: number
    /** The template. */
    trigger_flyToCollect: number
    trigger_flyToPoint: readonly [mapId: number, x: number, y: number]
    /** The map. */
    trigger_flyToMap: number
    trigger_stopWalk: undefined

    // Guide steps

    /** One of `GUIDECLICKTYPE`. */
    guide_click_btn: number
    /** The parameters of the step: the type and the id of the task. Without them, the player goes on with the main task. */
    guide_taskViewSwitch: readonly number[] | undefined
    /** The parameters of the step: the task. */
    guide_taskFlyShoeClick: readonly number[]
    guide_npcPanelClick: readonly number[]
    guide_showRideGuide: undefined
    /** Claims the gift of the day. */
    guide_sevenDayLoginClick: undefined
    guide_funPre_panel: TriggerInfo
    guide_funOpen_panel: TriggerInfo
    guide_icon_move: readonly [kind: number, id: number, style: number, nextTriggerId: number, wasFighting?: boolean]
    /** The key of the text. */
    show_dialoguePanel: string

    // Scenes that are played to the player

    /** The parameters of the step: 1 to show, and the template. */
    npcShowHide: readonly number[]
    /** The parameters of the step: the template. */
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
