export {}

declare module '../../data/types/EventType' {
  interface EventData {
    UI_scrollView_scroll: undefined
    UI_categoryList_select: undefined
  }
}
