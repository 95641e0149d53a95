/*
 * Holds the events of SMS banking, each of which ties a customer's message or missed call to the
 * text of the reply. Two sample events fill the store, and collection builds the admin endpoints
 * on top of it from the field rules and the filter given here.
 */
import type { BankingEvent } from "@/records/sms-banking";
import { collection } from "../server/collection";
import { by, task } from "../server/resource";
import { listOf, oneOf } from "../server/shape";
import { stored } from "../server/state";

/**
 * Shared by the request and data attributes, which have the same form.
 */
const attributes = listOf({ name: "text", "attributeMask?": "text" });

/**
 * Names in braces in a response match attributes of the event: {accountNumber} is a request
 * attribute and {balance} a data attribute. The SMS event is recognised by its input, the missed
 * call by its contactNumber, so the other field is empty.
 */
const events = stored((): BankingEvent[] => [
  {
    id: "1",
    channel: "SMS",
    description: "Balance Enquiry",
    input: "BAL",
    pinRequired: true,
    contactNumber: "",
    locale: "en",
    response: "The balance of your account {accountNumber} is {balance}.",
    requestAttributes: [{ name: "accountNumber", attributeMask: "xxxxxx9999" }],
    dataAttributes: [{ name: "balance", attributeMask: "" }],
  },
  {
    id: "2",
    channel: "MISSED_CALL",
    description: "Mini Statement",
    input: "",
    pinRequired: false,
    contactNumber: "18000000412",
    locale: "en",
    response: "Your latest transactions: {transactions}",
    requestAttributes: [],
    dataAttributes: [{ name: "transactions", attributeMask: "" }],
  },
]);

export default by(
  ["ADMIN"],
  task(
    "SB_M_EVT",
    "SMS Banking Maintenance",
    collection("smsBanking/events", {
      many: "events",
      one: "event",
      takes: {
        channel: oneOf("SMS", "MISSED_CALL"),
        description: "text",
        "input?": "text",
        "pinRequired?": "flag",
        "contactNumber?": "text",
        locale: "text",
        response: "text",
        "requestAttributes?": attributes,
        "dataAttributes?": attributes,
      },
      filters: ["channel"],
      records: events,
    }),
  ),
);
