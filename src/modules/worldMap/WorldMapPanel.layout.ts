import { button, layout, sprite, title } from '../../ui/layout/layout'

export const worldMapPanel = layout('worldMapPanel.ExportJson', [1050, 690], {
  bg: sprite(525, 345, { outPic: 'ui_worldMapBg.png' }),
  title: title(525, 666, '世界地图'),
  worldMap: sprite(525, 322, { scale: 0.937 }),
  personMark: sprite(0, 0, {
    in: 'worldMap',
    frame: 'iconNew/ui_playerGreen.png',
    scale: 1.6,
    depth: 2,
    visible: false,
  }),
  closeBtn: button(1022, 662, { frame: 'btnNew/ui_closeBtn.png' }),
})
