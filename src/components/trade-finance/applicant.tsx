/*
 * Lets the user pick the applying customer and the branch for a trade application. The view model
 * reads the lists and the details of the current choice, and the component writes a new choice
 * into the shared record before asking for its details. The parent creates the model and passes
 * the same record to both.
 */
import { observer } from "mobx-react-lite";
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { joinTexts } from "@/base-models/formatters";
import type { Identifier } from "@/base-models/values";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import { viewModel } from "@/framework/screen";
import { branchOptions, fetchBranches } from "@/records/branches";
import { fetchLinkedParty } from "@/records/parties";
import { fetchBranchDate } from "@/records/trade-applications";
import { applicantAddress, fetchTradeCustomers } from "@/records/trade-parties";
import { nls } from "@/resources/nls/lc-details";

const { labels } = nls;

/**
 * The part of an application that is read and changed here. An empty party value or branch ID
 * means that nothing is chosen yet.
 */
interface Applying {
  partyId: Identifier;
  branchId: string;
}

/** Loads the customers and branches to choose from, and details of the chosen ones. The record must be observable. */
export const applicantFor = (record: Applying) =>
  viewModel({
    customers: reading(fetchTradeCustomers),
    branches: reading(fetchBranches),
    /** The chosen customer. If a company is no longer linked, the bank returns nothing about it, and the field requires another choice. */
    applicant: reading((id: string) => unlessFailed(() => fetchLinkedParty(id, { showMessage: false }))),
    /** The current date of the branch. */
    today: reading(fetchBranchDate),
    // The last two calls matter for a record that is already filled in, such as a draft: they
    // fetch the details of its customer and branch without a new choice.
    opened() {
      this.customers.readOnce();
      this.branches.readOnce();
      this.readParty();
      this.readBranch();
    },
    // Takes the ID from the record, so the record must be updated before the call. Without an ID
    // nothing is read, and an earlier result may remain.
    readParty() {
      if (record.partyId.value) this.applicant.read(record.partyId.value);
    },
    readBranch() {
      if (record.branchId) this.today.read(record.branchId);
    },
  });

interface Props {
  record: Applying;
  /**
   * The opened step is left out because the component doesn't call it. The owner of the model has
   * to do so, or the lists aren't requested.
   */
  known: Omit<ReturnType<typeof applicantFor>, "opened">;
  heading?: string;
  name?: string;
}

/** Selects the customer who applies, and the branch to which the application is sent. */
export const ApplicantFields = observer(({ record, known, heading = labels.applicantDetails, name = labels.applicantName }: Props) => {
  const { customers, branches } = known;
  // Details count only if they belong to the customer now in the record. After a change from
  // customer A to B, A's details may still be held until B's arrive. The IDs differ then, so the
  // name and address are hidden instead of showing A's.
  const applicant = known.applicant.value?.id.value === record.partyId.value ? known.applicant.value : undefined;
  const address = applicant && applicantAddress(applicant);
  return (
    <FormSection heading={heading}>
      <SelectField
        label={labels.partyID}
        required
        options={optionsFrom(customers, (all) =>
          all.map(({ value, displayValue, name }) => ({ value: value!, label: joinTexts([displayValue, name], " ") })),
        )}
        onlyAvailable
        value={() => record.partyId.value}
        onChange={(id) => {
          // The options carry just the ID, so the full identifier is looked up in the loaded
          // customers. An ID that isn't found, as when the choice is cleared, gives an empty
          // identifier.
          const { value, displayValue } = customers.value?.find((one) => one.value === id) ?? { value: "", displayValue: "" };
          record.partyId = { value, displayValue };
          known.readParty();
        }}
      />
      <SelectField
        label={labels.branchID}
        required
        options={optionsFrom(branches, branchOptions)}
        {...field(record, "branchId", known.readBranch)}
      />
      {applicant && <ReadOnly label={name} value={applicant.personalDetails.fullName} />}
      {address && <ReadOnly label={labels.address} value={addressLines(address)} />}
    </FormSection>
  );
});
