export { codes } from './codes';
export { history } from './history';
export { home } from './home';
export { parcels } from './parcels';
export { redirection } from './redirection';
export { scanning } from './scanning';
