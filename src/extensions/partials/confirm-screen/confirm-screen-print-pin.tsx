import { nls } from "@/extensions/components/pin-mailer/pin-mailer.texts";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import type { PinBatch } from "@/records/password-kits";

/** Lists the batches of PIN letters that were sent to print. */
export default ({ screen }: { screen: { params: { customFields: { generatedDataTable: PinBatch[] } } } }) => (
  <PageSection>
    <Table
      label={nls.printPin}
      rows={screen.params.customFields.generatedDataTable}
      columns={[
        { key: "batchId", label: nls.printedBatchId },
        { key: "branchId", label: nls.branchId },
        { key: "branchName", label: nls.branchName },
        { key: "createdBy", label: nls.createdBy },
      ]}
    />
  </PageSection>
);
