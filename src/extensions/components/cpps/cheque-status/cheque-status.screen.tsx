import { observable, observableRef } from "mobx";
import { FailedCall } from "@/framework/base-models/request";
import { field } from "@/framework/elements/api/field";
import { FormPage } from "@/framework/elements/api/form-page";
import { FormSection } from "@/framework/elements/api/form-section";
import { PageSection } from "@/framework/elements/api/page-section";
import { Rows } from "@/framework/elements/api/rows";
import { TextField } from "@/framework/elements/api/text-field";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "@/resources/nls/cheque-status";
import { type ChequeRecord, fetchCheque } from "../positive-pay";

const { chequeStatus: labels, messages } = nls;

const chequeStatus = ({ dashboard }: ComponentParams) =>
  observable(
    {
      urn: "",
      requestId: "",
      /** Null once nothing was found. */
      cheque: undefined as ChequeRecord | null | undefined,

      opened() {
        dashboard.headerName = nls.compName.compName;
      },
      async search() {
        const { urn, requestId } = this;
        const found = await fetchCheque(urn).catch((failure) => {
          if (failure instanceof FailedCall && failure.status === 400) return null;
          throw failure;
        });
        this.cheque = found && (!requestId || found.cheque.requestId === requestId) ? found.cheque : null;
      },
    },
    { cheque: observableRef },
    { autoBind: true },
  );

export default screen(chequeStatus, (vm) => (
  <>
    <FormPage onSubmit={vm.search} submit={labels.submit}>
      <FormSection>
        <TextField label={labels.urn} required validator="ONLY_NUMERIC" inputMode="numeric" {...field(vm, "urn")} />
        <TextField label={labels.request} {...field(vm, "requestId")} />
      </FormSection>
    </FormPage>
    {vm.cheque === null && <p role="status">{messages.recordNotFound}</p>}
    {vm.cheque && (
      <PageSection heading={labels.confirmMsg}>
        <Rows
          rows={[
            { label: labels.statusCode, value: vm.cheque.statusCode },
            { label: labels.statusDesc, value: vm.cheque.statusDescription },
            { label: labels.accountNumber, value: vm.cheque.accountId },
            { label: labels.chequeNumber, value: vm.cheque.chequeNumber },
            { label: labels.chequeDate, value: vm.cheque.chequeDate },
            { label: labels.amount, value: vm.cheque.amount },
            { label: labels.payeeName, value: vm.cheque.payeeName },
            { label: labels.errorCode, value: vm.cheque.errorCode },
            { label: labels.errorDesc, value: vm.cheque.errorDescription },
            { label: labels.urn, value: vm.cheque.urn },
            { label: labels.request, value: vm.cheque.requestId },
          ]}
        />
      </PageSection>
    )}
  </>
));
