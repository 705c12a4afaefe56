export { handOver } from './handOver';
export { inventory } from './inventory';
