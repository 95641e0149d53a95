/*
 * Decides which rows, notes and texts a payment shows at each step, depending on its merchant. A
 * layout is found by the type of the request first, then by the merchant's code, and otherwise the
 * usual one applies. Its functions turn a payment into labelled rows without changing it. The view
 * model builds that payment and adds the account, coupon and outcome as they become known, so the
 * functions must cope with missing details. Many rows read the merchant's free fields by name or
 * by position, so they depend on what the merchant sends and in which order.
 */
import { format } from "@/base-models/formatters";
import { rounded, sumOf } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import type { Row } from "@/framework/elements/api/display/rows";
import type { SectionedRows } from "@/framework/elements/api/display/sections";
import type { Account } from "@/records/accounts";
import type { FreeField, MerchantType, Paid } from "@/records/merchants";
import { inWords } from "@/resources/in-words/in-words";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { challanLink } from "./challan-link";
import { nls } from "./epi-transaction.texts";
import type { VerifiedCoupon } from "./payment";

const { common } = nls;

/** The details of a payment, as far as they are known at each step. */
export interface Payment extends Paid {
  type: MerchantType;
  merchantCode: string;
  /**
   * Empty for a wallet payment.
   */
  merchantReference: string;
  /**
   * The amount without any charges.
   */
  amount: Amount;
  /**
   * Contains the further charge of a tax office. With an amount of 100, a charge of 10 and a
   * further charge of 5, this is 15, the total is 115, and the total without the further charge is
   * 110.
   */
  serviceCharge: Amount;
  /** The total amount that the customer pays, with all charges. */
  total: Amount;
  /** The total without the further charge that some tax offices add. */
  totalWithoutFurther: number;
  /**
   * For type GBM, a free field takes precedence over the date of the request itself.
   */
  transactionDate?: string;
  clientCode?: string;
  /**
   * Makers see remarks only for type EMITRA, where they are the second free field. The approver's
   * review puts the stored remark here.
   */
  remarks?: string;
  /**
   * In the merchant's order, on which the lookups by position depend. For type GBM, the fields
   * that are shown separately have been taken out, which shifts the positions, but its layout
   * doesn't use them.
   */
  fields: readonly FreeField[];
  challan?: string;
  /**
   * Complete once the customer has chosen it. An account that comes with the request has only its
   * ID, so the balance can be missing.
   */
  account?: (Pick<Account, "id"> & Partial<Account>) | null;
  /**
   * Set when the payment moves on to its review, if a coupon has been chosen and not skipped.
   */
  coupon?: VerifiedCoupon;
  /** The branch of the debited account. */
  branch?: string;
  /**
   * Present only if a wallet pays. The choice of the account is skipped then, and the balance has
   * to cover the total; a missing balance counts as 0.
   */
  wallet?: { balance?: Amount; mobile?: string; paymentId: string };
  /** Set if the payment awaits approval. It contains the reference number if the bank has returned one. */
  waits?: { referenceNumber?: string };
}

/**
 * Called again whenever the payment changes. An entry may be false, which lets a layout drop a row
 * by a condition.
 */
type Told = (payment: Payment) => SectionedRows;

/** The rows that a payment shows at each step. They depend on the merchant, who also has their own names for the figures. */
interface Layout {
  /**
   * The title of the first page. The review and the outcome have their own titles.
   */
  heading?: string;
  /** An introduction above the figures. */
  lead?: string;
  notes?: readonly string[];
  /** Notes that explain the receipt. */
  doneNotes?: readonly string[];
  /** The rows of the first page. They are also those of the review, unless that has its own. */
  asked: Told;
  /** The rows below the choice of the account. */
  below?: Told;
  /** The rows of the review, if it shows more than the first page. */
  reviewed?: Told;
  /** The rows of the receipt. */
  done?: Told;
  /** Texts for the outcome, if the request isn't for a payment. */
  outcomes?: Record<"successful" | "cancelled" | "waiting", string>;
  /** True if the customer is logged out after paying, instead of returning to the merchant. */
  staysAtBank?: boolean;
}

/**
 * The first field with the name counts if there are several. The result is undefined if the
 * merchant hasn't sent any.
 */
const named = ({ fields }: Payment, name: string) => fields.find(({ reqFieldName }) => reqFieldName === name)?.value;
/** Returns rows for the merchant's fields with these names, under the labels that they have here. */
const all = (payment: Payment, labels: Record<string, string>): Row[] =>
  Object.entries(labels).map(([name, label]) => ({ label, value: named(payment, name) }));
/** Returns the merchant's n-th field, counted from 1. Some merchants identify their fields by order. */
const nth = ({ fields }: Payment, n: number) => fields[n - 1]?.value;

const accountOf = ({ account }: Payment) => account?.id;

/**
 * Calculated here, not reported by the bank: a balance of 1000 and a total of 110 give 890, in the
 * currency of the account. It's undefined as long as no balance is known, for example if the
 * account has only its ID.
 */
const balanceAfter = ({ account, totalWithoutFurther }: Payment): Amount | undefined =>
  account?.availableBalance && {
    ...account.availableBalance,
    amount: rounded(account.availableBalance.amount - totalWithoutFurther, account.availableBalance.currency),
  };

/**
 * Returns the rows even without a coupon, with undefined values, so that callers needn't check for
 * one.
 */
const couponOf = ({ coupon }: Payment): Row[] => [
  { label: nls.coupon.company, value: coupon?.company },
  { label: nls.coupon.code, value: coupon?.publicId },
  { label: nls.coupon.description, value: coupon?.description },
];

/**
 * Serves type GBM and any merchant without a layout of their own, and is the base of irctc. It has
 * no receipt, so the last page shows just the outcome.
 */
const usual: Layout = {
  notes: [nls.notes.verify, nls.notes.overdraft],
  // If the merchant provides a challan, its link replaces the reference, the client code and the
  // amount in words. The merchant's fields follow under the names that the merchant has given
  // them.
  asked: (p) => [
    { label: common.merchantName, value: p.merchantCode },
    !p.challan && { label: common.merchantReference, value: p.merchantReference },
    !p.challan && { label: common.clientCode, value: p.clientCode },
    { label: common.payable, value: p.amount },
    !p.challan && { label: common.inWords, value: inWords(p.amount) },
    { label: common.serviceCharge, value: p.serviceCharge },
    { label: common.debited, value: p.total, main: true },
    { label: common.challan, value: challanLink(p.challan) },
    ...p.fields.map(({ reqFieldName, value }) => ({ label: reqFieldName, value })),
  ],
  below: (p) => [
    !p.challan && { label: common.remarks, value: p.remarks },
    { label: common.transactionDate, value: p.transactionDate, date: "khajanedateFormat" },
  ],
  // A layout with its own review must list the account and the coupon itself, as reviewOf adds
  // them only to the rows of the first page. Unlike on that page, the reference and the client
  // code are shown here with or without a challan.
  reviewed: (p) => [
    { label: common.merchant, value: p.merchantCode, main: true },
    { label: common.merchantReference, value: p.merchantReference },
    { label: common.clientCode, value: p.clientCode },
    { label: common.account, value: accountOf(p) },
    { label: common.balance, value: p.account?.availableBalance },
    { label: common.amount, value: p.amount },
    { label: common.serviceCharge, value: p.serviceCharge },
    { label: common.total, value: p.total, main: true },
    ...p.fields.map(({ reqFieldName, value }) => ({ label: reqFieldName, value })),
    { label: common.remarks, value: p.remarks },
    { label: common.transactionDate, value: p.transactionDate, date: "khajanedateFormat" },
    ...couponOf(p),
  ],
};

const khajane: Layout = {
  asked: (p) => [
    { label: common.merchant, value: p.merchantCode },
    { label: common.merchantReference, value: p.merchantReference },
    { label: common.amount, value: p.amount },
    { label: common.serviceCharge, value: p.serviceCharge },
    { label: common.total, value: p.total, main: true },
    { label: common.transactionDate, value: p.transactionDate, date: "khajanedateFormat" },
  ],
  // The bank's reference is known only after the payment, so this row makes sense on the receipt
  // but not on the first page.
  done: (p) => [
    { heading: common.transactionDetails },
    { label: common.account, value: accountOf(p) },
    { label: common.amount, value: p.amount },
    { label: common.serviceCharge, value: p.serviceCharge },
    { label: common.total, value: p.total },
    { label: common.transactionDate, value: p.transactionDate, date: "khajanedateFormat" },
    { label: nls.khajane.remitter, value: nth(p, 1) },
    { label: common.merchant, value: p.merchantCode },
    { label: common.merchantReference, value: p.merchantReference },
    { label: common.drawnOn, value: common.bank },
    { label: nls.khajane.reference, value: p.bankRefNo },
    { label: common.clientCode, value: p.clientCode },
    { heading: common.executionDetails },
    { label: common.balanceAfter, value: balanceAfter(p) },
    { label: common.remarks, value: p.remarks },
  ],
};

/**
 * Shows a single figure, the total with all charges, without a separate row for the service
 * charge.
 */
const ksbcl: Layout = {
  asked: (p) => [
    { label: common.merchant, value: p.merchantCode },
    { label: nls.ksbcl.retailer, value: nth(p, 1) },
    { label: nls.ksbcl.reference, value: p.merchantReference },
    { label: nls.ksbcl.amount, value: p.total, main: true },
  ],
  // The amount in words has an empty label because it continues the row above. The two must stay
  // together.
  done: (p) => [
    { heading: common.transactionDetails },
    { label: common.merchant, value: p.merchantCode },
    { label: nls.ksbcl.retailer, value: nth(p, 1) },
    { label: nls.ksbcl.reference, value: p.merchantReference },
    { label: common.account, value: accountOf(p) },
    { label: common.balanceAfter, value: balanceAfter(p) },
    { label: nls.ksbcl.utr, value: p.bankRefNo },
    { label: nls.ksbcl.amount, value: p.total },
    { label: "", value: inWords(p.total) },
    { label: nls.ksbcl.paidOn, value: p.payDateTime, date: "epiTimeStampFormat" },
    { label: common.status, value: p.confirmStatus },
  ],
};

const dvat: Layout = {
  asked: (p) => [
    { label: common.merchantName, value: p.merchantCode },
    { label: nls.dvat.request, value: p.merchantReference },
    { label: nls.dvat.date, value: p.transactionDate, date: "khajanedateFormat" },
    { label: nls.dvat.time, value: nth(p, 1) },
    { label: nls.dvat.amount, value: p.total, main: true },
  ],
  // Has its own review in order to show the balance after the payment, which the rows added by
  // reviewOf don't include.
  reviewed: (p) => [
    { heading: common.transactionDetails },
    { label: common.merchant, value: p.merchantCode },
    { label: nls.dvat.request, value: p.merchantReference },
    { label: nls.dvat.date, value: p.transactionDate, date: "khajanedateFormat" },
    { label: nls.dvat.time, value: nth(p, 1) },
    { label: nls.dvat.amount, value: p.total, main: true },
    { label: nls.dvat.account, value: accountOf(p) },
    { label: common.balanceAfter, value: balanceAfter(p) },
  ],
  // The date here is that of the payment, whereas the earlier steps show the date of the request.
  done: (p) => [
    { label: common.merchant, value: p.merchantCode },
    { label: nls.dvat.department, value: p.merchantReference },
    { label: nls.dvat.amount, value: p.total },
    { label: common.inWords, value: inWords(p.total) },
    { label: nls.dvat.paidOn, value: p.payDateTime, date: "epiTimeStampFormat" },
    { label: nls.dvat.debited, value: accountOf(p) },
    { label: common.balanceAfter, value: balanceAfter(p) },
    { label: common.status, value: p.confirmStatus },
    { label: nls.dvat.cin, value: p.cinNo },
  ],
};

const porttrust: Layout = {
  notes: [nls.porttrust.note],
  asked: (p) => [
    { label: nls.porttrust.merchant, value: p.merchantCode },
    { label: nls.porttrust.bill, value: p.merchantReference },
    { label: nls.porttrust.amount, value: p.total, main: true },
  ],
  // The account and the date of payment are known by now. The amount is the same total as on the
  // first page.
  done: (p) => [
    { label: nls.porttrust.account, value: accountOf(p) },
    { label: nls.porttrust.amount, value: p.total },
    { label: common.drawnOn, value: common.bank },
    { label: nls.porttrust.paidOn, value: p.payDateTime, date: "epiTimeStampFormat" },
  ],
};

/**
 * Shared by the first page and the receipt, so that both show the same details. The positions
 * don't follow the order of the rows (2, 3, 6, 4, 5), so a row has to keep its number when it is
 * moved.
 */
const duty = (p: Payment): Row[] => [
  { label: nls.icegate.house, value: nth(p, 2) },
  { label: nls.icegate.challan, value: nth(p, 3) },
  { label: nls.icegate.documentType, value: nth(p, 6) },
  { label: nls.icegate.documentNumber, value: nth(p, 4) },
  { label: nls.icegate.documentDate, value: nth(p, 5) },
];
const icegate: Layout = {
  heading: nls.icegate.heading,
  asked: (p) => [
    { label: common.merchant, value: p.merchantCode },
    ...duty(p),
    { label: common.serviceCharge, value: p.serviceCharge },
    { label: common.total, value: p.total, main: true },
  ],
  // The bank and the branch are fixed texts, not details of the payment. Fields 7 and 8 appear
  // only here.
  done: (p) => [
    { heading: nls.icegate.confirmed },
    ...duty(p),
    { label: nls.icegate.paidOn, value: p.payDateTime, date: "epiTimeStampFormat" },
    { label: nls.icegate.head, value: nth(p, 8) },
    { label: nls.icegate.collected, value: nth(p, 7) },
    { label: nls.icegate.bank, value: nls.icegate.bank },
    { label: nls.icegate.branch, value: "9999" },
    { label: nls.icegate.transaction, value: p.bankRefNo },
  ],
};

/**
 * The receipt shows the status as a letter as well as in full. The names have to match exactly,
 * and any other status becomes "--".
 */
const codes: Record<string, string> = { Successful: "S", Failed: "F" };
/**
 * Shared by the first page and the receipt. The first row is the merchant's third field, and the
 * second row is the first.
 */
const karvat = (p: Payment): Row[] => [
  { label: nls.karnataka_vat.tin, value: nth(p, 3) },
  { label: nls.karnataka_vat.department, value: nth(p, 1) },
];
const karnataka_vat: Layout = {
  heading: nls.karnataka_vat.heading,
  asked: (p) => [
    { label: common.merchant, value: p.merchantCode },
    ...karvat(p),
    { label: nls.karnataka_vat.tax, value: p.amount },
    { label: common.serviceCharge, value: p.serviceCharge },
    { label: common.total, value: p.total, main: true },
    { label: nls.karnataka_vat.reference, value: p.merchantReference },
  ],
  // The row with the letter is dropped while there is no status, as "--" would suggest an
  // unfamiliar one. The description repeats the status as the bank has sent it.
  done: (p) => [
    { heading: nls.karnataka_vat.confirmed },
    ...karvat(p),
    { label: common.sourceAccount, value: accountOf(p) },
    { label: nls.karnataka_vat.tax, value: p.amount },
    { label: common.drawnOn, value: nls.karnataka_vat.bank },
    { label: nls.karnataka_vat.reference, value: p.merchantReference },
    { label: nls.karnataka_vat.request, value: nth(p, 16) },
    { label: nls.karnataka_vat.ifsc, value: nth(p, 4) },
    { label: nls.karnataka_vat.bankReference, value: p.bankRefNo },
    { label: nls.karnataka_vat.paidOn, value: p.payDateTime, date: "epiTimeStampFormat" },
    !!p.confirmStatus && { label: nls.karnataka_vat.status, value: codes[p.confirmStatus] ?? "--" },
    { label: nls.karnataka_vat.description, value: p.confirmStatus },
  ],
};

/** The parts of a direct tax, by their positions among the merchant's fields, counted from 1. */
const taxParts = { basic: 6, surcharge: 7, cess: 8, others: 9, penalty: 10, interest: 11 } as const;
/**
 * Cuts the decimals off instead of rounding: "1250.75" gives 1250. A missing, empty or unreadable
 * text gives 0, so that one bad field doesn't spoil the sum.
 */
const wholeOf = (text: string | undefined) => Number.parseInt(text || "0", 10) || 0;
/**
 * The keys of taxParts also name the labels, and the cast hides a missing label from the compiler.
 * A part keeps its decimals here, although the sum ignores them. A field with "0" is shown as 0,
 * but an empty one has no value.
 */
const partsOf = (p: Payment): Row[] =>
  Object.entries(taxParts).map(([part, n]) => ({
    label: nls.nsdl[part as keyof typeof taxParts],
    value: nth(p, n) ? { amount: Number(nth(p, n)), currency: p.total.currency } : undefined,
  }));

/**
 * Adds up the parts of a direct tax, each without its decimals. The sum is shown next to the amount that the tax office requests, which is
 * the one that is paid.
 */
const calcuateNsdlTotalSum = (p: Payment): number =>
  sumOf(
    Object.values(taxParts).map((n) => wholeOf(nth(p, n))),
    p.total.currency,
  );

const taxpayer = (p: Payment): Row[] => [
  { label: nls.nsdl.TAN, value: nth(p, 2) },
  { label: nls.nsdl.PAN, value: nth(p, 3) },
];
/**
 * With parts of "100.50" and "20.75", the sum is 120, as each part is cut before adding.
 */
const sumRow = (p: Payment): Row => ({
  label: nls.nsdl.sum,
  value: { amount: calcuateNsdlTotalSum(p), currency: p.total.currency },
});
/**
 * The receipt repeats only three of the notes; those on overdrafts and fees are left to the first
 * page. Once the payment has a status, the button on the last page logs the customer out.
 */
const nsdl: Layout = {
  notes: [nls.nsdl.note, nls.nsdl.overdraft, nls.nsdl.tan, nls.nsdl.year, nls.nsdl.fees],
  doneNotes: [nls.nsdl.note, nls.nsdl.tan, nls.nsdl.year],
  // The charge has a row only if it isn't 0. The total is shown in any case, as it's what the
  // customer pays.
  asked: (p) => [
    { label: common.merchant, value: p.merchantCode },
    ...taxpayer(p),
    { label: nls.nsdl.from, value: nth(p, 4) },
    ...partsOf(p),
    sumRow(p),
    !!p.serviceCharge.amount && { label: common.serviceCharge, value: p.serviceCharge },
    { label: common.total, value: p.total, main: true },
  ],
  // The words belong to the sum of the parts, not to the total. The CIN is split by length:
  // "123456700042" gives "1234567" as the first part and "00042" as the serial number. Both are
  // undefined if the bank hasn't returned a CIN.
  done: (p) => [
    ...taxpayer(p),
    { label: nls.nsdl.account, value: accountOf(p) },
    { label: nls.nsdl.from, value: nth(p, 4) },
    sumRow(p),
    { label: nls.nsdl.inWords, value: inWords({ amount: calcuateNsdlTotalSum(p), currency: p.total.currency }) },
    ...partsOf(p),
    { label: common.drawnOn, value: common.bank },
    { label: nls.nsdl.assessment, value: nth(p, 5) },
    { label: nls.nsdl.major, value: nth(p, 12) },
    { label: nls.nsdl.minor, value: nth(p, 13) },
    { label: nls.nsdl.nature, value: nth(p, 16) },
    { heading: nls.nsdl.cin },
    { label: nls.nsdl.bsr, value: p.cinNo?.slice(0, 7) },
    { label: nls.nsdl.tender, value: p.payDateTime, date: "khajanedateFormat" },
    { label: nls.nsdl.serial, value: p.cinNo?.slice(7) },
  ],
  staysAtBank: true,
};

/**
 * The groups of labels come from the texts, whose keys are the names of the merchant's fields.
 * Changing such a key there loses the value of its row here.
 */
const maharashtra: Layout = {
  asked: (p) => [
    { label: common.merchant, value: p.merchantCode },
    { label: nls.maharashtra.reference, value: p.merchantReference },
    ...all(p, nls.maharashtra.before),
    ...all(p, nls.maharashtra.between),
    { label: common.total, value: p.total, main: true },
  ],
  // Puts the account and the amount between the same groups of fields that the first page shows,
  // and adds a last group that appears only here.
  done: (p) => [
    { label: nls.maharashtra.reference, value: p.merchantReference },
    ...all(p, nls.maharashtra.before),
    { label: common.sourceAccount, value: accountOf(p) },
    { label: nls.maharashtra.amount, value: p.amount },
    ...all(p, nls.maharashtra.between),
    { label: nls.maharashtra.paidOn, value: p.payDateTime, date: "epiTimeStampFormat" },
    ...all(p, nls.maharashtra.after),
    { label: nls.maharashtra.cin, value: p.cinNo },
  ],
};

/**
 * Works with groups of named fields too, so the keys in the texts have to match the names that the
 * merchant sends.
 */
const maharashtra_vat: Layout = {
  asked: (p) => [
    { label: common.merchant, value: p.merchantCode },
    ...all(p, nls.maharashtra_vat.tax),
    { label: nls.maharashtra_vat.total, value: p.total, main: true },
    ...all(p, nls.maharashtra_vat.payer),
    { label: nls.maharashtra_vat.reference, value: p.merchantReference },
  ],
  done: (p) => [
    ...all(p, nls.maharashtra_vat.tax),
    { label: nls.maharashtra_vat.total, value: p.amount },
    ...all(p, nls.maharashtra_vat.payer),
    { label: common.sourceAccount, value: accountOf(p) },
    { label: nls.maharashtra_vat.cin, value: p.cinNo },
    { label: nls.maharashtra_vat.reference, value: p.merchantReference },
    { label: nls.maharashtra_vat.paidOn, value: p.payDateTime, date: "epiTimeStampFormat" },
    ...all(p, nls.maharashtra_vat.further),
  ],
};

const upvat: Layout = {
  asked: (p) => [
    { label: common.merchant, value: p.merchantCode },
    { label: nls.upvat.challan, value: p.merchantReference },
    { label: nls.upvat.year, value: named(p, "Assessment_year") },
    ...all(p, nls.upvat.fields),
    { label: nls.upvat.amount, value: p.total, main: true },
  ],
  // The view model looks up the branch before the review, and only for the merchant code
  // TOLV_UPCT, which is also the key of this layout. Both places have to change together.
  done: (p) => [
    { label: nls.upvat.challan, value: p.merchantReference },
    { label: nls.upvat.year, value: named(p, "Assessment_year") },
    { label: nls.upvat.branch, value: p.branch },
    { label: nls.upvat.amount, value: p.amount },
    { label: common.inWords, value: inWords(p.amount) },
    { label: nls.upvat.paidOn, value: p.payDateTime, date: "epiTimeStampFormat" },
    ...all(p, nls.upvat.fields),
    { label: nls.upvat.depositor, value: named(p, "Dlr_name") },
    { label: nls.upvat.location, value: named(p, "Location") },
    { label: common.sourceAccount, value: accountOf(p) },
    { label: nls.upvat.reference, value: p.bankRefNo },
    { label: common.status, value: p.confirmStatus },
  ],
};

/**
 * The keys of the labels are positions counted from 1. JavaScript lists such keys in ascending
 * order, however they are written, so { 3: "C", 1: "A" } gives the row of field 1 first. The rows
 * therefore always follow the order of the merchant's fields.
 */
const inOrder = (p: Payment, labels: Record<number, string>): Row[] =>
  Object.entries(labels).map(([n, label]) => ({ label, value: nth(p, Number(n)) }));

/**
 * Has neither a review nor a receipt of its own: the review is made from these rows, and the last
 * page shows no details of the payment.
 */
const eipo: Layout = {
  asked: (p) => [
    { label: common.merchant, value: p.merchantCode },
    ...inOrder(p, nls.eipo.fields),
    { label: nls.eipo.total, value: p.total, main: true },
    { label: common.transactionDate, value: p.transactionDate, date: "khajanedateFormat" },
  ],
};

/**
 * Replaces the usual notes instead of adding to them. Everything else, including the review,
 * follows any change to the usual layout.
 */
const irctc: Layout = { ...usual, notes: [nls.notes.tickets] };

const emitra: Layout = {
  // Exactly one figure is emphasised. Without a service charge, that's the payable amount, and the
  // rows for the charge and the total are dropped. With 100 and a charge of 10, it's the total of
  // 110.
  asked: (p) => [
    { label: common.payable, value: p.amount, main: !p.serviceCharge.amount },
    { label: common.inWords, value: inWords(p.amount) },
    { label: common.merchant, value: p.merchantCode },
    { label: nls.emitra.reference, value: p.merchantReference },
    { label: nls.emitra.purpose, value: nth(p, 2) },
    { label: nls.emitra.name, value: nth(p, 7) },
    { label: nls.emitra.email, value: nth(p, 8) },
    { label: nls.emitra.mobile, value: nth(p, 9) },
    !!p.serviceCharge.amount && { label: nls.emitra.charges, value: p.serviceCharge },
    !!p.serviceCharge.amount && { label: common.total, value: p.total, main: true },
  ],
};

/**
 * The position, counted from 1, of the field whose value is put into a sentence.
 */
const everyMonth = 4;
const ivl: Layout = {
  // Compares the index of the row, not the key of its label: index 3 is row 4. This matches the
  // field only while the labels are numbered from 1 without gaps. An empty field is left as it is,
  // so that no sentence appears around a missing value.
  asked: (p) => [
    { label: common.merchantName, value: p.merchantCode },
    ...inOrder(p, nls.ivl.fields).map((row, at) =>
      at + 1 === everyMonth && row.value ? { ...row, value: format(nls.ivl.everyMonth, { x: String(row.value) }) } : row,
    ),
    { label: nls.ivl.fee, value: p.serviceCharge },
    { label: common.total, value: p.total, main: true },
  ],
};

/**
 * Made for wallet payments, which have no bank account: the row for the account shows a fixed
 * text, and the other details come from the wallet. Customers see these rows in the review, as the
 * first page is skipped.
 */
const prelogin: Layout = {
  asked: (p) => [
    { label: common.merchant, value: p.merchantCode, main: true },
    { label: nls.prelogin.payment, value: p.wallet?.paymentId },
    { label: common.account, value: nls.prelogin.source },
    { label: nls.prelogin.mobile, value: p.wallet?.mobile },
    { label: nls.prelogin.balance, value: p.wallet?.balance },
    { label: common.amount, value: p.amount },
    { label: common.serviceCharge, value: p.serviceCharge },
    { label: common.total, value: p.total, main: true },
  ],
};

/**
 * Shared by the first page and the receipt, which differ in their headings. Charges and the total
 * are left out.
 */
const mandate = (p: Payment): Row[] => [
  { label: common.merchantName, value: p.merchantCode },
  { label: nls.emandate.figures, value: p.amount, main: true },
  { label: nls.emandate.inWords, value: inWords(p.amount) },
  ...inOrder(p, nls.emandate.fields),
];
const emandate: Layout = {
  heading: nls.emandate.heading,
  lead: nls.emandate.about,
  outcomes: nls.emandate.outcomes,
  asked: (p) => [{ heading: nls.emandate.details }, ...mandate(p)],
  done: (p) => [{ heading: nls.emandate.confirmed }, ...mandate(p), { label: common.sourceAccount, value: accountOf(p) }],
};

/**
 * Used only for types that have no layout in byType. The codes have to match exactly; any other
 * code gets the usual layout.
 */
const byCode: Record<string, Layout> = {
  TOLV_KHAJANE: khajane,
  MAHGOVT: maharashtra,
  TOLV_UPCT: upvat,
  "MH-CST": maharashtra_vat,
  KSBCL: ksbcl,
  NSDL: nsdl,
  DVAT: dvat,
  KARVAT: karnataka_vat,
  ICEGATE: icegate,
  PCSMGL: porttrust,
  EMANDATE: emandate,
};
/**
 * An entry here applies to all merchants of the type and hides their layouts in byCode, so a type
 * may be added only if none of its merchants needs a layout by code.
 */
const byType: Partial<Record<MerchantType, Layout>> = {
  GBM: usual,
  EIPO: eipo,
  IRCTC: irctc,
  RJIO: irctc,
  EMITRA: emitra,
  IVL: ivl,
  PRELOGIN: prelogin,
};

/** Returns the rows that makers read before they pay, and approvers before they decide. */
export function reviewOf(p: Payment): SectionedRows {
  const { reviewed, asked } = layoutOf(p);
  // The first page shows the account as an input field and not as a row, so the review has to add
  // it. A wallet has no account, and its row is dropped.
  return reviewed?.(p) ?? [...asked(p), !p.wallet && { label: common.sourceAccount, value: accountOf(p) }, ...couponOf(p)];
}

/** Returns the details by which the maker can find a pending payment again. */
export const waitingRows = ({ merchantCode, merchantReference, waits }: Payment): SectionedRows => [
  { label: common.merchant, value: merchantCode },
  { label: common.merchantReference, value: merchantReference },
  { label: confirmTexts.confirm.referenceNo, value: waits?.referenceNumber },
];

/** Returns false if no merchant has requested the payment. It can't be made then. */
export const isKnown = ({ type, merchantCode }: Pick<Payment, "type" | "merchantCode">): boolean => !!byType[type] || !!merchantCode;

/**
 * The order matters: type GBM gets the usual layout even if the code is NSDL, while a type without
 * an entry gets the one for NSDL. There is always a result, so callers needn't check for
 * undefined.
 */
export const layoutOf = ({ type, merchantCode }: Pick<Payment, "type" | "merchantCode">): Layout =>
  byType[type] ?? byCode[merchantCode] ?? usual;
