import { image, label, mainButton, popup } from '../../ui/layout/layout'

const row = (y: number) => image(257, y, { frame: 'plate/price.png', size: [430, 48] })

export const wordLevelPanel = popup('wordLevelPanel.ExportJson', [514, 346], '世界等级', {
  levelBg: row(226),
  levelTitle: label(62, 226, { anchor: [0, 0.5], fontSize: 20, color: 0x795547, text: '当前世界等级' }),
  txtLv: label(452, 226, { anchor: [1, 0.5], fontSize: 22 }),
  etcBg: row(166),
  etcTitle: label(62, 166, { anchor: [0, 0.5], fontSize: 20, color: 0x795547, text: '击杀怪物经验加成' }),
  txtEtc: label(452, 166, { anchor: [1, 0.5], fontSize: 22, color: 0x1f8a2b }),
  modifyBtn1: mainButton(257, 58, { text: '确定' }),
})
