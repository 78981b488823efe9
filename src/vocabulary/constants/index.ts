export * from './battle';
export * from './items';
export * from './payments';
export * from './resources';
export * from './settings';
export * from './systems';
export * from './tasks';
export * from './ui';
