import { type Enumerated, enumeration } from "@/framework/elements/api/calls/enumeration";
import type { Identifier } from "@/records/values";

export interface NomineeAddress {
  country: string;
  state: string;
  city: string;
  zipCode: string;
  line1: string;
  line2: string;
  line3?: string;
}

/** Who acts for a nominee who is a minor. */
export interface Guardian {
  name: string;
  address: NomineeAddress;
  age?: number | null;
  phone?: string;
  email?: string;
  relation?: string;
}

/** Who inherits an account. */
export interface Nominee {
  accountId?: Identifier;
  accountType?: string;
  accountModule?: string;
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

/** The words for what a nominee's record holds in codes. */
export interface NomineeCodes {
  relations: readonly Enumerated[];
  countries: readonly Enumerated[];
}

export async function fetchNomineeCodes(): Promise<NomineeCodes> {
  const [relations, countries] = await Promise.all([enumeration("nomineeRelations"), enumeration("country")]);
  return { relations, countries };
}
