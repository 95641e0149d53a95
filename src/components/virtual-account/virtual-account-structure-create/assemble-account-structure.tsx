/*
 * Renders the step in which accounts are linked into a tree below the header. `vm.parent` controls
 * the dialog: the link action of a node sets it to that node's account number, a value that isn't
 * empty shows `LinkAccounts`, and both `close` and `vm.link` empty it again. Linking and removing
 * only replace the tree in the view model, which goes on to the review later. Deleting the whole
 * structure works on the stored one instead, and is offered only if the structure isn't new.
 */
import { Box } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { Modal } from "@/framework/elements/api/display/modal";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { SearchBox } from "@/framework/elements/api/display/search-box";
import { Table } from "@/framework/elements/api/display/table";
import { TickedField } from "@/framework/elements/api/fields/ticked-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import type { LinkedVirtualAccount } from "@/records/virtual-accounts";
import { nls } from "../assemble-account-structure.texts";
import { nls as linking } from "../link-structure-account.texts";
import { structureWays } from "../overview";
import { nls as review } from "../review-virtual-structure.texts";
import { structureRows } from "../structure-rows";
import { StructureView } from "../structure-view";
import { nls as view } from "../virtual-structure-tree-view.texts";
import type { CreateStructure } from "./view-model";

/**
 * The form only reports what was ticked. It's the caller that changes the tree and closes the
 * dialog.
 */
interface LinkProps {
  /**
   * The accounts to choose from, which the caller has already limited to those that aren't in the
   * tree yet.
   */
  accounts: readonly LinkedVirtualAccount[];
  onLink: (accounts: readonly LinkedVirtualAccount[]) => void;
  onCancel: () => void;
}

/** Lets the user select the accounts to link below another one. */
function LinkAccounts({ accounts, onLink, onCancel }: LinkProps) {
  // The ticks are kept here and not in the view model. The component goes away with the dialog, so
  // cancelling discards them, and the next dialog starts with none.
  const [ticked, setTicked] = useState<LinkedVirtualAccount[]>([]);
  return (
    <FormPage sendsNothing submit={linking.link} onCancel={onCancel} onSubmit={() => onLink(ticked)}>
      <PageSection>
        <TickedField label={linking.virtualAccountNo} required value={ticked} onChange={setTicked}>
          {(change) => (
            <SearchBox rows={accounts} searchFields={["virtualAccountNo", "virtualAccountName"]} searchBy={linking.virtualAccountNo}>
              {(found) => (
                <Table
                  label={linking.overlaytableheader}
                  rows={found}
                  columns={[
                    { key: "virtualAccountNo", label: linking.virtualAccountNo },
                    { key: "virtualAccountName", label: linking.virtualAccountName },
                    { key: "creationDate", label: linking.creationDate },
                  ]}
                  selected={ticked}
                  onSelect={change}
                />
              )}
            </SearchBox>
          )}
        </TickedField>
      </PageSection>
    </FormPage>
  );
}

/** Lets the user link accounts below the header, and below each other. */
export const AssembleAccountStructure = observer(({ vm }: { vm: CreateStructure }) => {
  // Emptying the parent is enough to close the dialog, because it's rendered only while there is a
  // parent. The tree stays as it is.
  const close = () => {
    vm.parent = "";
  };
  // The tree must exist by now, as `vm.tree!` is rendered without a check. `keepDetails`, which
  // belongs to the step before, returns true only if there is a tree with the chosen header.
  return (
    <>
      <RowSections rows={structureRows(vm.details, vm.details.headerAccountNo)} />
      <PageSection heading={nls.linkAccountHeader}>
        <StructureView
          tree={vm.tree!}
          actions={({ account, parent }) => [
            vm.available.length > 0 && {
              label: nls.link,
              // Only notes the node below which accounts will go. The action is left out when no
              // account is available, since the dialog would have nothing to offer.
              onClick: () => {
                vm.parent = account.virtualAccountNo;
              },
            },
            !!parent && {
              label: nls.remove,
              question: `${nls.removeMessage1} ${nls.removeMessage2}`,
              // Offered only for nodes with a parent, so the header can't be removed here; it's
              // chosen in the step before. `vm.available` is computed from the tree, so an account
              // that has left the tree can be linked again if it's still a candidate.
              onClick: () => vm.remove(account.virtualAccountNo),
            },
          ]}
        />
        {!vm.isNew && (
          <Box mt="md">
            <ConfirmAction
              label={view.delete}
              heading={nls.deleteConfirm}
              final
              question={nls.askForDelete}
              transactionName={view.header}
              messages={view.structureDeleteMsg}
              confirmation={{ confirmScreenDetails: [{ label: review.structureCode, value: vm.details.structureCode }] }}
              followUps={structureWays}
              onClick={vm.deleteWhole}
            />
          </Box>
        )}
        {vm.parent && (
          <Modal title={nls.linkAccountHeader} size="xl" onClose={close}>
            <LinkAccounts accounts={vm.available} onLink={vm.link} onCancel={close} />
          </Modal>
        )}
      </PageSection>
    </>
  );
});
