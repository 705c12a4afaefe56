export { HeaderFilterDriver as HeaderFilterHrm } from './HeaderFilterDriver';
