import { app, gameData } from '../../core/app'
import { playerText } from '../../data/chat/links'
import { COLORTYPE } from '../../data/types/ColorType'
import type { SceneMonsterInfo } from '../../scene/infos/SceneMonsterInfo'
import type { LoadingBar } from '../../ui/display/LoadingBar'
import { ImageNumberLabel } from '../../ui/number/ImageNumberLabel'
import { LevelBadge } from '../../ui/number/LevelBadge'
import { legibleColor } from '../../ui/text/legibleColor'
import { BaseHeadView } from './BaseHeadView'
import { MonsterDynamicHpBar } from './MonsterDynamicHpBar'

const NAME_WIDTH = 260
const OWNER_WIDTH = 190
/** Number of colors that the layers use in turn. */
const COLORS = 5
/** Percent. A fuller layer is shown as full. */
const FULL_SHARE = 98

const frameOf = (layer: number) => `barNew/ui_sceneMonsterHpBar${layer % COLORS}.png`
const paleFrameOf = (layer: number) => `barNew/ui_sceneMonsterHpBar${layer % COLORS}_1.png`

/** The bar of the selected boss. Its hit points are divided into layers. The bar shows the topmost one and the next. */
export class MonsterHeadView extends BaseHeadView<SceneMonsterInfo> {
  private readonly levelBadge = new LevelBadge(this, 5, { isMonster: true })
  private readonly nameLabel = this.addChild(app.uiFactory.newNxLabel(18, true), 5)
  private readonly nextBar = this.placeBar(app.uiFactory.newLoadingBar(frameOf(0)), 3)
  private readonly hpBar = this.placeBar(app.uiFactory.newLoadingBar(frameOf(0)), 4)
  private readonly dynamicHpBar = this.placeBar(new MonsterDynamicHpBar(this.hpBar, paleFrameOf), 3)
  private readonly countLabel = this.addChild(new ImageNumberLabel(), 5)
  private readonly ownerLabel = this.addChild(app.uiFactory.newRichLabel(0, '', COLORTYPE.white, 16), 6)
  private readonly angerIcon = this.addChild(app.uiFactory.newNxSprite(), 5)
  private readonly angerNumber = this.addChild(new ImageNumberLabel(), 5)
  /** `undefined` until the hit points are shown. */
  private layersLeft: number | undefined

  constructor() {
    super()
    const background = this.addChild(app.uiFactory.newNxSprite())
    background.setFrame('sceneIconNew/ui_hpBar.png')
    background.setPosition(219, 45)
    this.portrait.setPosition(53, 54)
    this.levelBadge.move(119, 63)
    this.levelBadge.show()
    this.nameLabel.setAnchorPoint(0, 0.5)
    this.nameLabel.setPosition(159, 61)
    this.nameLabel.setColor(legibleColor(COLORTYPE.lightRed, COLORTYPE.white))
    this.countLabel.setType(0, undefined, 0.9)
    this.countLabel.setPosition(403, 39)
    this.angerIcon.setFrame('sceneIconNew/ui_monsterFire.png')
    this.angerIcon.setPosition(73, 13)
    this.angerNumber.setType(200)
    this.angerNumber.setPosition(103, 10)
    this.listen(gameData.bossInfo, gameData.eventTypes.worldBoss_owner, this.bossOwnerHandle)
  }
  private placeBar<B extends LoadingBar>(bar: B, depth: number) {
    bar.setScale9Enabled(true)
    bar.setContentSize(326, 18)
    bar.setPosition(266, 38.5)
    return this.addChild(bar, depth)
  }

  protected override unbind(target: SceneMonsterInfo | undefined) {
    super.unbind(target)
    this.dynamicHpBar.stopDynamicHp()
    this.layersLeft = undefined
  }

  override updateView() {
    super.updateView()
    const template = this.getViewData()?.template
    if (!template) return
    const { name, level, headIcon, addAngerValue } = template
    if (headIcon) this.portrait.loadPicture(app.resourcePaths.getMonsterHeadPath(headIcon))
    else this.portrait.loadOutPic('monsterHeadView/BossHeadIcon.png')
    this.levelBadge.setLevel(level)
    this.nameLabel.setString(name)
    this.nameLabel.fitWidth(NAME_WIDTH)
    const bringsAnger = addAngerValue > 0
    this.angerIcon.setVisible(bringsAnger)
    this.angerNumber.setVisible(bringsAnger)
    this.angerNumber.setNumber(addAngerValue)
    this.ownerLabel.setPosition(bringsAnger ? 129 : 100, 1)
    this.bossOwnerHandle()
  }

  /** Shows who may take the boss's drops. */
  private bossOwnerHandle() {
    const bossId = this.getViewData()?.templateId ?? 0
    const owner = gameData.templates.bossTemplateList.getTemplate(bossId) && gameData.bossInfo.getOwnerData(bossId)
    this.ownerLabel.setVisible(owner !== undefined)
    if (!owner) return
    const color = `[${COLORTYPE.yellowStr}]`
    this.ownerLabel.setString(app.languagePack.getText('boss.text11', color, playerText(owner.leaderName), '[-]'))
    this.ownerLabel.setScale(Math.min(1, OWNER_WIDTH / this.ownerLabel.getTextWidth()))
  }

  protected updateHp() {
    const target = this.getViewData()
    if (!target?.getMaxHp()) return
    const { hpBar, dynamicHpBar, layersLeft } = this
    const count = Math.max(1, target.template?.hpBarCount ?? 1)
    const layers = (target.getHp() * count) / target.getMaxHp()
    const left = Math.ceil(layers)
    const lost = count - left
    const share = left && (layers - left + 1) * 100
    const fill = share < FULL_SHARE ? share : 100
    const before = hpBar.getPercent()

    this.layersLeft = left
    this.countLabel.setNumber(`X${left}`)
    this.nextBar.setFrame(frameOf(lost + 1))
    this.nextBar.setPercent(left > 1 ? 100 : 0)
    hpBar.setFrame(frameOf(lost))
    hpBar.setPercent(fill)
    if (layersLeft !== undefined && fill < 100) dynamicHpBar.startDynamicHp(before, fill, layersLeft - left, lost)
    else {
      dynamicHpBar.stopDynamicHp()
      dynamicHpBar.setPercent(0)
    }
  }
}
