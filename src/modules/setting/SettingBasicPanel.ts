import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { GAMESETTINGTYPE } from '../../data/types/GameSettingType'
import { NxNode } from '../../ui/display/NxNode'
import { onPress } from '../../ui/display/onPress'
import { DragNumTools } from '../../ui/inputs/DragNumTools'
import type { settingBasicPanel } from './SettingBasicPanel.layout'

const { SHOWOTHERPLAYER, SHOWTITLE, SHOWEFFECT, SKILLSHAKE, SHOWMONSTER } = GAMESETTINGTYPE
const { PLAYMUSIC, MUSIC_VALUE, SOUND_VALUE } = GAMESETTINGTYPE

/** Ticking these boxes hides something. */
const hidingBoxes = [
  ['checkBox_1', SHOWOTHERPLAYER],
  ['checkBox_2', SHOWTITLE],
  ['checkBox_3', SHOWEFFECT],
  ['checkBox_4', SKILLSHAKE],
  ['checkBox_5', SHOWMONSTER],
] as const

/** The settings for display and sound, and the button to log out. */
export class SettingBasicPanel extends NxNode<typeof settingBasicPanel> {
  private readonly silence = this.getChildByName('checkBox_6')
  private readonly music = this.newVolume('musicPos', MUSIC_VALUE)
  private readonly sound = this.newVolume('soundPos', SOUND_VALUE)

  constructor(window: NxNode) {
    super('settingBasicPanel.ExportJson')
    const { settingInfo } = gameData
    for (const [name, key] of hidingBoxes) {
      const box = this.getChildByName(name)
      box.setSelectState(!settingInfo.getSetByType(key))
      box.setHandler(this, () => settingInfo.setSetByType(key, !box.getSelectState()))
    }
    this.silence.setHandler(this, () => {
      const isHeard = !this.silence.getSelectState()
      if (isHeard) settingInfo.makeAudible()
      this.changeSound(isHeard)
    })
    this.showSound()
    onPress(this.getChildByName('okBtn'), () => window.dispose())
    onPress(this.getChildByName('changeAccountBtn'), () => app.sdk.logout())
  }

  private newVolume(place: 'musicPos' | 'soundPos', key: typeof MUSIC_VALUE | typeof SOUND_VALUE) {
    const volume = new DragNumTools({ showButtons: false, width: 456 })
    volume.setData({ total: 100, lowest: 0 })
    volume.bindCallback((value) => {
      gameData.settingInfo.setSetByType(key, value)
      this.changeSound(this.music.getNum() + this.sound.getNum() > 0)
    })
    return this.getChildByName(place).addChild(volume)
  }

  private changeSound(isHeard: boolean) {
    gameData.settingInfo.setSetByType(PLAYMUSIC, isHeard)
    this.showSound()
    say('系统设置成功')
  }
  /** When muted, both sliders show 0. The volumes themselves are kept. */
  private showSound() {
    const { settingInfo } = gameData
    const isHeard = settingInfo.getSetByType(PLAYMUSIC)
    this.silence.setSelectState(!isHeard)
    this.music.setPercent(isHeard ? settingInfo.getSetByType(MUSIC_VALUE) : 0)
    this.sound.setPercent(isHeard ? settingInfo.getSetByType(SOUND_VALUE) : 0)
  }
}
