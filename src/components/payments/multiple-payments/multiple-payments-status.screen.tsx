/*
 * Shows how each transfer of a batch ended, one table row for each, and offers the receipts. The
 * outcomes arrive finished as a screen parameter, handed over by the review's confirmation, so the
 * table is filled without a call to the bank. Single receipts are downloaded from a row's action,
 * and all of them from the button below, which appears if at least one outcome has a receipt.
 */
import { Button, Group } from "@mantine/core";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { device } from "@/base-models/device";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { downloadEreceipt } from "@/framework/elements/api/confirm-screen/model";
import { PrintButton } from "@/framework/elements/api/display/print-button";
import { Table } from "@/framework/elements/api/display/table";
import { type ComponentParams, screen } from "@/framework/screen";
import { dateAndAmount } from "../date-and-amount";
import { status as bills } from "../multiple-bill-payments.texts";
import { statusAndReason } from "../status-and-reason";
import { nls } from "./multiple-payments-status.texts";
import type { TransferOutcome } from "./ready-transfers";
import { statusOf } from "./status";

const { label, action } = nls;

/**
 * Labels of the optional columns, under the same keys as in `TransferOutcome`, because the table
 * looks up both label and value by one key. Another optional column needs an entry here and in the
 * list of keys below.
 */
const notForAll = { hostReference: label.hostrefno, uetr: label.UetrLabel };

/** The outcome of each transfer. Completed ones have a receipt. */
export default screen(
  ({ params }: ComponentParams<{ statuses: TransferOutcome[] }>) => ({
    statuses: params.statuses,
    // Downloads one receipt after the other. `unlessFailed` stands inside the loop, so a download
    // that fails doesn't keep the later ones from starting. Around the whole loop, it would end at
    // the first failure.
    async downloadAll() {
      for (const { reference, hasReceipt } of params.statuses)
        if (hasReceipt) await unlessFailed(() => downloadEreceipt(reference!, "internal"));
    },
  }),
  (vm, dashboard) => (
    <>
      <Table
        label={label.caption}
        rows={vm.statuses}
        columns={[
          { key: "payee", label: label.payee, rowHeader: true },
          { key: "from", label: label.fromaccount },
          { key: "amount", label: bills.amount, value: ({ date, amount }) => dateAndAmount(date, amount) },
          {
            key: "status",
            label: label.status,
            // The reason stands in the same cell as the status, e.g. “Failed” with “The account's
            // balance is too low.”
            value: (transfer) => statusAndReason(statusOf(transfer), transfer.failureReason),
          },
          { key: "reference", label: label.refno, value: ({ reference }) => reference ?? label.na },
          // A column is left out if it would be empty for all transfers.
          ...(["hostReference", "uetr"] as const)
            .filter((key) => vm.statuses.some((transfer) => transfer[key]))
            .map((key) => ({ key, label: notForAll[key], value: (transfer: TransferOutcome) => transfer[key] ?? label.na })),
        ]}
        actions={({ hasReceipt, reference }) => [
          hasReceipt && { label: action.eReceipt, onClick: () => downloadEreceipt(reference!, "internal") },
        ]}
      />
      <Group mt="lg">
        {vm.statuses.some(({ hasReceipt }) => hasReceipt) && (
          <CallButton variant="default" onClick={vm.downloadAll}>
            {action.downloadAllEreceipts}
          </CallButton>
        )}
        <PrintButton>{nls.print}</PrintButton>
        <Button onClick={() => dashboard.switchModule()}>{action.backToDashboard}</Button>
      </Group>
    </>
  ),
  { heading: () => (device.small ? nls.headerSmall : nls.header) },
);
