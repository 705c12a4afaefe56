export { HeaderFilterDriver as HeaderFilterTicket } from '@/components/headers/HeaderFilterDriver';
