export { tabs } from './tabs';
