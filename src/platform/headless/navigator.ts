// PixiJS asks for it while it loads; Node.js has one from version 21 on.
globalThis.navigator ??= { userAgent: 'node' } as Navigator
