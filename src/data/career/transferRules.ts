/** Price in ingots for reaching the next career level at once. Shared by the window and the practice server. */
export const TRANSFER_PRICE = 1000
