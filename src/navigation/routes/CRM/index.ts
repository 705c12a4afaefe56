export { activities } from './activities';
export { companies } from './companies';
export { leads } from './leads';
export { lists } from './lists';
