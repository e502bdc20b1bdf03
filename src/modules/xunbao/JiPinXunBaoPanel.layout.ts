import { layout, sprite } from '../../ui/layout/layout'

export const jpxbPanel = layout('jpxbPanel.ExportJson', [1200, 720], {
  zuoceBg: sprite(296, 308, { outPic: 'jpxbBg.jpg' }),
})
