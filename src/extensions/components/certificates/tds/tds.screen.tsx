/*
 * Shows the tax certificate for a financial year: the customer, then a section per branch with its
 * vouchers and sums, then the sums over the branches. `taxCertificate` supplies the entries, the
 * list of years, the reading and the download; this screen adds the layout. An answer without
 * branches renders nothing, since there is nothing to certify. The year's label is looked up in
 * `years` by the current entry and not taken from the answer, so clearing the certificate when the
 * year changes is what keeps label and figures together. All sums are shown as received.
 */
import { format, withLabel } from "@/base-models/formatters";
import { Certificate } from "@/components/interest-certificates/certificate";
import { taxCertificate } from "@/components/interest-certificates/tax-certificate";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

/** Certifies what the customer's deposits have earned in a financial year, and the tax on it. */
export default screen(
  taxCertificate,
  ({ asked, years, certificate, download }) => (
    <Certificate
      reading={certificate}
      download={download}
      fields={<SelectField label={nls.financialyearselect} required options={years} {...field(asked, "year", certificate.clear)} />}
    >
      {({ customerId, customerName, branches = [], sums }) =>
        branches.length > 0 && (
          <>
            <PageSection>
              <Rows
                rows={[
                  { label: nls.customerid, value: customerId },
                  { label: nls.customername, value: customerName },
                  { label: nls.financialyear, value: years.value?.find(({ value }) => value === asked.year)?.label },
                ]}
              />
            </PageSection>
            {branches.map((branch) => (
              <PageSection key={branch.branchCode} heading={withLabel(nls.branchname, branch.branchName)}>
                <Table
                  label={`${nls.branchcode} ${branch.branchCode}`}
                  rows={branch.vouchers}
                  columns={[
                    {
                      key: "tdAccountNo",
                      label: nls.tdaccountno,
                      // The column shows two fields in one cell: the account number alone doesn't
                      // tell which deposit a voucher belongs to, so the deposit number is
                      // formatted in with it. The argument names are lower case because they must
                      // match the placeholders of the text. The other columns have no `value`
                      // function and go by their `key`.
                      value: ({ tdAccountNo, depositNo }) =>
                        format(nls.tdaccountnodisplay, { tdaccountno: tdAccountNo, depositno: depositNo }),
                    },
                    { key: "voucherId", label: nls.voucherid },
                    { key: "dateOfPayment", label: nls.dateofpayment },
                    { key: "amountPaid", label: nls.amountpaid },
                    { key: "tds", label: nls.tds },
                    { key: "eduCess", label: nls.educess },
                    { key: "totalTaxDeposited", label: nls.totaltaxdeposited },
                    { key: "taxDepositedDate", label: nls.taxdepositeddate },
                  ]}
                />
                <Rows
                  rows={[
                    { label: nls.blsumamountpaid, value: branch.sums.amountPaid },
                    { label: nls.blsumtds, value: branch.sums.tds },
                    { label: nls.blsumeducess, value: branch.sums.eduCess },
                    { label: nls.blsumtaxpaid, value: branch.sums.taxPaid },
                  ]}
                />
              </PageSection>
            ))}
            <PageSection>
              <Rows
                rows={[
                  { label: nls.sumamountpaid, value: sums.amountPaid },
                  { label: nls.sumtds, value: sums.tds },
                  { label: nls.sumeducess, value: sums.eduCess },
                  { label: nls.sumtaxpaid, value: sums.taxPaid },
                ]}
              />
            </PageSection>
          </>
        )
      }
    </Certificate>
  ),
  { heading: nls.title, reads: "years" },
);
