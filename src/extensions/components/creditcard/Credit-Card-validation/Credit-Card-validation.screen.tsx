/*
 * Lists the registrations that await validation and sends the ids of the chosen ones. The view
 * model holds the rows and the selection, which the table replaces through select and which submit
 * reduces to registration ids. The button to submit appears only while something is selected;
 * otherwise a hint takes its place, provided that there are rows to choose from.
 */
import { Box } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { Table } from "@/framework/elements/api/display/table";
import { screen, viewModel } from "@/framework/screen";
import type { RegisteredCard } from "@/records/credit-cards";
import { fetchPending, pendingColumns, validateCards } from "../registered-cards";
import { nls } from "../registrations.texts";

const { creditcard: labels } = nls;

const validation = () =>
  viewModel({
    pending: reading(fetchPending),
    selected: [] as RegisteredCard[],

    opened() {
      // The rows are read again next, so a selection kept from before could name registrations
      // that are no longer in the list.
      this.selected = [];
      this.pending.read();
    },
    select(selected: RegisteredCard[]) {
      this.selected = selected;
    },
    submit() {
      return validateCards(this.selected.map(({ registrationId }) => registrationId));
    },
  });

/** Lets the bank's staff validate registered cards, so that standing instructions can pay them. */
export default screen(
  validation,
  (vm) => (
    <>
      <Table
        label={labels.validateCustomers}
        rows={vm.pending}
        columns={pendingColumns}
        selected={vm.selected}
        onSelect={vm.select}
        pageSize={1000}
      />
      <Box mt="md">
        {vm.selected.length ? (
          <ConfirmAction
            label={labels.submit}
            question={labels.currentScreen}
            transactionName={labels.validateCustomers}
            onClick={vm.submit}
          />
        ) : (
          !!vm.pending.value?.length && labels.chooseSome
        )}
      </Box>
    </>
  ),
  { heading: labels.validateCustomers },
);
