import { app, gameData } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { MODEVALUETYPE } from '../../data/types/ModeValueType'
import { NxNode } from '../../ui/display/NxNode'
import { BasePanel } from '../../ui/panels/BasePanel'

/** Points per frame that it slides. */
const SLIDE_SPEED = 30
const WIDTH = 600
/** Seconds that each line is shown. */
const READING_TIME = 3
const FACES_LEFT = '2'

/** A talk that plays by itself. Each line has its speaker, who can be on either side. */
export class DialoguePanel extends BasePanel {
  override maskOpacity: number = MODEVALUETYPE.none
  private readonly strip = this.addChild(new NxNode())
  private readonly speaker = this.strip.addChild(app.uiFactory.newNxSprite(), 1)
  private readonly text = this.strip.addChild(app.uiFactory.newNxLabel(20, false, [370, 90]), 1)
  /** Each line has the speaker's number, the words and the side. Missing parts keep their last value. */
  private readonly lines: readonly string[][]
  private line = -1
  private steps = 0

  constructor(textKey: string) {
    super()
    const source = app.descriptionTable.getDescription(textKey)
    this.lines = source ? source.split('|').map((line) => line.split(',')) : []
    const ground = this.strip.addChild(app.uiFactory.newNxSprite())
    ground.loadOutPic('dialog/dialogueBg.png')
    this.speaker.setPosition(-203, 16)
    this.text.setPosition(-100, -7)
    this.text.setColor(COLORTYPE.white)
    this.text.setAlignment('left', 'center')
    this.text.setAnchorPoint(0, 0.5)
  }

  override prepare() {
    this.play(0)
    if (!this.released) this.everyFrame(this.onFrame)
  }
  private onFrame(_seconds: number, steps: number) {
    if (this.isSeen) this.play(steps)
  }

  private play(steps: number) {
    this.steps += steps
    this.strip.setPositionX(Math.min(0, SLIDE_SPEED * (this.steps + 1) - (gameData.screenWidth + WIDTH) / 2))
    const line = Math.floor(this.steps / (READING_TIME * app.ticker.framesPerSecond))
    if (line === this.line) return
    this.line = line
    const words = this.lines[line]
    if (words) this.speak(words)
    else this.dispose()
  }

  private speak([speaker, words, side]: readonly string[]) {
    this.speaker.loadOutPic(`dialog/dialogueRoleBg${speaker}.png`)
    if (words !== undefined) this.text.setString(words)
    if (side !== undefined) this.turn(side === FACES_LEFT)
  }
  /** Mirrors the panel, but not the words. */
  private turn(isMirrored: boolean) {
    const scale = isMirrored ? -1 : 1
    this.setScale(scale, 1)
    this.text.setScale(scale, 1)
    this.text.setAnchorPoint(isMirrored ? 1 : 0, 0.5)
  }
}
