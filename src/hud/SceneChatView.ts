import type { ChatRecord } from '../data/chat/ChatRecord'
import { BasePanel } from '../ui/panels/BasePanel'
import type { ScenePanelController } from './ScenePanelController'

/** The last lines of the chat, over the map. */
export class SceneChatView extends BasePanel {
  constructor(readonly controller: ScenePanelController) {
    super()
  }

  addChatItem(_record: ChatRecord) {}
  clearChatItems() {}
}
