import { app, gameData } from '../../core/app'
import { descriptionFile } from '../../core/DescriptionTable'
import { bytesOf } from '../../core/kinds'
import { TriggerInfo } from '../../data/triggers/TriggerInfo'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { GUIDECLICKTYPE } from '../../data/types/GuideClickType'
import { ICONTYPE } from '../../data/types/IconType'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { DialoguePanel } from './DialoguePanel'
import { GuideFunOpenPanel } from './GuideFunOpenPanel'
import { GuideFunPrePanel } from './GuideFunPrePanel'
import { OpenFunctionPanel } from './OpenFunctionPanel'
import { RideGuidePanel } from './RideGuidePanel'

const { FUN_ICON, SKILL_ICON, FIGURE_ICON } = GUIDECLICKTYPE
const { style_ShenBing, style_Cloak, style_Sword, style_Garniture, style_Horse, style_Partner } = COMMONSTATICTYPE

function opens(name: string, ...params: number[]) {
  specimen('GuideFunOpenPanel', name, () => {
    becomePlayer()
    app.layerManager.addPanel(new GuideFunOpenPanel(new TriggerInfo({ params, text: '从此赶路不靠腿。' })))
  })
}
opens('function', FUN_ICON, ICONTYPE.horse)
opens('trial', FUN_ICON, ICONTYPE.vipBtn)
opens('skill', SKILL_ICON, 1)
opens('weapon', FIGURE_ICON, ICONTYPE.shenBing, style_ShenBing)
opens('cloak', FIGURE_ICON, ICONTYPE.cloak, style_Cloak)
opens('sword', FIGURE_ICON, ICONTYPE.sheath, style_Sword)
opens('back', FIGURE_ICON, ICONTYPE.cloak, style_Garniture)
opens('mount', FIGURE_ICON, ICONTYPE.horse, style_Horse)
opens('partner', FIGURE_ICON, ICONTYPE.rolePet, style_Partner)

specimen('GuideFunPrePanel', 'mount', () => {
  const panel = new GuideFunPrePanel()
  panel.setData(ICONTYPE.horse, '坐骑：从此赶路不靠腿。')
  return panel
})
specimen('OpenFunctionPanel', 'function', () => {
  new OpenFunctionPanel([2, 4, gameData.templates.iconTemplateList.getTempItemInfo(ICONTYPE.club)?.icon, '帮派']).show()
})
specimen('OpenFunctionPanel', 'artifact', () => {
  becomePlayer()
  new OpenFunctionPanel([1, 1]).show()
})
specimen('RideGuidePanel', 'swipe', () => {
  new RideGuidePanel().show()
})
for (const side of [1, 2]) {
  specimen('DialoguePanel', `side ${side}`, () => {
    const line = `1,少侠，看岸上！他们把炮推出来了！老朽水性好，少侠您……武功好。请！,${side}`
    app.descriptionTable.init(bytesOf(descriptionFile, [{ key: 'talk', text: Array(9).fill(line).join('|') }]))
    const panel = new DialoguePanel('talk')
    app.layerManager.addPanel(panel, { center: false })
    panel.setPosition(gameData.screenWidth / 2 - 65, 200)
  })
}
