import type { Amount } from "@/base-models/values";
import { type Paper, paper } from "../server/paper";
import { dayWritten, written } from "../server/sheet";
import type { User } from "./users";

/** True if the request asks for a PDF for the customer, not for figures or a spreadsheet. */
export const asPaper = (query: URLSearchParams): boolean => query.get("media") === "application/pdf";

/** Writes a document for a customer, e.g. a certificate. It starts with the customer's name, ID and address. */
export function paperFor({ party }: User, { name, facts, ...rest }: Omit<Paper, "name"> & { name?: string }): Promise<Response> {
  const { line1, line2, city, zipCode } = party.addresses[0]?.postalAddress ?? {};
  return paper({
    ...rest,
    name: name ?? rest.title,
    facts: [
      ["Customer", party.personalDetails.fullName],
      ["Customer ID", party.id.displayValue],
      ["Address", [line1, line2, city, zipCode].filter(Boolean).join(", ")],
      ...facts,
    ],
  });
}

/**
 * The password that opens a user's locked documents, e.g. `ASHA1204` for Asha Verma, born on 12 April. Some documents use the user name
 * instead of the name. Undefined if the date of birth isn't known.
 */
export function passwordOf({ party: { personalDetails }, userName }: User, by: "name" | "userName" = "name"): string | undefined {
  const [, month, day] = personalDetails.birthDate?.slice(0, 10).split("-") ?? [];
  const name = by === "name" ? personalDetails.fullName : userName;
  return month && `${name.slice(0, 4).toUpperCase()}${day}${month}`;
}

export const periodWritten = (from: string, to: string): string => `${dayWritten(from)} to ${dayWritten(to)}`;

type Cell = string | Amount;

/** The table of a document. Columns of amounts are aligned to the right. */
export function tableOf(labels: readonly string[], rows: readonly (readonly Cell[])[], empty: string): NonNullable<Paper["table"]> {
  const isAmount = (at: number) => typeof rows[0]?.[at] === "object";
  return {
    columns: labels.map((label, at) => ({ label, isAmount: isAmount(at) })),
    rows: rows.map((row) => row.map((cell) => (typeof cell === "string" ? cell : written(cell)))),
    empty,
  };
}
