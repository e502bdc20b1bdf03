import { image, layout, listView, mainButton, node, sprite, tileContainer } from '../../ui/layout/layout'

/** The slots on both sides of the figure. Empty slots show which piece belongs there. */
export const companionSlots = (kind: 'horse' | 'partner', left = 155, top = 530) => {
  const slot = (i: number) =>
    image(left + (i < 3 ? 0 : 372), top - (i % 3) * 96, { frame: `plate/${kind}Slot${i}.png` })
  return {
    cellImg0: slot(0),
    cellImg1: slot(1),
    cellImg2: slot(2),
    cellImg3: slot(3),
    cellImg4: slot(4),
    cellImg5: slot(5),
  }
}
/** The mount or partner between its worn pieces. */
export const companionScene = (kind: 'horse' | 'partner') => ({
  bgImg0: sprite(341, 337.5, { outPic: 'equip_role_back.png' }),
  partnerNode: node(341, 193, {}),
  ...companionSlots(kind),
})
/** The skills below the partner. */
export const partnerSkills = node(102, 47, { scale: 0.9 })

/** On the right the attributes of the pieces, and the bag. */
const page = (kind: 'horse' | 'partner', powerY: number) => ({
  ...companionScene(kind),
  battlePowerNode: node(226, powerY, {}),

  bgImg4: sprite(841, 337.5, { outPic: 'ui_rightPanelBg.png' }),
  propertysListView: listView(660, 462, { size: [362, 161], spacing: 11 }),
  line0: image(841, 450, { frame: 'boardNew/ui_board53.png', size: [430, 4] }),
  scrollView__1: tileContainer(660, 154, { size: [362, 288] }),
  equipBtn: mainButton(974, 92, { text: '穿戴' }),
})

export const horseEquipNewPanel = layout('horseEquipNewPanel.ExportJson', [1200, 720], page('horse', 106))
export const partnerEquipPanel = layout('partnerEquipPanel.ExportJson', [1200, 720], {
  ...page('partner', 629),
  skillNode: partnerSkills,
})
