/** The file does not exist, so trying again would not help. */
export class NoSuchFile extends Error {}
