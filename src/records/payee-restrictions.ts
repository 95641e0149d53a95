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

/** How many payees may be added in a day: of each type, and of all together. */
export interface PayeeCounts {
  total: number;
  byType?: { payeeType: RestrictedPayee; count: number }[];
}

/** The users that it is about. */
export interface RestrictedUsers {
  enterpriseRole: string;
  segment: string;
}

export interface PayeeRestriction extends PayeeCounts, RestrictedUsers {
  effectiveDate: string;
  /** What holds from the next day on. */
  next?: PayeeCounts & { effectiveDate: string };
}
