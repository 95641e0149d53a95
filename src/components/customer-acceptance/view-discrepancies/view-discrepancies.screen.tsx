/*
 * Reads a bill and asks for an answer to each discrepancy that has no resolution yet. The answers
 * are kept in an observable map by discrepancy ID, apart from the bill, which stays as it was
 * read. On submitting, review() joins the two and hands the list to the review screen, which does
 * the sending. If a request was sent back, its answers fill the map from the start.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { Rows } from "@/framework/elements/api/display/rows";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { PendingApproval } from "@/framework/elements/api/forms/pending-approval";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchTradeBill } from "@/records/trade-bills";
import type { BillDiscrepancy } from "@/records/trade-finance";
import { nls as common } from "@/resources/nls/trade-finance-common";
import { billRows } from "../bill-rows";
import { nls } from "../discrepancies.texts";
import { acceptance } from "../model";

const { labels } = nls;

/**
 * Without "as const" the values would have the type string, and the two permitted answers could no
 * longer be told from any other text.
 */
const resolutions = [
  { value: "ACCEPT", label: labels.accept },
  { value: "REJECT", label: labels.reject },
] as const;

interface Params {
  id: string;
  /** The answers of a request that was sent back. */
  answered?: readonly BillDiscrepancy[];
}

/** Asks the customer to accept or reject each discrepancy of a bill. All answers are sent together. */
export default screen(
  ({ params: { id, answered = [] }, dashboard }: ComponentParams<Params>) =>
    viewModel({
      id,
      bill: reading(() => fetchTradeBill(id)),
      /** Accepted or rejected, by the discrepancy's ID. */
      answers: observable.map<string, BillDiscrepancy["resolution"]>(answered.map((one) => [one.id, one.resolution])),
      // Copies the unresolved discrepancies and fills in the answers. If discrepancy 1 is already
      // resolved, and 2 is answered with REJECT and 3 with ACCEPT, the list holds 2 and 3 with
      // those answers, but not 1. The filter has to match the one in the form below, or
      // discrepancies would be sent that the customer wasn't asked about.
      review() {
        // The form that calls this is drawn inside Loaded, from the bill itself, so the bill is
        // there by then.
        const bill = this.bill.value!;
        const discrepancyDTO = (bill.discrepancies ?? [])
          .filter(({ resolution }) => !resolution)
          .map((one) => ({ ...one, resolution: this.answers.get(one.id) }));
        return dashboard.loadComponent("review-discrepancies", { data: { billId: bill.id, discrepancyDTO } }, this);
      },
    }),
  (vm, dashboard) => (
    <Loaded reading={vm.bill}>
      {(bill) => (
        <FormPage sendsNothing submit={nls.button.initiate} onSubmit={vm.review} onBack={dashboard.hideDetails}>
          <PendingApproval endpoint={[acceptance, { billId: bill.id }]} />
          <RowSections rows={billRows(bill)} />
          {(bill.discrepancies ?? [])
            .filter(({ resolution }) => !resolution)
            .map(({ id: number, description, notes }) => (
              <FormSection key={number} heading={`${labels.srNo} ${number}`}>
                <Rows
                  rows={[
                    { label: common.labels.description, value: description },
                    { label: labels.notes, value: notes },
                  ]}
                />
                <RadioField
                  label={labels.resolution}
                  options={resolutions}
                  value={() => vm.answers.get(number)}
                  onChange={(answer) => vm.answers.set(number, answer)}
                />
              </FormSection>
            ))}
        </FormPage>
      )}
    </Loaded>
  ),
  { heading: ({ id }) => format(labels.billNumber, { billNumber: id }), reads: "bill" },
);
