export { addedStops } from './addedStops';
export { costs } from './costs';
export { handover } from './handover';
export { home } from './home';
export { running } from './running';
export { tabs } from './tabs';
export { trips } from './trips';
