export { notices } from './notices';
export { tabs } from './tabs';
