/*
 * Configures the shared start screen for collections. `startScreen` receives the store of saved
 * applications, the texts, a function that opens the form, and a description of one table each for
 * templates and drafts. The column keys are properties of the listed records, so they have to
 * match what the store returns.
 */
import { optionsOf } from "@/framework/elements/api/display/options";
import type { Screen } from "@/framework/screen";
import type { Collection } from "@/records/trade-finance";
import { nls as common } from "@/resources/nls/trade-finance-common";
import { startScreen } from "../../trade-finance/start-screen";
import { nls } from "../list-collection.texts";
import { collections } from "../model";

const templates = nls.templates.labels;
/**
 * The date columns differ between the two lists. A draft shows `lastUpdatedDate` as "Saved On",
 * while a template shows `applicationDate` there and has `lastUpdatedDate` in a column of its own.
 */
const drafts = nls.drafts.labels;

/** Starts the collection of a bill: with an empty form, or from a template or draft. */
const start: Screen = startScreen<Collection>({
  heading: nls.heading.collectionInitiation,
  texts: nls.navLabels,
  shelf: collections,
  // The form gets its starting record as the `collectionDetails` parameter, whichever way was
  // chosen.
  begin: (dashboard, collectionDetails) => dashboard.loadComponent("initiate-collection", { collectionDetails }),
  lists: {
    TEMPLATE: {
      label: templates.listofTemplates,
      columns: [
        { label: templates.templateName, key: "name" },
        { label: templates.beneficiary, key: "counterPartyName" },
        { label: templates.applicant, key: "applicantName" },
        { label: templates.product, key: "productName" },
        { label: templates.createdBy, key: "userName" },
        {
          label: templates.access_type,
          key: "visibility",
          options: optionsOf({ PRIVATE: common.labels.private, PUBLIC: common.labels.public }),
        },
        { label: templates.savedOn, key: "applicationDate" },
        { label: templates.updatedOn, key: "lastUpdatedDate" },
      ],
      searchFields: ["name", "counterPartyName"],
      searchBy: templates.templateName,
      empty: nls.messages.noTemplateCreated,
    },
    DRAFT: {
      label: drafts.listofDrafts,
      columns: [
        { label: drafts.draftName, key: "name" },
        { label: drafts.beneficiary, key: "counterPartyName" },
        { label: drafts.applicant, key: "applicantName" },
        { label: drafts.customerId, key: "partyId" },
        { label: drafts.savedOn, key: "lastUpdatedDate" },
      ],
      searchFields: ["name", "counterPartyName"],
      searchBy: drafts.draftName,
      empty: nls.messages.noDraftCreated,
    },
  },
});

export default start;
