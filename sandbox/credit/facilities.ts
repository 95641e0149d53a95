/*
 * Answers questions about a company's liability: its facilities, its collaterals and the pools
 * they form. Every route below a liability first checks that the address names the liability of
 * the user's own company, and then narrows the records to what the user may see. Another company
 * is chosen by the `partyId` of the query, not by the address. Facilities are built from credit
 * lines as a tree, with amounts in the line's currency and in a base currency. The last two routes
 * return fixed lists of types.
 */
import type { Amount } from "@/base-models/values";
import type { FacilityApplication } from "@/records/credit-applications";
import type { User } from "../data/users";
import { judges } from "../server/approval";
import { now } from "../server/clock";
import { findOrRefuse, pick } from "../server/records";
import { refuse, say } from "../server/refusal";
import { by, get } from "../server/resource";
import { linkedTo } from "../users/data/party-relations";
import { type Collateral, type CollateralPool, collaterals, collateralTypes, pools } from "./data/collaterals";
import {
  type CreditLine,
  debtorsOf,
  facilityId,
  facilityTypes,
  lines,
  linesBelow,
  linesOf,
  utilizedOf,
  worthIn,
} from "./data/credit-lines";

/** The record that comprises all credit of a company. It has one number. */
const liabilityOf = ({ party }: User) => ({ id: `LB${party.id.value}`, branch: "1003", partyId: party.id.value });

/**
 * Liability IDs are LB followed by the party ID. The address carries the user's own even when the
 * query asks for another company.
 */
function checkLiability(user: User, liability: string): void {
  if (liability !== liabilityOf(user).id) refuse("PERN_LIA_0001", say`There is no liability "${liability}".`, 404);
}

/**
 * The company that a query asks for, or the user's own. Refused if the user can't see its credit and it isn't linked to the user's company.
 */
function wantedParty(user: User, query: URLSearchParams): string {
  // An empty `partyId` counts as missing, which `??` would not do.
  const partyId = query.get("partyId") || user.party.id.value;
  // A link between the companies is enough to pass here. The list of facilities still goes through
  // `linesOf`, so it stays empty for a linked company whose credit the user can't otherwise see.
  if (!debtorsOf(user).has(partyId) && !linkedTo(user.party.id.value).some(({ id }) => id.value === partyId))
    refuse("PERN_LIA_0002", "You have no access to this company's credit.", 403);
  return partyId;
}

/**
 * Each credit line needs a type that is listed here, since `facilityOf` reads the category without
 * checking for a match.
 */
const types = new Map(facilityTypes.map((type) => [type.facilityTypeCode, type]));

/**
 * Adds up the amounts without converting them, so pools have to be in INR. Without any pools, the
 * sum is 0.
 */
const worthOf = (poolIds: string[]): Amount => ({
  amount: pools.filter(({ poolId }) => poolIds.includes(poolId)).reduce((sum, { groupAmount }) => sum + groupAmount.amount, 0),
  currency: "INR",
});

/**
 * Calls itself for the lines below, so that one call returns the whole branch. The base currency
 * is passed down unchanged, which makes the amounts comparable across levels.
 */
function facilityOf(line: CreditLine, base: string): object {
  const { currency } = line.lineAmount;
  const utilized = utilizedOf(line);
  // Blocked money counts as unavailable on top of what is used. For the letters of credit,
  // 4,000,000 less 1,450,000 drawn and 50,000 blocked leave 2,500,000. An overdrawn line shows 0
  // rather than a negative amount.
  const available = { amount: Math.max(0, line.lineAmount.amount - utilized.amount - line.blocked), currency };
  // A main line returns an empty `mainLineCode` instead of the stored MAIN. Expiry is decided by
  // comparing ISO dates as text, and a line without an expiry date stays ACTIVE.
  return {
    lineCode: line.lineId,
    lineSerialNumber: line.serialNumber,
    mainLineCode: line.parent ? line.mainLine : "",
    lineDescription: line.name,
    partyId: line.partyId,
    facilityType: line.facilityType,
    facilityCategory: types.get(line.facilityType)!.facilityCategory,
    fundingType: line.funded ? "FUNDED" : "NON_FUNDED",
    revolvingLine: line.revolving,
    currency,
    effectiveAmount: line.lineAmount,
    utilizedAmount: utilized,
    blockAmount: { amount: line.blocked, currency },
    availableAmount: available,
    effectiveAmountInBaseCurr: worthIn(base, line.lineAmount),
    utilizedAmountInBaseCurr: worthIn(base, utilized),
    availableAmountInBaseCurr: worthIn(base, available),
    collateralAmount: worthOf(line.pools),
    startDate: line.startDate,
    expiryDate: line.expiryDate,
    reviewFrequency: line.reviewFrequency,
    nextReviewDate: line.nextReviewDate,
    status: line.expiryDate && line.expiryDate < now().toISOString() ? "EXPIRED" : "ACTIVE",
    collateralPools: line.pools,
    covenants: line.covenants,
    childFacilities: linesBelow(line).map((below) => facilityOf(below, base)),
  };
}

/** A collateral as stored in the bank's books, with members that only these need. */
const bookOf = ({ partyId, details, ...collateral }: Collateral) => ({
  ...collateral,
  ...details,
  version: 3,
  generatedPackageId: false,
  auditSequence: 2,
});

/**
 * Drops the bare codes, because the answer carries the full collaterals in their place.
 */
const groupOf = ({ partyId, shares, ...pool }: CollateralPool) => pool;

const ofParty = <T extends { partyId: string }>(records: T[], partyId: string) => records.filter((record) => record.partyId === partyId);

/** The collaterals and pools of the companies whose credit a user may see. */
const seenBy = <T extends { partyId: string }>(user: User, records: T[]) => records.filter(({ partyId }) => debtorsOf(user).has(partyId));

const list = (name: string, entries: object[]) => ({ jsonNode: { data: { [name]: entries } } });

/** The ID of the facility that an application changes. */
const amended = (sent: object) => (sent as FacilityApplication).facilityDetailsModel?.amendment?.facilityId;

export default by(
  ["CORP"],
  [
    get("liability", ({ user }) => ({ liabilitydtos: linesOf(user).length ? [liabilityOf(user)] : [] })),
    get("liability/{liability}/facility", ({ user, liability, query }) => {
      checkLiability(user, liability);
      const partyId = wantedParty(user, query);
      // Only main lines are picked here. The others follow as `childFacilities` of the line above,
      // and would otherwise appear twice.
      const found = linesOf(user).filter((line) => line.partyId.value === partyId && !line.parent);
      return { facilitydtos: found.map((line) => facilityOf(line, query.get("currencyCode") || "INR")) };
    }),
    get("liability/{liability}/facility/{facility}", ({ user, liability, facility }) => {
      checkLiability(user, liability);
      const wanted = (line: CreditLine) => facilityId(line) === facility;
      // Users who can't see the line may still have to decide on a change to it. For them,
      // `judges` compares the facility with the one that `amended` reads from an application, and
      // only then are all lines searched. If both ways fail, the answer is the same 404 whether
      // the facility exists or not.
      const line = linesOf(user).find(wanted) ?? (judges(user, amended, facility) ? lines.find(wanted) : undefined);
      return { facilityDTO: facilityOf(line ?? refuse("PERN_LIA_0003", say`There is no facility "${facility}".`, 404), "INR") };
    }),
    get("liability/{liability}/collateral", ({ user, liability, query }) => {
      checkLiability(user, liability);
      // The list leaves out the details of the asset, which only the address of a single
      // collateral returns.
      return { collateraldtos: ofParty(collaterals, wantedParty(user, query)).map(({ details, partyId, ...collateral }) => collateral) };
    }),
    get("liability/{liability}/collateral/{collateral}", ({ user, liability, collateral }) => {
      checkLiability(user, liability);
      // Searches only what the user may see, so a collateral of another company is treated like
      // one that doesn't exist.
      const found = findOrRefuse(seenBy(user, collaterals), collateral, "collateralCode");
      return { collateralDTO: { collateralDetails: bookOf(found), availableAmount: found.availableAmount } };
    }),
    get("liability/{liability}/collateralgroup", ({ user, liability, query }) => {
      checkLiability(user, liability);
      return { collateralgroupdtos: ofParty(pools, wantedParty(user, query)).map((pool) => pick(pool, "poolId", "groupAmount")) };
    }),
    get("liability/{liability}/collateralgroup/{collateralgroup}", ({ user, liability, collateralgroup }) => {
      checkLiability(user, liability);
      const pool = findOrRefuse(seenBy(user, pools), collateralgroup, "poolId");
      // The shares are looked up among all collaterals, as access was settled with the pool
      // itself. Each code needs a matching collateral, or the whole request is refused.
      return {
        collateralGroupDTO: {
          ...groupOf(pool),
          sharedCollateral: pool.shares.map((collateralCode) => ({
            collateralDetails: bookOf(findOrRefuse(collaterals, collateralCode, "collateralCode")),
          })),
        },
      };
    }),
    get("ext/v1/credit-facility/facilityTypes", () => list("facilityTypeList", facilityTypes)),
    get("ext/v1/credit-facility/collateralTypes", () => list("collateralTypeList", collateralTypes)),
  ],
);
