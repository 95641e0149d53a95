import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { screen } from "@/framework/screen";
import { Certificate } from "../certificate";
import { nls } from "../interest-certificates.texts";
import { balanceCertificate } from "./view-model";

/** The balances of the customer's accounts and loans at the end of a month. */
export default screen(
  balanceCertificate,
  (vm) => (
    <Certificate
      reading={vm.balances}
      download={vm.download}
      fields={<SelectField label={nls.selectBalOutstanding} required options={vm.months} {...field(vm, "month", vm.balances.clear)} />}
    >
      {(balances) =>
        balances.length > 0 && (
          <PageSection heading={vm.heading}>
            <Table
              label={nls.labels.balanceCertificate}
              rows={balances}
              columns={[
                { key: "accountId", label: nls.tableHeading.accountNo },
                { key: "productName", label: nls.tableHeading.productType },
                { key: "balance", label: nls.tableHeading.balance },
              ]}
            />
          </PageSection>
        )
      }
    </Certificate>
  ),
  { heading: nls.labels.balanceCertificate },
);
