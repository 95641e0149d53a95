/*
 * Lists the saved templates of letters of credit and opens the chosen one in the application form.
 * The list comes from `letters`, and so does the full template, which is read again by its id when
 * a row is opened. The form then starts with that record as its `letterOfCreditDetails`.
 */
import { readThen } from "@/base-models/calls/read-then";
import { reading } from "@/base-models/calls/reading";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls as common } from "@/resources/nls/trade-finance-common";
import { SavedList } from "../../trade-finance/saved-list";
import { nls } from "../letter-of-credit-search.texts";
import { letters } from "../model";

const { labels } = nls.templates;

/** Lists the user's own templates, and those that others in the company share. */
export default screen(
  ({ dashboard }: ComponentParams) =>
    viewModel({
      templates: reading(() => letters.list("TEMPLATE")),
      // The form is loaded only once the template has been read. The listed row supplies nothing
      // but the id.
      open: (id: string) =>
        readThen(
          () => letters.read("TEMPLATE", id),
          (letterOfCreditDetails) => dashboard.loadComponent("initiate-lc", { letterOfCreditDetails }),
        ),
    }),
  ({ templates, open }) => (
    <SavedList
      label={labels.listofTemplates}
      rows={templates}
      columns={[
        { label: labels.templateName, key: "name" },
        { label: labels.beneficiary, key: "counterPartyName" },
        { label: labels.product, key: "productName" },
        { label: labels.createdBy, key: "userName" },
        { label: labels.access_type, key: "visibility", options: accessTypes },
        { label: labels.updatedOn, key: "lastUpdatedDate" },
      ]}
      searchFields={["name", "counterPartyName"]}
      searchBy={labels.templateName}
      empty={nls.messages.noTemplateCreated}
      form="initiate-lc"
      onOpen={({ id }) => open(id!)}
    />
  ),
  { heading: nls.heading.initiateLC, reads: "templates" },
);

/**
 * The columns above use this constant before its declaration. That works because they are built
 * when the screen renders, after the module has run; used while the module loads, it would throw
 * an error.
 */
const accessTypes = [
  { value: "PRIVATE", label: common.labels.private },
  { value: "PUBLIC", label: common.labels.public },
];
