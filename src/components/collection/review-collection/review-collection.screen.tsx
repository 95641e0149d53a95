/*
 * Configures the shared review screen for a collection: how to read the names behind its IDs,
 * which rows to show before and after sending, and how to send it.
 */
import { readCollectionNames } from "@/records/trade-bills";
import { nls as documentTexts } from "@/resources/nls/document-details";
import { applicationReview } from "../../trade-finance/application-review";
import { nls as summaries } from "../../trade-finance/view-application.texts";
import { CollectionTables } from "../collection-tables";
import { nls } from "../initiate-collection.texts";
import { initiateCollection } from "../model";
import { collectionRows, confirmedRows } from "../rows";

const { heading } = nls;

export default applicationReview({
  heading: heading.initiateCollection,
  summary: summaries.collectionSummary,
  banner: heading.confirmCollection,
  readNames: readCollectionNames,
  rows: collectionRows,
  confirmedRows,
  tables: (collection) => <CollectionTables collection={collection} />,
  attachments: documentTexts.labels.attachedDocuments,
  send: initiateCollection,
  // The answer may come without a `bill`; the number is then undefined instead of an error.
  numberIn: ({ bill }) => bill?.id,
});
