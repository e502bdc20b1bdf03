/** The time of a pet is over, or soon will be. */
export const PetAlert = { expired: 1, expiring: 2 } as const
