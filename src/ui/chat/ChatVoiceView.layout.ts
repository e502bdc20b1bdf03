import { layout, sprite } from '../layout/layout'

export const chatVoiceView = layout('chatVoiceView.ExportJson', [220, 200], {
  viewBg: sprite(110, 100, {}),
  volumeImg: sprite(160, 120, {}),
})
