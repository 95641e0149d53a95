import { type Enumerated, enumeration } from "@/base-models/calls/enumeration";
import { unlessLate } from "@/base-models/calls/unless-late";
import { fetchList } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import type { ExtendedRecord } from "@/records/deposits";

export interface NomineeAddress {
  country: string;
  state: string;
  city: string;
  zipCode: string;
  line1: string;
  line2: string;
  line3?: string;
}

/** The guardian of a nominee who is a minor. */
export interface Guardian {
  name: string;
  address: NomineeAddress;
  age?: number | null;
  phone?: string;
  email?: string;
  relation?: string;
}

/** A person who inherits an account. */
export interface Nominee {
  accountId?: Identifier;
  accountType?: "CSA" | "TRD" | (string & {});
  accountModule?: "CSA" | "TRD" | "RD" | (string & {});
  registrationNumber?: string;
  name: string;
  dateOfBirth: string;
  relation: string;
  minor: boolean;
  address: NomineeAddress;
  phone?: string;
  email?: string;
  guardian: Guardian | null;
}

/** A nominee of one of the customer's accounts. */
export interface ListedNominee extends Nominee, ExtendedRecord {
  /** The name of the account holder. */
  partyName: string;
}

/** Lists the nominees of all accounts, or only those of current and savings accounts. */
export const fetchNominees = (accountType?: "CSA"): Promise<readonly ListedNominee[]> =>
  fetchList("nominees", { url: "nominee", query: { accountType } });

/** Descriptions of the codes in a nominee's record. If they can't be read, the codes are shown. */
export interface NomineeCodes {
  relations: readonly Enumerated[];
  countries: readonly Enumerated[];
}

export async function fetchNomineeCodes(): Promise<NomineeCodes> {
  const wordsOf = <Name extends string>(name: Name) => unlessLate(() => enumeration(name), []);
  const [relations, countries] = await Promise.all([wordsOf("nomineeRelations"), wordsOf("country")]);
  return { relations, countries };
}
