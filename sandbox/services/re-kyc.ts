/*
 * Tells customers whether their KYC has to be renewed, shows the details on record and accepts the
 * renewal. The stored map of due dates drives this: an entry means that a renewal is due, and a
 * successful update deletes it, so a second update is refused. Each request names a customer, and
 * check compares that with the signed-in user before anything is returned or changed.
 */
import { day } from "../data/dates";
import type { User } from "../data/users";
import { today } from "../server/clock";
import { refuse } from "../server/refusal";
import { asks, post, task } from "../server/resource";
import { wholeRecord } from "../server/shape";
import { stored } from "../server/state";

/** When the bank has to renew its knowledge about a party (KYC). It isn't due for parties that are missing here. */
const due = stored(
  () =>
    new Map([
      ["000412", day(20)],
      ["000900", day(-3)],
    ]),
);
/**
 * Undefined means that nothing is due; the callers below rely on that.
 */
const dueOf = ({ party }: User) => due.get(party.id.value);

const whose = { customerId: "text" } as const;

/** The record of the bank's host. The bank's server fills in most of it by itself. */
const update = wholeRecord({
  "operation?": "text",
  "service?": "text",
  sessionContext: wholeRecord({
    "supervisorContext?": wholeRecord({ "primaryPassword?": "text", "userId?": "text" }),
    "bankCode?": "text",
    "channel?": "text",
    "externalBatchNumber?": "text",
    "externalReferenceNo?": "text",
    "externalSystemAuditTrailNumber?": "text",
    "localDateTimeText?": "text",
    "originalReferenceNo?": "text",
    "overridenWarnings?": "text",
    "postingDateText?": "text",
    "serviceCode?": "text",
    "sessionTicket?": "text",
    "transactionBranch?": "text",
    userId: "text",
    "userReferenceNumber?": "text",
    "valueDateText?": "text",
  }),
  "customerId?": "text",
  "datObtFrAddProof?": "text",
  "datObtFrIdProof?": "text",
  "datObtNewPhotoGraph?": "text",
  reKYCSubDat: "date",
  "docUpdForReKYC?": "text",
  "makerId?": "text",
  "checkerId?": "text",
});

/** Refuses a customer ID that isn't the user's own. */
function check({ party }: User, customerId: string): void {
  if (customerId !== party.id.value) refuse("PERN_KYC_0003", "This isn't your customer ID.", 403);
}

export default [
  asks([
    post("cz/v1/KYC/FetchDetails", whose, ({ user, body }) => {
      check(user, body.customerId);
      const { party } = user;
      // The party must have at least one address. Empty parts of it are dropped before the rest is
      // joined with commas.
      const { state, country, ...place } = party.addresses[0]!.postalAddress; // the bank stores these as codes
      return {
        customerId: party.id.value,
        name: party.personalDetails.fullName,
        birthDate: party.personalDetails.birthDate,
        address: Object.values(place).filter(Boolean).join(", "),
        mobileNumber: party.personalDetails.mobileNumber,
        email: party.personalDetails.email,
      };
    }),
    post("cz/v1/KYC/reKYC", whose, ({ user, body }) => {
      check(user, body.customerId);
      // The text "9" sorts after today's date, so a party without a due date is never overdue. A
      // date that equals today is due but not overdue yet.
      return { isDue: !!dueOf(user), isOverdue: (dueOf(user) ?? "9") < today(), dueOn: dueOf(user) };
    }),
  ]),
  task(
    "KY_N_REK",
    "ReKYC",
    post("cz/v1/KYC/reKYCUpdate", update, ({ user, body }) => {
      // In this record the user is named by the session context, where userId is the one required
      // field.
      check(user, body.sessionContext.userId);
      if (!dueOf(user)) refuse("PERN_KYC_0001", "Your KYC isn't due.");
      const { datObtFrIdProof, datObtFrAddProof, datObtNewPhotoGraph } = body;
      // Dates that are missing or empty pass, as all three are optional. Those given are compared
      // as ISO text, and today is accepted.
      if ([datObtFrIdProof, datObtFrAddProof, datObtNewPhotoGraph].some((date) => date && date > today()))
        refuse("PERN_KYC_0002", "The date of a document can't be in the future.");
      // This has to stay behind the checks: once the entry is gone, the customer can't send the
      // update again.
      due.delete(user.party.id.value);
      return { reKYCUpdateResponse: { status: { errorCode: "0" } } };
    }),
    { single: true },
  ),
];
