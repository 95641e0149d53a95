/*
 * Shows what a borrower is expected to pay on a loan, with the loan's own terms and the branch
 * that keeps it. The account is the one entry; the period isn't asked for but arrives with the
 * answer as `frmDate` and `toDate`. The same query serves the reading on screen and the PDF, and
 * choosing another account clears the projection. The render function formats the dates and passes
 * amounts on to `Rows` as they came.
 */
import { format, formatDate } from "@/base-models/formatters";
import { baseService } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { Certificate } from "@/components/interest-certificates/certificate";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { screen } from "@/framework/screen";
import { accountCertificate } from "../certificate";
import { nls } from "./texts";

/**
 * Two kinds of date are in the answer: `frmDate` and `toDate` bound the projected period, while
 * `asOnDate` is the day of the outstanding amount and goes into that row's label.
 */
interface Projection {
  loanAcctNo: string;
  loanProduct: string;
  borrowerName: string;
  borrowerAddress: string[];
  branch: { code: string; name: string; city: string };
  frmDate: string;
  toDate: string;
  asOnDate: string;
  loanAmount: Amount;
  loanOutstanding: Amount;
  /**
   * Shown as a bare number, because the label already carries the percent sign.
   */
  rateOfInterest: number;
  interestPayable: Amount;
  principalPayable: Amount;
}

const version = "cz/v1";

/**
 * `accountType` is fixed, since the screen deals with loans. `borrowerAddress` is named in `lists`
 * because the screen spreads it after the borrower's name, which would throw if it weren't
 * iterable.
 */
const provisionalInterest = accountCertificate(
  nls.title,
  ({ account }) => ({ loanAcctNo: account.id.value, accountType: "LON" }),
  (query): Promise<Projection> => baseService.fetch({ url: "certificate/provisionalinterest", query, version, lists: ["borrowerAddress"] }),
  (query) =>
    baseService.downloadFile({
      url: "certificate/provisionalinterest",
      query: { ...query, media: "application/pdf", mediaFormat: "pdf" },
      version,
    }),
);

/**
 * Vite puts this value in at build time, so a change needs a new build. If it is unset or empty,
 * the number is left out together with its label and line break.
 */
const taxNumber = import.meta.env.VITE_BANK_TAX_NUMBER;

/** The interest and principal payable on a loan until the end of the financial year. */
export default screen(provisionalInterest, ({ asked, certificate, download }) => (
  <Certificate
    reading={certificate}
    download={download}
    fields={<AccountInput customURL="loan" required {...field(asked, "account", certificate.clear)} />}
  >
    {(loan) => (
      <PageSection heading={nls.header1}>
        <p>{format(nls.header2, { frmDate: formatDate(loan.frmDate), toDate: formatDate(loan.toDate) })}</p>
        <p>
          {format(nls.branchName, loan.branch)}
          <br />
          {format(nls.dpCode, loan.branch)}
          {taxNumber && (
            <>
              <br />
              {nls.brimorabankpan} {taxNumber}
            </>
          )}
        </p>
        <Rows
          rows={[
            { label: nls.loanacctno, value: loan.loanAcctNo },
            { label: nls.loanproduct, value: loan.loanProduct },
            { label: nls.borrowerdetails, value: [loan.borrowerName, ...loan.borrowerAddress] },
            { label: nls.loanamt, value: loan.loanAmount },
            { label: format(nls.loanoutstanding, { date: formatDate(loan.asOnDate) }), value: loan.loanOutstanding },
            { label: nls.rateofinterest, value: loan.rateOfInterest },
            { label: nls.interestpayable, value: loan.interestPayable },
            { label: nls.principalpayable, value: loan.principalPayable },
          ]}
        />
        <small>{nls.footer}</small>
      </PageSection>
    )}
  </Certificate>
));
