/** The company of the logistics brand, and that of the express brand. */
export const QOV_COMPANY_ID = 1;
export const QOX_COMPANY_ID = 2;
