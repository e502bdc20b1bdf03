/** Adds filters to every renderer that is made afterwards. */
declare module 'pixi.js/filters'
