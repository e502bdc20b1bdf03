import { app } from '../../core/app'
import { NxNode } from '../display/NxNode'
import type { chatVoiceView } from './ChatVoiceView.layout'

const FRAMES = 10
const grounds = [1, 2].map((ground) => `chat/chatVoiceImg${ground}.png`)
const volumes = [0, 1, 2, 3, 4, 5, 6].map((volume) => `chat/chatVolume${volume}.png`)

/**
 * Shows that the player is being recorded, or that releasing the button would drop the recording. Its waves do not
 * follow the microphone.
 */
export class ChatVoiceView extends NxNode<typeof chatVoiceView> {
  private frames = 0
  private volume = 0

  constructor() {
    super('chatVoiceView.ExportJson')
    // Load all pictures now, so that none is missing when its turn comes.
    for (const name of [...grounds, ...volumes]) {
      const path = app.resourcePaths.getOutpicSource(name)
      app.loadManager.loadImage(path, undefined, this)
      this.atEnd(() => app.loadManager.releaseQuote(path, this))
    }
  }

  startVoice() {
    this.showLeftImg(false)
    this.updateVolumeImg(0)
    this.everyFrame(this.onTick)
  }
  endVoice() {
    app.ticker.removeFrameCallback(this.onTick, this)
  }

  /** If `isLeaving` is true, shows that the recording will be dropped. */
  showLeftImg(isLeaving: boolean) {
    this.getChildByName('volumeImg').setVisible(!isLeaving)
    this.getChildByName('viewBg').loadOutPic(grounds[Number(isLeaving)] ?? '')
  }

  private onTick(_seconds: number, frames: number) {
    this.frames += frames
    if (this.frames < FRAMES) return
    this.frames = 0
    this.updateVolumeImg((this.volume + 1) % volumes.length)
  }
  private updateVolumeImg(volume: number) {
    this.volume = volume
    this.getChildByName('volumeImg').loadOutPic(volumes[volume] ?? '')
  }
}
