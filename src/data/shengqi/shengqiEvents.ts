export {}

declare module '../types/EventType' {
  interface EventData {
    pet_itemInit: undefined
  }
}
