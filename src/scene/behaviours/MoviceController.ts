import type { SceneMediator } from '../SceneMediator'

/** Plays the scenes of the first hours: what the guide's triggers ask for. */
export class MoviceController {
  constructor(readonly mediator: SceneMediator) {}

  /** Black, with a caption, for so many milliseconds. */
  showBlackPanel(_text: string, _milliseconds: number) {}
  hideBlackPanel() {}
  /** Nothing can be touched, for so many seconds; −1 until it is hidden. */
  showLockPanel(_seconds: number) {}
  hideLockPanel() {}

  dispose() {}
}
