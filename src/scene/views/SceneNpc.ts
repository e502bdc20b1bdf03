import { app, gameData } from '../../core/app'
import { format } from '../../core/formatText'
import { DIRECTTYPE } from '../../data/types/DirectType'
import { FigureView } from '../figures/FigureView'
import { type SceneNpcInfo, TaskMark } from '../infos/SceneNpcInfo'
import { NpcChatBubble } from './NpcChatBubble'
import { FIRST_DEPTH, SceneFigureView } from './SceneFigureView'
import { DEFAULT_NAME_HEIGHT } from './SceneObjectView'

const NAME_GAP = 12
/** Points above the name. */
const ICON_GAP = 50
const BUBBLE_HEIGHT = 185
/** Above the icons. */
const BUBBLE_DEPTH = 100

const taskIcons: Record<number, string> = {
  [TaskMark.canSubmit]: 'iconNew/ui_npcTaskIcon3.png',
  [TaskMark.canAccept]: 'iconNew/ui_npcTaskIcon2.png',
  [TaskMark.doing]: 'iconNew/ui_npcTaskIcon1.png',
}

/** The view of an NPC. Its pictures are loaded when it first comes into view. */
export class SceneNpc extends SceneFigureView<SceneNpcInfo> {
  private readonly taskIcon = app.uiFactory.newNxSprite()
  private chatBubble: NpcChatBubble | undefined
  /** Kept loaded for the next talk. */
  private facePath: string | undefined

  override initView(info: SceneNpcInfo) {
    super.initView(info)
    const { x, y } = info.scenePos
    this.taskIcon.setPosition(x, this.getNameLabelHeight() + ICON_GAP - y)
    this.updateTaskIcon()
  }
  protected override initContentSize() {
    const { figureTemplate } = this.info
    if (!figureTemplate) return
    this.contentSize = { width: figureTemplate.getHeadOffsetX(), height: figureTemplate.getHeadOffsetY() }
  }
  protected override addListeners() {
    super.addListeners()
    this.ties.listen(this.info, gameData.eventTypes.sceneInfo_npcStateUpdate, this.updateTaskIcon)
  }

  protected override showFigure() {
    if (!this.figure) this.makeFigure()
    super.showFigure()
  }
  private makeFigure() {
    const { figureStyle, template } = this.info
    if (!figureStyle) return
    const isLeft = template.face % 2 === 0
    if (template.face > 0) figureStyle.setFaceDirection(isLeft ? DIRECTTYPE.bottomLeft : DIRECTTYPE.bottomRight)
    this.figure = new FigureView(figureStyle, app.layerManager.figureLayer, { invertY: true, depth: FIRST_DEPTH })
    this.updateFigurePosition()
    this.figure.playAction(gameData.templates.actionTemplateList.monsterStand)
    const face = template.getFacePicture()
    if (!face) return
    this.facePath = app.resourcePaths.getOutpicSource(face)
    app.loadManager.loadImage(this.facePath, undefined, this)
  }
  protected override getNameLabelHeight() {
    const { figureTemplate } = this.info
    return figureTemplate ? figureTemplate.getHeadOffsetY() + NAME_GAP : DEFAULT_NAME_HEIGHT
  }

  /** The icon is visible from far away, too. */
  private updateTaskIcon() {
    const frame = taskIcons[this.info.taskMark]
    if (!frame) return this.taskIcon.removeFromParent()
    this.taskIcon.setFrame(frame)
    if (!this.taskIcon.getParent()) app.layerManager.npcIconLayer.addChild(this.taskIcon)
  }
  showChat() {
    const line = format(this.info.template.getRandomChat(), [gameData.selfPlayerInfo.roleName])
    if (!line) return
    const { x, y } = this.info.scenePos
    this.chatBubble ??= app.layerManager.npcIconLayer.addChild(new NpcChatBubble(), BUBBLE_DEPTH)
    this.chatBubble.setPosition(x, BUBBLE_HEIGHT - y)
    this.chatBubble.show(line)
  }

  override onClicked() {
    this.info.sceneModule.npcController.onNpcClicked(this)
  }
  protected override hasSelectMark() {
    return true
  }
  protected override getSelectMarkFrame() {
    return 'ui_blueBottom.png'
  }

  override dispose() {
    this.taskIcon.dispose()
    this.chatBubble?.dispose()
    app.loadManager.releaseQuote(this.facePath, this)
    super.dispose()
  }
}
