import { specimen } from '../../gallery/gallery'
import { ChatVoiceView } from './ChatVoiceView'

const recording = (name: string, isLeaving: boolean) =>
  specimen('ChatVoiceView', name, () => {
    const view = new ChatVoiceView()
    view.startVoice()
    view.showLeftImg(isLeaving)
    return view
  })

recording('holding', false)
recording('leaving', true)
