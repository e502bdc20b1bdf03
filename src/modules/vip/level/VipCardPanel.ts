import { gameData } from '../../../core/app'
import { openRecharge } from '../../../ui/dialogs/purchase'
import { onPress } from '../../../ui/display/onPress'
import { NxBaseTabPanel } from '../../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../../ui/panels/TabPlace'
import type { VipModule } from '../VipModule'
import { buyVipCard } from './buyVipCard'
import { VipCardItemView } from './VipCardItemView'
import type { vipCardPanel } from './VipCardPanel.layout'
import { VipDescriptionView } from './VipDescriptionView'
import { VipTitleComponent } from './VipTitleComponent'

/** From the top. Each card has a banner and two pictures of its benefits. */
const cards = [
  { row: 'VipZhizun', banner: 'ui_vip_banner_1', gains: ['ui_zhuanshubodong', 'ui_zhuanshuBoss'] },
  { row: 'VipWhiteGold', banner: 'ui_vip_banner_3', gains: ['ui_jiasushengji', 'ui_fanbeijiangli'] },
  { row: 'VipYellowGold', banner: 'ui_vip_banner_2', gains: ['ui_mianfeichuansong', 'ui_jingyantisheng'] },
] as const
type Card = (typeof cards)[number]
const costIdOf = ({ row }: Card) => gameData.templates.costTemplateList[row]

/** The VIP cards, and the VIP level that the selected one brings. */
export class VipCardPanel extends NxBaseTabPanel<VipModule, typeof vipCardPanel> {
  private readonly title = new VipTitleComponent(
    this.getChildByName('titleImage'),
    this.getChildByName('desLabel'),
    this.getChildByName('Image_des'),
  )
  private readonly description = this.getChildByName('descriptionLayer').addChild(new VipDescriptionView())
  private readonly views = cards.map((card) => new VipCardItemView(costIdOf(card), () => this.select(card)))
  private selected: Card = cards[0]

  constructor(place: TabPlace<VipModule>) {
    super(place, 'vipCardPanel.ExportJson')
    for (const view of this.views) this.getChildByName('cardListView').pushItem(view)
    onPress(this.getChildByName('openBtn'), () => buyVipCard(costIdOf(this.selected)))
    onPress(this.getChildByName('chargeBtn'), openRecharge)
    this.updateView()
  }

  private select(card: Card) {
    if (card === this.selected) return
    this.selected = card
    this.updateView()
  }
  private updateView() {
    const { selected } = this
    const { vipTemplateList } = gameData.templates
    const level = vipTemplateList.getVipLevelByCostId(costIdOf(selected))
    for (const [i, view] of this.views.entries()) view.setSelectState(cards[i] === selected)
    this.getChildByName('bannerImage').loadOutPic(`pay/${selected.banner}.png`)
    this.getChildByName('bannerImage1').loadOutPic(`pay/${selected.gains[0]}.png`)
    this.getChildByName('bannerImage2').loadOutPic(`pay/${selected.gains[1]}.png`)
    this.title.setData(level)
    this.description.setData(vipTemplateList.getVipTemplate(level)?.show ?? [])
  }
}
