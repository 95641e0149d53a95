/*
 * Extends the usual confirm screen of a transaction with a section on printed passwords. The
 * standard part is rendered first from the same view model; below it come the time of sending and
 * a table with one row per user in the transaction's response. Column labels and password types
 * reuse the shared printing texts, and the section's own texts come from this bank's bundle.
 */
import { format } from "@/base-models/formatters";
import { momentOf, type Printed } from "@/components/user-print-information/model";
import { nls as product } from "@/components/user-print-information/user-print-information.texts";
import { confirmTemplate } from "@/framework/elements/api/confirm-screen/confirm-template";
import { openTransaction } from "@/framework/elements/api/confirm-screen/open-transaction";
import { confirmScreen } from "@/framework/elements/api/confirm-screen/view-model";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { screen } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "../user-print-information.texts";

const { header, fieldname, documents } = product;

/** The confirm screen, with the passwords that the bank's printing service has received. */
export default screen(confirmScreen(openTransaction), (vm) => {
  // The cast isn't checked at run time, so this screen has to be used only for transactions whose
  // response has the shape of Printed. A missing user list is tolerated and gives an empty table.
  const { userResponseDTOList, currDate } = vm.transactionResponse as Printed;
  return (
    <>
      {confirmTemplate(vm)}
      <PageSection heading={nls.printed}>
        <Rows rows={[{ label: nls.sentAt, value: momentOf(currDate) }]} />
        <Table
          label={nls.printed}
          rows={userResponseDTOList ?? []}
          columns={[
            { key: "name", label: header.fullName, value: (user) => format(generic.common.name, user) },
            { key: "userID", label: header.userName },
            { key: "passwordType", label: fieldname.passwordType, options: optionsOf(documents) },
          ]}
        />
      </PageSection>
    </>
  );
});
