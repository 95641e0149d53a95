import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import type { Reading } from "@/base-models/calls/reading";
import { useCall } from "@/framework/elements/api/calls/use-call";
import type { Column, Order } from "@/framework/elements/api/display/columns";
import { SearchBox } from "@/framework/elements/api/display/search-box";
import { Table } from "@/framework/elements/api/display/table";
import { canOpen } from "@/framework/elements/api/links/offered";
import type { ListedApplication } from "@/records/trade-applications";
import type { TradeApplication } from "@/records/trade-finance";

interface Props<Form extends TradeApplication> {
  label: string;
  /** The newest comes first. */
  rows: Reading<readonly ListedApplication<Form>[]>;
  columns: readonly Column<ListedApplication<Form>>[];
  /** The members in which the search looks, and the name that the user sees for them. */
  searchFields: readonly (keyof ListedApplication<Form> & string)[];
  searchBy: string;
  empty: ReactNode;
  /** The name of the form. Users who can't open it only see the list. */
  form?: string;
  /** Reads the record and opens it in its form. */
  onOpen: (saved: ListedApplication<Form>) => unknown;
}

const newest: Order = { key: "lastUpdatedDate", descending: true };

/** Lists the templates or drafts from which an application can be started. */
export const SavedList = observer(<Form extends TradeApplication>(props: Props<Form>) => {
  const { label, rows, columns, searchFields, searchBy, empty, form, onOpen } = props;
  const [open] = useCall(onOpen);
  return (
    <SearchBox rows={rows} searchFields={searchFields} searchBy={searchBy}>
      {(found) => (
        <Table
          label={label}
          rows={found}
          columns={columns}
          order={newest}
          empty={empty}
          onOpen={!form || canOpen(form) ? open : undefined}
        />
      )}
    </SearchBox>
  );
}) as <Form extends TradeApplication>(props: Props<Form>) => ReactNode;
