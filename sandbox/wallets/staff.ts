/*
 * Serves the bank staff's view of wallets: searches over wallets, their movements and the audit
 * log, changes to KYC data and configuration, and payments in or out for merchants. The searches
 * turn the query string into predicates through one shared helper and filter the wallets array in
 * memory. The handlers that change something sit inside tasks and write straight into the shared
 * wallet and configuration objects, so later reads, including those of the wallet holders, see the
 * new values. Merchant requests identify a wallet by its contact, KYC updates by staff use its ID.
 */
import { search } from "../data/audit-log";
import { localCurrency } from "../data/market";
import { holderName, kycStatuses, moveIn, type Wallet, walletAt, walletLimits, wallets } from "../data/wallets";
import { today } from "../server/clock";
import { digits } from "../server/digits";
import { refuse } from "../server/refusal";
import { by, get, post, put, type Task, task } from "../server/resource";
import { type Fields, listOf, oneOf, wholeRecord } from "../server/shape";
import { walletLedgers, walletOffers } from "./data/wallet-configuration";
import { listed, statementItem, walletBy } from "./data/wallet-records";

/** Filters for a search. Criteria that the query doesn't contain match everything. */
const filterOf = (query: URLSearchParams) => {
  // A parameter that is missing or blank ends up as "", which is falsy, and that is how the
  // callers recognise a filter to skip. The value is also put in lower case, so whatever it is
  // compared with has to be in lower case too.
  const criterion = (name: string) => query.get(name)?.trim().toLowerCase() ?? "";
  // Compares just the first ten characters, the calendar day, because ISO dates sort correctly as
  // text. Both ends are inclusive: with fromDate 2024-03-01T10:00, a movement at 2024-03-01T08:00
  // still matches.
  const during = (moment: string) => {
    const date = moment.slice(0, 10);
    return (
      (!criterion("fromDate") || date >= criterion("fromDate").slice(0, 10)) &&
      (!criterion("toDate") || date <= criterion("toDate").slice(0, 10))
    );
  };
  // Criteria that are given must all match, but userId may be either the e-mail address or the
  // mobile number.
  const isHolder = ({ emailId, mobileNo }: Wallet) =>
    (!criterion("emailId") || criterion("emailId") === emailId) &&
    (!criterion("userId") || [emailId, mobileNo].includes(criterion("userId"))) &&
    (!criterion("mobileNo") || criterion("mobileNo") === mobileNo);
  return { asked: criterion, during, isHolder };
};

/** A wallet's record. All members have to be sent, but only those that change need a value. */
const kycUpdate = wholeRecord({
  "walletId?": "text",
  "partyId?": "text",
  "salutation?": "text",
  "firstName?": "text",
  "lastName?": "text",
  "emailId?": "text",
  "mobileNo?": "text",
  "dob?": "text",
  "gender?": "text",
  "accountOpeningDate?": "text",
  "availableBalance?": "amount",
  "kycStatus?": oneOf(...(Object.keys(kycStatuses) as Wallet["kycStatus"][])),
  "kycComments?": "text",
  "createdBy?": "text",
  "creationDate?": "text",
  "lastUpdatedBy?": "text",
  "lastUpdatedDate?": "text",
  version: "number",
  "dictionaryArray?": "any",
  "refLinks?": "any",
});

/**
 * Shared by the pay-in and the payout, so both take the same record. The const assertion keeps the
 * literal types from which the handlers' bodies are typed, while satisfies still checks them
 * against Fields.
 */
const external = {
  merchantId: "text",
  externalReferenceNo: "text",
  transactionAmount: "amount",
  "comments?": "text",
  "walletId?": "text",
  walletIdentifier: oneOf("MOBILE", "EMAIL"),
  walletDetail: "text",
} as const satisfies Fields;

/** Requests with the same merchant and reference number are the same payment, so only one of them can await approval. */
const once: Pick<Task, "single"> = {
  single: "v1/wallets/external?merchantId={merchantId}&externalReferenceNo={externalReferenceNo}",
};

/**
 * The result is never undefined, because refuse ends the request when nothing is found. Callers
 * can therefore use the wallet without a check of their own.
 */
const walletBehind = (contact: string) =>
  walletAt(contact) ?? refuse("PERN_WLT_0012", "There is no wallet with this email address or mobile number.");

/** Resources with which the bank's staff see and maintain all wallets. */
export default by(
  ["ADMIN"],
  [
    get("wallets", ({ query }) => {
      const { asked, during, isHolder } = filterOf(query);
      // The period applies to the day on which the wallet was opened. The status is put in lower
      // case here because the criterion already is.
      const found = wallets.filter(
        (wallet) =>
          isHolder(wallet) && during(wallet.openedOn) && (!asked("kycStatus") || asked("kycStatus") === wallet.kycStatus.toLowerCase()),
      );
      return { listWallets: found.map(listed) };
    }),
    get("wallets/reports/transactionActivity", ({ query }) => {
      const { asked, during, isHolder } = filterOf(query);
      // Movements of all matching wallets go into one flat list, so each row carries its holder's
      // name to tell them apart.
      const items = wallets
        .filter(isHolder)
        .flatMap((wallet) =>
          wallet.movements
            .filter(({ date, type }) => during(date) && (!asked("transactionType") || asked("transactionType") === type.toLowerCase()))
            .map((movement) => ({ ...statementItem(movement), name: holderName(wallet) })),
        );
      // Newest first. The sort works on the new array from flatMap, so the movements stored in the
      // wallets keep their order.
      return { walletFinancialStatementItemDTOs: items.sort((a, b) => b.transactionDate.localeCompare(a.transactionDate)) };
    }),
    get("audit/search?auditType=1&userID={userId}", ({ userId, query }) => {
      // Uses || instead of ??, so that an empty startTime gets the default as well as a missing
      // one.
      const from = Date.parse(query.get("startTime") || "2000-01-01");
      // The end is cut to its day and extended to the last second, so that entries from the whole
      // day are found. An endTime of 2024-03-05T10:00 searches up to 2024-03-05T23:59:59.
      const to = Date.parse(`${query.get("endTime")?.slice(0, 10) || today()}T23:59:59`);
      // The ID may be the contact of a wallet, in which case entries of its party match, or a user
      // name, which is compared directly below.
      const wallet = walletAt(userId);
      const { auditList } = search(
        ({ partyId, userName }) => partyId === wallet?.partyId || userName === userId.toLowerCase(),
        1,
        100,
        from,
        to,
      );
      return {
        auditList: auditList.map(({ transactionDate, event, status }) => ({ startTime: transactionDate, resourceDesc: event, status })),
      };
    }),
    task(
      "WL_M_KYC",
      "Wallet KYC Management",
      put("wallets/kyc", { updatedWallets: listOf(kycUpdate) }, ({ body: { updatedWallets } }) => {
        // The status is spread in only if it was sent, so leaving it out keeps the old one. The
        // comments have no such condition and are replaced each time.
        for (const { walletId = "", kycStatus, kycComments } of updatedWallets)
          Object.assign(walletBy(walletId), { kycComments, ...(kycStatus && { kycStatus }) });
      }),
      { single: ({ body }) => body.updatedWallets.map(({ walletId }: { walletId: string }) => `v1/wallets/kyc?walletId=${walletId}`) },
    ),

    get("wallets/configuration", () => ({
      currency: localCurrency(),
      ledgers: walletLedgers,
      limits: walletLimits,
      offers: walletOffers,
    })),
    task(
      "WL_M_CFG",
      "Wallet Configuration",
      put(
        "wallets/configuration",
        {
          currency: oneOf(localCurrency()),
          ledgers: {
            accountgl: "text",
            profitlossgl: "text",
            intermediarygl: "text",
            liabilityreportinggl: "text",
            assetreportinggl: "text",
          },
          limits: { total: "number", debit: "number", credit: "number" },
          offers: listOf({ offerCode: "text", offerName: "text" }),
        },
        ({ body: { ledgers, limits, offers } }) => {
          // Three offers with the codes A, B and A make a set of two, which is smaller than the
          // list. This and the next check come before the first write, so a refused request
          // changes nothing.
          if (new Set(offers.map(({ offerCode }) => offerCode)).size < offers.length)
            refuse("PERN_WLC_0001", "An offer with this code already exists.");
          // Written as a negation so that NaN is refused too; limit <= 0 would let it pass.
          if (Object.values(limits).some((limit) => !(limit > 0))) refuse("PERN_WLC_0002", "A wallet's limits must be above zero.");
          // The three objects are changed in place because other modules import the same ones. The
          // splice empties the list before it inserts, so offers that the request leaves out are
          // gone.
          Object.assign(walletLedgers, ledgers);
          Object.assign(walletLimits, limits);
          walletOffers.splice(0, walletOffers.length, ...offers);
        },
      ),
      { single: true },
    ),

    // Interfaces for external merchants. Only staff can use them here, because others could give themselves money.
    task(
      "WL_M_PIN",
      "Wallet Credit API",
      [
        post("wallets/external/payin", external, ({ body: { transactionAmount, comments, merchantId, walletDetail } }) => {
          // "C" adds to the wallet, and the merchant's ID becomes the name on the movement.
          const { reference } = moveIn(walletBehind(walletDetail), "C", transactionAmount, {
            name: merchantId,
            description: "Paid in by a merchant",
            comments,
          });
          return { referenceNo: reference, externalReferenceId: reference };
        }),
      ],
      once,
    ),
    task(
      "WL_M_POT",
      "Wallet Debit API",
      [
        post("wallets/external/payout", external, ({ body: { transactionAmount, comments, merchantId, walletDetail } }) => {
          // The counterpart of the pay-in: "D" takes the amount out of the wallet.
          const { reference } = moveIn(walletBehind(walletDetail), "D", transactionAmount, {
            name: merchantId,
            description: "Paid to a merchant",
            comments,
          });
          return { referenceNo: reference, externalReferenceId: reference };
        }),
      ],
      once,
    ),
    task(
      "WL_M_KYE",
      "Wallet KYC Update API",
      [
        put(
          "wallets/kyc/external",
          wholeRecord({ "dictionaryArray?": "any", "refLinks?": "any", updatedWallets: listOf(kycUpdate) }),
          ({ body: { updatedWallets } }) => {
            // If both contacts are sent, the mobile number decides. A record without a status sets
            // the wallet to COM.
            for (const { emailId, mobileNo, kycStatus = "COM" } of updatedWallets)
              walletBehind(mobileNo ?? emailId ?? "").kycStatus = kycStatus;
            return { referenceNo: digits(12) };
          },
        ),
      ],
      { single: true },
    ),
  ],
);
