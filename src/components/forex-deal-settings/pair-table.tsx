/*
 * Shows currency pairs in a table with their status and, if `timer` is true, how long their rates
 * are valid. Callers supply the rows, the label and any row actions, which go to `Table`
 * unchanged.
 */
import { optionsOf } from "@/framework/elements/api/display/options";
import { Table, type TableProps } from "@/framework/elements/api/display/table";
import { type ForexPair, pairOf } from "@/records/forex-deals";
import { windowText } from "./settings";
import { nls } from "./view-forex-deal-settings.texts";

/**
 * `timer` isn't a property of the table: it is taken out of the rest and only decides whether
 * there is a validity column.
 */
type Props = Pick<TableProps<ForexPair>, "label" | "rows" | "actions"> & { timer: boolean };

/** Currency pairs with their settings. */
export const PairTable = ({ timer, ...table }: Props) => (
  <Table<ForexPair>
    {...table}
    columns={[
      { key: "pair", label: nls.currCombo, value: pairOf },
      { key: "status", label: nls.status, options: optionsOf(nls.pairStatus) },
      timer && { key: "window", label: nls.refreshTimeFrame, value: ({ refreshWindow }) => windowText(refreshWindow) },
    ]}
  />
);
