import type { Amount } from "@/base-models/values";
import { type Paper, paper } from "../server/paper";
import { dayWritten, written } from "../server/sheet";
import type { User } from "./users";

/** Whether a read is asked for a document that customers keep, not for figures or a spreadsheet. */
export const asPaper = (query: URLSearchParams): boolean => query.get("media") === "application/pdf";

/** What the bank tells a customer in writing, such as a certificate: it begins with who he is. */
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

/** What opens a document that the bank locks: ASHA1204 for Asha Verma, born on 12 April. Some begin with the name by which the user signs in. */
export function passwordOf({ party: { personalDetails }, userName }: User, by: "name" | "userName" = "name"): string | undefined {
  const [, month, day] = personalDetails.birthDate?.slice(0, 10).split("-") ?? [];
  const name = by === "name" ? personalDetails.fullName : userName;
  return month && `${name.slice(0, 4).toUpperCase()}${day}${month}`;
}

export const periodWritten = (from: string, to: string): string => `${dayWritten(from)} to ${dayWritten(to)}`;

type Cell = string | Amount;

/** Rows below the names of their columns, of which those of amounts end at one line. */
export function tableOf(labels: readonly string[], rows: readonly (readonly Cell[])[], empty: string): NonNullable<Paper["table"]> {
  const isAmount = (at: number) => typeof rows[0]?.[at] === "object";
  return {
    columns: labels.map((label, at) => ({ label, isAmount: isAmount(at) })),
    rows: rows.map((row) => row.map((cell) => (typeof cell === "string" ? cell : written(cell)))),
    empty,
  };
}
