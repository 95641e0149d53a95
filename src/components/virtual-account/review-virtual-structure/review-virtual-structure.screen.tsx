/*
 * Shows a structure as it will be and, unless it is new, as it is stored, so that maker and
 * approver can compare the two. One reading collects the stored structure and the accounts that
 * the user can access, and brings both states into the form of `Shown`. The same functions then
 * build the rows and the tree for either state. The confirm screen gets only the rows from
 * `headOf`.
 */
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import type { ConflictCheck } from "@/base-models/service/changes";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Compared } from "@/framework/elements/api/display/compared";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import type { ListedVirtualStructure, VirtualAccountTree, VirtualStructure } from "@/records/virtual-accounts";
import { nls as reviewed } from "@/resources/nls/looked-through";
import { anyAccount, searchAccounts } from "../accounts";
import { nls as structureTexts } from "../assemble-account-structure.texts";
import { structureWays } from "../overview";
import { nls } from "../review-virtual-structure.texts";
import { structureRows } from "../structure-rows";
import { treeOf } from "../structure-tree";
import { StructureView } from "../structure-view";
import { fetchStoredStructure, saveStructure } from "../structures";
import { nls as search } from "../virtual-structure-search.texts";

interface Params extends ConflictCheck {
  /** The structure as it will be. For a deletion, it contains only the code. */
  data: VirtualStructure;
  isNew?: boolean;
  /** The task of the request, from which an approver's review knows what is requested. */
  taskCode?: string;
  mode?: "approval";
}

/**
 * One state of a structure, either stored or requested. The accounts are kept as a tree apart from
 * the other data, as the two sources deliver them differently: stored ones are already a tree,
 * while sent ones are links that `treeOf` has to assemble.
 */
interface Shown {
  structure: Omit<VirtualStructure, "accounts">;
  tree: VirtualAccountTree | null;
  status?: ListedVirtualStructure["status"];
}

/**
 * Brings the stored structure into the format of a sent one, with the plain number of the real
 * account and empty strings for missing values. Without this, equal values could look different in
 * the comparison.
 */
async function readStored(structureCode: string): Promise<Shown> {
  const { accounts, realAccountNo, accountGroupId = "", status, ...structure } = await fetchStoredStructure(structureCode);
  return { structure: { ...structure, realAccountNo: realAccountNo?.value ?? "", accountGroupId }, tree: accounts, status };
}

/**
 * The header account is the root of the tree. Its number is undefined if there is no tree.
 */
const headOf = ({ structure, tree }: Shown) => structureRows(structure, tree?.account.virtualAccountNo);

/** Returns the rows about a structure, including its status. The confirm screen omits that, as it also shows the status of the request. */
const rowsOf = (shown: Shown) => [
  ...headOf(shown),
  { label: search.status, value: shown.status, options: optionsOf(search, ["open", "active", "close"]) },
];

const Accounts = ({ tree }: Shown) => tree && <StructureView tree={tree} first="table" />;

/** The review of a new, changed or deleted structure, for the maker and the approver. */
export default screen(
  ({ params: { data: structure, taskCode, ...params } }: ComponentParams<Params>) => {
    // A value from the maker's form takes precedence, even if it is false. Without one, the task
    // decides: `VAMS_M_CVAS` gives true, `VAMS_M_UVAS` gives false.
    const isNew = params.isNew ?? taskCode === "VAMS_M_CVAS";
    const isDeletion = taskCode === "VAMS_M_DVAS";
    return {
      isNew,
      isDeletion,
      known: reading(async (): Promise<Shown & { before?: Shown }> => {
        // The two reads run at the same time. If the accounts can't be read, the list is empty and
        // `treeOf` shows bare numbers. A failure to read the stored structure isn't caught here,
        // as there would be nothing to compare with.
        const [accounts = [], before] = await Promise.all([
          unlessFailed(() => searchAccounts(anyAccount())),
          isNew ? undefined : readStored(structure.structureCode),
        ]);
        // The request for a deletion contains only the code, so the stored structure is shown on
        // both sides, and only the status differs. `status` must come after the spread to replace
        // the stored one.
        if (isDeletion) return { ...before!, status: "close", before };
        // A request has no status of its own, so the stored one is shown. For a new structure it
        // stays undefined.
        return { structure, tree: treeOf(structure.accounts, accounts), status: before?.status, before };
      }),
      send: () => saveStructure(structure, isNew),
    };
  },
  ({ isNew, isDeletion, known, send }) => (
    <Loaded reading={known}>
      {({ before, ...shown }) => (
        <Review
          transactionName={nls.title}
          banner={isNew ? nls.reviewHeader : nls.updateReviewHeader}
          rows={rowsOf(shown)}
          before={before && rowsOf(before)}
          confirmation={{ confirmScreenDetails: headOf(shown) }}
          submit={reviewed.confirm}
          onConfirm={send}
          messages={isNew ? structureTexts.structureCreateMsg : isDeletion ? undefined : structureTexts.structureUpdateMsg}
          followUps={structureWays}
        >
          <PageSection heading={nls.previewStructure}>
            <Compared before={before && <Accounts {...before} />}>
              <Accounts {...shown} />
            </Compared>
          </PageSection>
        </Review>
      )}
    </Loaded>
  ),
  { reads: "known" },
);
