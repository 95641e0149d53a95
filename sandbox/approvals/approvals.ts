import { merchantPaymentTask } from "../data/tax-levels";
import type { User } from "../data/users";
import {
  alikeOf,
  asItStands,
  briefly,
  decide,
  mayDecide,
  maySee,
  roleTypeOf,
  type TransactionDTO,
  transactions,
  waitingAt,
} from "../server/approval";
import { today } from "../server/clock";
import { findOrRefuse, where } from "../server/records";
import { refuse, say } from "../server/refusal";
import { get, own, patch, put } from "../server/resource";
import { oneOf } from "../server/shape";
import { stored } from "../server/state";

/** The transactions that each view contains, out of those of the user's party and role. */
const views: Record<string, (transaction: TransactionDTO, user: User) => boolean> = {
  all: () => true,
  created: ({ createdBy }, { userName }) => createdBy === userName,
  approval: (transaction, user) => mayDecide(user, transaction),
  approved: ({ approvalDetails }, { userName }) => approvalDetails.approvers.includes(userName),
};

/** The transactions of a view that match a query. Refused if the query asks for another role than the user's own. */
function viewed(user: User, view: string, query: URLSearchParams): TransactionDTO[] {
  const role = roleTypeOf(user);
  if ((query.get("roleType") || role) !== role) refuse("PERN_COM_0403", "You aren't authorised for this.", 403);
  const isShown = views[view] ?? refuse("PERN_APP_0009", say`There is no view "${view}".`);
  return where(
    transactions.filter(
      (one) => one.partyId.value === user.party.id.value && one.roleType === role && maySee(user, one) && isShown(one, user),
    ),
    query,
    "discriminator",
    {
      fromDate: ({ creationDate }, from) => creationDate.slice(0, 10) >= from.slice(0, 10),
      toDate: ({ creationDate }, to) => creationDate.slice(0, 10) <= to.slice(0, 10),
    },
  );
}

/**
 * The outcome of a transaction, as the lists count it. Transactions count as rejected, too, if they have expired or were replaced, or if
 * the host has refused them entirely or in part.
 */
function outcomeOf(transaction: TransactionDTO) {
  const { approvalDetails, processingDetails, replacedBy } = asItStands(transaction);
  const { status } = approvalDetails;
  const { status: end, failed } = processingDetails;
  if (status === "PENDING_APPROVAL" || (status === "APPROVED" && end === "P")) return "initiated";
  if (status === "MODIFICATION_REQUESTED" && !replacedBy) return "modificationRequested";
  return status === "APPROVED" && end === "S" && !failed ? "approved" : "rejected";
}

const countsOf = (list: TransactionDTO[], user: User) =>
  [...new Set(list.map(({ discriminator }) => discriminator))].map((transactionType) => {
    const those = list.filter(({ discriminator }) => discriminator === transactionType);
    const outcomes = those.map(outcomeOf);
    const count = (wanted: string) => outcomes.filter((outcome) => outcome === wanted).length;
    return {
      transactionType,
      approved: count("approved"),
      initiated: count("initiated"),
      modificationRequested: count("modificationRequested"),
      rejected: count("rejected"),
      pendingApproval: those.filter((transaction) => mayDecide(user, transaction)).length,
    };
  });

/** The bank's host has no references for a decision that doesn't carry out the transaction. */
const unprocessed = { externalReferenceId: undefined, externalReferenceNumber: undefined, hostReference: undefined };

const entries = stored(() => new Map<string, string>());

const find = (user: User, id: string) => findOrRefuse(viewed(user, "all", new URLSearchParams()), id, "transactionId");

export default [
  get("transactions?view={view}", ({ user, view, query }) => ({
    transactionDTOs: viewed(user, view, query).map(asItStands),
  })),
  get("transactions/count?countFor={countFor}", ({ user, countFor, query }) => {
    const found = viewed(user, countFor, query);
    // Without a period, the counts of the user's own transactions only include today's.
    const onlyToday = countFor === "created" && !query.get("fromDate");
    return { countDTOList: countsOf(onlyToday ? found.filter(({ creationDate }) => creationDate.startsWith(today())) : found, user) };
  }),
  /**
   * Returns who already has a pending request for an address, and when it was sent, but no details. Staff also get those of customers,
   * which would block their own request.
   */
  get("transactions/waiting?address={address}", ({ user, address }) => {
    const asker = { partyId: user.party.id, roleType: roleTypeOf(user) };
    const place = address.replace(/^\/pern(-auth)?\//, "");
    // The address may begin with `ext/`, even if the resource's own address doesn't.
    const found = waitingAt([place, place.replace(/^ext\//, "")], asker).filter(
      ({ transaction }) => asker.roleType === "A" || transaction.partyId.value === user.party.id.value,
    );
    return { transactionDTOs: found.map(({ address, transaction }) => ({ ...briefly(transaction), address })) };
  }),
  get("transactions/{transactionId}", ({ user, transactionId }) => {
    const transactionDTO = find(user, transactionId);
    const isOwn = transactionDTO.createdBy === user.userName;
    return {
      transactionDTO: asItStands(transactionDTO),
      pendingApproval: mayDecide(user, transactionDTO),
      alike: alikeOf(transactionDTO).map((one) => ({
        ...briefly(one),
        approvalDetails: one.approvalDetails,
        processingDetails: asItStands(one).processingDetails,
      })),
      entries: isOwn ? entries.get(transactionId) : undefined,
    };
  }),
  /** Stores what the maker has entered. Only the maker can read it, and continues with it if the request is sent back. */
  own(
    put("transactions/{transactionId}/entries", { entries: "text" }, ({ user, transactionId, body }) => {
      if (find(user, transactionId).createdBy !== user.userName) refuse("PERN_COM_0403", "This isn't your request.", 403);
      entries.set(transactionId, body.entries);
    }),
  ),
  /** An approver's decision. */
  own(
    patch(
      "transactions/{transactionId}",
      { action: oneOf("APPROVE", "REJECT", "MODIFY"), "remarks?": "text" },
      async ({ user, transactionId, body }) => {
        const transactionDTO = find(user, transactionId);
        if (body.action === "REJECT" && transactionDTO.taskDTO.id === merchantPaymentTask && !body.remarks?.trim())
          refuse("PERN_APP_0004", "Please Provide the reason for Rejection");
        const answer = await decide(transactionDTO, user, body.action, body.remarks);
        return { ...unprocessed, ...answer, transactionAction: { transactionDTO: asItStands(transactionDTO) } };
      },
    ),
  ),
];
