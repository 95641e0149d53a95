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
    value: ({ accountStatus }) => accountStatus || "-",
  },
];

/** Only current and savings accounts are told by their masked numbers where transactions are mapped. */
export const columnsInFull = columns.map((column) =>
  column.key === "accountNumber" ? { ...column, value: ({ accountNumber }: MappedAccount) => accountNumber.value } : column,
);
