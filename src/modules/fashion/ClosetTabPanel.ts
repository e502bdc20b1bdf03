import { app, gameData } from '../../core/app'
import { waitingCount } from '../../data/checks/waitingCount'
import type { FashionTemplateInfo } from '../../data/tables/FashionTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { onPress } from '../../ui/display/onPress'
import { setNxBtnEnabled } from '../../ui/display/setNxBtnEnabled'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { HuanhuaTabPanel } from '../growth/HuanhuaTabPanel'
import type { HuanhuaLayout } from '../growth/HuanhuaTabPanel.layout'
import { type Closet, ClosetView } from './ClosetView'
import type { RoleFashionModule } from './RoleFashionModule'

/**
 * Looks that belong to a closet. Spare materials raise the closet's level, which improves the attributes of its looks.
 */
export abstract class ClosetTabPanel extends HuanhuaTabPanel<RoleFashionModule> {
  private readonly titleBtn = this.addChild(app.uiFactory.newNxImageButton())
  private closetView: ClosetView | undefined

  constructor(
    place: TabPlace<RoleFashionModule>,
    layoutName: HuanhuaLayout['name'],
    private readonly closet: Closet,
  ) {
    super(place, layoutName, {
      looks: closet.looks,
      captions: { activate: '激活', rise: '升星', full: '已满星' },
      rows: { count: 7, nameWidth: 114, valueWidth: 70 },
      isLarge: true,
      waitsForPrice: true,
    })
    this.titleBtn.setPosition(216, 613)
    this.titleBtn.setScale9Enabled(true)
    this.titleBtn.setContentSize(240, 44)
    onPress(this.titleBtn, () => this.showCloset(true))
    this.showCloset(false)
  }

  /** The figure that is shown while the closet is open. `undefined` keeps the present one. */
  protected abstract get wornFigure(): number | undefined

  showCloset(isOpen: boolean) {
    this.titleBtn.setFrame(`btnNew/ui_btn${isOpen ? 60 : 61}.png`)
    this.titleBtn.setCaption(this.closet.name, undefined, isOpen ? COLORTYPE.textBrown : COLORTYPE.white)
    if (!isOpen) {
      this.closetView?.dispose()
      this.closetView = undefined
    } else if (!this.closetView) {
      this.select(undefined)
      this.closetView = this.addChild(new ClosetView(this.closet))
      if (this.wornFigure) this.showFigure(this.wornFigure)
    }
  }
  /** While the closet is open, no look is selected, even when new ones arrive. */
  protected override firstOf(listed: readonly FashionTemplateInfo[]) {
    return this.closetView ? undefined : super.firstOf(listed)
  }
  protected override select(look: FashionTemplateInfo | undefined) {
    if (look) this.showCloset(false)
    super.select(look)
  }

  protected override showWorn(isWorn: boolean) {
    const button = this.getChildByName('huanhuaBtn')
    button.setCaption(isWorn ? '已穿戴' : '穿戴')
    setNxBtnEnabled(button, !isWorn)
  }
  protected override showDots() {
    super.showDots()
    const { fashionInfo } = gameData
    const { looks, popType } = this.closet
    const { type } = looks.kind
    const isWaiting = waitingCount(popType) > 0
    const canGrow = fashionInfo.closetCanResolve(type) || fashionInfo.closetCanUpgrade(type)
    this.titleBtn.setRedDot(isWaiting && canGrow)
  }
}
