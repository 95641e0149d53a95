/*
 * Keeps the invoices between suppliers and buyers, and derives from them what is owed, what can be
 * lent and which status to show. Only the decision and the amounts paid and financed are stored;
 * totals and statuses are worked out on each read, so they can't disagree with them. `totalOf` is
 * the basis: the outstanding amount, the payment status and the lending limit build on it.
 * `toInvoice` gathers the results for a response. What a user sees is limited to invoices of their
 * own company, in programs that they can reach.
 */
import { compare, rounded, sumOf } from "@/base-models/money";
import type { Commodity, Invoice, InvoiceDecision, NewInvoice, SupplyProgramGroup, SupplyRole } from "@/records/supply-chain";
import { day } from "../../data/dates";
import { priceOf } from "../../data/forex";
import { localCurrency } from "../../data/market";
import { parties } from "../../data/parties";
import type { User } from "../../data/users";
import { today } from "../../server/clock";
import { refuse, say } from "../../server/refusal";
import { stored } from "../../server/state";
import { nameOf } from "./counterparties";
import { isActive, placeIn, programs, programsOf } from "./programs";

export const invoiceStatuses = {
  RAISED: "Raised",
  ACCEPTED: "Accepted",
  REJECTED: "Rejected",
  CANCELLED: "Cancelled",
  FINANCED: "Financed",
  PARTIALLY_FINANCED: "Partially Financed",
};
export const paymentStatuses = { UNPAID: "Unpaid", PARTIALLY_PAID: "Partially Paid", PAID: "Paid", OVERDUE: "Overdue" };

/** The data of an invoice that its supplier enters. */
export interface Entered
  extends Pick<NewInvoice, "invoiceNumber" | "invoiceDate" | "invoiceDueDate" | "buyerId" | "currency" | "programCode">,
    Partial<Pick<NewInvoice, "poNumber" | "purchaseOrderDate" | "paymentTerms" | "shipmentDate">> {
  /**
   * Before discount and tax. See `totalOf` for what is actually owed.
   */
  amount: number;
  discountPercentage?: number;
  taxPercentage?: number;
  commodities: Commodity[];
}

export interface StoredInvoice extends Entered {
  invoiceRefNo: string;
  supplierId: string;
  raisedOn: string;
  decision: "RAISED" | InvoiceDecision;
  decidedOn?: string;
  remarks?: string;
  /**
   * In the currency of the invoice, like `financed`.
   */
  paid: number;
  /** How much the bank has lent on it. `financeable` is the most that it lends. */
  financed: number;
  financeable?: number;
}

/**
 * `due` is an offset in days, and the invoice is dated 60 days earlier. The day of raising is
 * capped at yesterday: with `due` at 70, the invoice date lies 10 days ahead, but it was still
 * raised a day ago.
 */
const sample = (
  invoiceRefNo: string,
  invoiceNumber: string,
  programCode: string,
  sides: [supplier: string, buyer: string],
  amount: number,
  due: number,
  more: Partial<StoredInvoice> = {},
): StoredInvoice => ({
  invoiceRefNo,
  invoiceNumber,
  programCode,
  supplierId: sides[0],
  buyerId: sides[1],
  amount,
  currency: "INR",
  invoiceDate: day(due - 60).slice(0, 10),
  invoiceDueDate: day(due).slice(0, 10),
  raisedOn: day(Math.min(due - 60, -1)).slice(0, 10),
  commodities: [],
  decision: "RAISED",
  paid: 0,
  financed: 0,
  ...more,
});

export const invoices = stored((): StoredInvoice[] => {
  const [own, retailer, mills] = [parties.company, parties.retailer, parties.mills].map(({ id }) => id.value) as [string, string, string];
  const accepted = { decision: "ACCEPTED" as const, decidedOn: day(-5).slice(0, 10) };
  // 400 pieces at 450 make 180,000, the amount of the invoice that lists them.
  const shirts: Commodity = {
    commodityCode: "C1",
    commodityName: "Shirts",
    commodityDesc: "Cotton, white",
    quantity: 400,
    costPerUnit: 450,
    totalCost: 180_000,
  };
  return [
    // Invoices to buyers of the company.
    sample("INV0000101", "ST-2401", "PRG1002", [own, retailer], 180_000, 40, {
      raisedOn: day(-1).slice(0, 10),
      commodities: [shirts],
      taxPercentage: 5,
      poNumber: "NR-77",
      paymentTerms: "60 days net",
    }),
    sample("INV0000102", "ST-2402", "PRG1002", [own, retailer], 250_000, 25, accepted),
    sample("INV0000103", "ST-2403", "PRG1002", [own, retailer], 96_000, 70, accepted),
    sample("INV0000104", "ST-2398", "PRG1002", [own, retailer], 120_000, -12, { ...accepted, paid: 20_000 }),
    sample("INV0000105", "ST-2390", "PRG1002", [own, retailer], 75_000, -45, { ...accepted, paid: 75_000 }),
    sample("INV0000106", "ST-2404", "PRG2001", [own, retailer], 5000, 55, { ...accepted, currency: "USD" }),
    sample("INV0000107", "ST-2399", "PRG1002", [own, retailer], 150_000, 35, { ...accepted, financed: 120_000, financeable: 120_000 }),
    sample("INV0000108", "ST-2397", "PRG1002", [own, retailer], 40_000, 30, {
      decision: "REJECTED",
      decidedOn: day(-3).slice(0, 10),
      remarks: "Short by two bales",
    }),
    sample("INV0000109", "ST-2396", "PRG2001", [own, retailer], 60_000, 33, { decision: "CANCELLED" }),
    sample("INV0000110", "ST-2405", "PRG2001", [own, retailer], 200_000, 95, { ...accepted, financed: 80_000, financeable: 160_000 }),
    // Invoices from its suppliers.
    sample("INV0000201", "MCM-118", "PRG1001", [mills, own], 310_000, 20),
    sample("INV0000202", "MCM-119", "PRG1001", [mills, own], 92_500.5, 45, { discountPercentage: 2 }),
    sample("INV0000203", "DG-55", "PRG1001", ["NC000201", own], 64_000, 28),
    sample("INV0000204", "MCM-112", "PRG1001", [mills, own], 88_000, -7, accepted),
    sample("INV0000205", "DG-51", "PRG1001", ["NC000201", own], 51_000, 64, { ...accepted, paid: 11_000 }),
  ];
});

/**
 * Continues from the highest number, not from the length of the list, so INV0000205 is followed by
 * INV0000206. There must be at least one invoice.
 */
export const newReference = (): string => {
  const last = Math.max(...invoices.map(({ invoiceRefNo }) => Number(invoiceRefNo.slice(3))));
  return `INV${String(last + 1).padStart(7, "0")}`;
};

type Priced = Pick<Entered, "amount" | "discountPercentage" | "taxPercentage" | "currency">;

/** The total of an invoice: the amount less the discount, plus the tax. Discount and tax are rounded, as on the invoice. */
export function totalOf({ amount, discountPercentage = 0, taxPercentage = 0, currency }: Priced): number {
  // The tax applies to what remains after the discount. For 1,000 with a discount of 10% and a tax
  // of 5%, that is 1,000 − 100 + 45 = 945.
  const discount = amount * (discountPercentage / 100);
  const tax = (amount - discount) * (taxPercentage / 100);
  return sumOf([amount, -rounded(discount, currency), rounded(tax, currency)], currency);
}

/** True if an invoice was rejected or cancelled, so that nothing is owed on it. */
const isDead = ({ decision }: StoredInvoice) => ["REJECTED", "CANCELLED"].includes(decision);

/**
 * Loans don't matter here: only payments lower what the buyer owes.
 */
export const outstandingOf = (invoice: StoredInvoice): number =>
  isDead(invoice) ? 0 : sumOf([totalOf(invoice), -invoice.paid], invoice.currency);

/**
 * Financing only shows on accepted invoices. With 80,000 lent out of 160,000, the invoice is
 * partially financed; once the limit is reached, it's financed.
 */
export const statusOf = ({ decision, financed, financeable = 0, currency }: StoredInvoice): keyof typeof invoiceStatuses => {
  if (decision !== "ACCEPTED" || !financed) return decision;
  return compare(financed, financeable, currency) < 0 ? "PARTIALLY_FINANCED" : "FINANCED";
};

export function paymentOf(invoice: StoredInvoice): keyof typeof paymentStatuses {
  if (isDead(invoice)) return "UNPAID";
  // The order of these checks matters. A paid invoice stays paid after its due date, and one paid
  // in part becomes overdue: with 20,000 of 120,000 paid and the date passed, it's "OVERDUE"
  // rather than "PARTIALLY_PAID".
  if (outstandingOf(invoice) <= 0) return "PAID";
  // An invoice that is due today isn't overdue yet.
  if (invoice.invoiceDueDate < today()) return "OVERDUE";
  return invoice.paid ? "PARTIALLY_PAID" : "UNPAID";
}

/**
 * The share of an accepted invoice that the bank lends (`most`), and how much can still be lent (`left`). That is never more than what is
 * still to be paid.
 */
export function lendableOn(invoice: StoredInvoice, percentage: number | null): { most: number; left: number } {
  // A program without a percentage lends nothing.
  const most = rounded(totalOf(invoice) * ((percentage ?? 0) / 100), invoice.currency);
  const open = outstandingOf(invoice);
  // Takes the lower of the two limits, then subtracts what was lent already. For a total of
  // 100,000 at 80% with 50,000 paid and 10,000 lent, `most` is 80,000 and `left` is 50,000 −
  // 10,000 = 40,000. It's 0 rather than negative if payments have pushed the limit below the loan.
  return { most, left: Math.max(0, sumOf([Math.min(open, most), -invoice.financed], invoice.currency)) };
}

/** True if a part of the invoice is still to be paid. */
export const isOpen = (invoice: StoredInvoice): boolean => !isDead(invoice) && outstandingOf(invoice) > 0;

/** An invoice as it's returned, with the outstanding amount also converted to the given currency. */
export function toInvoice(invoice: StoredInvoice, currency = localCurrency()): Invoice {
  // Takes out the fields that are only for internal use, so that spreading `rest` doesn't return
  // them.
  const { decision, decidedOn, paid: _, financeable: __, financed: ___, raisedOn: ____, commodities, ...rest } = invoice;
  const outstandingAmount = outstandingOf(invoice);
  const discountAmount = (rest.amount * (rest.discountPercentage ?? 0)) / 100;
  // `rest` must come first, because the defaults below replace its missing values. Commodities are
  // numbered anew by position, whatever code they were stored with.
  return {
    ...rest,
    discountAmount,
    taxAmount: ((rest.amount - discountAmount) * (rest.taxPercentage ?? 0)) / 100,
    totalInvoiceAmount: totalOf(invoice),
    poNumber: rest.poNumber ?? "",
    purchaseOrderDate: rest.purchaseOrderDate ?? "",
    paymentTerms: rest.paymentTerms ?? "",
    shipmentDate: rest.shipmentDate ?? "",
    discountPercentage: rest.discountPercentage ?? 0,
    taxPercentage: rest.taxPercentage ?? 0,
    invoiceCommodityGridList: commodities.map((entry, at) => ({
      ...entry,
      commodityCode: `C${at + 1}`,
      invoiceNumber: rest.invoiceNumber,
    })),
    buyerName: nameOf(rest.buyerId),
    supplierName: nameOf(rest.supplierId),
    invoiceStatus: invoiceStatuses[statusOf(invoice)],
    paymentStatus: paymentStatuses[paymentOf(invoice)],
    acceptanceAmount: decision === "ACCEPTED" ? totalOf(invoice) : null,
    invAcceptanceDate: decision === "ACCEPTED" ? (decidedOn ?? null) : null,
    outstandingAmount,
    localCurrencyEquivalentOutstandingAmount: rounded(outstandingAmount * priceOf(rest.currency, currency), currency),
    remarks: rest.remarks ?? null,
    preAccepted: "N",
    discountAllowed: "Y",
    staleStatus: "N",
  };
}

/**
 * Also serves as a test of whether a party is involved at all, as it's `undefined` for outsiders.
 */
export const sideOf = ({ supplierId, buyerId }: StoredInvoice, partyId: string): SupplyRole | undefined =>
  supplierId === partyId ? "S" : buyerId === partyId ? "B" : undefined;

/**
 * Both conditions are needed: the company is a side of the invoice, and the user can reach its
 * program.
 */
export const invoicesOf = (user: User): StoredInvoice[] => {
  const reached = programsOf(user).map(({ programCode }) => programCode);
  return invoices.filter((invoice) => sideOf(invoice, user.party.id.value) && reached.includes(invoice.programCode));
};

/**
 * Searches only what the user may see, so another company's invoice gets the same 404 as one that
 * doesn't exist.
 */
export const invoiceOf = (user: User, invoiceRefNo: string): StoredInvoice =>
  invoicesOf(user).find((one) => one.invoiceRefNo === invoiceRefNo) ??
  refuse("PERN_SCF_0020", say`You have no invoice "${invoiceRefNo}".`, 404);

/** The invoices between two parties in a program. */
export const between = (programCode: string, partyId: string, spokeId: string): StoredInvoice[] =>
  invoices.filter((one) => one.programCode === programCode && sideOf(one, partyId) && sideOf(one, spokeId));

/** The number and the total of open invoices in each program. */
export function groupsOf(partyId: string, found: StoredInvoice[], currency: string): SupplyProgramGroup[] {
  // A program is listed as soon as one of the found invoices belongs to it, even if none is open.
  // It then shows 0 invoices and an amount of 0.
  return programs
    .filter(({ programCode }) => found.some((one) => one.programCode === programCode))
    .map((program) => {
      // Each invoice is converted to the one currency first, as amounts in different currencies
      // can't be added up.
      const open = found.filter((one) => one.programCode === program.programCode && isOpen(one)).map((one) => toInvoice(one, currency));
      return {
        programCode: program.programCode,
        programName: program.programName,
        programStatus: isActive(program) ? "Active" : "Closed",
        ...placeIn(program, partyId)!,
        localCurrency: currency,
        outstandingInvoicesNo: open.length,
        outstandingAmount: sumOf(
          open.map((one) => one.localCurrencyEquivalentOutstandingAmount),
          currency,
        ),
      };
    });
}
