/*
 * Lists the customer's billers in a searchable table, with a button below it for adding another.
 * `billerList` holds the reading and `Relations` renders it. Opening a row leads to
 * `biller-details`, while paying and deleting start from the row's own menu. What a row offers
 * depends on `isPayable`, which `fetchRelations` works out from the registrations.
 */
import { observer } from "mobx-react-lite";
import { type Reading, reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { payBiller } from "@/components/bill-payments/pay-guard";
import { useDashboard } from "@/framework/component";
import { SearchBox } from "@/framework/elements/api/display/search-box";
import { Table } from "@/framework/elements/api/display/table";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { screen, viewModel } from "@/framework/screen";
import { decidedStatus } from "@/resources/nls/payments-common";
import { deleteRelation, fetchRelations, type Relation } from "../biller-relations";
import { nls } from "../biller-relations.texts";
import { relationRows } from "../relation-fields";

const { billers: labels } = nls;

const billerList = () =>
  viewModel({
    relations: reading(fetchRelations),
  });

/**
 * As a component it can call the hook `useDashboard`, and `observer` renders it again when the
 * reading changes.
 */
const Relations = observer(({ relations }: { relations: Reading<readonly Relation[]> }) => {
  const dashboard = useDashboard();
  // The registration's ID is passed only if the biller can be paid. The details read a
  // registration only if they get an ID, and offer payment only with a registration, so a biller
  // that still awaits approval has no payment action there either.
  const open = ({ billerId, relationshipNumber, registrationId, isPayable }: Relation) =>
    dashboard.loadComponent("biller-details", { billerId, relationshipNumber, registrationId: isPayable ? registrationId : undefined });
  return (
    <SearchBox<Relation> rows={relations} searchFields={["billerDescription", "nickname", "relationshipNumber"]} searchBy={labels.searchBy}>
      {(found) => (
        <Table<Relation>
          label={labels.tableheader}
          rows={found}
          empty={labels.nobiller}
          onOpen={open}
          columns={[
            { key: "billerDescription", label: labels.billerName },
            { key: "nickname", label: labels.nickname },
            { key: "categoryType", label: labels.category },
            { key: "relationshipNumber", label: labels.relationshipnum },
          ]}
          actions={(relation) => [
            relation.isPayable && {
              label: labels.menuoptions.pay,
              opens: "pay-bill",
              // The assertion holds because `fetchRelations` sets `isPayable` only if it has found
              // a `registrationId`.
              onClick: () => payBiller({ id: relation.registrationId! }, dashboard),
            },
            { label: labels.menuoptions.viewedit, onClick: () => open(relation) },
            {
              label: labels.menuoptions.delete,
              final: true,
              question: format(labels.confirmDelete, { name: relation.billerDescription }),
              transactionName: labels.deleteBiller,
              messages: { AUTO_AUTH: labels.deletesuccess, INITIATED: labels.corpMaker },
              confirmation: { statusMessages: decidedStatus, confirmScreenDetails: relationRows(relation, relation) },
              // Deletes by biller and relationship number, so another number that the customer has
              // with the same biller, which is a row of its own, isn't affected.
              onClick: () => deleteRelation(relation),
            },
          ]}
        />
      )}
    </SearchBox>
  );
});

/** The customer's billers with their relationship numbers. */
export default screen(
  billerList,
  ({ relations }) => (
    <>
      <Relations relations={relations} />
      <ScreenButton mt="md" to="add-biller-main">
        {labels.addnewbiller}
      </ScreenButton>
    </>
  ),
  { heading: labels.header, reads: "relations" },
);
