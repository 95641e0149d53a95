/*
 * Shows one stored structure with its account tree, and offers editing and deletion while it isn't
 * closed. The view model holds the reading of the structure and the number of the account whose
 * balances are open. A row action sets that number, which brings up the balance window, and
 * closing the window empties it again.
 */
import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PendingApproval } from "@/framework/elements/api/forms/pending-approval";
import { RecordPage } from "@/framework/elements/api/forms/record-page";
import { canOpen } from "@/framework/elements/api/links/offered";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { structureWays } from "../overview";
import { structureRows } from "../structure-rows";
import { StructureView } from "../structure-view";
import { deleteStructure, fetchStoredStructure, oneStructure } from "../structures";
import { nls as search } from "../virtual-structure-search.texts";
import { nls as tab } from "../virtual-structure-tab.texts";
import { nls } from "../virtual-structure-tree-view.texts";
import { BalanceWindow } from "../virtual-structure-view-balance";

/**
 * The screen options name the structure key in reads, so the key and that string must be changed
 * together.
 */
const structureView = ({ params: { structureCode } }: ComponentParams<{ structureCode: string }>) =>
  viewModel({
    structureCode,
    structure: reading(() => fetchStoredStructure(structureCode)),
    /** The number of the account whose balances are shown. Empty if there is none. */
    viewed: "",
  });

/** A structure with the balances of its accounts. */
export default screen(
  structureView,
  (vm, dashboard) => (
    <>
      <PendingApproval endpoint={[oneStructure, { id: vm.structureCode }]} />
      <Loaded reading={vm.structure}>
        {(structure) => {
          // Governs both editing and deletion. The status must differ from "close", so "open" and
          // "active" pass, and canOpen must allow the creation component, which is also the one
          // that edits.
          const isOpen = structure.status !== "close" && canOpen("virtual-account-structure-create");
          const { realAccountNo, accountGroupId = "" } = structure;
          // structureRows gets plain strings, so realAccountNo is unwrapped to its value, and a
          // missing account or group becomes an empty string. The rows are used twice: at the top
          // of the page and as the details in the confirmation of a deletion.
          const rows = structureRows(
            { ...structure, realAccountNo: realAccountNo?.value ?? "", accountGroupId },
            structure.headerAccountNo,
          );
          return (
            <RecordPage
              rows={[
                ...rows,
                { label: search.status, value: structure.status, options: optionsOf(search, ["open", "active", "close"]) },
                { label: search.creationDate, value: structure.creationDate },
                { label: nls.totalbalance, value: structure.totalBalances },
              ]}
              onEdit={
                isOpen ? () => dashboard.loadComponent("virtual-account-structure-create", { structureCode: vm.structureCode }) : undefined
              }
              actions={[
                isOpen && {
                  label: nls.delete,
                  heading: nls.deleteConfirm,
                  final: true,
                  question: nls.askForDelete,
                  transactionName: nls.header,
                  messages: nls.structureDeleteMsg,
                  confirmation: { confirmScreenDetails: rows },
                  followUps: structureWays,
                  // The whole structure is passed, not just its code. The tests expect a refusal
                  // without a DELETE call while an account below the header holds money.
                  onClick: () => deleteStructure(structure),
                },
              ]}
            >
              <StructureView
                tree={structure.accounts}
                actions={({ account }) => [
                  {
                    label: tab.viewAccountBalanceDetails,
                    onClick: () => {
                      // The window stands outside Loaded and depends only on viewed, so this
                      // assignment is all it takes to open it.
                      vm.viewed = account.virtualAccountNo;
                    },
                  },
                ]}
              />
            </RecordPage>
          );
        }}
      </Loaded>
      {vm.viewed && (
        <BalanceWindow
          structureCode={vm.structureCode}
          virtualAccountNo={vm.viewed}
          onClose={() => {
            // The window has no open state of its own; emptying viewed is what removes it.
            vm.viewed = "";
          }}
        />
      )}
    </>
  ),
  { heading: nls.header, reads: "structure" },
);
