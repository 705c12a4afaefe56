const screens = new Map([
  ['trip-management', 'DetailTrip'],
  ['trip-inner', 'DetailTripInner'],
] as const);

/** Where a notice leads: its link begins with the kind of record and ends with the id. All but trips are vehicles. */
export function targetOf(deeplink?: string) {
  const segments = deeplink?.split('/') ?? [];
  const id = segments.at(-1);
  return id ? ({ screen: screens.get(segments[0] as never) ?? 'DetailsDriverV2', id } as const) : undefined;
}
