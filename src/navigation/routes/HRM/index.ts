export { checkIn } from './checkIn';
export { password } from './password';
export { profile } from './profile';
export { tabs } from './tabs';
