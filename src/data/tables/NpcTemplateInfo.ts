import { app } from '../../core/app'
import { byte, int, short, text } from '../../core/kinds'
import { record } from '../../core/record'
import { platform } from '../../platform/Platform'
import { triggerList } from '../triggers/TriggerInfo'
import { somePoint } from './placeKinds'

/** Hidden until a step of the guide shows the NPC. */
export const HIDDEN = 1
const kindsWithFigure: readonly number[] = [0, 1, 3]

export class NpcTemplateInfo extends record({
  templateId: int,
  name: text,
  unused: text,
  /** The key of its lines in the description table. */
  chatKey: text,
  mapId: short,
  x: short,
  y: short,
  flags: int,
  triggers: triggerList,
  /** Where the own role stands while it talks to the NPC. */
  targetPos: somePoint,
  /** 0 = without a body. */
  figureId: int,
  unused2: int,
  /** "0" = none. */
  headPic: text,
  /** Odd = down right, even = down left. */
  face: byte,
  unused3: short,
  /** 0 = always shown, 1 = hidden, otherwise the id of the task that must be finished first. */
  hideCode: int,
}) {
  /** Whether the NPC has a figure. Some are only a name. The last digit of the flags is the kind of NPC. */
  get hasFigure() {
    return kindsWithFigure.includes(this.flags % 10)
  }
  get isDefaultHide() {
    return this.hideCode === HIDDEN
  }
  /** 0 if it does not depend on a task. */
  get taskId() {
    return this.hideCode > HIDDEN ? this.hideCode : 0
  }

  /** Returns the portrait for conversations, if the NPC has one. */
  getFacePicture() {
    return this.headPic === '0' ? undefined : `npcHeadIcon/${this.headPic}.png`
  }
  /** Returns a random line, or the key itself if there are no lines. */
  getRandomChat() {
    const lines = (app.descriptionTable.getDescription(this.chatKey) || this.chatKey).split('|')
    return lines[Math.floor(platform.random() * lines.length)] ?? ''
  }
}
