import { gameData } from '../../core/app'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { POPUPTYPE } from '../../data/types/PopUpType'
import { NxBaseMainPanel } from '../../ui/panels/NxBaseMainPanel'
import { PartnerDevelopPanel } from './PartnerDevelopPanel'
import { PartnerEquipPanel } from './PartnerEquipPanel'
import { PartnerHuanhuaPanel } from './PartnerHuanhuaPanel'
import type { PartnerModule } from './PartnerModule'
import { PartnerSkillPanel } from './PartnerSkillPanel'
import { PartnerStrengthenPanel } from './PartnerStrengthenPanel'

const { partner_develop, partner_huanhua, partner_equip, partner_strengthen, partner_skill } = PANELTABTYPE
/** A player level that nobody reaches. These tabs stay closed. */
const NEVER = 999

export class PartnerModulePanel extends NxBaseMainPanel<PartnerModule> {
  override getModulePanelID = () => PANELTABTYPE.partnerModule
  override getTitleName = () => '伙伴'
  getTabPanelClassList = () => [
    PartnerDevelopPanel,
    PartnerHuanhuaPanel,
    PartnerEquipPanel,
    PartnerStrengthenPanel,
    PartnerSkillPanel,
  ]
  getTabPanelIds = () => [partner_develop, partner_huanhua, partner_equip, partner_strengthen, partner_skill]
  getTabNames = () => ['培养', '幻化', '装备', '强化', '技能']
  override getPaoPaoEventList = () => [
    [POPUPTYPE.PARTNER_NEIDAN, POPUPTYPE.PARTNER_DEVELOP],
    [POPUPTYPE.PARTNER_HANNHUA],
    [],
    [],
    [],
  ]
  override checkBtnVisible = (tabId: number) =>
    gameData.templates.openLevelTemplateList.getOpenInfo(tabId)?.openLv !== NEVER
}
