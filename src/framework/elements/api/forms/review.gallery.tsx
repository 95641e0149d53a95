/*
 * Supplies the gallery with sample states of the review and the confirm screen. The review is
 * rendered directly, once plain and once beside earlier rows, while the confirm screen is opened
 * by name through `Component` with invented responses. Nothing is sent here: the handlers resolve
 * to undefined, at which the review stops without opening a confirm screen.
 */
import type { Answer } from "@/base-models/request";
import { Component } from "@/framework/component";
import { accountDetails } from "../confirm-screen/follow-ups";
import type { Exhibits } from "../gallery/exhibits";
import { Review } from "./review";

const rows = [
  { label: "From", value: { value: "1", displayValue: "xxxxxxxx0412" } },
  { label: "Amount", value: { amount: 102345.06, currency: "INR" } },
  { heading: "Beneficiary" },
  { label: "Name", value: "Ravi Menon" },
  { label: "Account Number", value: "000000012345" },
];
/**
 * `Object.assign` writes into the record it receives and returns that same object, so `refused`
 * itself becomes a response. The default `{}` is new for each call, which keeps the 201 and 202
 * responses apart.
 */
const answer = (httpStatus: number, record = {}): Answer =>
  Object.assign(record, {
    status: { referenceNumber: "2026122200417" },
    getResponseStatus: () => httpStatus,
    getResponseHeader: () => null,
  });
const confirmed = (transactionResponse: Answer) => (
  <Component
    name="confirm-screen"
    params={{ transactionResponse, transactionName: "Transfer Money", confirmScreenDetails: rows, actions: [accountDetails] }}
  />
);
/**
 * The refusal is in the content, as this is shown with HTTP status 200.
 */
const refused = {
  transactionAction: {
    transactionDTO: { processingDetails: { status: "F", currentStep: "exec" }, errors: [{ errorMessage: "Insufficient balance" }] },
  },
};

export default {
  Review: {
    "Before confirming": (
      <Review
        rows={rows}
        transactionName="Transfer Money"
        banner="You initiated a transfer. Please review details before you confirm!"
        onConfirm={async () => undefined}
      />
    ),
    "Of a change": (
      <Review
        rows={[
          { label: "Threshold", value: { amount: 9_000_000, currency: "INR" } },
          { label: "Users", value: ["Ravi Menon", "Asha Verma"] },
          { label: "Frequency", value: "Weekly" },
        ]}
        before={[
          { label: "Threshold", value: { amount: 1_000_000, currency: "INR" } },
          { label: "Users", value: ["Ravi Menon", "Tara Iyer"] },
          { label: "Frequency", value: "Weekly" },
        ]}
        transactionName="Change Order"
        onConfirm={async () => undefined}
      />
    ),
  },
  "Confirm screen": { Done: confirmed(answer(201)), Pending: confirmed(answer(202)), Refused: confirmed(answer(200, refused)) },
} satisfies Exhibits;
