export { HeaderFilterDriver as HeaderFilterTicket } from './HeaderFilterDriver';
