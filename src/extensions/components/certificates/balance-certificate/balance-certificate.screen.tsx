/*
 * Reads the balance of one account on a chosen date and lays the answer out as the paragraphs of a
 * letter. The account and the date become the query for both the reading and the PDF. When the
 * answer arrives, the render function turns the signed balance into a positive figure, its words
 * and a debit or credit side, and merges these with the other fields of the answer to fill the
 * text templates. A change of either entry clears the letter, so it can't be taken for the new
 * account or date.
 */
import { getDate } from "@/base-models/dates";
import { format, formatCurrency, formatDate } from "@/base-models/formatters";
import { baseService } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { Certificate } from "@/components/interest-certificates/certificate";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { countryName } from "@/framework/elements/api/places/postal-address";
import { screen } from "@/framework/screen";
import { inWords } from "@/resources/in-words/in-words";
import { accountCertificate } from "../certificate";
import { nls } from "./texts";

interface BalanceCertificate {
  casaAccountNo: string;
  customerFullName: string;
  branchCode: string;
  branchName: string;
  country: string;
  zip: string;
  asOnDate: string;
  balance: Amount;
}

const version = "cz/v1";

/**
 * The single date is kept in the shared `toDate` entry and sent as `asOnDate`; `fromDate` stays
 * empty and is left out of the query.
 */
const balanceCertificate = accountCertificate(
  nls.labels.balanceCertificate,
  ({ account, toDate }) => ({ casaAccountNo: account.id.value, asOnDate: toDate }),
  (query): Promise<BalanceCertificate> => baseService.fetch({ url: "certificate/balancecertificate", query, version }),
  (query) => baseService.downloadFile({ url: "certificate/balancecertificate", query: { ...query, media: "application/pdf" }, version }),
);

/** A letter that certifies the balance of an account at the end of a day. */
export default screen(balanceCertificate, ({ asked, certificate, download }) => (
  <Certificate
    reading={certificate}
    download={download}
    fields={
      <>
        <AccountInput required {...field(asked, "account", certificate.clear)} />
        <DateField label={nls.asOnDate} required max={getDate()} {...field(asked, "toDate", certificate.clear)} />
      </>
    }
  >
    {({ balance: { amount, currency }, asOnDate, ...letter }) => {
      // The sign is told by the side, so the figure and the words use the absolute amount: -250
      // becomes 250 with "Debit", while 250 and 0 get "Credit".
      const standing = { amount: Math.abs(amount), currency };
      const side = amount < 0 ? nls.sides.debit : nls.sides.credit;
      // `line2` has the placeholder `CreditDebitFlag` and `line3` has `creditDebitFlag`, so the
      // side is passed under both spellings. Both lines are filled from the same merged object.
      const balance = {
        CreditDebitFlag: side,
        creditDebitFlag: side,
        finalDate: formatDate(asOnDate),
        balStanding: formatCurrency(standing.amount, currency),
        balStandingInWords: inWords(standing),
      };
      return (
        <PageSection heading={nls.heading1}>
          <p>
            {format(nls.dpcode, letter)}
            <br />
            {format(nls.countryandzip, { ...letter, country: countryName(letter.country) })}
          </p>
          <p>
            {nls.to}
            <br />
            {letter.customerFullName}
          </p>
          <p>{nls.line1}</p>
          <p>
            {format(nls.line2, { ...letter, ...balance })} {format(nls.line3, { ...letter, ...balance })}
          </p>
        </PageSection>
      );
    }}
  </Certificate>
));
