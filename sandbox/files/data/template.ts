import type { User } from "../../data/users";
import type { FileIdentifier } from "./files";

export type Fields = Record<string, string>;

/** The records of one template: an example, what is wrong with one, and what the bank does with it. */
export interface Template {
  sample: Fields;
  check(fields: Fields, identifier: FileIdentifier, user: User): string[];
  /** Carries the record out. Returns its reference, where it has one. */
  run(fields: Fields, identifier: FileIdentifier, user: User): string | undefined;
}
