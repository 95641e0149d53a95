/*
 * Puts the application for a collection together from its stages and hands it to
 * `applicationScreen`, which runs the form. `collectionApplication` creates one model from the
 * saved values, and the five stages edit that same model. When the form is done,
 * `collectionRecord` turns it into the record to send, which goes on to the review screen.
 */
import { nls as letter } from "@/components/letter-of-credit/initiate-lc.texts";
import { Component } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import type { Screen } from "@/framework/screen";
import type { Collection } from "@/records/trade-finance";
import { nls as documentTexts } from "@/resources/nls/document-details";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { applicationScreen } from "../../trade-finance/application-screen";
import { AttachDocuments } from "../../trade-finance/attach-documents";
import { DocumentsField } from "../../trade-finance/documents-field";
import { type CollectionApplication, collectionApplication, collectionRecord } from "../application";
import { nls } from "../initiate-collection.texts";
import { collections } from "../model";
import { CollectionParties } from "./parties";

/**
 * The details may be partial: `collectionApplication` fills them up with the values of a new
 * collection.
 */
interface Params {
  /** The initial values: a template, a draft, an application that was sent back, or details of a letter of credit. */
  collectionDetails?: Partial<Collection>;
}

const { heading } = nls;

/**
 * Each `content` is a function, so a stage reads the record when it is drawn and not when the list
 * is built.
 */
const stagesOf = (application: CollectionApplication) => {
  const { collection, product } = application;
  return [
    { id: "parties", label: heading.parties, content: () => <CollectionParties application={application} /> },
    { id: "bill-details", label: heading.billDetails, content: () => <Component name="bill-details" rootModel={application} /> },
    {
      id: "documents",
      label: heading.documents,
      // The offered documents depend on the product, so a hint is shown until one is chosen. The
      // `key` makes React create a new `DocumentsField` for another product; otherwise state that
      // the field keeps could carry over from the previous one.
      content: () => (
        <PageSection heading={documentTexts.labels.documentsRequired}>
          {collection.productId ? (
            <Loaded reading={product} needed>
              {({ id, documents: offered = [] }) => <DocumentsField key={id} offered={offered} record={collection} />}
            </Loaded>
          ) : (
            <p>{nls.labels.productFirst}</p>
          )}
        </PageSection>
      ),
    },
    {
      id: "collection-instructions",
      label: heading.instructions,
      content: () => <Component name="collection-instructions" rootModel={application} />,
    },
    {
      id: "attachments",
      label: heading.attachments,
      content: () => (
        <PageSection heading={heading.attachments}>
          <AttachDocuments {...field(collection, "attachedDocuments")} />
        </PageSection>
      ),
    },
  ];
};

/** The application for the collection of a bill. */
const initiate: Screen<Params> = applicationScreen({
  heading: heading.initiateCollection,
  savedIn: (params: Params) => params.collectionDetails,
  applicationOf: collectionApplication,
  stages: stagesOf,
  // The first member of the pair is the `id` of a stage in `stagesOf`, here the one with the field
  // for the due date. Change both together.
  days: ({ maturityDate }) => [["bill-details", maturityDate]],
  recordOf: collectionRecord,
  // Called on the application, because `verify` uses `this` to reach `linked`, `bank` and
  // `checkLetter`.
  verify: (application) => application.verify(),
  shelf: collections,
  question: nls.labels.continueInitiate,
  terms: { text: letter.tnc.tncContent, required: errors.instructionDetails.invalidCollectionTnC },
  review: (dashboard, data, form) => dashboard.loadComponent("review-collection", { data }, form),
});

export default initiate;
