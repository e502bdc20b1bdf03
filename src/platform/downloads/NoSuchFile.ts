/** There is nothing at the address, and asking again would not help. */
export class NoSuchFile extends Error {}
