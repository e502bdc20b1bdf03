/** Puts exactly one space between the characters of a title or caption with two characters: 确 定 */
export const spaced = (text: string) => text.replace(/^(\p{Script=Han}) *(\p{Script=Han})$/u, '$1 $2')
