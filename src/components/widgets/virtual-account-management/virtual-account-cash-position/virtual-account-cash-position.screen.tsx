/*
 * Counts an entity's accounts in one currency by balance range and lists the accounts of a range
 * when its row is opened. The accounts are read once per complete choice, and rangesOf sorts them
 * into ranges during rendering. An opened range carries its own accounts, so the dialog and its
 * total need no further request.
 */
import { Group, Progress } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { totalIn } from "@/base-models/money";
import { virtualBalanceOf } from "@/components/virtual-account/accounts";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { Modal } from "@/framework/elements/api/display/modal";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { screen, viewModel } from "@/framework/screen";
import { EntityChoice } from "../entity-choice";
import { fetchPositions } from "../model";
import { type BalanceRange, rangesOf } from "./ranges";
import { nls } from "./texts";

const { header, labels } = nls;

/**
 * Here accounts holds the plain list from fetchPositions. The ranges aren't stored but derived
 * from it on each rendering.
 */
const cashPosition = () =>
  viewModel({
    selectedEntity: "",
    selectedCurrency: "",
    accounts: reading(fetchPositions),
    /** The range whose accounts are shown. */
    range: null as BalanceRange | null,
    // Runs after a change of entity or currency. Clearing comes before the check, so an incomplete
    // choice leaves no old positions behind.
    show() {
      const { selectedEntity: virtualEntityId, selectedCurrency: currency } = this;
      this.accounts.clear();
      if (virtualEntityId && currency) this.accounts.read({ virtualEntityId, currency });
    },
  });

/** The number of an entity's accounts in each range of balances. */
export default screen(cashPosition, (vm) => (
  <PageSection heading={header.cashPosition}>
    <EntityChoice choice={vm} labels={{ entity: labels.selectEntity, currency: labels.selectCurrency }} onChange={vm.show} />
    {vm.selectedEntity && vm.selectedCurrency ? (
      <Loaded reading={vm.accounts} empty={labels.errorMsg}>
        {(accounts) => (
          <Table
            label={labels.graphHeader}
            rows={rangesOf(accounts)}
            columns={[
              { key: "name", label: labels.axisTitle },
              {
                key: "count",
                label: labels.xAxisTitle,
                // The bar shows the range's share of all accounts in percent: 2 of 5 accounts fill
                // it to 40. It's hidden from screen readers because the number beside it already
                // gives the count.
                value: (range) => (
                  <Group gap="xs" wrap="nowrap">
                    <span>{range.accounts.length}</span>
                    <Progress aria-hidden w="6rem" value={(100 * range.accounts.length) / accounts.length} />
                  </Group>
                ),
              },
            ]}
            onOpen={(range) => {
              // Keeps the whole range object, whose list of accounts fills the dialog.
              vm.range = range;
            }}
          />
        )}
      </Loaded>
    ) : (
      <EmptyState title={labels.selectBoth} />
    )}
    {vm.range && (
      <Modal
        title={header.headerValue}
        size="lg"
        onClose={() => {
          // The dialog is rendered while range is set, so null closes it.
          vm.range = null;
        }}
      >
        <Table
          label={labels.tabHeader}
          rows={vm.range.accounts}
          columns={[
            {
              key: "account",
              label: labels.title,
              value: ({ virtualAccountNo, virtualAccountName }) => [virtualAccountNo, virtualAccountName],
            },
            { key: "creationDate", label: labels.date },
            {
              key: "amount",
              label: labels.amount,
              // The sign of availableBal decides the mark: -2500 is marked Dr, while 1 and also 0
              // are marked Cr.
              value: (account) => [virtualBalanceOf(account), account.availableBal < 0 ? labels.debit : labels.credit],
            },
          ]}
        />
        <Rows
          rows={[
            { label: labels.totalAccounts, value: vm.range.accounts.length },
            { label: labels.tabFooter, value: totalIn(vm.selectedCurrency, vm.range.accounts.map(virtualBalanceOf)) },
          ]}
        />
      </Modal>
    )}
  </PageSection>
));
