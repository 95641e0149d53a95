/*
 * Condenses the vouchers of a tax certificate into one row for each deposit account. The answer
 * groups them by branch, so they are first put into one list, then grouped by account and added
 * up. The total below the table is the answer's own sum, not one worked out from the rows.
 * Choosing another year clears the certificate until it is read again.
 */
import { format } from "@/base-models/formatters";
import { totalIn } from "@/base-models/money";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { valueAsText } from "@/framework/elements/api/display/value";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { screen } from "@/framework/screen";
import { Certificate } from "../certificate";
import { taxCertificate } from "../tax-certificate";
import { nls } from "./texts";

/** The interest on each of the customer's deposits in a financial year, and the tax that the bank has deducted from it. */
export default screen(
  taxCertificate,
  ({ asked, years, certificate, download }) => (
    <Certificate
      locked
      reading={certificate}
      download={download}
      fields={<SelectField label={nls.year} required options={years} {...field(asked, "year", certificate.clear)} />}
    >
      {({ branches = [], sums }) => {
        const vouchers = branches.flatMap((branch) => branch.vouchers);
        // The set keeps accounts in the order of their first voucher, so vouchers for A, B and A
        // give two rows, even if A's come from different branches.
        const accounts = [...new Set(vouchers.map(({ tdAccountNo }) => tdAccountNo))].map((account) => {
          const own = vouchers.filter(({ tdAccountNo }) => tdAccountNo === account);
          // `own` is never empty, as its account was taken from `vouchers`; the first voucher's
          // currency serves for both sums.
          const sum = (part: "amountPaid" | "tds") =>
            totalIn(
              own[0]!.amountPaid.currency,
              own.map((voucher) => voucher[part]),
            );
          return { account, interest: sum("amountPaid"), tax: sum("tds") };
        });
        // `asked` holds just the value, e.g. `2024`, so the label `2024-2025` is looked up among
        // the choices.
        const year = years.value?.find(({ value }) => value === asked.year);
        // Without vouchers this is `false`, and `Certificate` offers no download.
        return (
          accounts.length > 0 && (
            <PageSection heading={nls.heading}>
              <Table
                label={nls.table}
                rows={accounts}
                columns={[
                  { key: "account", label: nls.account },
                  { key: "interest", label: nls.interest },
                  { key: "tax", label: nls.tax },
                ]}
              />
              <p>{format(nls.summary, { year: year?.label, amount: valueAsText(sums.tds) })}</p>
            </PageSection>
          )
        );
      }}
    </Certificate>
  ),
  { heading: nls.header, reads: "years" },
);
