/*
 * Sets up the application for a letter of credit by handing `applicationScreen` its stages, its
 * date limits and the functions that lead from a saved record to a model and back to a record. The
 * stages share one `application` model, so what is entered in one is there for the others. Four of
 * them are screens loaded by name with that model as their root, while the attachments are laid
 * out here.
 */
import { addDays } from "@/base-models/dates";
import { Component } from "@/framework/component";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import type { Screen } from "@/framework/screen";
import type { LetterOfCredit } from "@/records/trade-finance";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { applicationScreen } from "../../trade-finance/application-screen";
import { AttachDocuments } from "../../trade-finance/attach-documents";
import { verifyBanks } from "../../trade-finance/model";
import { letterApplication, letterRecord } from "../application";
import { nls } from "../initiate-lc.texts";
import { letters } from "../model";

interface Params {
  /** The record from which the form is filled in: a template, a draft or an application that was sent back. */
  letterOfCreditDetails?: LetterOfCredit;
}

const { heading } = nls;

/** An application for a letter of credit. */
const initiate: Screen<Params> = applicationScreen({
  heading: heading.initiateLC,
  // Gives undefined when the params hold no record, which is the case of an empty form.
  savedIn: (params: Params) => params.letterOfCreditDetails,
  applicationOf: letterApplication,
  // Each `content` is a function, so the elements of a stage are created when it is called and not
  // while this list is built.
  stages: (application) => [
    { id: "lc-details", label: heading.lcDetails, content: () => <Component name="lc-details" rootModel={application} /> },
    {
      id: "shipment-details",
      label: heading.shipmentDetails,
      content: () => <Component name="shipment-details" rootModel={application} />,
    },
    { id: "document-details", label: heading.documents, content: () => <Component name="document-details" rootModel={application} /> },
    {
      id: "instructions-details",
      label: heading.instructions,
      content: () => <Component name="instructions-details" rootModel={application} />,
    },
    {
      id: "attachments",
      label: heading.attachments,
      content: () => (
        <PageSection heading={heading.attachments}>
          <AttachDocuments {...field(application.lc, "attachedDocuments")} />
        </PageSection>
      ),
    },
  ],
  // Pairs the id of a stage with a date that belongs to it. An expiry date of 31 March gives 30
  // March here. While no expiry date is entered, `&&` passes the empty value on and `addDays`
  // isn't called.
  days: ({ expiryDate, shipmentDetails }) => [
    ["lc-details", expiryDate && addDays(expiryDate, -1)], // on its last day it is too late to apply
    ["shipment-details", shipmentDetails?.latestShipmentDate],
  ],
  recordOf: letterRecord,
  verify: ({ banks }) => verifyBanks(banks),
  shelf: letters,
  shared: true,
  question: nls.labels.continueInitiate,
  terms: { text: nls.tnc.tncContent, required: errors.instructionDetails.invalidTnC },
  review: (dashboard, data, form) => dashboard.loadComponent("review-lc", { data }, form),
});

export default initiate;
