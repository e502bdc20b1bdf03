import { app, gameData } from '../../core/app'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { MODEVALUETYPE } from '../../data/types/ModeValueType'
import { inside } from '../../platform/engine/TouchDispatcher'
import { NxNode } from '../display/NxNode'
import { onPress } from '../display/onPress'
import { ChatFaceView } from '../text/ChatFaceView'
import { BaseTip } from './BaseTip'

const SIZE = 315
const FACE_SIZE = 56
const FACE_SCALE = 1.5
const COLUMNS = 5
const STEP = 60
const LEFT = 15
/** The lower edge of the first row. */
const FIRST_ROW = 250

/** Shows all chat faces. `onPick` receives the code of each face that is tapped. */
export class FacePickerPanel extends BaseTip {
  /** No board below the panel, so a tap beside it closes it and also reaches the button there. */
  override maskOpacity: number = MODEVALUETYPE.none

  constructor(onPick: (code: string) => void) {
    super()
    this.setContentSize(SIZE, SIZE)
    const background = this.addChild(app.uiFactory.newBoard('boardNew/ui_board10.png', SIZE, SIZE))
    background.setAnchorPoint(0, 0)
    this.removeBgClick(background)
    this.addChild(new NxNode()).touch = {
      everywhere: true,
      swallow: false,
      began: (x, y) => {
        const own = this.toLocal(x, y)
        return !inside(own.x, own.y, SIZE, SIZE)
      },
      ended: () => app.tipManager.hide(),
    }
    for (const [i, frames] of gameData.chatFaceInfo.faceFrameLists.entries()) {
      const face = this.addChild(new ChatFaceView(FACE_SCALE))
      face.setContentSize(FACE_SIZE, FACE_SIZE)
      face.setPosition(LEFT + (i % COLUMNS) * STEP, FIRST_ROW - Math.floor(i / COLUMNS) * STEP)
      face.playFaceFrames(frames)
      onPress(face, () => onPick(COMMONSTATICTYPE.faceCodeList[i] ?? ''))
    }
  }
}
