/*
 * Lists pending requests on two tabs, which are filled from a single reading. Requests waiting for
 * the customer can be approved, which opens the review with the request as its parameter, or
 * rejected here after a question. Those waiting for others can't be acted on, but show who shares
 * a split bill.
 */
import { reading } from "@/base-models/calls/reading";
import { showMessages } from "@/base-models/messages";
import type { Column } from "@/framework/elements/api/display/columns";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { screen, viewModel } from "@/framework/screen";
import type { MoneyRequest } from "@/records/upi";
import { nls as generic } from "@/resources/nls/generic";
import { fetchRequests, rejectRequest } from "../upi";
import { splitBillName } from "../vpa-fields";
import { nls } from "./texts";

const { PendingRequests: labels } = nls;

/**
 * Pending requests for money: those that the customer has to answer, and those that the customer sent. For a split bill, the details name
 * everyone who shares it.
 */
export default screen(
  () => {
    // The values of "whose" are also the keys under which the reading holds its two lists, and the
    // ids of the tabs, so the three must stay the same.
    const vm = viewModel({
      whose: "withMe" as "withMe" | "withPayer",
      requests: reading(fetchRequests),
      async reject({ requestId }: MoneyRequest) {
        // If the rejection fails, the exception skips the two steps below, so no success is
        // reported.
        await rejectRequest(requestId);
        showMessages(null, [labels.RequestdeletedSuccessfully], "SUCCESS");
        // Reads the lists again, so that the rejected request disappears from the table.
        await vm.requests.read();
      },
    });
    return vm;
  },
  (vm, dashboard) => {
    const isMine = vm.whose === "withMe";
    // Stays undefined until the reading has a value, so the table can tell loading from an empty
    // list. A loaded value without a list for this tab counts as empty. After a failure, the table
    // gets the reading itself with these rows as its value, so it also learns of the failure.
    const rows = vm.requests.value && (vm.requests.value[vm.whose] ?? []);
    // A split bill is a set of requests with a common splitId, one per payer. If three rows have
    // the same id, the details of each name all three payers. Requests without an id would match
    // one another, so the details check for an id first.
    const sharers = ({ splitId }: MoneyRequest) => rows?.filter((one) => one.splitId === splitId).map(({ payerName }) => payerName) ?? [];
    const columns: Column<MoneyRequest>[] = [
      isMine ? { key: "receiverName", label: labels.ReceiverName } : { key: "payerName", label: labels.PayeeName },
      { key: "amount", label: labels.Amount },
      { key: "expiryDate", label: labels.ExpiryDate },
    ];
    return (
      <NavBar
        label={nls.componentHeader}
        options={[
          { id: "withMe", label: nls.me },
          { id: "withPayer", label: nls.payer },
        ]}
        {...field(vm, "whose")}
      >
        <Table
          key={vm.whose}
          label={nls.componentHeader}
          rows={vm.requests.failed ? { ...vm.requests, value: rows } : rows}
          empty={labels.noRequests}
          columns={columns}
          details={(request) => (
            <Rows
              rows={[
                { label: labels.CreditVPAId, value: request.creditVpaId },
                { label: labels.PayeeDebitVPA, value: request.debitVpaId },
                { label: labels.RequestDate, value: request.requestDate },
                { label: labels.SplitBill, value: !isMine && request.splitId && splitBillName(sharers(request)) },
                { label: labels.Note, value: request.remarks },
              ]}
            />
          )}
          actions={
            isMine
              ? (request) => [
                  { label: labels.Approve, onClick: () => dashboard.loadComponent("review-upi-pending-request", { data: request }) },
                  {
                    label: labels.Reject,
                    final: true,
                    yes: generic.common.yes,
                    question: nls.Warning.question,
                    // Runs after the customer has answered the question with yes.
                    onClick: () => vm.reject(request),
                  },
                ]
              : undefined
          }
        />
      </NavBar>
    );
  },
  { heading: nls.componentHeader, reads: "requests" },
);
