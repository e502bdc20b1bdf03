/** Scheduled activities with their own icon. */
export const TIMINGACTIVITYTPYE = {
  QUESTION: 13,
  HUSONG: 14,
  WAR_JIANGE: 15,
  CLUB_QUESTION: 16,
  WAR_SPORT: 17,
  CLUB_LEAGUE: 18,
  HUSONG2: 19,
  CLUB_ZHENGBA: 20,
  LIST: [13, 15, 16, 17, 18, 14, 19, 20] as readonly number[],
} as const
