import { app, gameData } from '../../core/app'
import type { TriggerInfo } from '../../data/triggers/TriggerInfo'
import { CAREERSEXTYPE } from '../../data/types/CareerSexType'
import { COLORTYPE } from '../../data/types/ColorType'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { FIGURETYPE } from '../../data/types/FigureType'
import { GUIDECLICKTYPE } from '../../data/types/GuideClickType'
import { ICONTYPE } from '../../data/types/IconType'
import { SOUNDTYPE } from '../../data/types/SoundType'
import type { NxNode } from '../../ui/display/NxNode'
import { newPanelFigure } from '../../ui/effects/panelFigure'
import { SheetIcon } from '../../ui/grids/SheetIcon'
import { BasePanel } from '../../ui/panels/BasePanel'

/** Seconds. */
const SHOWN_TIME = 3
/** A role is placed with its feet at the lower edge of the light. */
const ROLE_Y = -110

/**
 * Presents a new function, skill or look on the dimmed screen. It then flies to the place where the player will find
 * it. The own role rests meanwhile, and then continues its fight or its way.
 */
export class GuideFunOpenPanel extends BasePanel {
  private readonly flight
  /** The map on which the own role was fighting. */
  private readonly fightMapId

  constructor({ params: [kind = 0, id = 0, style = 0, nextTriggerId = 0], text }: TriggerInfo) {
    super()
    const { sceneModule } = app
    const wasFighting = sceneModule?.sceneInfo.roleList.selfRole?.actionState.isAutoFighting() ?? false
    app.eventBus.announce(gameData.eventTypes.sceneInfo_afkSwitch, false)
    sceneModule?.walkController.pause()
    this.flight = [kind, id, style, nextTriggerId] as const
    this.fightMapId = wasFighting ? gameData.currentMapId : undefined
    if (kind === GUIDECLICKTYPE.FUN_ICON) this.presentFunction(style > 0 ? style : id)
    else if (kind === GUIDECLICKTYPE.SKILL_ICON) this.presentSkill(id)
    else if (kind === GUIDECLICKTYPE.FIGURE_ICON) this.presentLook(style, text)
    this.newSeenCounter((left) => left || this.fly()).start(SHOWN_TIME)
  }

  override onMaskTouched() {
    this.fly()
  }
  private fly() {
    // The fight continues on the next floor of a dungeon, which has the same map, but not outside.
    const resumesFight = this.fightMapId === gameData.currentMapId
    app.eventBus.announce(gameData.eventTypes.guide_icon_move, [...this.flight, resumesFight])
    this.dispose()
  }

  private presentFunction(type: number) {
    const icon = gameData.templates.iconTemplateList.getTempItemInfo(type)
    if (!icon) return
    this.shine(0)
    const sprite = this.put(app.uiFactory.newNxSprite(), 0, 0, 4)
    sprite.setFrame(icon.icon)
    if (type === ICONTYPE.vipBtn) {
      const trial = sprite.addChild(app.uiFactory.newNxSprite())
      trial.setFrame('flagNew/tiyan.png')
      trial.setPosition(35, 38)
      return
    }
    this.putBoard(0, -80, 242, 51, 2)
    this.putPicture('guide/guideOpenWord.png', 0, -80, 3)
  }

  private presentSkill(place: number) {
    const { skillTemplateList } = gameData.templates
    const id = skillTemplateList.getSkillListByCareer(gameData.selfPlayerInfo.career)[place]
    const skill = id === undefined ? undefined : skillTemplateList.getSkill(id)
    if (!skill) return
    this.shine(-67, true)
    this.putBoard(140, -2.5, 337, 101, 0)
    this.putPicture('guide/guideSkillWord.png', 126, 48, 3)
    this.put(app.uiFactory.newNxSprite(), -66, -0.5, 4).setFrame('sceneIconNew/mainmenu_btnBg.png')
    const icon = this.put(app.displayPool.take(SheetIcon), -66, -0.5, 4)
    icon.showIcon(app.resourcePaths.getSceneSkillIconSheetPath(), skillTemplateList.getSkillIconPath(skill.templateId))
    this.write(skill.name, 30, 115, -2)
  }

  private presentLook(style: number, text: string) {
    this.putPicture('guide/guideFigureBg.png', -0.5, 17)
    this.putBoard(-24, -206, 505, 51)
    this.write(text, 22, 0, -207)
    const fashionId = CAREERSEXTYPE.getDefaulFashionId(gameData.selfPlayerInfo.career, style)
    const fashion = gameData.templates.fashionTemplateList.getFashionInfo(fashionId)
    if (!fashion) return
    this.putPicture('guide/guideFigureWordBg.png', 250, 119)
    const name = this.write([...fashion.name].join('\n'), 24, 249, 119)
    name.enableShadow()
    const sound = SOUNDTYPE.getStyleSoundId(style)
    if (sound > 0) app.soundManager.playSound(sound, { waits: true })
    const large = COMMONSTATICTYPE.hasBigShowFigure(style)
    const figure = newPanelFigure(fashion.figureId, this, { depth: 2, large })
    if (large) figure?.setPositionY(figure.getPosY() + ROLE_Y)
  }

  // Parts, placed by their centres

  private shine(x: number, isOnce = false) {
    app.effectFactory.attachEffect(FIGURETYPE.GUIDE_FUNCTION_OPEN, {
      container: this,
      position: { x, y: 0 },
      disposeOnEnd: isOnce,
      loadKind: COMMONSTATICTYPE.releasePanel,
    })
    this.putPicture('guide/guideFunBg.png', x, 0, 2)
  }
  private put<N extends NxNode>(node: N, x: number, y: number, depth = 0) {
    node.setPosition(x, y)
    return this.addChild(node, depth)
  }
  private putPicture(name: string, x: number, y: number, depth?: number) {
    this.put(app.uiFactory.newNxSprite(), x, y, depth).loadOutPic(name)
  }
  private putBoard(x: number, y: number, width: number, height: number, depth?: number) {
    this.put(app.uiFactory.newBoard('boardNew/ui_board211.png', width, height), x, y, depth)
  }
  private write(text: string, fontSize: number, x: number, y: number) {
    const label = this.put(app.uiFactory.newNxLabel(fontSize), x, y)
    label.setColor(COLORTYPE.grayBrown)
    label.setString(text)
    return label
  }
}
