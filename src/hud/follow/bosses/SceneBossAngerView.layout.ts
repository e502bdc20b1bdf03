import { image, imageNumber, layout, loadingBar, sprite } from '../../../ui/layout/layout'

export const sceneBossAngelView = layout('SceneBossAngelView.ExportJson', [204, 64], {
  bg: image(102, 32, { frame: 'plate/float.png', size: [204, 64] }),
  imgFigure: sprite(24, 32, { outPic: 'boss/bossAngerFigure.png', scale: 0.65 }),
  barBg: image(117, 38.5, { frame: 'barNew/ui_expBarBg.png', size: [154, 16], depth: 1 }),
  angerBar: loadingBar(117, 38.5, { frame: 'barNew/ui_bar200.png', depth: 2 }),
  lblAnger: sprite(85, 15, { outPic: 'boss/angerLabel.png' }),
  angerNumber: imageNumber(127, 15, { style: 200, depth: 3 }),
})
