/*
 * Takes donations to two funds and finds the receipts for them and for tax payments again. A
 * donation's body is checked against its shape, then `give` settles the payment and records a
 * receipt under the payment's reference number. The listing and printing resources search the same
 * `receipts`, limited to the user's own party and to the kinds that the resource serves.
 */
import type { Amount } from "@/base-models/values";
import { accountOf } from "../data/accounts";
import { type Receipt, type ReceiptKind, receipts, receive } from "../data/receipts";
import type { User } from "../data/users";
import { settle } from "../payments/data/payments";
import { paper } from "../server/paper";
import { refuse } from "../server/refusal";
import { get, type Lists, post, task } from "../server/resource";
import { type Fields, wholeRecord } from "../server/shape";
import { dayWritten, written } from "../server/sheet";

/**
 * Since `wholeRecord` wraps these fields, even those with `?` must be sent, though they may be
 * null or empty.
 */
const gift = {
  accountHolderName: "text",
  "address1?": "text",
  /** For a donation without a posted receipt, this says what it's for. */
  "address2?": "text",
  "city?": "text",
  "state?": "text",
  "country?": "text",
  emailid: "id",
  "nmemailid?": "text",
  "nmphoneno?": "text",
  "phoneno?": "text",
  "mobno?": "text",
  debitAccountId: "id",
  amount: "amount",
  pancard: wholeRecord({
    "type?": "text",
    id: "id",
    "identificationId?": "text",
    "citizenship?": "text",
    "permanentResident?": "text",
  }),
} as const satisfies Fields;
/**
 * `address1` and `city` are other keys than `address1?` and `city?` in `gift`, so a spread of both
 * keeps all four. An empty city passes the optional entry, but the required one then reports it as
 * missing.
 */
const posted = {
  address1: "text",
  city: "text",
  branchAddress: wholeRecord({
    "line1?": "text",
    "line2?": "text",
    "city?": "text",
    "state?": "text",
    "country?": "text",
    "zipCode?": "text",
  }),
} as const satisfies Fields;

/**
 * Names just the members that `give` picks out. `branchAddress` is optional because only the shape
 * with `posted` has it.
 */
interface Gift {
  accountHolderName: string;
  emailid: { value: string };
  pancard: { id: { value: string } };
  branchAddress?: { line1?: string; city?: string };
  debitAccountId: { value: string };
  amount: Amount;
  mobno?: string;
  phoneno?: string;
}

function give(user: User, kind: ReceiptKind, task: string, fund: string, body: Gift) {
  // Whatever isn't picked out here, such as `city` and `state`, stays in `address` and reaches the
  // receipt under its own name.
  const { accountHolderName, emailid, pancard, debitAccountId, amount, mobno, phoneno, branchAddress, ...address } = body;
  // Both checks have to come before `settle`, so that a refused gift makes no payment. An amount
  // of 0.99 is refused, 1 is accepted.
  if (amount.currency !== "INR") refuse("PERN_RLF_0001", "Donations must be in rupees.");
  if (amount.amount < 1) refuse("PERN_RLF_0002", "The minimum donation is one rupee.");
  const { referenceNumber } = settle({
    transactionType: "DONATION",
    task,
    partyId: user.party.id.value,
    createdBy: user.userName,
    amount,
    debitAccountId: accountOf(user, debitAccountId.value, "CSA").id,
    payeeAccountName: fund,
  });
  // The receipt takes over the payment's number, which is what a later reprint is searched by.
  const about = {
    hostRefNo: referenceNumber,
    ...address,
    name: accountHolderName,
    emailId: emailid.value,
    panCard: pancard.id.value,
    mobileNo: mobno,
    phoneNo: phoneno,
    branchAddress1: branchAddress?.line1,
    branchAddress2: branchAddress?.city,
  };
  return { hostReferenceNo: receive(kind, user.party, amount, about).hostRefNo };
}

/**
 * Days are compared as text, which works for ISO dates, and both ends count. With `toDate`
 * 2026-04-30, a receipt of 2026-04-30T18:05 is included because only its first ten characters are
 * compared.
 */
const within = (user: User, kinds: ReceiptKind[], fromDate: string, toDate: string) => ({
  receipts: receipts.filter(
    ({ kind, partyId, txnDateTime }) =>
      kinds.includes(kind) && partyId === user.party.id.value && txnDateTime.slice(0, 10) >= fromDate && txnDateTime.slice(0, 10) <= toDate,
  ),
});

/**
 * Another party's receipt, or one of a different kind, gets the same 404 as an unknown number.
 */
const oneOf = (user: User, kinds: ReceiptKind[], hostrefno: string) =>
  receipts.find(({ kind, partyId, hostRefNo }) => kinds.includes(kind) && partyId === user.party.id.value && hostRefNo === hostrefno) ??
  refuse("PERN_RLF_0004", "There is no receipt with this number.", 404);

/**
 * The second text follows "to " in the main lines of the printed document.
 */
const titles: Record<ReceiptKind, [title: string, to: string]> = {
  ARMY: ["Donation Receipt", "Army Welfare Fund"],
  PM: ["Donation Receipt", "PM CARES"],
  D: ["Tax Payment Challan", "the Income Tax Department, direct tax"],
  I: ["Tax Payment Challan", "the tax authorities, indirect tax"],
};

/** A receipt. With `media`, it's returned as a document that tax offices accept. */
function reprint(receipt: Receipt, query: URLSearchParams) {
  // Only the presence of `media` counts, so an empty value also gives the document.
  if (!query.has("media")) return receipt;
  const { kind, hostRefNo, txnDateTime, amount, name, panCard, emailId, mobileNo, phoneNo, address1, address2, city, state } = receipt;
  const [title, to] = titles[kind];
  // Missing address parts are filtered out before joining, so a receipt with only a city and a
  // state has no stray commas. `phoneNo` is shown only if there is no `mobileNo`.
  return paper({
    title,
    name: `${title} ${hostRefNo}`,
    main: [written(amount), `to ${to}`],
    facts: [
      ["Date", dayWritten(txnDateTime)],
      ["Bank reference number", hostRefNo],
      ["Paid by", name],
      ["PAN", panCard],
      ["Address", [address1, address2, city, state].filter(Boolean).join(", ")],
      ["E-mail", emailId],
      ["Phone", mobileNo ?? phoneNo],
    ],
  });
}

/**
 * Refuses the donation kinds too, so `ARMY` as `txnid` can't bring up a donation as a challan.
 */
const typeOf = (txnid: string): ReceiptKind =>
  txnid === "D" || txnid === "I" ? txnid : refuse("PERN_RLF_0005", "Please select a tax type.");

/**
 * Each fund gets its own pair, bound to one kind: a PM CARES number asked for under
 * `armyrelieffund` isn't found.
 */
const reprints = (resource: string, kind: ReceiptKind) => [
  get(`cz/v1/${resource}/listreceipts?fromDate={fromDate}&toDate={toDate}`, ({ user, query }) =>
    within(user, [kind], query.get("fromDate")!, query.get("toDate")!),
  ),
  get(`cz/v1/${resource}/print?hostrefno={hostrefno}`, ({ user, query }) => reprint(oneOf(user, [kind], query.get("hostrefno")!), query)),
];

const lists =
  (creditAccountName: string): Lists =>
  ({ body: { amount, debitAccountId: accountId } }) => ({ amount, accountId, creditAccountName });

/**
 * The PM CARES task removes `address1` and `address2` before `give`, so the address on its
 * receipts begins with the city.
 */
export default [
  task(
    "RF_F_ARM",
    "Donation to Army Welfare Fund",
    post("cz/v1/armyrelieffund", wholeRecord({ ...gift, ...posted }), ({ user, body }) =>
      give(user, "ARMY", "RF_F_ARM", "Army Welfare Fund", body),
    ),
    { lists: lists("Army Welfare Fund") },
  ),
  task(
    "RF_F_PMC",
    "Donate To PM Cares",
    post("cz/v1/pmrelieffund", wholeRecord(gift), ({ user, body: { address1: _, address2: __, ...body } }) =>
      give(user, "PM", "RF_F_PMC", "PM CARES", body),
    ),
    { lists: lists("PM CARES") },
  ),
  reprints("armyrelieffund", "ARMY"),
  reprints("pmrelieffund", "PM"),
  get("cz/v1/regeneratechallan/list?fromDate={fromDate}&toDate={toDate}&txnid={txnid}", ({ user, fromDate, toDate, txnid }) =>
    within(user, [typeOf(txnid)], fromDate, toDate),
  ),
  get("cz/v1/regeneratechallan/details?hostrefno={hostrefno}&txnid={txnid}", ({ user, hostrefno, txnid, query }) =>
    reprint(oneOf(user, [typeOf(txnid)], hostrefno), query),
  ),
];
