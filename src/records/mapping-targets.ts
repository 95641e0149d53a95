export type MappingType = "USER" | "PARTY" | "SEGMENT" | "ROLE" | "BANK";

/** Whom something of the bank's is for: a user, a party, a segment, a type of user, or a whole business unit. */
export interface MappedTarget {
  mappedType: MappingType;
  /** The user's name, the party's id, else the code. */
  mappedValue: string;
}
