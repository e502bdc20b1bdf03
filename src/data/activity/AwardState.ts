/** State of an investment's award. `forSale` until the player invests. */
export type AwardState = 'forSale' | 'locked' | 'claimable' | 'claimed'
