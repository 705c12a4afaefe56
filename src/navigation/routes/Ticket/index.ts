export { password } from './password';
export { tabs } from './tabs';
