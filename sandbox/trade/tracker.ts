/*
 * Lists the trade applications that a user follows, whatever their type, and gives the details and
 * the documents of a single one. `entryOf` turns each application into the same flat entry, for
 * the list as well as for the details. The list is filtered after that step, so its filters work
 * on entries and not on the stored applications.
 */
import type { Guarantee, LetterOfCredit, TradeApplicationType, TradeBill } from "@/records/trade-finance";
import type { User } from "../data/users";
import { findOrRefuse, where } from "../server/records";
import { refuse } from "../server/refusal";
import { by, get } from "../server/resource";
import { type Application, followedBy } from "./data/applications";
import { partiesOf } from "./data/contract-rules";

/**
 * The member of the reply that holds the form, by type of application. A new type needs an entry
 * here.
 */
const members = { LETTER_OF_CREDIT: "letterOfCredit", BANK_GUARANTEE: "bankGuarantee", BILLS: "bill" } as const;

function entryOf(user: User, application: Application) {
  const { id, type, status, applicationNumber, applicationDate, lastUpdatedDate, contractId } = application;
  // The form can belong to any of the three types, so each member may be missing. That is why the
  // name of the beneficiary and the amount below each have a second source.
  const form = application.form as Partial<LetterOfCredit & Guarantee & TradeBill>;
  // Falls back to the user's own party if the form names no party, or one that isn't among those
  // of the user.
  const party = partiesOf(user).find((one) => one.id.value === form.partyId?.value) ?? user.party;
  return {
    id,
    type,
    status,
    name: form.name,
    applicationNumber,
    applicationDate,
    lastUpdatedDate,
    contractId,
    partyId: party.id,
    partyName: party.personalDetails.fullName,
    beneficiaryName: form.counterPartyName ?? form.beneName,
    amount: form.amount ?? form.contractAmount,
  };
}

/**
 * Cuts off the time, so that dates can be compared as text.
 */
const day = (date: string) => date.slice(0, 10);

/** The applications of a company, with their status. */
export default by(
  ["CORP"],
  [
    get("tradeApplications", ({ user, query }) => {
      // A missing parameter becomes an empty string. Without a `partyId` no party matches, and the
      // request is refused below.
      const [status, partyId, processCode] = ["status", "partyId", "processCode"].map((name) => query.get(name) ?? "");
      const party = partiesOf(user).find(({ id }) => id.value === partyId);
      if (!party) refuse("PERN_TFA_0003", "This customer isn't linked to your company.", 403);
      const found = where(
        followedBy(user).map((application) => entryOf(user, application)),
        query,
        "status",
        {
          // Compares the party of the entry, which can be the fallback from `entryOf`.
          partyId: (entry, wanted) => entry.partyId.value === wanted,
          processCode: ({ type }, wanted) => wanted === "ALL" || type === (wanted as TradeApplicationType),
          applicationId: ({ applicationNumber }, wanted) => applicationNumber === wanted,
          // Both limits are inclusive. An application made at 18:00 on the last day is still
          // found, because only the days are compared.
          fromDate: ({ applicationDate }, from) => day(applicationDate) >= day(from),
          toDate: ({ applicationDate }, to) => day(applicationDate) <= day(to),
        },
      );
      return { processManagementApplicationStatus: status, partyId: party.id, processCode, tradeApplicationDTOList: found };
    }),
    get("tradeApplications/{applicationId}", ({ user, applicationId }) => {
      // This takes the id of the application, while the route for documents below matches
      // `applicationNumber`.
      const application = findOrRefuse(followedBy(user), applicationId);
      const { id, type, form } = application;
      // The id of the application is added after the form is spread, so it wins over an id in the
      // form itself. Guarantees carry it as `bgId`, the other types as `id`.
      const key = type === "BANK_GUARANTEE" ? "bgId" : "id";
      return {
        tradeApplicationDTO: entryOf(user, application),
        [members[type]]: { ...form, [key]: id },
      };
    }),
    get("tradeApplications/{applicationId}/documents", ({ user, applicationId }) => ({
      documentDTOs: findOrRefuse(followedBy(user), applicationId, "applicationNumber").form.attachedDocuments ?? [],
    })),
  ],
);
