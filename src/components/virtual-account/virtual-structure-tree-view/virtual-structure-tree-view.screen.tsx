import { showMessages } from "@/framework/base-models/messages";
import { mayOpen } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { reading } from "@/framework/elements/api/calls/reading";
import { optionsOf } from "@/framework/elements/api/display/options";
import { placesOf } from "@/framework/elements/api/display/tree";
import { RecordPage } from "@/framework/elements/api/forms/record-page";
import { Waiting } from "@/framework/elements/api/forms/waiting";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { StoredVirtualStructure } from "@/records/virtual-accounts";
import { structureRows } from "../structure-rows";
import { StructureView } from "../structure-view";
import { deleteStructure, oneStructure, viewStructure } from "../structures";
import { nls as search } from "../virtual-structure-search.texts";
import { nls as tab } from "../virtual-structure-tab.texts";
import { nls } from "../virtual-structure-tree-view.texts";
import { BalanceWindow } from "../virtual-structure-view-balance";

const structureView = ({ params: { structureCode } }: ComponentParams<{ structureCode: string }>) =>
  viewModel({
    structureCode,
    structure: reading(() => viewStructure(structureCode)),
    /** The account whose balances are shown. */
    viewed: "",
    async remove({ accounts }: StoredVirtualStructure) {
      const holds = placesOf(accounts).some(({ parent, account }) => parent && account.availableBal);
      if (!holds) return deleteStructure(structureCode);
      showMessages(null, [nls.zeroBalanceError]);
      return undefined;
    },
  });

/** One structure, with what its accounts hold. */
export default screen(
  structureView,
  (vm, dashboard) => (
    <>
      <Waiting at={[oneStructure, { id: vm.structureCode }]} />
      <Loaded reading={vm.structure}>
        {(structure) => {
          const isOpen = structure.status !== "close" && mayOpen("virtual-account-structure-create");
          const { realAccountNo, accountGroupId = "" } = structure;
          return (
            <RecordPage
              rows={[
                ...structureRows({ ...structure, realAccountNo: realAccountNo?.value ?? "", accountGroupId }, structure.headerAccountNo),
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
                  question: nls.askForDelete,
                  transactionName: nls.header,
                  messages: nls.structureDeleteMsg,
                  onClick: () => vm.remove(structure),
                },
              ]}
            >
              <StructureView
                tree={structure.accounts}
                actions={({ account }) => [
                  {
                    label: tab.viewAccountBalanceDetails,
                    onClick: () => {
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
            vm.viewed = "";
          }}
        />
      )}
    </>
  ),
  { heading: nls.header, reads: "structure" },
);
