/*
 * Shows linked parties as a table of IDs and names, or a text if there are none.
 */
import { Table, type TableProps } from "@/framework/elements/api/display/table";
import type { Relation } from "./linkages";
import { nls } from "./party-linkage.texts";

const { common, fieldname: labels, headers } = nls;

/**
 * The actions are left out where the list is only shown, and passed by the form, which offers a
 * delete action for each party.
 */
interface Props extends Pick<TableProps<Relation>, "actions"> {
  parties: readonly Relation[];
}

export const LinkedParties = ({ parties, actions }: Props) => (
  <Table
    label={headers.linkedparties}
    rows={parties}
    empty={common.emptyTableText}
    columns={[
      { key: "relatedParty", label: labels.childpartyid },
      { key: "relatedPartyName", label: labels.childpartyname },
    ]}
    actions={actions}
    actionsHead={headers.action}
  />
);
