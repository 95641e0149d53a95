import type { Identifier } from "@/base-models/values";
import type { ServiceRequest } from "@/records/service-requests";

/** One detail of a request, with its value for the bank and its text for people. */
const element = (label: string, { value, displayValue }: Identifier) => ({
  label,
  values: [value],
  displayValues: [displayValue],
  indirectionTypes: [value],
});

interface Card {
  accountId: Identifier;
  cardNo: Identifier;
}

/** Returns a service request about a debit card for the bank's staff. The details in `more` follow after the account and the card. */
export const cardRequest = (requestType: string, card: Card, definitionId = "", more: Record<string, Identifier> = {}): ServiceRequest => ({
  requestType,
  requestData: JSON.stringify({
    elements: Object.entries({ accountId: card.accountId, cardNo: card.cardNo, ...more }).map(([label, value]) => element(label, value)),
  }),
  entityTypeIdentifier: card.cardNo.value,
  status: "PE",
  entityTypeIdentifierKey: "DE",
  priorityType: "H",
  entityType: "DE",
  definition: { id: definitionId },
});
