/*
 * Searches the cheques of a period and offers to modify or delete each one found. As with a single
 * cheque's status, the form leads to a review, and only confirming that calls `search`, which
 * fills `cheques` and brings the form back with the table below it. Modifying leaves for the
 * submission screen with the chosen record, while deleting is called straight from the row after a
 * question.
 */
import { reading } from "@/base-models/calls/reading";
import { getDate } from "@/base-models/dates";
import { format } from "@/base-models/formatters";
import { Results } from "@/framework/elements/api/calls/results";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { ChequeRecord } from "@/records/cheques";
import { LookedThrough } from "../looked-through";
import { deleteCheque, earliest, fetchCheques } from "../positive-pay";
import { nls } from "./texts";

const { fetchCheque: labels, messages } = nls;

const fetchCheque = ({ dashboard }: ComponentParams) =>
  viewModel({
    fromDate: "",
    toDate: "",
    /** True while the user reviews the period, before the bank is asked. */
    reviewing: false,
    cheques: reading(fetchCheques),

    review() {
      // Without this, rows of an earlier period would still be listed if the user returned from
      // the review without confirming.
      this.cheques.clear();
      this.reviewing = true;
    },
    edit() {
      this.reviewing = false;
    },
    async search() {
      await this.cheques.read(this.fromDate, this.toDate);
      // Comes after the read, because the table is rendered only in the branch where `reviewing`
      // is false.
      this.reviewing = false;
    },
    modify(cheque: ChequeRecord) {
      // The whole record goes along under the name `cheque`, which the submission flow expects in
      // its parameters. It takes the first values from it and uses the URN to read the cheque
      // again.
      dashboard.loadComponent("submit-cheque", { cheque });
    },
  });

/**
 * The period can't start before `earliest()` or end after today, and its end is bounded by the
 * chosen start. On 30 May of a year without a leap day, `earliest()` gives 1 March: three months
 * back is 28 February, but a cheque of that day was valid only until 28 May.
 */
export default screen(
  fetchCheque,
  (vm) =>
    vm.reviewing ? (
      <LookedThrough
        banner={labels.reviewMessageParty}
        rows={[
          { label: labels.fromDate, value: vm.fromDate },
          { label: labels.toDate, value: vm.toDate },
        ]}
        submit={labels.confirm}
        onSubmit={vm.search}
        onBack={vm.edit}
      />
    ) : (
      <>
        <FormPage losesNothing submit={labels.review} onSubmit={vm.review}>
          <FormSection>
            <DateField label={labels.fromDate} required min={earliest()} max={getDate()} {...field(vm, "fromDate", vm.cheques.clear)} />
            <DateField label={labels.toDate} required min={vm.fromDate} max={getDate()} {...field(vm, "toDate", vm.cheques.clear)} />
          </FormSection>
        </FormPage>
        <Results reading={vm.cheques}>
          <Table
            label={labels.confirmMsg}
            rows={vm.cheques}
            empty={messages.recordNotFound}
            columns={[
              { key: "chequeNumber", label: labels.chequeNumber },
              { key: "accountId", label: labels.accountNum },
              { key: "chequeDate", label: labels.chequeDate },
              { key: "payeeName", label: labels.payeeName },
              { key: "statusDescription", label: labels.statusDesc },
              { key: "urn", label: labels.urn },
              { key: "amount", label: labels.amount },
            ]}
            details={(cheque) => (
              <Rows
                rows={[
                  { label: labels.requestId, value: cheque.requestId },
                  { label: labels.requestType, value: cheque.requestType },
                  { label: labels.brRoutingNo, value: cheque.micrCode },
                  { label: labels.errorCode, value: cheque.errorCode },
                  { label: labels.errorDesc, value: cheque.errorDescription },
                ]}
              />
            )}
            actions={(cheque) => [
              { label: labels.modify, opens: "submit-cheque", onClick: () => vm.modify(cheque) },
              {
                label: labels.delete,
                final: true,
                question: format(labels.deleteQuestion, cheque),
                // The URN identifies the cheque to delete, whereas the question names its number,
                // such as "Delete Cheque Number 412115?".
                onClick: () => deleteCheque(cheque.urn),
                transactionName: labels.transactionName,
              },
            ]}
          />
        </Results>
      </>
    ),
  { heading: nls.compName.compName },
);
