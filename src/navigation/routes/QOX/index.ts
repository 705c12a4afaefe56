export { notices } from './notices';
export { pickup } from './pickup';
export { tabs } from './tabs';
