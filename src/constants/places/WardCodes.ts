import wards from './wards.json';

const rows = Object.entries(wards as unknown as Record<string, [post_code: string, ward_id: string, name: string][]>);

/** The wards, each under the id of its district. Bills know a ward by its post code, trips by its id. */
export const WardCodes = rows.flatMap(([district_id, list]) =>
  list.map(([post_code, ward_id, name]) => ({ post_code, ward_id, district_id, name })),
);
