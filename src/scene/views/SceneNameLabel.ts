import { app, gameData } from '../../core/app'
import { NxNode } from '../../ui/display/NxNode'
import type { SceneObjectInfo } from '../infos/SceneObjectInfo'
import { nameColor } from './nameColor'

const FONT_SIZE = 18
const OUTLINE_WIDTH = 1.5

/** The name above an object. Its origin is the middle of the lowest line. */
export class SceneNameLabel<T extends SceneObjectInfo = SceneObjectInfo> extends NxNode {
  protected readonly nameText

  constructor(
    protected readonly info: T,
    fontSize = FONT_SIZE,
  ) {
    super()
    this.setCascadeOpacityEnabled(true)
    this.nameText = this.addText(fontSize)
    const { eventTypes } = gameData
    this.listen(info, eventTypes.playerInfo_pkValueUpdate, this.refreshSoon)
    this.listen(info, eventTypes.playerInfo_collectNameUpdate, this.refreshSoon)
    this.refreshSoon()
  }
  /** Has an outline, to be legible on any ground. */
  protected addText(fontSize: number) {
    const text = this.addChild(app.uiFactory.newNxLabel(fontSize))
    text.enableOutline(undefined, OUTLINE_WIDTH)
    text.setShared(true)
    return text
  }

  /** Refreshes once in the next frame, however much has changed. */
  protected refreshSoon() {
    this.everyFrame(this.refreshNow)
  }
  private refreshNow() {
    app.ticker.removeFrameCallback(this.refreshNow, this)
    this.refresh()
    this.arrange()
  }
  /** Shows the current data. */
  protected refresh() {
    this.nameText.setString(this.info.getName())
    this.nameText.setColor(nameColor(this.info.getNameColor()))
  }
  /** Stacks the parts. */
  protected arrange() {}

  /** Hides only the name, not the other parts. */
  showName(isShown: boolean) {
    this.nameText.setVisible(isShown)
  }
}
