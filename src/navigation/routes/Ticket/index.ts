export { detail } from './detail';
export { password } from './password';
export { tabs } from './tabs';
