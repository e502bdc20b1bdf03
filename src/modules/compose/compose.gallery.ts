import { app, gameData } from '../../core/app'
import type { SelfPlayerInfo } from '../../data/player/SelfPlayerInfo'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { give } from '../../gallery/give'
import { openPage } from '../../gallery/openPage'
import { ComposeSelectPanel } from './ComposeSelectPanel'
import { ComposeTip } from './ComposeTip'
import { EquipCommonComposePanel } from './EquipCommonComposePanel'

const { composeItem, composeStone, composeSuit, composeChangQiang } = PANELTABTYPE
const SPEAR = 1_120_531

/** Gives the player some of every material. */
function become(values: Partial<SelfPlayerInfo> = {}) {
  becomePlayer({ level: 400, ...values })
  for (const { needItems } of gameData.templates.composeTemplateList.records.values()) {
    for (const [templateId = 0] of needItems) {
      if (!gameData.bagInfo.getBagItemByTempId(templateId)) give(templateId, { count: 40, isBound: templateId % 2 > 0 })
    }
  }
}
const firstRecipe = () => gameData.templates.composeTemplateList.getType(SPEAR)?.[0]
function givePieces(count: number) {
  const pieces = firstRecipe()?.needEquips ?? []
  for (let i = 0; i < count; i++) {
    const [templateId = 0, starCount = 0] = pieces[i % pieces.length] ?? []
    give(templateId, { starCount, isBound: i % 3 === 0 })
  }
}

const page = (name: string, tabId: number, fill: () => void) =>
  specimen('ItemCommonComposePanel', name, () => {
    fill()
    app.moduleManager.openModule(MODULETYPE.compose, [tabId, PANELTABTYPE.composeItemGroup])
  })
page('tickets', composeItem, become)
page('gems, too little', composeStone, () => becomePlayer({ level: 400 }))
page('stones, large numbers', composeSuit, () => {
  become()
  give(240_001, { count: 99_999_999 })
})

const equipment = (name: string, show: (page: EquipCommonComposePanel) => void, level = 400) =>
  specimen('EquipCommonComposePanel', name, () => {
    become({ level })
    givePieces(4)
    show(openPage(EquipCommonComposePanel, MODULETYPE.compose, composeChangQiang, PANELTABTYPE.composeEquipGroup))
  })
equipment('parts', () => {})
equipment('recipe', (page) => page.choosePart(1))
equipment('with pieces', (page) => {
  page.choosePart(1)
  page.fill()
})

specimen('ComposeSelectPanel', 'some', () => {
  become()
  givePieces(6)
  new ComposeSelectPanel(0, 0, ({ starCount }) => starCount > 0).show()
})
specimen('ComposeSelectPanel', 'nothing', () => new ComposeSelectPanel(0, 0, () => false).show())
specimen('ComposeTip', 'equipment', () => {
  const recipe = firstRecipe()
  if (recipe) new ComposeTip(recipe).show()
})
