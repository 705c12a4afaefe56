export { hub } from './hub';
export { performance } from './performance';
export { personnel } from './personnel';
export { revenue } from './revenue';
export { samples } from './samples';
export { warehouses } from './warehouses';
