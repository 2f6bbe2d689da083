export * from './account';
export * from './general';
export * from './ordering';
export * from './products';
export * from './rewards';
export * from './targets';
