/*
 * Defines the columns for tables of mapped accounts, in two variants. The second is derived from
 * the first and replaces only the value of the account number, so a column that is added or moved
 * in `columns` changes in both.
 */
import type { Column } from "@/framework/elements/api/display/columns";
import { optionsOf } from "@/framework/elements/api/display/options";
import { nls } from "./access-management.texts";
import type { MappedAccount } from "./set-up";

const { headers } = nls;

export const columns: readonly Column<MappedAccount>[] = [
  { key: "accountNumber", label: headers.AccountNumber },
  { key: "currency", label: headers.currency, value: ({ currencyCode }) => currencyCode || "-" },
  { key: "displayName", label: headers.displayName, value: ({ displayName }) => displayName || "-" },
  {
    key: "accountStatus",
    label: headers.accountStatus,
    options: optionsOf(nls.statuses),
    // `||` also turns an empty text into "-", which `??` would leave blank.
    value: ({ accountStatus }) => accountStatus || "-",
  },
];

/** When transactions are mapped, only current and savings accounts have masked numbers. All others use these columns. */
export const columnsInFull = columns.map((column) =>
  column.key === "accountNumber" ? { ...column, value: ({ accountNumber }: MappedAccount) => accountNumber.value } : column,
);
