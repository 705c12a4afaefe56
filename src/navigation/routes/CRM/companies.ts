/*
 * Registers the company detail route; its params may be absent, but when given they must hold an
 * `id`.
 */
import type { Id } from '@/api/client/engine';
import CompanysDetails from '@/screen/CRM/companies/CompanysDetails';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    CompanysDetails: { id: Id } | undefined;
  }
}

export const companies: Screens = { CompanysDetails: () => CompanysDetails };
