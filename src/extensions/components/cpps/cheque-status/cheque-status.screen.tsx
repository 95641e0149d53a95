/*
 * Looks up one cheque and shows its status, in two steps that share one view model. Submitting the
 * form calls `review`, which sends nothing and only switches to a read-only list of the criteria.
 * Submitting that list calls `search`, which reads the cheque and then returns to the form, where
 * the result appears below the fields. The flag `reviewing` picks the view, so the entries are
 * kept when the user goes back.
 */
import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Results } from "@/framework/elements/api/calls/results";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { screen, viewModel } from "@/framework/screen";
import { LookedThrough } from "../looked-through";
import { findCheque } from "../positive-pay";
import { nls } from "./texts";

const { chequeStatus: labels, messages } = nls;

const chequeStatus = () =>
  viewModel({
    urn: "",
    requestId: "",
    /** True while the user reviews the entries, before the bank is asked. */
    reviewing: false,
    cheque: reading(async (urn: string, requestId: string) => {
      // The bank is asked by URN alone. The request ID is compared here, on the record that comes
      // back.
      const found = await findCheque(urn);
      // An empty request ID accepts whatever was found. With "R1" entered and a record that has
      // "R2", the result is null, so a mismatch looks the same as an unknown URN.
      return !requestId || found?.requestId === requestId ? found : null;
    }),

    review() {
      // A copied ID may end with a space, which would fail the strict comparison in `cheque`. An
      // ID of spaces only becomes empty and so turns the comparison off.
      this.requestId = this.requestId.trim();
      // Drops the result of an earlier search, so that it doesn't reappear under the form if the
      // user goes back without searching.
      this.cheque.clear();
      this.reviewing = true;
    },
    edit() {
      this.reviewing = false;
    },
    async search() {
      await this.cheque.read(this.urn, this.requestId);
      // Runs after the read has finished, so the review stays on screen while the bank is asked.
      // An exception from `read` would skip this line and leave the review open.
      this.reviewing = false;
    },
  });

export default screen(
  chequeStatus,
  (vm) =>
    vm.reviewing ? (
      <LookedThrough
        banner={labels.reviewMessageParty}
        rows={[
          { label: labels.urn, value: vm.urn },
          { label: labels.request, value: vm.requestId },
        ]}
        submit={labels.submit}
        onSubmit={vm.search}
        onBack={vm.edit}
      />
    ) : (
      <>
        <FormPage losesNothing onSubmit={vm.review} submit={labels.next}>
          <FormSection>
            <TextField label={labels.urn} required validator="ONLY_NUMERIC" inputMode="numeric" {...field(vm, "urn", vm.cheque.clear)} />
            <TextField label={labels.request} {...field(vm, "requestId", vm.cheque.clear)} />
          </FormSection>
        </FormPage>
        <Results reading={vm.cheque}>
          <Loaded reading={vm.cheque}>
            {(cheque) =>
              cheque ? (
                <PageSection heading={labels.confirmMsg}>
                  <Rows
                    rows={[
                      { label: labels.statusCode, value: cheque.statusCode },
                      { label: labels.statusDesc, value: cheque.statusDescription },
                      { label: labels.accountNumber, value: cheque.accountId },
                      { label: labels.chequeNumber, value: cheque.chequeNumber },
                      { label: labels.chequeDate, value: cheque.chequeDate },
                      { label: labels.amount, value: cheque.amount },
                      { label: labels.payeeName, value: cheque.payeeName },
                      { label: labels.errorCode, value: cheque.errorCode },
                      { label: labels.errorDesc, value: cheque.errorDescription },
                      { label: labels.urn, value: cheque.urn },
                      { label: labels.request, value: cheque.requestId },
                    ]}
                  />
                </PageSection>
              ) : (
                <p role="status">{messages.recordNotFound}</p>
              )
            }
          </Loaded>
        </Results>
      </>
    ),
  { heading: nls.compName.compName },
);
