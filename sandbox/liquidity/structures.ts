/*
 * Answers requests about account structures: the choices for a form, the user's own structures,
 * and the tasks that create, edit, pause, resume or execute one. All of them work on the shared
 * `structures` list. A sent structure passes theOne, which insists that it is whole; a stored one
 * is looked up by ownOf, or by openOne if it is about to change or run. Edits, pauses and
 * resumptions must also pass checkVersion, and new content must pass checked, before anything is
 * stored. Refusals end a request early, so the order of these calls decides which reason the user
 * sees.
 */
import type { SentLiquidityStructure } from "@/records/liquidity";
import { branches } from "../data/branches";
import { rates } from "../data/forex";
import type { User } from "../data/users";
import { today } from "../server/clock";
import { enumeration } from "../server/lookup";
import { where } from "../server/records";
import { refuse, say } from "../server/refusal";
import { get, post, put, type Task, task } from "../server/resource";
import { listOf, recordOf } from "../server/shape";
import { frequencies, instructionTypes } from "./data/instructions";
import { liquidityAccountsOf } from "./data/liquidity-accounts";
import { accountNumberOf, accountsWithin, faultOf, gapOf, leftOutOf, statusOf, structures, summaryOf, toAnswer } from "./data/structures";
import { execute, newStructureId, notice } from "./data/sweeps";

/**
 * Names only the outermost members of a structure. Gaps deeper inside, such as an instruction
 * without parameters, are found by leftOutOf in theOne.
 */
const sent = { structureList: listOf(recordOf<SentLiquidityStructure>("structureType", "accountlst", "structureKey")) } as const;
type Sent = { structureList: SentLiquidityStructure[] };

/**
 * Takes the first structure of the list and ignores further ones. The handlers call it before they
 * read nested members, which may be missing until leftOutOf has found nothing.
 */
function theOne({ structureList: [structure] }: Sent): SentLiquidityStructure {
  if (!structure) refuse("PERN_LIQ_0002", "There is no structure in the request.");
  const leftOut = leftOutOf(structure);
  if (leftOut.length) refuse("PERN_LIQ_0012", `The structure is not whole: ${leftOut.join("; ")}.`);
  return structure;
}

/**
 * A structure that belongs to another customer gets the same 404 as one that doesn't exist.
 */
const ownOf = (user: User, structureId: string) =>
  structures.find((one) => one.structureKey.structureId === structureId && one.customerId === user.party.id.value) ??
  refuse("PERN_LIQ_0003", say`You have no structure "${structureId}".`, 404);

/** Finds a structure that can still be changed. Refused if it has expired. */
function openOne(user: User, structureId: string) {
  const structure = ownOf(user, structureId);
  // Expiry has to be asked of statusOf: the handlers here only ever store Resumed or Paused in
  // structureStatus.
  if (statusOf(structure) === "Expired") refuse("PERN_LIQ_0004", "This structure has expired.");
  return structure;
}

/** Refuses a change that isn't based on the structure's current version. */
function checkVersion(structure: SentLiquidityStructure, { structureKey }: SentLiquidityStructure): void {
  // The sender states the number of the version that the change will create. If two users open
  // version 3, both send 4. The first is accepted and 4 is stored, so the second is refused,
  // because 5 is expected by then.
  if (structureKey.versionNo !== structure.structureKey.versionNo! + 1)
    refuse("PERN_LIQ_0005", "Someone has changed this structure since you opened it. Please open it again.");
}

/**
 * The task code is passed on so that a change is checked against the accounts for that very task.
 * The validation request has no task and leaves it out.
 */
const numbersOf = (user: User, taskCode?: string) => liquidityAccountsOf(user, taskCode).map(accountNumberOf);

/** Checks a structure, and returns it as the bank stores it: without a pool's header account. */
function checked(user: User, structure: SentLiquidityStructure, taskCode: string): SentLiquidityStructure {
  // gapOf is only asked if faultOf finds nothing. The validation request asks faultOf alone, so a
  // structure that passes there can still be refused here.
  const fault = faultOf(structure, numbersOf(user, taskCode)) ?? gapOf(structure);
  if (fault) refuse("PERN_LIQ_0006", fault);
  const { desc, effDate, endDate } = structure;
  if (!desc || !effDate) refuse("PERN_LIQ_0007", "A structure needs a description and a first day.");
  // Dates are compared as text, which relies on their being written year first. Ending today, or
  // on the first day itself, is allowed, and a structure without an end date skips the check.
  if (endDate && (endDate < effDate || endDate < today())) refuse("PERN_LIQ_0008", "The structure can't end before it begins.");
  // The customer comes after the spread, so it's the user's own party whatever the request says.
  return { ...structure, customerId: user.party.id.value, accountlst: accountsWithin(structure.accountlst) };
}

/** Only one request for a structure can await approval at a time, whatever it's about. */
const alone: Pick<Task, "single"> = { single: "v1/liquidityManagement/structure/{structureId}" };

export default [
  enumeration("structureType", { Sweep: "Sweep", Pool: "Pool", Hybrid: "Hybrid" }),
  enumeration("structureStatus", { Resumed: "Active", Paused: "Paused", Expired: "Expired" }),
  enumeration("sweepInterestMethod", { I: "Interest", A: "Advantage", O: "Optimization" }),
  enumeration("sweepReallocationMethod", {
    NONE: "No Reallocation",
    CENTRAL: "Central Distribution",
    EVEN: "Even Distribution",
    PRORATA: "Pro-Rata Distribution",
  }),
  enumeration("sweepDirection", { OW: "One Way", TW: "Two Way" }),

  get("liquidityManagement/enumerations/instructionType", () => ({
    jsonNode: {
      instructionTypeList: Object.entries(instructionTypes).map(([instructionType, { description, needs, takes }]) => ({
        instructionType,
        description,
        instructionParamLst: [...needs, ...takes].map((paramName) => ({ paramName, mandatory: needs.includes(paramName) })),
      })),
    },
  })),
  get("liquidityManagement/enumerations/frequency", () => ({
    jsonNode: {
      frequencyList: Object.entries(frequencies).map(([frequencyId, { description, cronExpression }]) => ({
        frequencyKeyDTO: { frequencyId },
        description,
        cronExpression,
      })),
    },
  })),
  get("liquidityManagement/enumerations/branch", () => ({
    jsonNode: { lmvwBranchDetailDtos: branches.map(({ id, branchName }) => ({ branchId: id, branchName })) },
  })),
  get("liquidityManagement/enumerations/currency", () => ({
    jsonNode: { ccyListLov: ["INR", ...Object.keys(rates)].map((ccyCode) => ({ ccyCode })) },
  })),

  get("liquidityManagement/accounts?notionalAccFlag=N", ({ user, query }) => ({
    jsonNode: {
      accountList: where(liquidityAccountsOf(user, query.get("taskCode")), query, {
        // Query values are text, so the flag is turned into "true" or "false" before it is
        // compared.
        isExtAccChk: ({ extAccChk }, wanted) => `${extAccChk}` === wanted,
      }),
    },
  })),

  get("liquidityManagement/structure/details", ({ user, query }) => {
    // Other customers' structures are dropped before the query's filters apply. Those filters see
    // the summaries, not the stored structures.
    const own = structures.filter(({ customerId }) => customerId === user.party.id.value).map(summaryOf);
    const found = where(own, query, "structureStatus", "structureType");
    // Like a single account below another one, a single structure comes without a list.
    return { jsonNode: { structureList: found.length === 1 ? found[0] : found } };
  }),
  get("liquidityManagement/structure/details?structureId={structureId}", ({ user, query, structureId }) => {
    const structure = ownOf(user, structureId);
    if (!query.has("media")) return { jsonNode: { structureList: toAnswer(structure) } };
    const { desc, structureType } = structure;
    // A document gets flat rows, one for each account, and the structure's own details are
    // repeated in each of them.
    return {
      accounts: structure.accountlst.map(({ accountDetails, parentAccountKey, cashCCMethod }) => ({
        structureId,
        structure: desc,
        type: structureType,
        status: statusOf(structure),
        account: accountDetails.accountKey.accountNo,
        name: accountDetails.accountDesc,
        linkedTo: parentAccountKey?.accountNo,
        method: cashCCMethod,
      })),
    };
  }),

  post("liquidityManagement/structure/validation", sent, ({ user, body }) => {
    // A fault is a normal answer here, with txStatus false and the reason beside it. Only a
    // structure that is missing or not whole is refused, by theOne.
    const errorMsg = faultOf(theOne(body), numbersOf(user));
    return { jsonNode: { txStatus: !errorMsg, errorMsg } };
  }),
  task(
    "GR_M_CNS",
    "Create Account Structure",
    post("liquidityManagement/structure", sent, ({ user, body }) => {
      const structureKey = { structureId: newStructureId(), versionNo: 1 };
      const structure = theOne(body);
      // A missing version counts as the first.
      if ((structure.structureKey.versionNo ?? 1) !== 1) refuse("PERN_LIQ_0005", "A new structure begins with its first version.");
      // The key and the status come last, so they replace whatever was sent. If checked refuses,
      // nothing is added to the list.
      structures.push({ ...checked(user, structure, "GR_M_CNS"), structureKey, structureStatus: "Resumed" });
      notice(user.party.id.value, `Structure ${structure.desc} was created.`);
      return structureKey;
    }),
    { lists: ({ body }) => ({ creditAccountName: theOne(body).desc ?? "" }) },
  ),
  task(
    "GR_M_ES",
    "Edit Account Structure",
    put("liquidityManagement/structure/{structureId}", sent, ({ user, structureId, body }) => {
      const stored = openOne(user, structureId);
      const structure = theOne(body);
      checkVersion(stored, structure);
      // The status is carried over from the stored structure, so an edit can't resume a paused
      // one. That takes a task of its own.
      const { structureStatus } = stored;
      const structureKey = { structureId, versionNo: structure.structureKey.versionNo };
      // Changes the stored object in place, so the list keeps its entry. checked runs before the
      // assignment, and a refusal therefore leaves the old version untouched.
      Object.assign(stored, { ...checked(user, structure, "GR_M_ES"), structureKey, structureStatus });
      notice(user.party.id.value, `Structure ${stored.desc} was changed.`);
    }),
    alone,
  ),
  ...(["Paused", "Resumed"] as const).map((structureStatus) =>
    task(
      structureStatus === "Paused" ? "GR_M_MSP" : "GR_M_MSR",
      structureStatus === "Paused" ? "Pause Structure" : "Resume Structure",
      put(
        `liquidityManagement/structure/{structureId}/${structureStatus === "Paused" ? "pause" : "resume"}` as "{structureId}",
        sent,
        ({ user, structureId, body }) => {
          const stored = openOne(user, structureId);
          // The sent structure only serves to prove which version the user has seen. Its other
          // content is not stored.
          checkVersion(stored, theOne(body));
          if (stored.structureStatus === structureStatus) refuse("PERN_LIQ_0009", "The structure already has this status.");
          stored.structureStatus = structureStatus;
          // A new status counts as a new version, so an edit that was begun before it is refused
          // by checkVersion.
          stored.structureKey = { structureId, versionNo: stored.structureKey.versionNo! + 1 };
          notice(user.party.id.value, `Structure ${stored.desc} was ${structureStatus.toLowerCase()}.`);
        },
      ),
      alone,
    ),
  ),
  task(
    "GR_M_IMS",
    "Execute Structure",
    post("liquidityManagement/structure/{structureId}/execution", ({ user, structureId }) => {
      const structure = openOne(user, structureId);
      // openOne has already refused an expired structure, so one that isn't Resumed here is
      // paused.
      if (structure.structureStatus !== "Resumed") refuse("PERN_LIQ_0010", "A paused structure moves no money. Resume it first.");
      if (structure.structureType === "Pool") refuse("PERN_LIQ_0011", "A pool doesn't move money.");
      execute(structure);
    }),
    { ...alone, lists: ({ user, structureId }) => ({ creditAccountName: ownOf(user, structureId).desc ?? "" }) },
  ),
];
