/*
 * Shows what was collected on one loan between two dates, on screen and as a PDF.
 * `accountCertificate` builds the view model from a title and three functions: the first turns the
 * entries into a query, which the other two use to read the figures and to download the file. Each
 * field hands `certificate.clear` to `field` as its change callback, so that figures read for
 * earlier entries don't stay beside new ones. The dates are limited by today, and the end date
 * also by the chosen start.
 */
import { getDate } from "@/base-models/dates";
import { format, formatDate } from "@/base-models/formatters";
import { baseService } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { Certificate } from "@/components/interest-certificates/certificate";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { FieldRow } from "@/framework/elements/api/display/field-row";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { screen } from "@/framework/screen";
import { loanLists } from "@/records/loans";
import { accountCertificate } from "../certificate";
import { nls } from "./texts";

/**
 * The heading takes its period from `fromDate` and `toDate` of the answer, not from the entries,
 * so it names the period that the figures belong to.
 */
interface CollectedInterest {
  loanAcctNo: string;
  loanProduct: string;
  borrowerName: string;
  fromDate: string;
  toDate: string;
  interestCollected: Amount;
  principalCollected: Amount;
}

const version = "cz/v1";

/**
 * The account starts as null and `accountCertificate` casts that away, so `account.id.value`
 * throws if a read or download runs before an account is chosen. The PDF comes from the same
 * address as the figures; the added `media` and `mediaFormat` ask for the file.
 */
const actualInterest = accountCertificate(
  nls.title,
  ({ account, fromDate, toDate }) => ({ loanAcctNo: account.id.value, fromDate, toDate }),
  (query): Promise<CollectedInterest> => baseService.fetch({ url: "certificate/actualinterest", query, version }),
  (query) =>
    baseService.downloadFile({
      url: "certificate/actualinterest",
      query: { ...query, media: "application/pdf", mediaFormat: "pdf" },
      version,
    }),
);

/** The interest that a borrower has paid on a loan in a period. */
export default screen(actualInterest, ({ asked, certificate, download }) => (
  <Certificate
    reading={certificate}
    download={download}
    fields={
      <>
        <AccountInput customURL={loanLists} required {...field(asked, "account", certificate.clear)} />
        <FieldRow>
          <DateField label={nls.fromDate} required max={getDate()} {...field(asked, "fromDate", certificate.clear)} />
          <DateField label={nls.toDate} required min={asked.fromDate} max={getDate()} {...field(asked, "toDate", certificate.clear)} />
        </FieldRow>
      </>
    }
  >
    {(loan) => (
      <PageSection heading={format(nls.period, { fromDate: formatDate(loan.fromDate), toDate: formatDate(loan.toDate) })}>
        <Rows
          rows={[
            { label: nls.loanAccount, value: loan.loanAcctNo },
            { label: nls.loanProduct, value: loan.loanProduct },
            { label: nls.borrower, value: loan.borrowerName },
            { label: nls.interestCollected, value: loan.interestCollected },
            { label: nls.principalCollected, value: loan.principalCollected },
          ]}
        />
      </PageSection>
    )}
  </Certificate>
));
