/** Importing this adds filters to all renderers that are created afterwards. */
declare module 'pixi.js/filters'
