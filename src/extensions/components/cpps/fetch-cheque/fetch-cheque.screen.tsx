import { observable } from "mobx";
import { getDate } from "@/framework/base-models/dates";
import { format } from "@/framework/base-models/formatters";
import { reading } from "@/framework/elements/api/calls/reading";
import { Rows } from "@/framework/elements/api/display/rows";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { type ComponentParams, screen } from "@/framework/screen";
import type { ChequeRecord } from "@/records/cheques";
import { deleteCheque, earliest, fetchCheques } from "../positive-pay";
import { nls } from "./texts";

const { fetchCheque: labels, messages } = nls;

const fetchCheque = ({ dashboard }: ComponentParams) => ({
  period: observable({ fromDate: "", toDate: "" }),
  cheques: reading(({ fromDate, toDate }: { fromDate: string; toDate: string }) => fetchCheques(fromDate, toDate)),

  modify(cheque: ChequeRecord) {
    dashboard.loadComponent("submit-cheque", { cheque });
  },
});

export default screen(
  fetchCheque,
  ({ period, cheques, modify }) => (
    <SearchPage
      label={labels.confirmMsg}
      criteria={period}
      results={cheques}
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
        { label: labels.modify, opens: "submit-cheque", onClick: () => modify(cheque) },
        {
          label: labels.delete,
          question: format(labels.deleteQuestion, cheque),
          onClick: () => deleteCheque(cheque.urn),
          transactionName: labels.transactionName,
        },
      ]}
    >
      <DateField label={labels.fromDate} required min={earliest(getDate())} max={getDate()} {...field(period, "fromDate")} />
      <DateField label={labels.toDate} required min={period.fromDate} max={getDate()} {...field(period, "toDate")} />
    </SearchPage>
  ),
  { heading: nls.compName.compName },
);
