import type { Amount } from "@/base-models/values";
import type { CreditLine as AppCreditLine, CreditSubLine } from "@/records/credit-lines";
import { attribute, owned, reaches } from "../../access/data/resource-access";
import { accounts, accountsOf, type Loan } from "../../data/accounts";
import { day, months } from "../../data/dates";
import { countedIn } from "../../data/forex";
import { type Party, parties } from "../../data/parties";
import type { User } from "../../data/users";
import { stored } from "../../server/state";

/** A product that was drawn against a line, such as a guarantee. */
interface Drawing extends Omit<CreditSubLine, "partyId" | "currencyCode"> {
  amountUtilized: Amount;
}

/** A credit line: how much a company can borrow in one way, and until when. */
export interface CreditLine extends Omit<AppCreditLine, "utilizedAmount" | "outstandingAmount"> {
  name: string;
  /** The ID of the line that this one is a part of, e.g. `WCAP_1`. */
  parent?: string;
  /** The amount that can't be used for now. */
  blocked: number;
  facilityType: string;
  funded: boolean;
  reviewFrequency: "QUARTERLY" | "HALF_YEARLY" | "YEARLY";
  nextReviewDate: string;
  /** The collateral pools that secure it. */
  pools: string[];
  covenants: { covenantId: string; description: string; startDate: string; endDate: string; revisionDate: string }[];
  /** Drawings in addition to the loan. */
  drawings: Drawing[];
  /** The key of the loan that was drawn against the line. */
  loan?: string;
}

/** The kinds of facilities that the bank grants, each of a category. */
export const facilityTypes = [
  { facilityTypeCode: "WCL", facilityTypeDescription: "Working Capital Loan", facilityCategory: "WorkingCapitalFinance" },
  { facilityTypeCode: "PCR", facilityTypeDescription: "Packing Credit", facilityCategory: "WorkingCapitalFinance" },
  { facilityTypeCode: "TRL", facilityTypeDescription: "Term Loan", facilityCategory: "TermLoan" },
  { facilityTypeCode: "PRF", facilityTypeDescription: "Project Finance", facilityCategory: "ProjectFinance" },
  { facilityTypeCode: "BDS", facilityTypeDescription: "Bill Discounting", facilityCategory: "AccountReceivableFinance" },
  { facilityTypeCode: "ODF", facilityTypeDescription: "Overdraft", facilityCategory: "OverDraftFinance" },
  { facilityTypeCode: "BGT", facilityTypeDescription: "Bank Guarantee", facilityCategory: "Guarantee" },
  { facilityTypeCode: "LCF", facilityTypeDescription: "Import Letters of Credit", facilityCategory: "LettersofCredit" },
];

const line = (
  { id, personalDetails }: Party,
  [lineId, name, facilityType]: [string, string, string],
  amount: number,
  more: Partial<CreditLine> = {},
): CreditLine => ({
  partyId: id,
  partyName: personalDetails.fullName,
  name,
  mainLine: "MAIN",
  lineId,
  serialNumber: "1",
  startDate: months(-12),
  expiryDate: months(12),
  revolving: true,
  lineAmount: { amount, currency: "INR" },
  blocked: 0,
  facilityType,
  funded: true,
  reviewFrequency: "YEARLY",
  nextReviewDate: months(6),
  pools: [],
  covenants: [],
  drawings: [],
  ...more,
});

const drawing = (referenceNo: string, productDescription: string, days: number, amount: number, currency = "INR"): Drawing => ({
  referenceNo,
  productDescription,
  maturityDate: day(days),
  amountUtilized: { amount, currency },
});

export const lines = stored((): CreditLine[] => [
  line(parties.company, ["WCAP", "Working Capital", "WCL"], 6_000_000, {
    loan: "100350009051",
    pools: ["POOL01"],
    covenants: [
      {
        covenantId: "COV001",
        description: "Stock statement every month",
        startDate: months(-12),
        endDate: months(12),
        revisionDate: months(1),
      },
      {
        covenantId: "COV002",
        description: "Current ratio of at least 1.33",
        startDate: months(-12),
        endDate: months(12),
        revisionDate: months(6),
      },
    ],
  }),
  line(parties.company, ["PACK", "Packing Credit", "PCR"], 800_000, { mainLine: "WCAP", parent: "WCAP_1", expiryDate: day(40) }),
  line(parties.company, ["PACKFX", "Packing Credit in Dollars", "PCR"], 5_000, {
    mainLine: "PACK",
    parent: "PACK_1",
    expiryDate: day(40),
    lineAmount: { amount: 5_000, currency: "USD" },
    drawings: [drawing("1003PCF00012", "Packing Credit in Dollars", 40, 1_000, "USD")],
  }),
  line(parties.company, ["BILLS", "Bill Discounting", "BDS"], 500_000, { mainLine: "WCAP", parent: "WCAP_1" }),
  line(parties.company, ["LCREDIT", "Letters of Credit", "LCF"], 4_000_000, {
    funded: false,
    blocked: 50_000,
    pools: ["POOL01"],
    drawings: [drawing("1003ILC00031", "Import LC at Sight", 60, 850_000), drawing("1003ILC00037", "Import LC Usance", 120, 600_000)],
  }),
  line(parties.company, ["GUARANTEE", "Guarantees", "BGT"], 2_500_000, {
    revolving: false,
    funded: false,
    expiryDate: day(25),
    drawings: [drawing("1003GTE00008", "Performance Guarantee", 200, 2_000_000), drawing("1003GTE00011", "Bid Bond", 25, 325_000)],
  }),
  line(parties.dyeWorks, ["MACHINES", "Machinery", "TRL"], 3_000_000, { revolving: false, loan: "100350009111" }),
]);

export const facilityId = ({ lineId, serialNumber }: { lineId: string; serialNumber: string }): string => `${lineId}_${serialNumber}`;

// Access to a line includes the lines below it.
owned.CF = (ownerId) =>
  lines.filter(({ partyId, parent }) => partyId.value === ownerId && !parent).map((line) => attribute(facilityId(line), line.name));

export const linesBelow = (above: CreditLine): CreditLine[] =>
  lines.filter(({ partyId, parent }) => parent === facilityId(above) && partyId.value === above.partyId.value);

/** The line at the top of the hierarchy. Access is given to that one only. */
function topOf(line: CreditLine): CreditLine {
  const above = lines.find((other) => facilityId(other) === line.parent && other.partyId.value === line.partyId.value);
  return above ? topOf(above) : line;
}

/** The companies whose credit a user can see: their own, and those whose accounts they have access to. */
export const debtorsOf = (user: User): Set<string> =>
  new Set([user.party.id, ...accountsOf(user).map(({ partyId }) => partyId)].map(({ value }) => value));

/** The credit lines that a user can see. For those of their own company, they need access to each line. */
export function linesOf(user: User): CreditLine[] {
  const companies = debtorsOf(user);
  return lines.filter(
    (line) =>
      companies.has(line.partyId.value) && (line.partyId.value !== user.party.id.value || reaches(user, "CF", facilityId(topOf(line)))),
  );
}

/** Everything that was drawn against the line itself, the loan first. This doesn't include the lines below it. */
export function drawingsOf({ loan, drawings }: CreditLine): Drawing[] {
  const account = accounts.find(({ id }) => id.value === loan) as Loan | undefined;
  if (!account) return drawings;
  return [
    {
      referenceNo: account.id.value,
      productDescription: account.productDTO.name,
      maturityDate: account.maturityDate,
      amountUtilized: account.outstandingAmount,
    },
    ...drawings,
  ];
}

/** Converts an amount to another currency, at the rates that count for limits. */
export const worthIn = (currency: string, amount: Amount): Amount => ({ amount: countedIn(currency, amount), currency });

/** The amount used of a line, including the lines below it. */
export function utilizedOf(line: CreditLine): Amount {
  const { currency } = line.lineAmount;
  const used = [...drawingsOf(line).map(({ amountUtilized }) => amountUtilized), ...linesBelow(line).map(utilizedOf)];
  return { amount: used.reduce((sum, one) => sum + worthIn(currency, one).amount, 0), currency };
}
