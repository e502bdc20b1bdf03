import type { IconBaseItemInfo } from './IconBaseItemInfo'

declare module '../types/EventType' {
  interface EventData {
    sceneIconInfo_Single_Update: IconBaseItemInfo
    sceneIcon_Single_Update: EventData['sceneIconInfo_Single_Update']
    sceneIconInfo_All_Update: undefined
    sceneIcon_All_Update: EventData['sceneIconInfo_All_Update']
  }
}
