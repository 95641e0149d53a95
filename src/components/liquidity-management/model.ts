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
  /** The figures that it takes. Without the mandatory ones it says nothing. */
  instructionParamLst: { paramName: "Percentage" | (string & {}); mandatory: boolean }[];
}

export const fetchInstructionTypes = (): Promise<InstructionType[]> =>
  fetchOnlyList({ url: "liquidityManagement/enumerations/instructionType", version: "ext/v1", lists: ["instructionParamLst"] });

export type Frequency = Omit<SweepFrequency, "statusFlag">;

/** One without an id can't be chosen. */
export const fetchFrequencies = async (): Promise<Frequency[]> => {
  const all: Frequency[] = await fetchOnlyList({ url: "liquidityManagement/enumerations/frequency", version: "ext/v1" });
  return all.filter(({ frequencyKeyDTO }) => frequencyKeyDTO.frequencyId);
};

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
  /** Whose header it is. */
  customer: string;
}

/** What a notional header is made of. */
export async function fetchHeaderChoices(): Promise<HeaderChoices> {
  const [branches, currencies, customer] = await Promise.all([
    fetchList<Branch>("lmvwBranchDetailDtos", { url: "liquidityManagement/enumerations/branch", version: "ext/v1" }),
    fetchLiquidityCurrencies(),
    fetchOwnName(),
  ]);
  return { branches, currencies, customer };
}

/** A structure that is the only one may come by itself, without a list around it. */
export async function fetchStructures(
  structureStatus: LiquidityStructureStatus | "",
  structureType: string,
): Promise<readonly LiquidityStructure[]> {
  const found = await fetchRecord<LiquidityStructure | LiquidityStructure[] | undefined>("structureList", {
    url: "liquidityManagement/structure/details",
    query: { structureStatus, structureType },
    version: "ext/v1",
  });
  return [found ?? []].flat();
}

const one = "liquidityManagement/structure/details?eodexecution=false";

export const fetchWholeStructure = async (structureId: string): Promise<StoredLiquidityStructure> =>
  wholeStructure(await fetchRecord("structureList", { url: one, query: { structureId }, version: "ext/v1" }));

/** What a change of a structure begins with. */
export const structureToChange = (structure: StoredLiquidityStructure): Baseline<StoredLiquidityStructure> =>
  baselineOf(structure, () => fetchWholeStructure(structure.structureKey.structureId!), settledIn);

export const fetchPDF = (structureId: string): Promise<unknown> =>
  baseService.downloadFile({ url: one, query: { structureId, media: "application/pdf" }, version: "ext/v1" });

/** A structure as it travels: alone in a list. */
export interface StructureRequest {
  structureList: [SentLiquidityStructure];
}

interface Judgement {
  txStatus: boolean;
  errorMsg?: string;
}

/** Has the bank check a tree. It may say what is wrong in an answer, or refuse the call and say it there. */
export async function validateStructure(record: StructureRequest): Promise<Judgement> {
  const request = {
    url: "liquidityManagement/structure/validation",
    version: "ext/v1",
    body: record,
    readOnly: true,
    showMessage: false,
  } as const;
  try {
    return await baseService.add<Judgement>(request);
  } catch (error) {
    if (!(error instanceof FailedCall)) throw error;
    const said = (error.responseJSON as { jsonNode?: Judgement } | undefined)?.jsonNode;
    if (said?.errorMsg) return said;
    showMessages(error);
    throw error;
  }
}

type Saved = Promise<Answer<{ structureId?: string }>>;

export const createStructure = (record: StructureRequest): Saved =>
  baseService.add({ url: "liquidityManagement/structure", version: "ext/v1", dedupeKey: [], body: record });

export const oneStructure = { url: "liquidityManagement/structure/{structureId}", version: "ext/v1" } as const;

export const editStructure = (record: StructureRequest): Saved =>
  baseService.update({ ...oneStructure, body: record }, { structureId: record.structureList[0].structureKey.structureId });

/** Pauses a structure or lets it go on, as its new status says. */
export const pauseStructure = (record: StructureRequest): Saved => {
  const [{ structureKey, structureStatus }] = record.structureList;
  return baseService.update(
    { url: "liquidityManagement/structure/{structureId}/{deed}", version: "ext/v1", body: record },
    { structureId: structureKey.structureId, deed: structureStatus === "Paused" ? "pause" : "resume" },
  );
};

export const executeStructure = (structureId: string): Saved =>
  baseService.add({ url: "liquidityManagement/structure/{structureId}/execution", version: "ext/v1" }, { structureId });
