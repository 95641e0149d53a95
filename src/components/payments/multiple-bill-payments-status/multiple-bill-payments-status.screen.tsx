import { Button, Group } from "@mantine/core";
import { device } from "@/framework/base-models/device";
import { baseService } from "@/framework/base-models/service-base";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { OutcomeBanner } from "@/framework/elements/api/display/outcome-banner";
import { Table } from "@/framework/elements/api/display/table";
import { type ComponentParams, screen } from "@/framework/screen";
import { status as labels, nls } from "../multiple-bill-payments.texts";
import type { Outcome } from "./outcome";

const { outcomes: words } = labels;

const isFailed = ({ status }: Outcome) => status >= 400;
const wordOf = ({ status }: Outcome) => (status >= 400 ? words.error : status === 202 ? words[202] : words[200]);

/** Only what was paid has a receipt. */
const isPaid = ({ status, referenceNo }: Outcome) => status < 400 && status !== 202 && !!referenceNo;

const receipt = ({ referenceNo }: Outcome): Promise<void> =>
  baseService.downloadFile({ url: "ebillPayments/{referenceNo}?media=application/pdf" }, { referenceNo });

/** What has become of each payment that was sent with others. */
const statusList = ({ dashboard, params: { outcomes } }: ComponentParams<{ outcomes: readonly Outcome[] }>) => ({
  outcomes,
  opened() {
    dashboard.headerName = device.small ? labels.headerSmall : labels.header;
    dashboard.isConfirmScreenVisited = true;
  },
  async downloadAll() {
    for (const outcome of outcomes.filter(isPaid)) await receipt(outcome);
  },
});

export default screen(statusList, ({ outcomes, downloadAll }, dashboard) => (
  <>
    {outcomes.every(isFailed) ? (
      <OutcomeBanner outcome="failed" title={labels.header}>
        {words.error}
      </OutcomeBanner>
    ) : (
      <OutcomeBanner title={labels.header}>{outcomes.some(isFailed) ? nls.someFailed : nls.allPaid}</OutcomeBanner>
    )}
    <Table
      label={labels.caption}
      rows={outcomes}
      columns={[
        { key: "biller", label: labels.biller, value: ({ request }) => request.biller.name },
        {
          key: "relationship",
          label: labels.relationship,
          value: ({ request }) => request.payment.billPaymentRelDetails[0]?.value ?? labels.na,
        },
        {
          key: "amount",
          label: labels.amount,
          value: ({ request }) => request.payment.billAmount as { amount: number; currency: string },
        },
        { key: "from", label: labels.fromAccount, value: ({ request }) => request.payment.debitAccount.displayValue },
        { key: "status", label: labels.status, value: wordOf },
        { key: "referenceNo", label: labels.referenceNo, value: ({ referenceNo }) => referenceNo ?? labels.na },
        { key: "hostReferenceNo", label: labels.hostReferenceNo, value: ({ hostReferenceNo }) => hostReferenceNo ?? labels.na },
        { key: "failureReason", label: labels.failureReason, value: ({ failureReason }) => failureReason ?? labels.na },
      ]}
      actions={(outcome) => [isPaid(outcome) && { label: labels.eReceipt, onClick: () => receipt(outcome) }]}
    />
    <Group mt="lg">
      <Button size="md" onClick={() => dashboard.switchModule()}>
        {labels.backToDashboard}
      </Button>
      {outcomes.some(isPaid) && (
        <CallButton size="md" variant="default" onClick={downloadAll}>
          {labels.downloadAll}
        </CallButton>
      )}
    </Group>
  </>
));
