import { layout, sprite } from '../../ui/layout/layout'

/** Landmarks and titles are placed on the picture, which is 1050 wide. */
export const worldMapTabPanel = layout('worldMapTabPanel.ExportJson', [1200, 720], {
  worldMap: sprite(588, 337.5, { scale: 0.937 }),
})
