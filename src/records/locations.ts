export type LocationKind = "ATM" | "BRANCH";

export interface LocationService {
  id: string;
  name: string;
}

/** Where customers find the bank, as staff keep it. */
export interface BankLocation {
  id: string;
  name: string;
  bankCode: string;
  type: LocationKind;
  postalAddress: { line1: string; line2: string; line3: string; line4: string; city: string; country: string };
  geoCoordinate: { latitude: number | null; longitude: number | null };
  supportedServices: LocationService[];
  /** Opening and closing time, joined by "-". */
  workTimings?: string[];
  /** The days of the timing at the same place. */
  workDays?: string[];
  branchPhone?: { number: string }[];
  additionalDetails?: string[];
  /** Of the record as it was read for a change. */
  version?: string;
}
