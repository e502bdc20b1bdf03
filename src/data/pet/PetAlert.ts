/** Kinds of alerts: the time of a pet is over, or will be over soon. */
export const PetAlert = { expired: 1, expiring: 2 } as const
