/*
 * Seeds the service requests that customers have raised, some still as they were created and some
 * already dealt with.
 */
import type { RaisedRequest } from "@/components/service-requests/model";
import { stored } from "../server/state";
import { day } from "./dates";

/**
 * `more` is spread last, so it replaces defaults such as the status "PE".
 */
const request = (serviceId: string, requestType: string, daysAgo: number, more: Partial<RaisedRequest> = {}): RaisedRequest => ({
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

/**
 * Shared by requests raised 20 and 31 days ago. One raised less than 12 days ago would seem
 * updated before it existed.
 */
const done = { updatedBy: "Service desk", updatedDate: day(-12) };

/** What customers have asked the bank to do. */
export const serviceRequests = stored(() => [
  request("SRV000412007", "UPDATE_CARD_LIMIT", 2, { entityType: "CR" }),
  request("SRV000412006", "LOAN_TOP_UP", 5, { priorityType: "High" }),
  request("SRV000412003", "DEBIT_CARD_PIN", 20, { status: "CO", entityType: "DE", note: "Sent by post", ...done }),
  request("SRV000412002", "REPLACE_CARD", 31, { status: "RE", entityType: "CR", note: "The card is not yet due", ...done }),
]);
