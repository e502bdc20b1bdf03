import { app } from '../../core/app'
import { byte, int, short, text } from '../../core/kinds'
import { record } from '../../core/record'
import { platform } from '../../platform/Platform'
import { triggerList } from '../triggers/TriggerInfo'
import { somePoint } from './placeKinds'

/** The NPC is not there until a guide step shows it. */
const HIDDEN = 1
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
  /** Where the own role stands to talk. */
  targetPos: somePoint,
  /** 0 for one without a body. */
  figureId: int,
  unused2: int,
  /** "0" for none. */
  headPic: text,
  /** Odd faces down right, even down left. */
  face: byte,
  unused3: short,
  /** 0 for always there, 1 for hidden, or the task that has to be finished first. */
  hideCode: int,
}) {
  /** Some are nothing but a name. The last digit of the flags tells what kind it is. */
  get hasFigure() {
    return kindsWithFigure.includes(this.flags % 10)
  }
  get isDefaultHide() {
    return this.hideCode === HIDDEN
  }
  /** 0 when it does not depend on one. */
  get taskId() {
    return this.hideCode > HIDDEN ? this.hideCode : 0
  }

  /** Who talks shows it. */
  getFacePicture() {
    return this.headPic === '0' ? undefined : `npcHeadIcon/${this.headPic}.png`
  }
  /** The key itself when it has no lines. */
  getRandomChat() {
    const lines = (app.descriptionTable.getDescription(this.chatKey) || this.chatKey).split('|')
    return lines[Math.floor(platform.random() * lines.length)] ?? ''
  }
}
