export type MappingType = "USER" | "PARTY" | "SEGMENT" | "ROLE" | "BANK";

/** The user, party, segment, type of user (`ROLE`) or business unit (`BANK`) that something is assigned to, e.g. a dashboard. */
export interface MappedTarget {
  mappedType: MappingType;
  /** The user name, the party's ID or, for all others, the code. */
  mappedValue: string;
}
