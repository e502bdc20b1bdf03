/** Titles and captions of two characters keep one blank between them, however they were written: 确 定. */
export const spaced = (text: string) => text.replace(/^(\p{Script=Han}) *(\p{Script=Han})$/u, '$1 $2')
