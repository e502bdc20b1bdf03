/** How far an award of an investment is; `forSale` before anybody has invested. */
export type AwardState = 'forSale' | 'locked' | 'claimable' | 'claimed'
