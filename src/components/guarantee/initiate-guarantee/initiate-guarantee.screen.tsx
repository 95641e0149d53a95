/*
 * Describes the guarantee application to the shared application screen, which runs the steps,
 * saving, review and submission. One application object is created from the saved record, or
 * without one for a new form, and passes through all steps. The functions below tell the shared
 * screen how to turn it into a record and which bank to verify.
 */
import { Component } from "@/framework/component";
import type { Screen } from "@/framework/screen";
import type { Guarantee } from "@/records/trade-finance";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { applicationScreen } from "../../trade-finance/application-screen";
import { verifyBanks } from "../../trade-finance/model";
import { guaranteeApplication } from "../application";
import { nls } from "../initiate-guarantee.texts";
import { guarantees } from "../model";

interface Params {
  /** The record from which the form is filled in: a template, a draft or an application that was sent back. */
  guaranteeDetails?: Guarantee;
}

const { heading } = nls;
/**
 * The order here is the order of the steps. Each ID is also the name of the component to load, so
 * it must match that screen's name.
 */
const stages = [
  { id: "bank-guarantee-parties", label: heading.parties },
  { id: "bank-guarantee-commitment", label: heading.commitment },
  { id: "bank-guarantee-instructions", label: heading.instructions },
  { id: "bank-guarantee-contracts", label: heading.contracts },
  { id: "bank-guarantee-presentation-documents", label: heading.attachments },
] as const;

/** An application for an outward guarantee. */
const initiate: Screen<Params> = applicationScreen({
  heading: heading.initiateGuarantee,
  savedIn: (params: Params) => params.guaranteeDetails,
  applicationOf: guaranteeApplication,
  // Every step gets the same application as its root model, which is how the conditions step knows
  // the product chosen in the first one.
  stages: (application) => stages.map(({ id, label }) => ({ id, label, content: () => <Component name={id} rootModel={application} /> })),
  // Pairs each date with the step on which it is entered. Both belong to the commitment step, so
  // its ID must be changed here too if it changes above.
  days: ({ effectiveDate, expiryDate }) => [
    ["bank-guarantee-commitment", effectiveDate],
    ["bank-guarantee-commitment", expiryDate],
  ],
  recordOf: (application, saved) => application.assemble(saved),
  // A guarantee has one bank to verify, the advising bank, but the shared check takes a list.
  verify: ({ bank }) => verifyBanks([bank]),
  shelf: guarantees,
  question: nls.labels.continueInitiate,
  terms: { text: nls.tnc.tncContent, required: errors.guarantees.invalidTnC },
  review: (dashboard, data, form) => dashboard.loadComponent("review-guarantee", { data }, form),
});

export default initiate;
