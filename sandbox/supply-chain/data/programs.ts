/*
 * Keeps the supply chain programs and decides who sees what of them. A program has one anchor and
 * one or more spokes, and its type settles which side of the trade the anchor is on; placeIn
 * derives a party's relation and role from that. programsOf narrows the stored list to what a user
 * may see, programOf picks one out of that narrowed list, and toProgram turns the record into the
 * view of one party. The programs are also reported to the access rules through owned.SCF, under
 * the same codes that mayReach and checkTask look up.
 */
import type { ListedSupplyProgram, Spoke, SupplyProgram, SupplyProgramType, SupplyRelation, SupplyRole } from "@/records/supply-chain";
import { accessOf, attribute, owned, reached, reaches } from "../../access/data/resource-access";
import { day } from "../../data/dates";
import { type Party, parties } from "../../data/parties";
import type { User } from "../../data/users";
import { today } from "../../server/clock";
import { refuse, say } from "../../server/refusal";
import { stored } from "../../server/state";
import { nameOf } from "./counterparties";

/**
 * The spokes get whichever role the anchor doesn't have. With SUPF the anchor is B, so its spokes
 * are S; with RECF and DLRF it's the other way round.
 */
export const programTypes: SupplyProgramType[] = [
  { productCode: "SUPF", productDescription: "Supplier Finance", anchorRole: "B", borrower: "C" },
  { productCode: "RECF", productDescription: "Receivables Finance", anchorRole: "S", borrower: "A" },
  { productCode: "DLRF", productDescription: "Dealer Finance", anchorRole: "S", borrower: "C" },
];

/**
 * Needs nothing but the product code, so a request body can be passed as well as a stored program.
 */
export const typeOf = ({ productCode }: Pick<SupplyProgram, "productCode">): SupplyProgramType =>
  programTypes.find((type) => type.productCode === productCode) ?? refuse("PERN_SCF_0010", "There is no such type of program.");

/**
 * isClosed and pending are for internal use: toProgram takes both out before a program is
 * returned.
 */
export interface StoredProgram extends SupplyProgram {
  keyId: string;
  anchorId: string;
  programCode: string;
  programName: string;
  isClosed?: boolean;
  /** A change that the bank's staff haven't looked at yet. */
  pending?: Pick<SupplyProgram, "expiresOn">;
}

/**
 * The spoke's own terms start as null. Its name is looked up here and stored with it.
 */
export const spokeOf = (spokeId: string, programCode: string, programMasterId: string, id: string): Spoke => ({
  authorizationRequired: null,
  autoFinanceApplicable: null,
  autoSettlementApplicable: null,
  id,
  maxFinancePercentage: null,
  maxTenorAllowed: null,
  minFinancePercentage: null,
  minTenorAllowed: null,
  programCode,
  programMasterId,
  spokeId,
  spokeName: nameOf(spokeId),
  withRecourse: null,
});

/** The terms that the bank gives every program. */
export const usualTerms = {
  authorizationRequired: false,
  autoSettlementApplicable: true,
  maxFinancePercentage: 80,
  minFinancePercentage: 10,
  minTenorAllowed: 15,
  maxTenorAllowed: 180,
  withRecourse: true,
} as const;

/**
 * Builds an authorised starting program. The argument "more" is spread last and so wins over the
 * defaults: PRG1003 replaces the end date 700 days ahead with one 60 days ago. Spoke IDs are the
 * key followed by the position, such as 70011 and 70012 for program 7001.
 */
const program = (
  keyId: string,
  programCode: string,
  programName: string,
  anchor: Party,
  productCode: string,
  spokes: string[],
  more: Partial<StoredProgram> = {},
): StoredProgram => ({
  keyId,
  makerId: "maker",
  makerDateStamp: day(-400),
  checkerId: "approver",
  checkerDateStamp: day(-399),
  modNo: 1,
  recordStatus: "O",
  authStatus: "A",
  onceAuth: "Y",
  doerRemarks: null,
  approverRemarks: null,
  links: [],
  anchorId: anchor.id.value,
  autoAcceptanceApplicable: false,
  autoAcceptanceDays: null,
  autoFinanceApplicable: false,
  effectiveFrom: day(-398).slice(0, 10),
  expiresOn: day(700).slice(0, 10),
  ...usualTerms,
  productCode,
  productDescription: typeOf({ productCode }).productDescription,
  programCode,
  programName,
  ScfTmProgramSpokeMasterDTO: spokes.map((spoke, at) => spokeOf(spoke, programCode, keyId, `${keyId}${at + 1}`)),
  ...more,
});

/**
 * The company is the anchor of three programs and a spoke of the retailer's PRG2001, so its users
 * meet both views of a program.
 */
export const programs = stored((): StoredProgram[] => {
  const { company, retailer, mills, dyeWorks } = parties;
  return [
    program("7001", "PRG1001", "Cotton Suppliers", company, "SUPF", [mills.id.value, "NC000201"], {
      pending: { expiresOn: day(1000).slice(0, 10) },
    }),
    program("7002", "PRG1002", "Garment Retailers", company, "RECF", [retailer.id.value], {
      autoAcceptanceApplicable: true,
      autoAcceptanceDays: 10,
    }),
    program("7003", "PRG1003", "Dyes, 2024", company, "SUPF", [dyeWorks.id.value], { isClosed: true, expiresOn: day(-60).slice(0, 10) }),
    program("7004", "PRG2001", "Store Suppliers", retailer, "SUPF", [company.id.value]),
  ];
});

/**
 * Dates are compared as text, which works because they begin with the year. The last day still
 * counts: a program that expires today is active.
 */
export const isActive = ({ isClosed, expiresOn }: StoredProgram): boolean => !isClosed && expiresOn! >= today();

/**
 * The time has to be cut off. A longer text that starts with today's date would sort after it, and
 * the program wouldn't count as begun on its first day.
 */
export const hasBegun = ({ effectiveFrom }: StoredProgram): boolean => effectiveFrom!.slice(0, 10) <= today();

/** A party's relation and role in a program. Undefined if it isn't in the program. */
export function placeIn(program: StoredProgram, partyId: string): { relation: SupplyRelation; role: SupplyRole } | undefined {
  const { anchorRole } = typeOf(program);
  // The anchor is tested first, so a party that is also listed as a spoke counts as the anchor.
  if (program.anchorId === partyId) return { relation: "A", role: anchorRole };
  const isSpoke = program.ScfTmProgramSpokeMasterDTO.some(({ spokeId }) => spokeId === partyId);
  return isSpoke ? { relation: "C", role: anchorRole === "B" ? "S" : "B" } : undefined;
}

/** The IDs of the parties that a party deals with in a program. */
export const othersIn = (program: StoredProgram, partyId: string): string[] =>
  program.anchorId === partyId ? program.ScfTmProgramSpokeMasterDTO.map(({ spokeId }) => spokeId!) : [program.anchorId];

owned.SCF = (ownerId) =>
  programs
    .filter(({ anchorId }) => anchorId === ownerId)
    .map((program) => attribute(program.programCode, program.programName, isActive(program) ? "ACTIVE" : "CLOSED"));

/** True if a user can see a program in which the company takes part. A company can only restrict access to its own programs. */
const mayReach = (user: User, { anchorId, programCode }: StoredProgram) =>
  anchorId !== user.party.id.value || !accessOf("SCF", anchorId) || reaches(user, "SCF", programCode);

/** Refuses a task that the user's company doesn't allow the user to do with this program. */
export function checkTask(user: User, { anchorId, programCode }: StoredProgram, task: string): void {
  // Restrictions concern the anchor's own users. A spoke's users pass here, and so do the anchor's
  // if accessOf finds nothing for their company.
  if (anchorId !== user.party.id.value || !accessOf("SCF", anchorId)) return;
  // A program without an entry is treated like an entry without the task: both are refused.
  const access = reached("SCF", anchorId, user).find(({ attributeId }) => attributeId === programCode);
  if (!access?.taskIds.includes(task)) refuse("PERN_SCF_0027", "Your company doesn't allow you to do this with the program.", 403);
}

export const programsOf = (user: User): StoredProgram[] =>
  programs.filter((program) => placeIn(program, user.party.id.value) && mayReach(user, program));

/**
 * A program that exists but that the user can't see gives the same 404 as an unknown code.
 */
export const programOf = (user: User, programCode: string): StoredProgram =>
  programsOf(user).find((one) => one.programCode === programCode) ??
  refuse("PERN_SCF_0011", say`You have no program "${programCode}".`, 404);

/**
 * UNAUTHORIZED isn't derived from a program's state. The caller has to pass it to toProgram for a
 * version with a pending change.
 */
const statuses = { ACTIVE: "Active", CLOSED: "Closed", UNAUTHORIZED: "Unauthorized" };
type Status = keyof typeof statuses;

/** A program as one of its parties sees it. A counterparty doesn't see the others. */
export function toProgram(
  { isClosed: _, pending: __, ...program }: StoredProgram,
  partyId: string,
  countOf: (spokeId: string) => number,
  status: Status = isActive({ ...program, isClosed: _ }) ? "ACTIVE" : "CLOSED",
): ListedSupplyProgram {
  // The party must have a place in the program, as it has in those from programsOf and programOf.
  // Otherwise place is undefined and the next line throws.
  const place = placeIn(program, partyId)!;
  const viewer = place.relation === "C";
  // A spoke finds its relation and role on the program itself and gets just its own row. The
  // anchor gets them on each row instead, and they're the anchor's own: in a SUPF program each row
  // says A and B.
  return {
    ...program,
    ...(viewer && place),
    programStatusCode: status,
    programStatus: statuses[status],
    viewer,
    ScfTmProgramSpokeMasterDTO: program.ScfTmProgramSpokeMasterDTO.filter(
      ({ spokeId }) => place.relation === "A" || spokeId === partyId,
    ).map((spoke) => ({ ...spoke, ...(!viewer && place), outstandingInvoicesNo: countOf(spoke.spokeId!) })),
  };
}
