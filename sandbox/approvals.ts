/*
 * Lists the transactions of the user's party, counts them by kind, shows a single one and takes
 * decisions on it. The requests share `viewed`, which narrows the list to the user's party and a
 * view before the query filters it. `find` goes the same way with an empty query, so a decision
 * can't reach a transaction of another party. The seed sends its sample payments through `submit`.
 */
import { accountsOf } from "./data/accounts";
import { pay } from "./data/ledger";
import { type User, users } from "./data/users";
import { decide, mayDecide, submit, type TransactionDTO, transactionOf, transactions } from "./server/approval";
import { one, where } from "./server/records";
import { get, patch } from "./server/resource";
import { oneOf } from "./server/shape";
import { seed } from "./server/state";

/** What each view of the lists holds, among the transactions of the user's party. */
const views: Record<string, (transaction: TransactionDTO, user: User) => boolean> = {
  all: () => true,
  created: ({ createdBy }, { userName }) => createdBy === userName,
  approval: (transaction, user) => mayDecide(user, transaction),
  approved: ({ approvalDetails }, { userName }) => approvalDetails.approvers.includes(userName),
};

/**
 * A view name that `views` doesn't know falls back to "all", so it widens the list within the
 * party instead of failing.
 */
const viewed = (user: User, view: string, query: URLSearchParams) =>
  where(
    transactions.filter((one) => one.partyId.value === user.party.id.value && (views[view] ?? views.all!)(one, user)),
    query,
    "discriminator",
    {
      // Only the first ten characters are compared, so the time of day is ignored and a
      // transaction from the evening of the last day still matches.
      fromDate: ({ creationDate }, from) => creationDate.slice(0, 10) >= from.slice(0, 10),
      toDate: ({ creationDate }, to) => creationDate.slice(0, 10) <= to.slice(0, 10),
    },
  );

const countsOf = (list: TransactionDTO[], user: User) =>
  [...new Set(list.map(({ discriminator }) => discriminator))].map((transactionType) => {
    // Kinds without any transaction get no entry. "initiated" counts what awaits anyone's
    // approval, "pendingApproval" only what this user may decide on, so the two can differ.
    const those = list.filter(({ discriminator }) => discriminator === transactionType);
    const count = (status: string) => those.filter(({ approvalDetails }) => approvalDetails.status === status).length;
    return {
      transactionType,
      approved: count("APPROVED"),
      initiated: count("PENDING_APPROVAL"),
      rejected: count("REJECTED"),
      pendingApproval: those.filter((transaction) => mayDecide(user, transaction)).length,
    };
  });

const find = (user: User, id: string) => one(viewed(user, "all", new URLSearchParams()), id, "transactionId");

export default [
  get("transactions?view={view}", ({ user, view, query }) => ({ transactionDTOs: viewed(user, view, query) })),
  get("transactions/count?countFor={countFor}", ({ user, countFor, query }) => ({
    countDTOList: countsOf(viewed(user, countFor, query), user),
  })),
  get("transactions/{transactionId}", ({ user, transactionId }) => ({ transactionDTO: find(user, transactionId) })),
  /** An approver's decision. */
  patch(
    "transactions/{transactionId}",
    { action: oneOf("APPROVE", "REJECT", "MODIFY"), "remarks?": "text" },
    async ({ user, transactionId, body }) => {
      const transactionDTO = find(user, transactionId);
      const answer = await decide(transactionDTO, user, body.action, body.remarks);
      return { ...answer, transactionAction: { transactionDTO } };
    },
  ),
];

/** A few payments wait from the start. The last is so large that it needs two approvers. */
seed(() => {
  const maker = one(users, "maker", "userName");
  const [account] = accountsOf(maker, "CSA");
  for (const [amount, creditAccountName] of [
    [48_500, "Dye Works"],
    [212_000, "Cotton Mills"],
    [2_400_000, "Loom Makers"],
  ] as const) {
    const body = { amount: { amount, currency: "INR" }, debitAccountId: account!.id, creditAccountName };
    const transaction = transactionOf({ code: "PC_F_DOM", name: "Domestic Transfer" }, maker, body);
    // The payment is handed over as a function, so `submit` controls when it runs, not this loop.
    submit(transaction, () => pay(account!, body.amount, `NEFT to ${creditAccountName}`));
  }
});
