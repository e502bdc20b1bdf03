// What a message of the lucky draw asks for
export const STATE = 0
export const DRAW = 1
export const CLAIM = 2
