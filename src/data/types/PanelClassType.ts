/** The keys of panels in `panelManager`: the names of their classes. */
export const panelClassType = {
  startLoginView: 'StartLoginView',
  startServerChooseView: 'StartServerChooseView',
  startCreatePanel: 'CreateRolePanel',
  loginQueuingPanel: 'LoginQueuingPanel',
  worldMapPanel: 'WorldMapPanel',
  manArenaPanel: 'ManArenaPanel',
  chatPanel: 'ChatPanel',
  relivePanel: 'RelivePanel',
  bossPanel: 'BossPanel',
} as const
