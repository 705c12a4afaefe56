import type { Screens } from '../params';
import * as Asset from './Asset';
import * as BookDriverV2 from './BookDriverV2';
import * as common from './common';
import * as CRM from './CRM';
import * as Dashboard from './Dashboard';
import * as Ecom from './Ecom';
import * as HRM from './HRM';
import * as QOV from './QOV';
import * as QOX from './QOX';
import * as Scan from './Scan';
import * as Ticket from './Ticket';

/** Every table of routes: one for each folder of screens. */
export const routeTables = [common, Asset, BookDriverV2, CRM, Dashboard, Ecom, HRM, QOV, QOX, Scan, Ticket].flatMap(
  (tables) => Object.values<Screens>(tables),
);
