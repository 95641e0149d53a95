/*
 * Keeps the liquidity structures, turns them into answers and checks those that users send. A
 * structure is stored as a flat list in which an account names the one above it in
 * parentAccountKey; toAnswer makes a tree of it and fills in current balances. A pool's header is
 * recognised by its notional number and built by headerOf when needed. faultOf reports the first
 * error in a structure and gapOf the first thing still missing for it to run, and neither changes
 * the structure.
 */
import {
  type LiquidityStructure,
  type LiquidityStructureStatus,
  type SentLiquidityStructure,
  type StructuredAccount,
  type SweepFrequency,
  sweepInstructionOf,
} from "@/records/liquidity";
import { branches } from "../../data/branches";
import { day } from "../../data/dates";
import { rates } from "../../data/forex";
import { openKey, parties } from "../../data/parties";
import { today } from "../../server/clock";
import { pick } from "../../server/records";
import { stored } from "../../server/state";
import { frequencies, instructionTypes } from "./instructions";
import { liquidityAccount } from "./liquidity-accounts";

/** The number of a pool's header account, which only exists in the bank's books. */
const notional = "xxxxxxxxxxxxxxxx";

const keyOf = ({ accountDetails }: StructuredAccount) => accountDetails.accountKey;
const numberOf = (account: StructuredAccount) => keyOf(account).accountNo.value;
/**
 * The number alone decides this, so a header built by headerOf and one sent by a user are both
 * recognised.
 */
const isNotional = (account: StructuredAccount) => numberOf(account) === notional;

/**
 * A statusFlag of true marks the entry for the reverse sweep, which is how the daily run tells the
 * two directions apart. The id must be a key of frequencies, otherwise this throws.
 */
const frequency = (frequencyId: string, statusFlag = false): SweepFrequency => {
  const { cronExpression, description } = frequencies[frequencyId]!;
  return { cronExpression, description, frequencyKeyDTO: { frequencyId }, statusFlag };
};

/**
 * Short form of a sample account's link, which linked expands into all members. With neither below
 * nor pool, the account is the header of a sweep structure.
 */
interface Link {
  /**
   * The number of the account above. A pool account without it sits directly under the notional
   * header.
   */
  below?: string;
  pool?: true;
  /**
   * A key of instructionTypes, ZERO if left out. Pool links ignore it, as they have no
   * instruction.
   */
  type?: string;
  /** How often the sweep runs, and how often the reverse sweep. */
  every?: [string, string?];
  /**
   * The instruction's parameters by name. The values are text, which dueOf turns into numbers.
   */
  set?: Record<string, string>;
}

/** Members that every link has to contain, with their values if it sets none. */
const linkDefaults = {
  instructionList: "",
  instructionPriority: "1",
  percentageShare: 0,
  allowRevSweep: false,
  hold: false,
  rateType: "STANDARD",
  eodexecution: false,
  baseAmt: 0,
  thirdPartAccountChk: false,
  sweepDirection: "",
  paymentInstructionList: "",
} as const;

/**
 * These are checked only where an instruction is found, so a link without one isn't reported here.
 */
const instructionMembers = [
  "callFromSweep",
  "frequencyList",
  "instructionDetailKey",
  "instructionInstructPriority",
  "instructionParamLst",
  "instructionType",
] as const;

/** Lists the required members that are missing in a structure. */
export function leftOutOf({ accountlst }: SentLiquidityStructure): string[] {
  // Only the presence of a member counts, not its value, so one that is set to undefined or left
  // empty passes. A result reads like "accountlst[1].hold is left out".
  const missing = (record: object, names: readonly string[], at: string) =>
    names.filter((name) => !(name in record)).map((name) => `${at}.${name} is left out`);
  return accountlst.flatMap((account, index) => {
    // An account without a method isn't a link but a header, for which linked doesn't set these
    // members either.
    if (!account.cashCCMethod) return [];
    const at = `accountlst[${index}]`;
    const instruction = sweepInstructionOf(account);
    return [
      ...missing(account, Object.keys(linkDefaults), at),
      ...(instruction ? missing(instruction, instructionMembers, `${at}.instructionList.instructiondetailList[0]`) : []),
    ];
  });
}

/** One of the company's accounts as part of a sample structure. */
function linked(number: string, { below, pool, type = "ZERO", every = ["1"], set = {} }: Link = {}): StructuredAccount {
  const { id } = parties.company;
  const account = liquidityAccount(id.value, number);
  // A second frequency makes the link work both ways. ["3", "3"] gives direction TW, allowRevSweep
  // and two entries, the second one flagged; ["1"] gives OW and a single entry.
  const [forth, back] = every;
  // The header gets no link members. Without cashCCMethod, both leftOutOf and the sweeps pass over
  // it.
  if (!below && !pool) return { ...account, level: 0 };
  return {
    ...account,
    ...linkDefaults,
    parentAccountKey: below ? keyOf(liquidityAccount(id.value, below)) : undefined,
    cashCCMethod: pool ? "Pool" : "Sweep",
    sweepDirection: pool ? "" : back ? "TW" : "OW",
    allowRevSweep: !!back,
    instructionList: pool
      ? ""
      : {
          instructiondetailList: [
            {
              callFromSweep: false,
              frequencyList: { frequencyList: [frequency(forth), ...(back ? [frequency(back, true)] : [])] },
              instructionDetailKey: { instructionDetailId: `${number.slice(-3)}1` },
              instructionInstructPriority: "1",
              instructionParamLst: Object.entries(set).map(([paramName, paramvalue]) => ({
                instructionParamKey: { paramName },
                paramvalue,
              })),
              instructionType: type,
            },
          ],
        },
  };
}

/**
 * Fills in what the sample structures have in common. Members in "more" replace the defaults, but
 * the list of accounts is set last. The dates are relative to the current day and cut to ten
 * characters, since they are compared as text with today().
 */
const structure = (
  structureId: string,
  desc: string,
  more: Partial<LiquidityStructure>,
  accountlst: StructuredAccount[],
): SentLiquidityStructure => ({
  structureKey: { structureId, versionNo: 1 },
  customerId: parties.company.id.value,
  desc,
  priority: "1",
  effDate: day(-400).slice(0, 10),
  endDate: day(700).slice(0, 10),
  multibankChk: true,
  crossBorderChk: true,
  crossCcyChk: true,
  allowSweepOnCcyHol: false,
  interestMethod: "I",
  holidayTreatment: "H",
  reallocationMethod: null,
  structureType: "Sweep",
  structureStatus: "Resumed",
  balType: "VD",
  fxRatePickUp: "Offline",
  source1: "QUMA",
  considerPostSweepBal: true,
  ...more,
  accountlst,
});

/**
 * All structures, each with a flat list of its accounts. The list doesn't contain a pool's notional header account, which is given by the
 * structure's branch and currency.
 */
export const structures = stored((): SentLiquidityStructure[] => [
  structure("LMS000101", "Payroll funding", { structureStatus: "Paused" }, [
    linked("100300009002"),
    linked("100300009001", { below: "100300009002", type: "FIXED", every: ["3"], set: { FixedAmount: "880000" } }),
  ]),
  structure("LMS000102", "Collections abroad", { priority: "2" }, [
    linked("88100021"),
    linked("88200034", { below: "88100021", type: "TARGET", every: ["3", "3"], set: { TargetAmount: "50000", Multiple: "1000" } }),
  ]),
  structure(
    "LMS000103",
    "Group pool",
    { structureType: "Pool", reallocationMethod: "EVEN", interestMethod: "O", systemAccBranch: "1003", systemAccCcy: "INR" },
    [
      linked("100300009001", { pool: true }),
      linked("88300047", { pool: true }),
      linked("100300009002", { pool: true, below: "100300009001" }),
    ],
  ),
  structure(
    "LMS000104",
    "Last season",
    {
      structureType: "Hybrid",
      endDate: day(-30).slice(0, 10),
      reallocationMethod: "CENTRAL",
      centralAccountNumber: openKey("100300009001"),
      systemAccBranch: "1003",
      systemAccCcy: "INR",
    },
    [
      linked("100300009001", { pool: true }),
      linked("100300009003", { below: "100300009001" }),
      linked("88100021", { below: "100300009003", set: { Minimum: "500" } }),
    ],
  ),
]);

/**
 * Expiry is derived on each call and never stored. The end date itself still counts as valid: with
 * 2030-05-31, the status changes on 2030-06-01. A paused structure expires too, and one without an
 * end date doesn't.
 */
export const statusOf = ({ endDate, structureStatus }: LiquidityStructure): LiquidityStructureStatus =>
  endDate && endDate < today() ? "Expired" : structureStatus;

/**
 * Takes branch and currency from the structure, so they are undefined for a sweep structure that
 * has none; toAnswer then uses only the customer's name. The customer must be a known party,
 * otherwise this throws.
 */
export const headerOf = ({ systemAccBranch, systemAccCcy, customerId }: LiquidityStructure): StructuredAccount => ({
  accountDetails: {
    accountKey: { accountNo: openKey(notional), branchCode: systemAccBranch!, ccyId: systemAccCcy! },
    accountDesc: "Notional Account",
    customerDesc: Object.values(parties).find(({ id }) => id.value === customerId)!.personalDetails.fullName,
  },
});

interface Node {
  account: StructuredAccount;
  /**
   * An empty list for an account with none below it, a bare node for exactly one, and a list from
   * two on. Readers have to handle all three.
   */
  children: Node[] | Node;
}

/**
 * An account without a parent counts as lying below the notional header. In Group pool,
 * 100300009001 and 88300047 thus come directly under the header, and 100300009002 under
 * 100300009001. Comparing the objects keeps a notional account, which has no parent either, from
 * being its own child.
 */
const below = (account: StructuredAccount, all: readonly StructuredAccount[]) =>
  all.filter((other) => other !== account && (other.parentAccountKey?.accountNo.value ?? notional) === numberOf(account));

/** An account with those below it. If there is only one below it, that comes without a list around it, as the bank's host returns it. */
function nodeOf(account: StructuredAccount, all: readonly StructuredAccount[]): Node {
  // Only accounts that can be reached from the header get into the tree. Those linked in a circle
  // would be missing from it, and faultOf turns such structures down.
  const children = below(account, all).map((child) => nodeOf(child, all));
  return { account, children: children.length === 1 ? children[0]! : children };
}

/** A structure without its accounts. Members that are the same in all structures aren't returned. */
export const summaryOf = (stored: SentLiquidityStructure) => ({
  ...pick(
    stored,
    "structureKey",
    "customerId",
    "desc",
    "priority",
    "effDate",
    "endDate",
    "interestMethod",
    "reallocationMethod",
    "structureType",
    "systemAccBranch",
    "systemAccCcy",
    "centralAccountNumber",
  ),
  structureStatus: statusOf(stored),
});

/** A structure as it's returned: with a tree of its accounts and their current balances. */
export function toAnswer(stored: SentLiquidityStructure) {
  // The account's details are spread last so that its current balances replace those stored with
  // the structure. An account that isn't the customer's is refused here.
  const accountlst = stored.accountlst.map((account) => ({ ...account, ...liquidityAccount(stored.customerId!, numberOf(account)) }));
  // A sweep structure has its header in its own list, as the one account without a parent. For
  // Pool and Hybrid, the header has to be built.
  const header = stored.structureType === "Sweep" ? accountlst.find((account) => !account.parentAccountKey)! : headerOf(stored);
  return {
    ...summaryOf(stored),
    customerDesc: headerOf(stored).accountDetails.customerDesc,
    onlineBalFetch: false,
    accountlst: nodeOf(header, accountlst),
  };
}

/**
 * Returns what is wrong with a structure that a user wants to create or change. Undefined if nothing is. `accounts` are those that the user
 * can put into it.
 */
export function faultOf({ structureType, structureKey, accountlst, ...structure }: SentLiquidityStructure, accounts: readonly string[]) {
  // The checks run in a fixed order, and the first that fails gives the message. Later ones build
  // on earlier ones: looking up a parent by its number is clear only once duplicates are ruled
  // out.
  const numbers = accountlst.map(numberOf);
  const tops = accountlst.filter(({ parentAccountKey }) => !parentAccountKey);
  // Hybrid structures count as pools here, so they need the header's branch and currency too.
  const isPool = structureType !== "Sweep";
  // indexOf finds the first place of a number, so a repeat shows by its position: in [a, b, a],
  // the last one is at 2 but is found at 0.
  const twice = numbers.find((number, at) => numbers.indexOf(number) !== at);
  if (twice) return `Account ${twice.slice(-4)} is in the structure twice.`;
  // The notional account is exempt, since it's the header and not one of the accounts that a user
  // can choose.
  const foreign = accountlst.find((account) => !isNotional(account) && !accounts.includes(numberOf(account)));
  if (foreign) return `Account ${numberOf(foreign).slice(-4)} can't be added to a structure.`;
  if (isPool) {
    if (!branches.some(({ id }) => id === structure.systemAccBranch)) return "The header account's branch is missing.";
    // INR passes without having to be in rates.
    if (structure.systemAccCcy !== "INR" && !(structure.systemAccCcy! in rates)) return "The header account's currency is missing.";
    // The two sides must agree: in version 1, or without a version, the first account must not be
    // the notional header, and from version 2 on it must be. An empty list passes here and is
    // caught below.
    if (accountlst[0] && (structureKey.versionNo ?? 1) > 1 !== isNotional(accountlst[0]))
      return "The structure's first account isn't valid.";
  } else if (tops.length !== 1) return "A structure must have one header account.";
  // The accounts that need a link: all but the notional header or, in a sweep structure, all but
  // the single top account.
  const rest = accountlst.filter((account) => !isNotional(account) && (isPool || account !== tops[0]));
  if (!rest.length) return "Link at least one account to the header account.";
  for (const account of rest) {
    // May be undefined in a pool, where the account then hangs directly under the header.
    const parent = account.parentAccountKey?.accountNo.value;
    if (parent && !numbers.includes(parent)) return `Account ${numberOf(account).slice(-4)} is linked to an account outside the structure.`;
    const seen = new Set<string>();
    // Climbs from parent to parent until there is none. If A is under B and B under A, the way
    // from A is B, A, B, and the second B is reported. Without the set, the loop wouldn't end.
    for (let at = parent; at; at = accountlst.find((one) => numberOf(one) === at)?.parentAccountKey?.accountNo.value) {
      if (seen.has(at)) return `Account ${numberOf(account).slice(-4)} is linked in a circle.`;
      seen.add(at);
    }
    // Hybrid structures may mix both methods. In the others, each link's method must be the same
    // word as the structure's type, Pool or Sweep.
    if (structureType !== "Hybrid" && account.cashCCMethod !== structureType)
      return `Account ${numberOf(account).slice(-4)} must be linked by a ${structureType?.toLowerCase()}.`;
  }
  return undefined;
}

/** Returns what is still missing before sweeps can run and a pool's interest can be distributed. Undefined if nothing is. */
export function gapOf({ accountlst, reallocationMethod, centralAccountNumber }: SentLiquidityStructure): string | undefined {
  // The structure's own method is wrapped in an object so that it can be tested together with
  // those of its accounts. One CENTRAL among them is enough to require the central account.
  if ([{ reallocationMethod }, ...accountlst].some((one) => one.reallocationMethod === "CENTRAL") && !centralAccountNumber)
    return "The central account is missing.";
  for (const account of accountlst.filter(({ cashCCMethod }) => cashCCMethod === "Sweep")) {
    const instruction = sweepInstructionOf(account);
    // Stays undefined both if there is no instruction and if its type is unknown, and both cases
    // get the same message below.
    const type = instructionTypes[instruction?.instructionType ?? ""];
    const parameters = new Map(instruction?.instructionParamLst?.map((one) => [one.instructionParamKey.paramName, one.paramvalue]));
    // In the structures that linked builds, the first entry is the forward sweep. Only this one
    // must have a known frequency here.
    const [first] = instruction?.frequencyList.frequencyList ?? [];
    if (!type || !frequencies[first?.frequencyKeyDTO.frequencyId ?? ""])
      return `Account ${numberOf(account).slice(-4)} lacks its instruction.`;
    // A parameter that is missing or empty counts as not given. FIXED thus needs a FixedAmount,
    // whereas ZERO needs nothing and passes.
    if (type.needs.some((name) => !parameters.get(name)))
      return `The instruction for account ${numberOf(account).slice(-4)} isn't complete.`;
  }
  return undefined;
}

/** The accounts without the header of a pool, which the bank adds itself. */
export const accountsWithin = (accountlst: readonly StructuredAccount[]): StructuredAccount[] =>
  accountlst.filter((account) => !isNotional(account));

export { numberOf as accountNumberOf };
