import type { Amount, Identifier } from "@/base-models/values";
import type { RaisedServiceRequest, ServiceRequestStatus } from "@/records/service-requests";
import { day } from "../../data/dates";
import type { User } from "../../data/users";
import { digits } from "../../server/digits";
import { stored } from "../../server/state";

const request = (
  serviceId: string,
  requestType: string,
  daysAgo: number,
  more: Partial<RaisedServiceRequest> = {},
): RaisedServiceRequest => ({
  requestType,
  requestData: JSON.stringify({ elements: [] }),
  entityTypeIdentifier: "",
  status: "PE",
  entityTypeIdentifierKey: "",
  priorityType: "Medium",
  entityType: "",
  definition: { id: "" },
  serviceId,
  creationDate: day(-daysAgo),
  createdBy: "Asha Verma",
  partyId: "000412",
  ...more,
});

const saying = (remarks: string) => ({
  requestData: JSON.stringify({ elements: [{ label: "remarks", values: [remarks], displayValues: [remarks] }] }),
});
const done = { updatedBy: "Service desk", updatedDate: day(-12) };

/** Requests by customers that the bank's staff work on. */
export const serviceRequests = stored(() => [
  request("SRV000412007", "UPDATE_CARD_LIMIT", 2, {
    entityType: "CR",
    ...saying("INR 3,00,000 on my travel card, for a journey in January"),
  }),
  request("SRV000412006", "LOAN_TOP_UP", 5, { priorityType: "High", ...saying("INR 5,00,000 for a new roof") }),
  request("SRV000412003", "DEBIT_CARD_PIN", 20, { status: "CO", entityType: "DE", note: "Sent by post", ...done }),
  request("SRV000412002", "REPLACE_CARD", 31, { status: "RE", entityType: "CR", note: "The card is not yet due", ...done }),
]);

/** The data of a request, by the names under which staff see them. For an identifier, they see its masked text. */
type Asked = Record<string, string | number | Identifier>;

/** A code with its description. If there is none, the code stands for itself. */
export const inWords = (code: string, meanings: Record<string, string>): Identifier => ({
  value: code,
  displayValue: meanings[code] ?? code,
});

export const inFigures = ({ amount, currency }: Amount): Identifier => ({
  value: String(amount),
  displayValue: `${currency} ${amount.toLocaleString("en-IN", { minimumFractionDigits: 2 })}`,
});

/** Files a request that came in at another address, e.g. one for a card. Returns its number. */
export function raise(
  user: User,
  requestType: string,
  entityType: "CR" | "DE",
  subject: Identifier,
  asked: Asked = {},
  status: ServiceRequestStatus = "PE",
): string {
  const elements = Object.entries(asked).map(([label, value]) => {
    const { value: raw, displayValue } = typeof value === "object" ? value : { value: String(value), displayValue: String(value) };
    return { label, values: [raw], displayValues: [displayValue], indirectionTypes: [raw] };
  });
  const raised = request(`SRV${digits(9)}`, requestType, 0, {
    status,
    requestData: JSON.stringify({ elements }),
    entityTypeIdentifier: subject.value,
    entityTypeIdentifierKey: entityType,
    entityType,
    createdBy: user.party.personalDetails.fullName,
    partyId: user.party.id.value,
  });
  serviceRequests.push(raised);
  return raised.serviceId;
}

type Values = Record<string, string>;

/** The type of a request, and the key of the card or other record that it's about. */
export type Asking = Pick<RaisedServiceRequest, "requestType"> & { entityTypeIdentifier: string };

interface Kind {
  /** Refuses a request that can't be made. */
  check?: (user: User, request: Asking, asked: Values) => void;
  /** Carries out the request after staff have completed it. */
  work: (request: RaisedServiceRequest, asked: Values) => void;
}

const kinds = new Map<string, Kind>();

/** Defines what the bank does when staff complete a request of this type. */
export const fulfil = (requestType: string, work: Kind["work"], check?: Kind["check"]): void =>
  void kinds.set(requestType, { work, check });

export function valuesOf(requestData: string): Values {
  const { elements = [] }: { elements?: { label: string; values: string[] }[] } = JSON.parse(requestData || "{}");
  return Object.fromEntries(elements.map(({ label, values }) => [label, values[0] ?? ""]));
}

export const kindOf = (requestType: string) => kinds.get(requestType);

/** True if the same request about the same card or account is still pending. */
export const isPending = (requestType: string, subject: Identifier): boolean =>
  serviceRequests.some(
    (request) => request.requestType === requestType && request.status === "PE" && request.entityTypeIdentifier === subject.value,
  );
