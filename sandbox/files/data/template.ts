import type { User } from "../../data/users";
import type { FileIdentifier } from "./files";

export type Fields = Record<string, string>;

/** The rules for one kind of record: an example, a check that returns a record's faults, and what the bank does with it. */
export interface Template {
  sample: Fields;
  check(fields: Fields, identifier: FileIdentifier, user: User): string[];
  /** Carries out the record. Returns its reference, if it has one. */
  run(fields: Fields, identifier: FileIdentifier, user: User): string | undefined;
}
