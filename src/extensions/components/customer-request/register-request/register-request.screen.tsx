import { Button } from "@mantine/core";
import { observable, observableRef } from "mobx";
import { nls } from "@/extensions/resources/nls/register-track-compliance";
import type { Identifier } from "@/framework/dashboard-context";
import type { Account } from "@/framework/elements/api/account";
import { AccountInput } from "@/framework/elements/api/account-input";
import { field } from "@/framework/elements/api/field";
import { FormSection } from "@/framework/elements/api/form-section";
import { Loaded } from "@/framework/elements/api/loaded";
import { reading } from "@/framework/elements/api/reading";
import { Rows } from "@/framework/elements/api/rows";
import { StatusBadge } from "@/framework/elements/api/status-badge";
import { Table } from "@/framework/elements/api/table";
import { useReading } from "@/framework/elements/api/use-reading";
import { type ComponentParams, screen } from "@/framework/screen";
import { closeComplaint, fetchComplaint, fetchComplaintDetails } from "../model";

const { registerTrack: labels } = nls;

const registerRequest = ({ dashboard, params }: ComponentParams<{ id?: Identifier }>) =>
  observable(
    {
      id: params.id ?? ("first" as const),
      account: null as Account | null,
      complaints: reading(async (accountNo: string) => (await fetchComplaint(accountNo)).complaints ?? []),

      opened() {
        dashboard.headerName = labels.cardHeading;
        if (this.account) this.show();
      },
      show() {
        this.complaints.clear();
        if (this.account) this.complaints.read(this.account.id.value);
      },
      async close(complaintRefNO: string) {
        await closeComplaint(complaintRefNO);
        this.show();
      },
    },
    { account: observableRef, complaints: false },
    { autoBind: true },
  );

/** What customer support has said about a complaint. */
function Details({ complaintRefNO }: { complaintRefNO: string }) {
  const details = useReading(() => fetchComplaintDetails(complaintRefNO));
  return (
    <Loaded reading={details}>
      {({ description, branchOffice, custSupportComment, closingDate }) => (
        <Rows
          rows={[
            { label: labels.description, value: description },
            { label: labels.branchOffice, value: branchOffice },
            { label: labels.custSupportComment, value: custSupportComment },
            { label: labels.closingDate, value: closingDate },
          ]}
        />
      )}
    </Loaded>
  );
}

export default screen(registerRequest, (vm, dashboard) => (
  <>
    <FormSection>
      <AccountInput required preselected={vm.id} {...field(vm, "account", vm.show)} />
    </FormSection>
    {vm.account && (
      <Table
        label={labels.cardHeading}
        rows={vm.complaints}
        columns={[
          { key: "complaintRefNO", label: labels.refNumber },
          { key: "nature", label: labels.natureOfComplaint },
          { key: "subject", label: labels.subject },
          { key: "date", label: labels.date },
          {
            key: "status",
            label: labels.status,
            value: ({ status }) => <StatusBadge kind={status === "OPEN" ? "waiting" : "neutral"}>{labels.statuses[status]}</StatusBadge>,
          },
        ]}
        details={({ complaintRefNO }) => <Details complaintRefNO={complaintRefNO} />}
        actions={(complaint) => [
          complaint.status === "OPEN"
            ? { label: labels.close, question: labels.closeQuestion, onClick: () => vm.close(complaint.complaintRefNO) }
            : {
                label: labels.reOpen,
                onClick: () => dashboard.loadComponent("create-register-request", { id: vm.account!.id, complaint }),
              },
        ]}
      />
    )}
    <Button mt="lg" size="md" onClick={() => dashboard.loadComponent("create-register-request", { id: vm.account?.id })}>
      {labels.regNewComplaint}
    </Button>
  </>
));
