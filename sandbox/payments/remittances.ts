/*
 * Builds lists and advices of international payments for one user, afresh on each request and
 * without storing anything. Incoming ones are derived from ledger entries whose description is a
 * key of `senders`, outgoing ones from the user's payments of type `INTERNATIONALFT`. Both kinds
 * share the members that `search` filters by and that `advice` prints. A single advice is looked
 * up in the same per-user list, so a reference outside that list is refused.
 */
import { rounded } from "@/base-models/money";
import { accountsOf } from "../data/accounts";
import { branches } from "../data/branches";
import { ledger } from "../data/ledger";
import type { User } from "../data/users";
import { paper } from "../server/paper";
import { findOrRefuse, where } from "../server/records";
import { get } from "../server/resource";
import { dayWritten, written } from "../server/sheet";
import { paymentsOf } from "./data/payments";
import { purposes } from "./data/purposes";

/** Statement entries that were international payments, by description, with their senders. */
const senders: Record<string, { name: string; address: string; bank: string; currency: string; rate: number; purpose: string }> = {
  "Rent received": {
    name: "Tom Hill",
    address: "1 High Street, London",
    bank: "Thames Bank, London",
    currency: "GBP",
    rate: 100,
    purpose: "Rent",
  },
  "RTGS credit, Harbour Exports": {
    name: "Harbour Exports Inc",
    address: "40 Pier Street, New York",
    bank: "Hudson Bank, New York",
    currency: "USD",
    rate: 80,
    purpose: "Export of goods",
  },
};

/**
 * Looks only among the user's own `CSA` accounts and refuses any other number. An unknown branch
 * merely leaves `accountBranch` undefined.
 */
const accountDetails = (user: User, number: string) => {
  const account = findOrRefuse(accountsOf(user, "CSA"), number);
  const branch = branches.find(({ id }) => id === account.branchCode);
  return { accountId: account.id, accountName: account.partyName, accountBranch: branch?.branchName };
};

/**
 * The description has to equal a key of `senders` exactly, so rewording a ledger entry removes it
 * from this list. The account check comes first, so that `accountDetails` is asked only about
 * accounts of this user. The result is in reverse ledger order, and the ledger itself keeps its
 * order.
 */
const inward = (user: User) =>
  ledger
    .filter(({ key, description }) => senders[description] && accountsOf(user, "CSA").some(({ id }) => id.value === key.accountId))
    .map(({ key, date, description, amount }) => {
      const { name, address, bank, currency, rate, purpose } = senders[description]!;
      // The ledger has the credited amount, so the foreign amount is worked out backwards: a
      // credit of 40000 at rate 80 was 500 USD.
      const remitted = { amount: rounded(amount.amount / rate, currency), currency };
      return {
        referenceNumber: key.transactionReferenceNumber,
        transactionDate: date,
        creditedOn: date,
        transactionAmount: remitted,
        remittanceAmount: remitted,
        creditAmount: amount,
        ...accountDetails(user, key.accountId),
        remitterName: name,
        remitterAddress: address,
        remitterBank: bank,
        purpose,
        description,
        intermediaryBank: "Hudson Bank, New York",
      };
    })
    .toReversed();

/**
 * A purpose that was typed in takes precedence over the description found by code. The bank's name
 * and code are joined without a stray comma if one of them is missing.
 */
const outward = (user: User) =>
  paymentsOf(user)
    .filter(({ transactionType }) => transactionType === "INTERNATIONALFT")
    .map((payment) => ({
      referenceNumber: payment.referenceNumber,
      transactionDate: payment.valueDate,
      transactionAmount: payment.amount,
      remittedAmount: payment.amount,
      debitAmount: payment.debitAmount,
      bankCharges: payment.chargesAmount,
      ...accountDetails(user, payment.debitAccountId.value),
      payeeName: payment.payeeAccountName,
      payeeAddress: Object.values(payment.otherDetails?.address ?? {}).join(", "),
      payeeBank: [payment.bankDetails?.name, payment.bankDetails?.code].filter(Boolean).join(", "),
      intermediaryBank: "Hudson Bank, New York",
      uetr: payment.uetr,
      purpose: payment.otherPurposeText ?? purposes.find(({ code }) => code === payment.purpose)?.description,
      description: payment.remarks,
      status: payment.status,
    }));

/**
 * Taken from the builders, so a member added there appears here too. `remitterName` exists only on
 * incoming records and `status` only on outgoing ones, and the code below tells them apart by
 * that.
 */
type Remittance = ReturnType<typeof inward>[number] | ReturnType<typeof outward>[number];

/**
 * Each key is the name of a query parameter. The cast gives back the caller's own type, which
 * `where` widens to the union.
 */
const search = <T extends Remittance>(remittances: T[], query: URLSearchParams): T[] =>
  where<Remittance>(remittances, query, {
    accountId: ({ accountId }, wanted) => accountId.value === wanted,
    // ISO dates sort correctly as text. Cutting off the time makes both ends inclusive: an entry
    // of 2024-03-05T18:30 still matches a `toDate` of 2024-03-05.
    fromDate: ({ transactionDate }, from) => transactionDate.slice(0, 10) >= from.slice(0, 10),
    toDate: ({ transactionDate }, to) => transactionDate.slice(0, 10) <= to.slice(0, 10),
    // Compares the amount that was sent, not what was booked on the account: the credit of 40000
    // above is found as 500.
    fromAmount: ({ transactionAmount }, from) => transactionAmount.amount >= Number(from),
    toAmount: ({ transactionAmount }, to) => transactionAmount.amount <= Number(to),
    // Incoming records have no status, so filtering by one leaves none of them.
    status: (remittance, wanted) => "status" in remittance && remittance.status === wanted,
  }) as T[];

/** With the query `media`, the advice is returned as a document. */
function advice(remittance: Remittance, query: URLSearchParams) {
  // Only the presence of `media` counts, not its value.
  if (!query.has("media")) return remittance;
  // TypeScript narrows `remittance` through this constant only as long as the parameter is never
  // reassigned.
  const isInward = "remitterName" in remittance;
  const [name, address, bank] = isInward
    ? [remittance.remitterName, remittance.remitterAddress, remittance.remitterBank]
    : [remittance.payeeName, remittance.payeeAddress, remittance.payeeBank];
  // Facts that don't apply to this kind of remittance have undefined as their value, such as the
  // UETR of an incoming one.
  return paper({
    title: "Remittance Advice",
    name: `Remittance ${remittance.referenceNumber}`,
    main: [written(remittance.transactionAmount), `${isInward ? "from" : "to"} ${name}`],
    facts: [
      ["Date", dayWritten(remittance.transactionDate)],
      ["Reference number", remittance.referenceNumber],
      ["UETR", isInward ? undefined : remittance.uetr],
      [isInward ? "Sender's address" : "Payee's address", address],
      [isInward ? "Sender's bank" : "Payee's bank", bank],
      ["Account holder", remittance.accountName],
      ["Account", remittance.accountId.displayValue],
      ["Branch", remittance.accountBranch],
      isInward ? ["Credited", written(remittance.creditAmount)] : ["Debited", remittance.debitAmount && written(remittance.debitAmount)],
      ["Charges", isInward || !remittance.bankCharges ? undefined : written(remittance.bankCharges)],
      ["Purpose", remittance.purpose],
      ["Note", remittance.description],
    ],
  });
}

export default [
  get("payments/remittances/inward", ({ user, query }) => ({ remittances: search(inward(user), query) })),
  get("payments/remittances/outward", ({ user, query }) => ({ remittances: search(outward(user), query) })),
  get("payments/remittances/inward/{reference}", ({ user, reference, query }) =>
    advice(findOrRefuse(inward(user), reference, "referenceNumber"), query),
  ),
  get("payments/remittances/outward/{reference}", ({ user, reference, query }) =>
    advice(findOrRefuse(outward(user), reference, "referenceNumber"), query),
  ),
];
