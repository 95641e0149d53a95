/*
 * Shows a request to create, edit, pause, resume or execute a structure and sends it once it's
 * confirmed. The task code and the shape of the data decide together what is read, which texts
 * appear and which call is made. For a change, the stored structure is read as well, so that its
 * rows and accounts can be compared with the requested ones. The confirmation is then built from
 * the structure that was shown, with the ID from the answer if there is one.
 */
import { reading } from "@/base-models/calls/reading";
import { unlessLate } from "@/base-models/calls/unless-late";
import { showMessages } from "@/base-models/messages";
import type { Answer } from "@/base-models/request";
import type { ConflictCheck } from "@/base-models/service/changes";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import type { FollowUp, FollowUps } from "@/framework/elements/api/confirm-screen/confirmation";
import { Compared } from "@/framework/elements/api/display/compared";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import type { LiquidityStructure, LiquidityTree } from "@/records/liquidity";
import { fetchOwnName } from "@/records/parties";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { InstructedStructure } from "../instructed-structure";
import {
  createStructure,
  editStructure,
  executeStructure,
  fetchPDF,
  fetchReallocationMethods,
  fetchWholeStructure,
  pauseStructure,
  type StructureRequest,
} from "../model";
import { confirmedRows, structureRows } from "../structure-rows";
import { treeOf } from "../structure-tree";
import { nls } from "../view-structure-details.texts";
import { nls as log } from "../view-sweep-log.texts";
import { nls as own } from "./texts";

const { labels, messages } = nls;
const { actions: ways } = confirmTexts.confirm;

/** The texts of each kind of request, by task. */
const deeds = {
  GR_M_CNS: { name: labels.createStructure, banner: messages.review, done: undefined },
  GR_M_ES: { name: labels.editStructure, banner: messages.edit, done: undefined },
  GR_M_MSP: { name: labels.pausedStructure, banner: messages.paused, done: messages.pauseSuccesMessage },
  GR_M_MSR: { name: labels.resumeStructure, banner: messages.resumed, done: messages.resumeSuccesMessage },
  GR_M_IMS: { name: labels.executeStructure, banner: messages.execute, done: messages.executeSuccesMessage },
};

interface ReviewStructureParams extends ConflictCheck {
  /**
   * Selects the texts and tells the changes apart. Whether a structure is executed depends on the
   * data alone: without a structureList it is.
   */
  taskCode: keyof typeof deeds;
  /** The structure with its changes. To execute a structure, its ID is enough. */
  data: StructureRequest | { structureId: string };
  mode?: "approval";
}

/**
 * One state of a structure, ready to be drawn. The model holds the requested state and, for a
 * change, the stored one as before.
 */
interface Shown {
  structure: LiquidityStructure;
  tree: LiquidityTree;
}

/**
 * Separates the accounts from the other fields, as the rows need only the structure, while
 * InstructedStructure takes both.
 */
const readStored = async (structureId: string): Promise<Shown> => {
  const { accountlst: tree, ...structure } = await fetchWholeStructure(structureId);
  return { structure, tree };
};

const reviewStructure = ({ params: { taskCode, data } }: ComponentParams<ReviewStructureParams>) => ({
  taskCode,
  methods: reading(fetchReallocationMethods),
  known: reading(async (): Promise<Shown & { before?: Shown }> => {
    // An execution changes no field, so the stored structure is all there is to show. Without
    // before, nothing is compared.
    if (!("structureList" in data)) return readStored(data.structureId);
    const [flat] = data.structureList;
    const { accountlst, ...structure } = flat;
    const isNew = taskCode === "GR_M_CNS";
    // Both are read at the same time. If the name is undefined, an empty one heads the tree and
    // the review can still open. If the stored structure can't be read, the whole reading fails. A
    // new structure has no stored state, so nothing is read for it.
    const [customer = "", before] = await Promise.all([
      unlessLate(fetchOwnName),
      isNew ? undefined : readStored(structure.structureKey.structureId!),
    ]);
    // Pausing or resuming a structure changes only its status.
    if (before && taskCode !== "GR_M_ES")
      return { ...before, structure: { ...before.structure, structureStatus: structure.structureStatus }, before };
    // Creations and edits are shown as they were requested. Only an edit has a stored state to
    // compare with; for a creation, before is undefined.
    return { structure, tree: treeOf(flat, customer)!, before };
  }),
  // Must tell the cases apart in the same way as the reading above, so that what is sent is what
  // was shown. The last call serves both pausing and resuming, as the new status is part of the
  // data.
  send(): Promise<Answer<{ structureId?: string }>> {
    if (!("structureList" in data)) return executeStructure(data.structureId);
    if (taskCode === "GR_M_CNS") return createStructure(data);
    return taskCode === "GR_M_ES" ? editStructure(data) : pauseStructure(data);
  },
});

const download = (structureId: string): FollowUp => ({
  label: labels.download,
  onClick() {
    // Explains the password before the file is requested, so that the customer knows how to open
    // the document when it arrives.
    showMessages(null, [`${own.passCombination} ${own.passwordExample}`], "INFO");
    return fetchPDF(structureId);
  },
});
const createAnother: FollowUp = {
  label: labels.createNewStructure,
  title: labels.createNewStructureAlt,
  opens: "create-structure",
};
/** A button that leads to the sweep log. It contains the sweeps that were made, if there was anything to move. */
const sweepLog: FollowUp = { label: log.header, opens: "view-sweep-log", tells: true };
/**
 * Offered after every kind of request. After a creation, the button for another structure comes
 * before them.
 */
const onwards: FollowUps = [
  { label: ways.overview, title: ways.clickheregoToOverview, enters: "liquidity-management" },
  {
    label: ways.listStructure,
    title: ways.clickheregoToStructureList,
    opens: "list-structure",
  },
];

/** The review of a request about a structure, with its changes, for the maker and the approver. */
export default screen(
  reviewStructure,
  ({ taskCode, known, methods, send }) => (
    <Loaded reading={known}>
      {({ structure, tree, before }) => (
        <Review
          transactionName={deeds[taskCode].name}
          banner={deeds[taskCode].banner}
          rows={structureRows(structure, methods.value)}
          before={before && structureRows(before.structure, methods.value)}
          onConfirm={send}
          messages={{
            AUTO_AUTH: deeds[taskCode].done ?? messages.done,
            INITIATED: messages.initiated,
            FINAL_LEVEL_APPROVED: messages.approved,
            MID_LEVEL_APPROVED: messages.approvedInPart,
            REJECT: messages.rejected,
            REJECT_BY_HOST: messages.failed,
          }}
          followUps={[taskCode === "GR_M_CNS" && createAnother, ...onwards]}
          confirmation={({ structureId }) => {
            // An ID in the answer replaces the whole key, with 1 as the version. Otherwise the
            // structure keeps its own key. The download below takes its ID from this result, as
            // the key that was shown may lack the one that the bank has just assigned.
            const done = structureId ? { ...structure, structureKey: { structureId, versionNo: 1 } } : structure;
            return {
              confirmScreenDetails: confirmedRows(done),
              actions: [taskCode === "GR_M_IMS" && sweepLog, download(done.structureKey.structureId!)],
            };
          }}
        >
          <Compared before={before && <InstructedStructure reviewed {...before} />}>
            <InstructedStructure reviewed structure={structure} tree={tree} />
          </Compared>
        </Review>
      )}
    </Loaded>
  ),
  { reads: ["known", "methods"] },
);
