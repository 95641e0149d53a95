/*
 * Shows the accounts chosen for the structure and lets the user add or remove some. The chosen
 * list lives in the view model: removing goes through vm.leaveOut, and adding through a dialog
 * that reports the ticked accounts to vm.choose. The dialog offers only accounts that aren't
 * chosen yet.
 */
import { Button, Group } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { ColumnChoice } from "@/framework/elements/api/display/column-choice";
import { Modal } from "@/framework/elements/api/display/modal";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { SearchBox } from "@/framework/elements/api/display/search-box";
import { Table } from "@/framework/elements/api/display/table";
import type { LiquidityAccount } from "@/records/liquidity";
import { type AccountRow, columns, fewColumns, rowOf } from "../account-rows";
import { numberOf } from "../structure";
import { nls as selecting } from "./select-structure-account.texts";
import { nls } from "./structure-account-mapping.texts";
import { nls as steps } from "./texts";
import type { CreateStructure } from "./view-model";

const { labels } = nls;

/** Lets the user choose the accounts for the tree. */
export const StructureAccountMapping = observer(({ vm }: { vm: CreateStructure }) => {
  // Local state, as no other step needs to know whether the dialog is open.
  const [adding, setAdding] = useState(false);
  // Chosen accounts are left out of the offer by number, not by object, so an account that was
  // loaded separately is still recognized. If 1, 2 and 3 are loaded and 2 is chosen, the dialog
  // offers 1 and 3.
  return (
    <PageSection
      heading={steps.chooseAccounts}
      caption={labels.infoMessage}
      aside={
        <Button variant="default" onClick={() => setAdding(true)}>
          {labels.addAccount}
        </Button>
      }
    >
      <ColumnChoice columns={columns}>
        {(shown) => (
          <Table
            label={labels.tableheader}
            rows={vm.chosen.map(rowOf)}
            columns={shown}
            empty={labels.info}
            actions={({ account }) => [{ label: labels.remove, onClick: () => vm.leaveOut(account) }]}
          />
        )}
      </ColumnChoice>
      {adding && (
        <Modal title={labels.addAccount} size="xl" onClose={() => setAdding(false)}>
          <Loaded reading={vm.accounts}>
            {(all) => (
              <Offered
                accounts={all.filter((account) => !vm.chosen.some((other) => numberOf(other) === numberOf(account)))}
                onAdd={(accounts) => {
                  vm.choose(accounts);
                  // Closing unmounts the dialog's content, so the next time it opens with a fresh
                  // offer and no ticks.
                  setAdding(false);
                }}
              />
            )}
          </Loaded>
        </Modal>
      )}
    </PageSection>
  );
});

/**
 * A component of its own because its state has to begin when the accounts are there: Loaded calls
 * its function with the loaded list, and the rows are made from that.
 */
function Offered({ accounts, onAdd }: { accounts: readonly LiquidityAccount[]; onAdd: (accounts: LiquidityAccount[]) => void }) {
  // Made once, so the ticked rows remain the same objects when the parent redraws and passes a
  // newly filtered array.
  const [rows] = useState(() => accounts.map(rowOf));
  const [ticked, setTicked] = useState<AccountRow[]>([]);
  // The button is disabled while nothing is ticked, so onAdd doesn't get an empty list. The ticks
  // are kept outside the search box, so they don't depend on which rows the search finds.
  return (
    <>
      <SearchBox rows={rows} searchFields={["party", "number", "branch"]} searchBy={selecting.labels.searchBy}>
        {(found) => <Table label={labels.addAccount} rows={found} columns={fewColumns} selected={ticked} onSelect={setTicked} />}
      </SearchBox>
      <Group justify="end" mt="md">
        <Button disabled={!ticked.length} onClick={() => onAdd(ticked.map(({ account }) => account))}>
          {labels.add}
        </Button>
      </Group>
    </>
  );
}
