/** The kinds of records that photos or notices follow. `app/followUps.ts` says how each of them is found. */
export type KindWithUploads =
  | 'asset'
  | 'checkIn'
  | 'checkOut'
  | 'expressProblem'
  | 'handoverAnswer'
  | 'incident'
  | 'partialDeliveryQOV'
  | 'partialDeliveryQOX'
  | 'transferIncident'
  | 'tripCost'
  | 'tripProblem'
  | 'vehicleHandover';
