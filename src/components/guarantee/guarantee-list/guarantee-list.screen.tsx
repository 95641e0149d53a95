/*
 * Configures the shared start screen for guarantees: its texts, the store of saved records, and
 * the columns and search fields for templates and drafts. Opening a record or starting afresh
 * leads through begin to the same application form.
 */
import { optionsOf } from "@/framework/elements/api/display/options";
import type { Screen } from "@/framework/screen";
import type { Guarantee } from "@/records/trade-finance";
import { startScreen } from "../../trade-finance/start-screen";
import { nls } from "../guarantee-list.texts";
import { guarantees } from "../model";

/**
 * Separates the two access types from the column labels, so that they can be turned into options
 * that show "Private" for a visibility of PRIVATE.
 */
const { PRIVATE, PUBLIC, ...templates } = nls.templates.labels;
const drafts = nls.drafts.labels;

/** Starts an application for a guarantee: with an empty form, or from a template or draft. */
const start: Screen = startScreen<Guarantee>({
  heading: nls.heading.initiateGuarantee,
  texts: nls.navLabels,
  shelf: guarantees,
  // The saved record travels under the name guaranteeDetails, which is the parameter that the
  // application form reads to fill itself in. A different name here would open the form empty.
  begin: (dashboard, guaranteeDetails) => dashboard.loadComponent("initiate-guarantee", { guaranteeDetails }),
  lists: {
    TEMPLATE: {
      label: templates.templatesTable,
      columns: [
        { label: templates.templateName, key: "name" },
        { label: templates.beneficiary, key: "beneName" },
        { label: templates.applicant, key: "applicantName" },
        { label: templates.product, key: "productName" },
        { label: templates.createdBy, key: "userName" },
        { label: templates.access_type, key: "visibility", options: optionsOf({ PRIVATE, PUBLIC }) },
        { label: templates.savedOn, key: "applicationDate" },
        { label: templates.updatedOn, key: "lastUpdatedDate" },
      ],
      searchFields: ["name", "beneName"],
      searchBy: templates.templateName,
      empty: nls.messages.noTemplateCreated,
    },
    DRAFT: {
      label: drafts.draftsTable,
      columns: [
        { label: drafts.draftName, key: "name" },
        { label: drafts.beneficiary, key: "beneName" },
        { label: drafts.applicant, key: "applicantName" },
        { label: drafts.customerId, key: "partyId" },
        { label: drafts.savedOn, key: "lastUpdatedDate" },
      ],
      searchFields: ["name", "beneName"],
      searchBy: drafts.draftName,
      empty: nls.messages.noDraftCreated,
    },
  },
});

export default start;
