/*
 * Reads and changes liquidity structures through the bank's service, and reads the choices that
 * their forms offer. A single structure passes through `wholeStructure` after reading, which
 * restores the empty members that the bank omits. `structureToChange` ties such a record to the
 * same reader and to `settledIn`, so that versions are compared without their balances. Creating,
 * editing, validating and pausing take a `StructureRequest`, whereas execution needs just the ID.
 */
import { enumeration } from "@/base-models/calls/enumeration";
import { showMessages } from "@/base-models/messages";
import { type Answer, FailedCall } from "@/base-models/request";
import { type Baseline, baselineOf } from "@/base-models/service/changes";
import { baseService, fetchList, fetchOnlyList, fetchRecord } from "@/base-models/service-base";
import type {
  LiquidityAccount,
  LiquidityStructure,
  LiquidityStructureStatus,
  SentLiquidityStructure,
  StoredLiquidityStructure,
  SweepFrequency,
} from "@/records/liquidity";
import { fetchOwnName } from "@/records/parties";
import { fetchLiquidityCurrencies, type LiquidityCurrency } from "./positions";
import { settledIn, wholeStructure } from "./structure-tree";

export const fetchStructureTypes = () => enumeration("structureType");
export const fetchInterestMethods = () => enumeration("sweepInterestMethod");
export const fetchReallocationMethods = () => enumeration("sweepReallocationMethod");
export const fetchSweepDirections = () => enumeration("sweepDirection");

export interface InstructionType {
  instructionType: string;
  description: string;
  /** Parameters of the instruction. It is incomplete without those that are mandatory. */
  instructionParamLst: { paramName: "Percentage" | (string & {}); mandatory: boolean }[];
}

export const fetchInstructionTypes = (): Promise<InstructionType[]> =>
  fetchOnlyList({ url: "liquidityManagement/enumerations/instructionType", version: "ext/v1", lists: ["instructionParamLst"] });

export type Frequency = Omit<SweepFrequency, "statusFlag">;

/** Omits frequencies without an ID, as they can't be chosen. */
export const fetchFrequencies = async (): Promise<Frequency[]> => {
  const all: Frequency[] = await fetchOnlyList({ url: "liquidityManagement/enumerations/frequency", version: "ext/v1" });
  // The test is for truthiness, so an empty ID is dropped like a missing one. Forms that assert
  // `frequencyId!` as the value of an option depend on this.
  return all.filter(({ frequencyKeyDTO }) => frequencyKeyDTO.frequencyId);
};

/**
 * `isExtAccChk` is false to leave external accounts out and undefined when they are wanted too.
 * It's never true.
 */
export const fetchStructureAccounts = (withExternal: boolean, taskCode: string): Promise<LiquidityAccount[]> =>
  fetchOnlyList({
    url: "liquidityManagement/accounts",
    query: { notionalAccFlag: "N", isExtAccChk: withExternal ? undefined : false, taskCode },
    version: "ext/v1",
  });

interface Branch {
  branchId: string;
  branchName: string;
}

interface HeaderChoices {
  branches: Branch[];
  currencies: LiquidityCurrency[];
  /** The name of the customer who owns the header account. */
  customer: string;
}

/** Reads the choices for a notional header account. */
export async function fetchHeaderChoices(): Promise<HeaderChoices> {
  // The three reads run at the same time. If one of them fails, the whole call rejects, so a form
  // never gets an incomplete set of choices.
  const [branches, currencies, customer] = await Promise.all([
    fetchList<Branch>("lmvwBranchDetailDtos", { url: "liquidityManagement/enumerations/branch", version: "ext/v1" }),
    fetchLiquidityCurrencies(),
    fetchOwnName(),
  ]);
  return { branches, currencies, customer };
}

/** Reads the structures. A bank may return a single one without a list around it. */
export async function fetchStructures(
  structureStatus: LiquidityStructureStatus | "",
  structureType: string,
): Promise<readonly LiquidityStructure[]> {
  const found = await fetchRecord<LiquidityStructure | LiquidityStructure[] | undefined>("structureList", {
    url: "liquidityManagement/structure/details",
    query: { structureStatus, structureType },
    version: "ext/v1",
  });
  // Flattening removes one level: a list [a, b] comes out as [a, b], a single structure a as [a],
  // and a missing answer as []. Callers can map over the result without a check.
  return [found ?? []].flat();
}

/**
 * Shared by the reader and the PDF download, so that both ask for a structure in the same way.
 */
const one = "liquidityManagement/structure/details?eodexecution=false";

export const fetchWholeStructure = async (structureId: string): Promise<StoredLiquidityStructure> =>
  wholeStructure(await fetchRecord("structureList", { url: one, query: { structureId }, version: "ext/v1" }));

/** Returns the baseline for a change to a structure. */
export const structureToChange = (structure: StoredLiquidityStructure): Baseline<StoredLiquidityStructure> =>
  baselineOf(structure, () => fetchWholeStructure(structure.structureKey.structureId!), settledIn);

export const fetchPDF = (structureId: string): Promise<unknown> =>
  baseService.downloadFile({ url: one, query: { structureId, media: "application/pdf" }, version: "ext/v1" });

/** A request about one structure. It is sent in a list. */
export interface StructureRequest {
  /**
   * The tuple fixes the length at one. `editStructure` and `pauseStructure` rely on it when they
   * take the ID from the first element.
   */
  structureList: [SentLiquidityStructure];
}

interface Judgement {
  txStatus: boolean;
  errorMsg?: string;
}

/** Lets the bank check a tree. The bank can return an error in a successful response, or refuse the request and return it there. */
export async function validateStructure(record: StructureRequest): Promise<Judgement> {
  // Automatic messages are turned off because the `catch` below decides what to show. Otherwise a
  // refusal that is returned as a judgement would also appear as a failed call.
  const request = {
    url: "liquidityManagement/structure/validation",
    version: "ext/v1",
    body: record,
    readOnly: true,
    showMessage: false,
  } as const;
  try {
    // The `await` has to stay: if the bare promise were returned, a rejection would bypass the
    // `catch`.
    return await baseService.add<Judgement>(request);
  } catch (error) {
    // Errors of other kinds have no response to read, so they go to the caller unchanged.
    if (!(error instanceof FailedCall)) throw error;
    const said = (error.responseJSON as { jsonNode?: Judgement } | undefined)?.jsonNode;
    // A refusal with a message becomes an ordinary result: for a body { jsonNode: { txStatus:
    // false, errorMsg: "Loop" } } the inner object is returned. Without a message there is nothing
    // to judge by, so the error is shown here and thrown again, which keeps the caller from going
    // on as if the tree had been checked.
    if (said?.errorMsg) return said;
    showMessages(error);
    throw error;
  }
}

type Saved = Promise<Answer<{ structureId?: string }>>;

export const createStructure = (record: StructureRequest): Saved =>
  baseService.add({ url: "liquidityManagement/structure", version: "ext/v1", dedupeKey: [], body: record });

export const oneStructure = { url: "liquidityManagement/structure/{structureId}", version: "ext/v1" } as const;

/**
 * The ID in the address comes from the record that is also the body, so the two can't differ.
 */
export const editStructure = (record: StructureRequest): Saved =>
  baseService.update({ ...oneStructure, body: record }, { structureId: record.structureList[0].structureKey.structureId });

/** Pauses or resumes a structure, depending on its new status. */
export const pauseStructure = (record: StructureRequest): Saved => {
  // The status in the record must already be the new one, as in the result of `statusChange`. A
  // structure stored as "Resumed" arrives here as "Paused" and goes to the address ending in
  // "pause"; any other status leads to "resume".
  const [{ structureKey, structureStatus }] = record.structureList;
  return baseService.update(
    { url: "liquidityManagement/structure/{structureId}/{deed}", version: "ext/v1", body: record },
    { structureId: structureKey.structureId, deed: structureStatus === "Paused" ? "pause" : "resume" },
  );
};

export const executeStructure = (structureId: string): Saved =>
  baseService.add({ url: "liquidityManagement/structure/{structureId}/execution", version: "ext/v1" }, { structureId });
