export * from './places';
export * from './staff';
export * from './vehicles';
