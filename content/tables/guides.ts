import { GuideEffectGroupTemplateInfo } from '../../src/data/tables/GuideEffectGroupTemplateInfo'
import { NewlyGuideEffTempInfo } from '../../src/data/tables/NewlyGuideEffTempInfo'
import type { TriggerInfo } from '../../src/data/triggers/TriggerInfo'
import { FIGURETYPE } from '../../src/data/types/FigureType'
import { GUIDECLICKTYPE } from '../../src/data/types/GuideClickType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { type Row, rows } from './rows'
import { openTab, pointAt, press, wait } from './triggers'

// Guides: a window opens, an arrow points at a button, and the next tap anywhere presses that button

const { EFFECT, CTENTER, RIGHT, BOTTOM, TOP, ROTATE_RIGHT, ROTATE_BOTTM, ...clicks } = GUIDECLICKTYPE
const tabs = PANELTABTYPE

/** Places the arrow at the upper edge of a button, measured from the middle of the window's lower edge. */
const inWindow = (x: number, y: number) => ({
  posXtype: CTENTER,
  posYtype: BOTTOM,
  x,
  y,
  rotateType: ROTATE_BOTTM,
})
/** Places the arrow over the map, measured from the upper right corner. */
const overMap = (x: number, y: number, rotateType: number) => ({
  posXtype: RIGHT,
  posYtype: TOP,
  x,
  y,
  rotateType,
})

interface Guide {
  opens?: TriggerInfo
  at: Pick<Row<typeof NewlyGuideEffTempInfo>, 'posXtype' | 'posYtype' | 'x' | 'y' | 'rotateType'>
  does: TriggerInfo[]
}
/** The first row of the triggers table that starts a guide. */
const FIRST_START = 610
/** The first row of the triggers table that runs after the tap that a guide waits for. */
const FIRST_TAP = 630
// biome-ignore format: a list
const names = [
  'weapon', 'letter', 'signing', 'forge', 'smelting', 'tempering', 'pet', 'tower', 'pattern', 'essence', 'trial', 'manual',
] as const
type Name = (typeof names)[number]
/** Starts a guide one second later, when the dialog is closed and the main screen is back. */
export const guideSoon = (name: Name) => [wait(1, FIRST_START + names.indexOf(name))]

const guides: Record<Name, Guide> = {
  weapon: { at: overMap(370, 424, ROTATE_RIGHT), does: [press(clicks.CLICK_EQUIP_ON_BODY)] },
  letter: { opens: openTab(tabs.mail), at: inWindow(386, 196), does: [press(clicks.CLICK_MAIL_GET)] },
  signing: { opens: openTab(tabs.welfareSign), at: inWindow(162, 560), does: [press(clicks.CLICK_SIGN)] },
  /** Shows the icons of everything that grows. */
  forge: {
    opens: press(clicks.CLICK_OPEN_LEFT_ICON),
    at: overMap(111, 308, ROTATE_BOTTM),
    does: [openTab(tabs.weaponStrength)],
  },
  /** The furnace makes material for the divine weapon. */
  smelting: {
    opens: openTab(tabs.shenBingRongLian),
    at: inWindow(304, 166),
    does: [press(clicks.CLICK_EQUIP_RONGLIAN), ...guideSoon('tempering')],
  },
  tempering: { opens: openTab(tabs.shenBingCuiLian), at: inWindow(374, 115), does: [press(clicks.CLICK_SHEN_BING_UP)] },
  pet: { opens: openTab(tabs.rolePet), at: inWindow(374, 100), does: [press(clicks.CLICK_ZHAOHUAN_DOG)] },
  tower: { opens: openTab(tabs.copyLongWen), at: inWindow(374, 113), does: [press(clicks.CLICK_COPY_LONGWEN)] },
  pattern: {
    opens: openTab(tabs.longwenTab0),
    at: inWindow(292, 525),
    does: [press(clicks.CLICK_LONGWEN_EQUIP), ...guideSoon('essence')],
  },
  /** Melts patterns into the material that improves others. */
  essence: { opens: openTab(tabs.longwenTab2), at: inWindow(394, 86), does: [press(clicks.CLICK_LONGWEN_RESOLVE)] },
  trial: { opens: openTab(tabs.vipExperiencePanel), at: inWindow(0, 238), does: [press(clicks.CLICK_VIP)] },
  manual: { opens: openTab(tabs.zhaoshiView), at: inWindow(374, 116), does: [press(clicks.CLICK_LINGWU)] },
}
export const guide = (name: Name) => {
  const { opens } = guides[name]
  return [...(opens ? [opens] : []), pointAt(1 + names.indexOf(name))]
}

export const guideRows = names.flatMap((name, i) => [
  { id: FIRST_START + i, triggers: guide(name) },
  { id: FIRST_TAP + i, triggers: guides[name].does },
])
export const guideEffects = rows(
  NewlyGuideEffTempInfo,
  names.map((name, i) => ({ id: i + 1, type: EFFECT, effectId: FIGURETYPE.GUIDE_ARROW, ...guides[name].at })),
)
export const guideSteps = rows(
  GuideEffectGroupTemplateInfo,
  names.map((_, i) => ({ id: i + 1, clickTriggerId: FIRST_TAP + i, effectIds: [i + 1] })),
)
