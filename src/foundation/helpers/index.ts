export * from './calls';
export * from './numbers';
export * from './records';
export * from './text';
export * from './time';
