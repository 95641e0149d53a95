/*
 * Builds the search screen for tax payments that await approval, from a level and a set of texts.
 * What the user enters goes to the bank together with the level, and the payments that come back
 * fill the table. Dates are checked in the form's rules, before a search. The two optional texts
 * decide about more than wording, as a column and the `atLeastOne` setting depend on them.
 */
import { getDate } from "@/base-models/dates";
import { format } from "@/base-models/formatters";
import { fetchList } from "@/base-models/service-base";
import { getValidator } from "@/base-models/validations";
import type { Amount } from "@/base-models/values";
import { FieldRow } from "@/framework/elements/api/display/field-row";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { nls as range } from "@/framework/elements/api/fields/range.texts";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { searchScreen } from "@/framework/elements/api/forms/search-screen";
import type { Screen } from "@/framework/screen";
import { nls } from "./tax-approvals.texts";

/** A company's tax payment that awaits approval. */
interface TaxPayment {
  referenceNo: string;
  /**
   * Only gets a column if the texts have a label for it.
   */
  userReferenceNo: string;
  merchantCode: string;
  amount: Amount;
  serviceCharge: Amount;
  /** The total amount that will be debited. */
  total: Amount;
  createdBy: string;
  creationDate: string;
  status: string;
  remarks?: string;
}

interface Criteria {
  reference: string;
  fromDate: string;
  toDate: string;
}

/**
 * The type is taken from `single`, which lacks the last two texts, so they're added as optional.
 * Without them `multi` would still fit, but the code below couldn't read them.
 */
type Texts = (typeof nls)["single"] & { userReference?: string; noReference?: string };

/**
 * Compares the dates as text, which works for ISO dates because they run from year to day:
 * "2024-03-10" comes after "2024-03-09". Today itself isn't ahead, and neither is an empty date.
 */
const isAhead = (date: string) => date > getDate("ISO_DATE");

/**
 * Creates the list of tax payments that need one approver (S) or several (M). Each row leads to the payment, where approvers decide on it.
 */
export const taxApprovals = (level: "S" | "M", texts: Texts): Screen =>
  searchScreen({
    heading: texts.header,
    initialValues: (): Criteria => ({ reference: "", fromDate: "", toDate: "" }),
    // The level is fixed by the screen and not entered by the user, so each list only asks for its
    // own payments.
    search: ({ reference, fromDate, toDate }): Promise<TaxPayment[]> =>
      fetchList("payments", {
        url: "gbmtaxpayments",
        query: { level, referenceNo: reference, fromDate, toDate },
        version: "cz/v1",
      }),
    // The order of the two dates is checked at the from date alone, and only once there's a to
    // date. From 5 March to 3 March, both past, shows `fromAfterTo` there. If the from date is
    // also after today, `fromAfterToday` comes first and hides the other message.
    fields: (criteria) => (
      <>
        <TextField label={texts.search} validator={getValidator("ALPHANUMERIC", nls.invalidReference)} {...field(criteria, "reference")} />
        <FieldRow>
          <DateField
            label={range.fromDate}
            rule={(date) => (isAhead(date) && nls.fromAfterToday) || (!!criteria.toDate && date > criteria.toDate && nls.fromAfterTo)}
            {...field(criteria, "fromDate")}
          />
          <DateField label={range.toDate} rule={(date) => isAhead(date) && nls.toAfterToday} {...field(criteria, "toDate")} />
        </FieldRow>
      </>
    ),
    label: texts.found,
    empty: texts.nothingFound,
    atLeastOne: texts.noReference,
    columns: [
      { key: "referenceNo", label: texts.reference },
      ...(texts.userReference ? [{ key: "userReferenceNo" as const, label: texts.userReference }] : []),
      { key: "merchantCode", label: texts.merchant },
      { key: "amount", label: texts.amount },
      { key: "serviceCharge", label: texts.serviceCharge },
      { key: "currency", label: texts.currency, value: ({ amount }) => amount.currency },
      { key: "total", label: texts.total },
      { key: "createdBy", label: texts.createdBy },
      { key: "creationDate", label: texts.createdOn },
      { key: "status", label: texts.status, value: ({ status }) => format(texts.approvals, { status }) },
      { key: "remarks", label: texts.remarks },
    ],
    // The payment's reference number serves as the transaction ID on the next screen.
    onOpen: ({ referenceNo }, dashboard) => {
      dashboard.loadComponent("transaction-detail", { transactionId: referenceNo });
    },
  });
