/*
 * Keeps four filters (status, company, type and duration) in one view model and reads the list
 * again whenever one of them changes. The fields call `read` directly, while the status tabs go
 * through `choose`, which empties the list first. The rows that arrive pass through the search
 * box, which narrows them, and then into the table. From a row, control goes to `open`, which
 * leads to another component, or to `remove`, which comes back to `read`. Whether the status is
 * DRAFT decides the columns, the search fields and the actions.
 */
import { readThen } from "@/base-models/calls/read-then";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { optionsFrom, optionsOf } from "@/framework/elements/api/display/options";
import { SearchBox } from "@/framework/elements/api/display/search-box";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { canOpen } from "@/framework/elements/api/links/offered";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { TradeApplicationEntry, TradeApplicationStatus } from "@/records/trade-finance";
import { fetchTradeCustomers } from "@/records/trade-parties";
import { nls as generic } from "@/resources/nls/generic";
import { nls as details } from "@/resources/nls/lc-details";
import { nls } from "../application-tracker.texts";
import { amountOf, canDelete, deleteDraft, fetchApplication, fetchApplications, type WantedApplications } from "../applications";
import type { Duration } from "../periods";

const { labels, deletion } = nls;
/**
 * A draft can lack a name, and an empty one counts as missing too; the label of its type then
 * stands in. The question before a deletion and the message after it both use this, so they name
 * the draft alike.
 */
const nameOf = ({ name, type }: TradeApplicationEntry) => name || nls.types[type];
/**
 * The keys of the texts double as the status codes that are sent with the request, and their order
 * is the order of the tabs. The cast is needed because `Object.entries` types its keys as plain
 * strings.
 */
const statuses = Object.entries(nls.statuses).map(([id, label]) => ({ id: id as TradeApplicationStatus, label }));

/** Lists a company's applications by status: drafts, those that the bank is processing, and those on which it has decided. */
export default screen(
  ({ dashboard }: ComponentParams) =>
    viewModel({
      status: "DRAFT" as TradeApplicationStatus,
      /** The user's own company, unless another one is chosen. */
      partyId: dashboard.userData.userProfile!.partyId.value,
      type: "ALL" as WantedApplications["type"],
      duration: "1Y" as Duration,
      customers: reading(fetchTradeCustomers),
      applications: reading(fetchApplications),
      // The customers only fill the company field, so they are read once, while the applications
      // are read for every change of a filter. Only the promise of the applications is returned;
      // the customers aren't waited for.
      opened() {
        dashboard.headerCaption = nls.heading;
        this.customers.readOnce();
        return this.read();
      },
      // The fields receive this method detached from its object, so its use of `this` relies on
      // `viewModel` binding it.
      read() {
        const { status, partyId, type, duration } = this;
        return this.applications.read({ status, partyId, type, duration });
      },
      // The company, type and duration stay as they are, so a user can compare the tabs under the
      // same filters.
      choose(status: TradeApplicationStatus) {
        this.status = status;
        this.applications.clear(); // otherwise, the previous list would be shown under the new status until the bank responds
        this.read();
      },
      /** Opens a draft in its form, and other applications for reading only. */
      open({ id, status }: TradeApplicationEntry) {
        if (status !== "DRAFT") return dashboard.loadComponent("trade-finance-tracker-details", { id });
        // A row holds only a summary, so the draft itself is fetched by its id before a form can
        // be filled with it.
        return readThen(
          () => fetchApplication(id),
          ({ letterOfCredit, bankGuarantee, bill }) => {
            // Which of the three parts is present tells the kind of draft, and each form expects
            // its details under a parameter name of its own. A draft with neither a letter nor a
            // guarantee is taken for a collection.
            if (letterOfCredit) return dashboard.loadComponent("initiate-lc", { letterOfCreditDetails: letterOfCredit });
            if (bankGuarantee) return dashboard.loadComponent("initiate-guarantee", { guaranteeDetails: bankGuarantee });
            return dashboard.loadComponent("initiate-collection", { collectionDetails: bill });
          },
        );
      },
      async remove(draft: TradeApplicationEntry) {
        // Unless the deletion is confirmed as done, the list and the messages stay untouched.
        if (!(await deleteDraft(draft))) return;
        // The reload isn't awaited, so the message doesn't have to wait for the new list.
        this.read();
        showMessages(null, [format(deletion.done, { draftName: nameOf(draft) })], "CONFIRMATION");
      },
    }),
  (vm) => {
    // A draft may have no application number yet and is known by its name, so the first column and
    // the search switch between the two. Deleting is offered for drafts alone, and only where
    // `canDelete` allows it.
    const isDraft = vm.status === "DRAFT";
    return (
      <>
        <FormSection>
          <SelectField
            label={labels.customerName}
            required
            options={optionsFrom(vm.customers, (all) => all.map(({ value, name }) => ({ value, label: name })))}
            {...field(vm, "partyId", vm.read)}
          />
          <SelectField label={labels.type} required options={optionsOf(nls.applicationTypes)} {...field(vm, "type", vm.read)} />
          <SelectField label={labels.duration} required options={optionsOf(nls.durations)} {...field(vm, "duration", vm.read)} />
        </FormSection>
        <NavBar label={nls.statusOfApplications} options={statuses} value={vm.status} onChange={vm.choose}>
          <SearchBox<TradeApplicationEntry>
            key={vm.status}
            rows={vm.applications}
            searchFields={isDraft ? ["name"] : ["applicationNumber", "beneficiaryName"]}
            searchBy={isDraft ? labels.draftName : labels.searchBy}
          >
            {(rows) => (
              <Table
                label={labels.tradeApplications}
                rows={rows}
                order={{ key: "lastUpdatedDate", descending: true }}
                columns={[
                  isDraft ? { label: labels.draftName, key: "name" } : { label: labels.applicationId, key: "applicationNumber" },
                  { label: labels.type, key: "type", options: optionsOf(nls.types) },
                  { label: details.labels.beneficiaryName, key: "beneficiaryName" },
                  { label: labels.amount, key: "amount", value: amountOf },
                  isDraft
                    ? { label: labels.savedOn, key: "lastUpdatedDate" }
                    : { label: labels.submittedOn, key: "lastUpdatedDate", value: ({ applicationDate }) => applicationDate },
                ]}
                onOpen={isDraft && !canOpen("initiate-lc") ? undefined : vm.open}
                actions={
                  isDraft
                    ? (draft) => [
                        canDelete(draft) && {
                          label: generic.common.delete,
                          heading: deletion.heading,
                          final: true,
                          yes: generic.common.yes,
                          question: format(deletion.question, { id: nameOf(draft) }),
                          // The whole entry is passed on, not just its id, because the message
                          // afterwards needs the name or type of a row that may be gone from the
                          // list by then.
                          onClick: () => vm.remove(draft),
                        },
                      ]
                    : undefined
                }
              />
            )}
          </SearchBox>
        </NavBar>
      </>
    );
  },
  { heading: nls.header },
);
