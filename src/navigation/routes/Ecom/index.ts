export { shop } from './shop';
export { tabs } from './tabs';
