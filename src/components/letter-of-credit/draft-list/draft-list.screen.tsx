/*
 * Shows the letters saved with the state "DRAFT" in a list that can be searched by name. Opening a
 * row reads that draft by its id and hands the result to the "initiate-lc" component, where the
 * user carries on with it.
 */
import { readThen } from "@/base-models/calls/read-then";
import { reading } from "@/base-models/calls/reading";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { SavedList } from "../../trade-finance/saved-list";
import { nls } from "../letter-of-credit-search.texts";
import { letters } from "../model";

const { labels } = nls.drafts;

/** Lists the saved drafts, which the user can continue. */
export default screen(
  ({ dashboard }: ComponentParams) =>
    viewModel({
      drafts: reading(() => letters.list("DRAFT")),
      // The form is loaded from the callback because it takes the draft's record as
      // letterOfCreditDetails, not its id, so the record has to be read first.
      open: (id: string) =>
        readThen(
          () => letters.read("DRAFT", id),
          (letterOfCreditDetails) => dashboard.loadComponent("initiate-lc", { letterOfCreditDetails }),
        ),
    }),
  ({ drafts, open }) => (
    <SavedList
      label={labels.listofDrafts}
      rows={drafts}
      columns={[
        { label: labels.draftName, key: "name" },
        { label: labels.savedOn, key: "lastUpdatedDate" },
      ]}
      searchFields={["name"]}
      searchBy={labels.draftName}
      empty={nls.messages.noDraftCreated}
      form="initiate-lc"
      onOpen={({ id }) => open(id!)}
    />
  ),
  { heading: nls.heading.initiateLC, reads: "drafts" },
);
