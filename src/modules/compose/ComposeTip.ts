import { app, gameData } from '../../core/app'
import type { ComposeTemplateInfo } from '../../data/tables/ComposeTemplateInfo'
import { CAREERSEXTYPE } from '../../data/types/CareerSexType'
import { COLORTYPE } from '../../data/types/ColorType'
import { blockTaps } from '../../ui/display/onPress'
import { BasePanel } from '../../ui/panels/BasePanel'

const SIZE = 300
const LEFT = -135
const TOP = 80
const LINE_HEIGHT = 40
const WIDTH = 300
const HELP_WIDTH = 250

/** The materials of an equipment recipe in words. */
export class ComposeTip extends BasePanel {
  constructor(recipe: ComposeTemplateInfo) {
    super()
    blockTaps(this.addChild(app.uiFactory.newBoard('boardNew/ui_board58.png', SIZE, SIZE)))
    const needs = ['合成材料', materialText(recipe), piecesText(recipe)].map((text) => ({ text, width: WIDTH }))
    const help = { text: app.descriptionTable.getDescription('hecheng001'), width: HELP_WIDTH }
    for (const [i, { text, width }] of [...needs, help].filter(({ text }) => text).entries()) {
      const line = this.addChild(app.uiFactory.newRichLabel(width, text, COLORTYPE.grayBrown, 22))
      line.setPosition(LEFT, TOP - i * LINE_HEIGHT)
    }
  }

  override onMaskTouched() {
    this.dispose()
  }
}

/** Returns a text like "5个锻造精铁". */
function materialText({ needItems: [first] }: ComposeTemplateInfo) {
  const [templateId = 0, count] = first ?? []
  const template = first && gameData.templates.itemTemplateList.getItem(templateId)
  return template ? `${count}个${COLORTYPE.colorTextByQuality(template.name, template.quality)}` : ''
}

/** Returns a text like "3件长枪手5阶2星橙色装备". */
function piecesText({ minEquip, needEquips: [first] }: ComposeTemplateInfo) {
  const [templateId = 0, stars] = first ?? []
  const template = first && gameData.templates.itemTemplateList.getItem(templateId)
  if (!minEquip || !template) return ''
  const { career, quality, effectParams } = template
  const owner = career ? CAREERSEXTYPE.getCareerName(career, 0) : ''
  const colored = (text: string) => COLORTYPE.colorTextByQuality(text, quality)
  const kind = colored(`${COLORTYPE.getColorNameByQuality(quality)}装备`)
  return `${minEquip}件${owner}${effectParams[0]}阶${colored(`${stars}星`)}${kind}`
}
