import { observable } from "mobx";
import { Certificate } from "@/components/interest-certificates/certificate";
import { fetchCurrentDate, financialYears } from "@/components/interest-certificates/financial-years";
import { format } from "@/framework/base-models/formatters";
import { baseService } from "@/framework/base-models/service-base";
import { reading } from "@/framework/elements/api/calls/reading";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import type { Amount } from "@/framework/elements/api/display/value";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

/** Interest that was paid on a deposit, and the tax that the bank has kept of it. */
interface Voucher {
  tdAccountNo: string;
  depositNo: string;
  voucherId: string;
  amountPaid: Amount;
  dateOfPayment: string;
  tds: Amount;
  eduCess: Amount;
  totalTaxDeposited: Amount;
  taxDepositedDate: string;
}

interface Sums {
  amountPaid: Amount;
  tds: Amount;
  eduCess: Amount;
  taxPaid: Amount;
}

interface TaxCertificate {
  customerId: string;
  customerName: string;
  branches: { branchCode: string; branchName: string; vouchers: Voucher[]; sums: Sums }[];
  sums: Sums;
}

const url = "certificate/tds?fromYear={year}";
const version = "cz/v1";

const tds = () => {
  const asked = observable({ year: "" });
  return {
    asked,
    years: reading(async () => financialYears(await fetchCurrentDate()).reverse()),
    certificate: reading((): Promise<TaxCertificate> => baseService.fetch({ url, version }, asked)),
    download: () => baseService.downloadFile({ url: `${url}&media=application/pdf`, version }, asked),
  };
};

/** Certifies what the customer's deposits have earned in a financial year, and the tax on it. */
export default screen(
  tds,
  ({ asked, years, certificate, download }) => (
    <Certificate
      reading={certificate}
      download={download}
      fields={
        <SelectField
          label={nls.financialyearselect}
          required
          options={years.value}
          source={years}
          {...field(asked, "year", certificate.clear)}
        />
      }
    >
      {({ customerId, customerName, branches, sums }) =>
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
              <PageSection key={branch.branchCode} heading={`${nls.branchname}: ${branch.branchName}`}>
                <Table
                  label={`${nls.branchcode} ${branch.branchCode}`}
                  rows={branch.vouchers}
                  columns={[
                    {
                      key: "tdAccountNo",
                      label: nls.tdaccountno,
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
