export { detail } from './detail';
export { lists } from './lists';
export { password } from './password';
export { tabs } from './tabs';
export { tasks } from './tasks';
