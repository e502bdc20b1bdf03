export {}

declare module '../types/EventType' {
  interface EventData {
    /** Type of the system. −1 for the partner. */
    ugpSys_Info_update: number
    ugpSys_Info_update_Neidan: undefined
    /** The new stage. */
    ugpSys_Info_horseUpgrade: number
  }
}
