export { screenOf } from './everyScreen';
