import type { TeamTarget } from './TeamInfo'

declare module '../types/EventType' {
  interface EventData {
    team_infoUpdate: undefined
    team_all_update: undefined
    team_applyList_update: undefined
    team_applyIcon_update: undefined
    /** Number of invitations. −1 = removed together with something else, `undefined` = the player has answered one. */
    mainmenu_addTeamBtn: number | undefined
    nearbyPlayerUpdate: undefined
    /** Id of the member that has moved. `undefined` when a member has changed the map. */
    updateMembersPos: number | undefined
    updateMembersMapId: EventData['updateMembersPos']
    /** Id of the member that is ready for the dungeon. */
    applyEnterTeamCopy: number
    /** Id of the team that the player wants to join. */
    applyEnterTeam: number
    /** Id of the role that the player has invited. */
    inviteEnterTeam: number

    // Popups

    /** The team's target. `undefined` keeps the previous one. */
    common_showTeamPanel: Pick<TeamTarget, 'aimCopyId' | 'missionId'> | undefined
    common_hideTeamPanel: undefined
    showTeamSurePanel: undefined
    hideTeamSurePanel: undefined
    showTeamInviteSelfPanel: undefined
    hideTeamInviteSelfPanel: undefined
  }
}
