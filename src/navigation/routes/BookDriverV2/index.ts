export { costs } from './costs';
export { handover } from './handover';
export { home } from './home';
export { tabs } from './tabs';
export { trips } from './trips';
