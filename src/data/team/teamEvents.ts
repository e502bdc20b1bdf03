import type { TeamTarget } from './TeamInfo'

declare module '../types/EventType' {
  interface EventData {
    team_infoUpdate: undefined
    team_all_update: undefined
    team_applyList_update: undefined
    team_applyIcon_update: undefined
    /** How many there are; −1 when they are gone with something else, none when the player has answered. */
    mainmenu_addTeamBtn: number | undefined
    nearbyPlayerUpdate: undefined
    /** The member that has moved; none when one has come to another map. */
    updateMembersPos: number | undefined
    updateMembersMapId: EventData['updateMembersPos']
    /** The member that is ready for the dungeon. */
    applyEnterTeamCopy: number
    /** The team that the player wants to join. */
    applyEnterTeam: number
    /** The role that the player has invited. */
    inviteEnterTeam: number

    // Popups

    /** What the team is for; without it, what it was for before. */
    common_showTeamPanel: Pick<TeamTarget, 'aimCopyId' | 'missionId'> | undefined
    common_hideTeamPanel: undefined
    showTeamSurePanel: undefined
    hideTeamSurePanel: undefined
    showTeamInviteSelfPanel: undefined
    hideTeamInviteSelfPanel: undefined
  }
}
