import { app, gameData } from '../../core/app'
import { print } from '../../core/log'
import type { TriggerInfo } from '../../data/triggers/TriggerInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import type { Size } from '../../platform/engine/EngineNode'
import { TextPicture } from '../../platform/engine/TextPicture'
import type { Words } from '../../platform/engine/textMetrics'
import { DEFAULT_FONT_SIZE } from '../display/NxLabel'
import { NxNode } from '../display/NxNode'
import { widenTouch } from '../display/onPress'
import { ChatFaceView } from './ChatFaceView'
import { flow, type Spot } from './flow'
import { legibleColor } from './legibleColor'
import { isPictureLink, linkLook } from './linkLook'
import { type Markup, parseMarkup } from './markup'

const FACE_SIZE = 28
/** Further faces in a text are left out, because each one is animated. */
const MAX_FACES = 100

interface Writing extends Words {
  color: number
  underlined?: boolean
  /** Runs when the words are tapped. */
  trigger?: TriggerInfo
}
interface Image extends Size {
  node: NxNode
}

/**
 * A paragraph with colors, links, pictures and faces, which wraps at a fixed width. Its first line is at the origin.
 * All words are in one picture. Colors are changed where needed, so that they are as readable as the text color.
 */
export class RichLabel extends NxNode {
  private readonly writing = new TextPicture()
  /** Contains the pictures, the faces and the touch areas of links. */
  private readonly body = this.addChild(new NxNode(undefined, this.writing))
  private text = ''
  private shownText = ''
  private hasMarkup = true
  private isCenter = false
  private sizedToText = false
  /** Distance of each line from the upper edge. */
  lineTops: readonly number[] = []
  /** How far the first line extends above the origin. */
  private top = 0

  constructor(
    /** 0 = everything on one line. */
    private readonly wrapWidth: number,
    text = '',
    private textColor: number = COLORTYPE.system,
    private readonly fontSize = DEFAULT_FONT_SIZE,
    private readonly canClick = true,
  ) {
    super()
    this.setCascadeOpacityEnabled(true)
    this.body.setCascadeOpacityEnabled(true)
    if (text) this.setString(text)
  }

  /** Replaces the text. Ignores "". If `isCenter` is true, centres the lines within the width. */
  setString(text: string, hasMarkup = true, isCenter = false) {
    if (!text) return print('RichLabel: empty text')
    if (text === this.text && hasMarkup === this.hasMarkup && isCenter === this.isCenter) return
    this.text = text
    this.hasMarkup = hasMarkup
    this.isCenter = isCenter
    this.write()
  }
  /** Returns the text without markup. */
  getString() {
    return this.shownText
  }
  /**
   * Sets the color of words without a color of their own. All other colors are made readable on the background that
   * suits this one.
   */
  setTextColor(color: number) {
    if (color === this.textColor) return
    this.textColor = color
    if (this.text) this.write()
  }

  /** Returns 0 until there is a text. */
  getTextWidth() {
    return this.body.width
  }
  getHeight() {
    return this.body.height
  }

  /** Moves the text so that its middle is where its start was. */
  setToCenter() {
    this.setPosition(this.x - this.body.width / 2, this.y + this.body.height / 2 - this.top)
  }
  /** Makes the node as large as its text from now on, so that the anchor refers to the text. */
  setNodeContentSize() {
    this.sizedToText = true
    this.place()
  }

  private write() {
    for (const part of [...this.body.children]) part.dispose()
    const marks: Markup[] = this.hasMarkup ? parseMarkup(this.text) : [{ text: this.text }]
    const isPlain = marks.every((mark) => 'text' in mark && mark.color === undefined)
    this.top = isPlain ? this.fontSize + 5 : (25 * this.fontSize) / 20
    let faces = 0
    const shown = marks.filter((mark) => !('face' in mark) || ++faces <= MAX_FACES)
    const pieces = shown.flatMap((mark) => this.read(mark))
    const { spots, tops, width, height } = flow(pieces, this.wrapWidth, this.isCenter)
    const runs = spots.flatMap(({ piece, text, x, y }) => ('node' in piece || !text ? [] : [{ ...piece, text, x, y }]))
    this.shownText = pieces.map((piece) => ('text' in piece ? piece.text : '')).join('')
    this.writing.write(runs, width, height)
    this.body.setContentSize(width, height)
    this.lineTops = tops
    for (const spot of spots) this.fill(spot)
    this.place()
  }

  private read(mark: Markup): Writing | Image | [] {
    const { fontSize: size, textColor } = this
    if ('text' in mark) return { text: mark.text, size, color: legibleColor(mark.color ?? textColor, textColor) }
    if ('face' in mark) {
      const frames = gameData.chatFaceInfo.faceFrameLists[mark.face]
      if (!frames) return []
      const node = new ChatFaceView()
      node.playFaceFrames(frames)
      return { node, width: FACE_SIZE, height: FACE_SIZE }
    }
    const { trigger } = mark
    if (!isPictureLink(trigger)) {
      const look = linkLook(trigger)
      return { size, ...look, color: legibleColor(look.color, textColor), trigger }
    }
    const node = app.uiFactory.newNxSprite()
    const scale = size / DEFAULT_FONT_SIZE
    node.setFrame(trigger.text)
    node.setAnchorPoint(0, 0)
    node.setScale(scale)
    return { node, width: node.width * scale, height: node.height * scale }
  }

  /** Adds pictures and the touch areas of links. */
  private fill({ piece, x, y, width, height }: Spot<Writing | Image>) {
    let node: NxNode | undefined
    if ('node' in piece) node = piece.node
    else if (piece.trigger && this.canClick && width) {
      node = linkArea(piece.trigger, { width, height })
      // In longer texts, the next line may have a link, too.
      if (this.lineTops.length === 1) widenTouch(node)
    }
    if (!node) return
    node.setPosition(x, this.body.height - y - height)
    this.body.addChild(node)
  }

  private place() {
    const { width, height } = this.body
    if (this.sizedToText) this.setContentSize(width, height)
    this.body.setPosition(0, this.sizedToText ? 0 : this.top - height)
  }
}

function linkArea(trigger: TriggerInfo, { width, height }: Size) {
  const area = new NxNode()
  area.setContentSize(width, height)
  const run = (_node: NxNode, _phase: unknown, x: number, y: number) => {
    trigger.pos = { x, y }
    app.triggerDispatcher.doTriggers([trigger])
  }
  area.addListener(area, run, { moveLimit: true })
  return area
}
