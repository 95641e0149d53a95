export type RestrictedPayee =
  | "INTERNAL"
  | "DOMESTIC"
  | "INTERNATIONAL"
  | "INDIADOMESTICNEFT"
  | "INDIADOMESTICRTGS"
  | "INDIADOMESTICIMPS"
  | "UKDOMESTICFASTER"
  | "UKDOMESTICNONFASTER"
  | "SEPADOMESTICCARDTRANSFER"
  | "SEPADOMESTICCREDITTRANSFER"
  | "DOMESTICDEMANDDRAFT"
  | "INTERNATIONALDEMANDDRAFT";

/** How many payees can be added per day: of each type, and in total. */
export interface PayeeCounts {
  total: number;
  byType?: { payeeType: RestrictedPayee; count: number }[];
}

/** The users that a restriction applies to. */
export interface RestrictedUsers {
  enterpriseRole: string;
  segment: string;
}

export interface PayeeRestriction extends PayeeCounts, RestrictedUsers {
  effectiveDate: string;
  /** The numbers that apply from the next day on. */
  next?: PayeeCounts & { effectiveDate: string };
}
