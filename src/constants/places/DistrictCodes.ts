import districts from './districts.json';

/** The districts, each under the area code of its province. */
export const DistrictCodes = districts;
