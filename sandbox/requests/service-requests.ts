/*
 * Lets customers raise service requests and staff complete or reject them. A request starts as PE
 * and ends as CO or RE. Its type selects a kind, whose check runs before the request is stored and
 * whose work runs when staff complete it. Customers see their own party's requests, while staff
 * can ask for those of everyone.
 */
import type { RaisedServiceRequest } from "@/records/service-requests";
import { kindOf, serviceRequests, valuesOf } from "../cards/data/service-requests";
import type { User } from "../data/users";
import { now } from "../server/clock";
import { digits } from "../server/digits";
import { findOrRefuse, where } from "../server/records";
import { refuse } from "../server/refusal";
import { by, get, patch, post, task } from "../server/resource";
import { oneOf } from "../server/shape";

const request = (
  product: string,
  category: string,
  requestType: string,
  requestName: string,
  description: string,
  severity = "Medium",
) => ({
  id: `SR-${requestType}`,
  requestName,
  requestType,
  description,
  product,
  category,
  severity,
});

/**
 * Categories are derived from these entries without duplicates: the three for Accounts give
 * Address and Certificates. A new product or category needs no other list.
 */
const definitions = [
  request("Accounts", "Address", "ADDRESS_PROOF", "Address Proof Letter", "A letter that states the address we have on record."),
  request("Accounts", "Address", "BRANCH_CONTACT", "Contact by my Branch", "An officer from your branch will call you back."),
  request("Accounts", "Certificates", "SIGNATURE_LETTER", "Signature Verification Letter", "A letter that certifies your signature."),
  request("Loans", "Statements", "LOAN_TOP_UP", "Loan Top Up", "We check how much more we can lend you.", "High"),
  request("Loans", "Statements", "LOAN_SCHEDULE", "Repayment Schedule by Post", "The schedule of your loan, printed and sent."),
  request("Cards", "Delivery", "CARD_DELIVERY", "Card not Received", "We look for a card that should have arrived.", "High"),
];

const named = (name: string) => ({ id: name, name });
const requestsOf = ({ party }: User) => serviceRequests.filter(({ partyId }) => partyId === party.id.value);
/**
 * Compares whole words of the name, ignoring case. For Asha Verma, both "asha" and "VERMA" match,
 * but "ash" doesn't.
 */
const isNamed = ({ createdBy }: RaisedServiceRequest, wanted: string) => createdBy.toLowerCase().split(" ").includes(wanted.toLowerCase());
const staff = (user: User) => user.segment === "ADMIN";

export default [
  get("servicerequest/definitions", { definitions }),
  get("servicerequest/products/{productName}/categories", ({ productName }) => ({
    categories: [...new Set(definitions.filter(({ product }) => product === productName).map(({ category }) => category))].map(named),
  })),
  get("servicerequest", ({ user, query }) => {
    // The wider scope takes effect for staff only. Anyone else who asks for it gets the requests
    // of their own party, without an error.
    const mine = query.get("scope") === "ALL" && staff(user) ? serviceRequests : requestsOf(user);
    const from = query.get("fromDate") ?? "";
    const to = query.get("toDate") || "9999";
    // ISO dates sort as text. The creation time is cut off for the upper limit, so that the last
    // day counts in full: a request made at 15:00 on that day would otherwise sort after the bare
    // date and be left out.
    const inTime = mine.filter(({ creationDate }) => creationDate >= from && creationDate.slice(0, 10) <= to);
    return {
      list: where(inTime, query, "status", "serviceId", "requestType", "partyId", "createdBy~", {
        // These three filters need their own comparison: the entity is stored under another field
        // name, and the first and last names are both looked for in the creator's full name.
        entity: ({ entityType }, wanted) => entityType === wanted,
        firstName: isNamed,
        lastName: isNamed,
      }),
    };
  }),
  task("SR_N_CRT", "Service Request", [
    post(
      "servicerequest",
      {
        requestType: "text",
        requestData: "text",
        "entityTypeIdentifier?": "text",
        status: oneOf("PE"),
        "entityTypeIdentifierKey?": "text",
        "priorityType?": "text",
        "entityType?": "text",
        definition: { "id?": "text" },
      },
      ({ user, body }) => {
        const kind = kindOf(body.requestType);
        // It has an address of its own, which checks and files it.
        if (kind && !kind.check) refuse("PERN_SRV_0002", "This can't be requested here.");
        // Runs before the request is filed, so a refusal stores nothing. A type without a kind has
        // no check and is filed as it is.
        kind?.check?.(user, { entityTypeIdentifier: "", ...body }, valuesOf(body.requestData));
        const serviceId = `SRV${digits(9)}`;
        // Order matters in this object. The blanks come before the body, so values that were sent
        // replace them. The id, time, creator and party come after it, so they are set here and
        // not by the sender.
        serviceRequests.push({
          entityTypeIdentifier: "",
          entityTypeIdentifierKey: "",
          priorityType: "",
          entityType: "",
          ...body,
          definition: { id: body.definition.id ?? "" },
          serviceId,
          creationDate: now().toISOString(),
          createdBy: user.party.personalDetails.fullName,
          partyId: user.party.id.value,
        });
        return { serviceId };
      },
    ),
  ]),
  by(
    ["ADMIN"],
    task(
      "SR_N_PSR",
      "Process Service Request",
      [
        patch("servicerequest/{serviceId}", { status: oneOf("CO", "RE"), note: "text" }, ({ user, serviceId, body }) => {
          const found = findOrRefuse(serviceRequests, serviceId, "serviceId");
          // A request can be closed once. This also keeps its work from being carried out a second
          // time.
          if (found.status !== "PE") refuse("PERN_SRV_0001", "This request is already closed.");
          // The work comes before the new status is saved, so if it throws, the request stays
          // open. A rejection skips it and only records the status, the note and who decided.
          if (body.status === "CO") kindOf(found.requestType)?.work(found, valuesOf(found.requestData));
          Object.assign(found, body, { updatedDate: now().toISOString(), updatedBy: user.party.personalDetails.fullName });
        }),
      ],
      { single: true, lists: ({ serviceId }) => ({ creditAccountName: findOrRefuse(serviceRequests, serviceId, "serviceId").createdBy }) },
    ),
  ),
];
