import { observable, observableRef } from "mobx";
import { baseService } from "@/framework/base-models/service-base";
import type { Account } from "@/framework/elements/api/account";
import { AccountInput } from "@/framework/elements/api/account-input";
import { field } from "@/framework/elements/api/field";
import { FormSection } from "@/framework/elements/api/form-section";
import { reading } from "@/framework/elements/api/reading";
import { Table } from "@/framework/elements/api/table";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "@/resources/nls/cheque-book-request-tracking";

/** A cheque book on its way to the customer. */
interface BookRequest {
  requestDate: string;
  noOfChequeLeaves: string;
  chqStatus: string;
  courierName?: string;
  trackingId?: string;
}

const { chequeStatusInquiry: labels, messages } = nls;

const getStatus = async (accountNo: string): Promise<BookRequest[]> =>
  (
    await baseService.fetch<{ chequeBookRequests: BookRequest[] }>({
      url: `chequeBook/status?accountNo=${encodeURIComponent(accountNo)}`,
      version: "cz/v1",
    })
  ).chequeBookRequests;

const tracking = ({ dashboard }: ComponentParams) =>
  observable(
    {
      account: null as Account | null,
      requests: reading(getStatus),

      opened() {
        dashboard.headerName = nls.header;
      },
      selectAccount(account: Account | null) {
        this.requests.clear();
        if (account) this.requests.read(account.id.value);
      },
    },
    { account: observableRef, requests: false },
    { autoBind: true },
  );

export default screen(tracking, (vm) => (
  <>
    <FormSection>
      <AccountInput label={labels.selectAccount} preselected="first" {...field(vm, "account", vm.selectAccount)} />
    </FormSection>
    {vm.account && (
      <Table
        label={nls.header}
        rows={vm.requests}
        empty={messages.recordNotFound}
        order={{ key: "requestDate", descending: true }}
        columns={[
          { key: "requestDate", label: labels.requestDate },
          { key: "chqStatus", label: labels.status },
          { key: "courierName", label: labels.courierName },
          { key: "trackingId", label: labels.trackingId },
        ]}
      />
    )}
  </>
));
