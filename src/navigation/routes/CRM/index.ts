export { activities } from './activities';
export { companies } from './companies';
export { home } from './home';
export { leads } from './leads';
export { lists } from './lists';
export { staff } from './staff';
