/*
 * Lists the customer's VPAs with their accounts, and offers to edit, delete or create one.
 * Creating and editing both open the create-vpa flow; the difference is that editing passes the
 * row's vpa, by which that flow recognises an existing address. Deleting stays on this screen and
 * asks for confirmation first.
 */
import { reading } from "@/base-models/calls/reading";
import type { Answer } from "@/base-models/request";
import { Table } from "@/framework/elements/api/display/table";
import { toScreen } from "@/framework/elements/api/links/offered";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { screen } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { deleteVpa, fetchVpas } from "../upi";
import { nls as upi } from "../upi.texts";
import { nls } from "./texts";

const { manageVpa: labels } = nls;

/** The virtual payment addresses (VPAs) of the customer's accounts. */
export default screen(
  () => ({
    vpas: reading(fetchVpas),
  }),
  ({ vpas }, dashboard) => (
    <>
      <Table
        label={labels.header}
        rows={vpas}
        empty={upi.noVpa}
        columns={[
          { key: "id", label: labels.vpa },
          { key: "accountId", label: labels.accountNo },
        ]}
        actions={(vpa) => [
          { label: generic.common.edit, onClick: toScreen(dashboard, "create-vpa", { vpa }) },
          {
            label: labels.deleteVpa,
            final: true,
            question: labels.deleteVpaMsg,
            transactionName: labels.deleteVpa,
            confirmation: {
              confirmScreenDetails: [
                { label: labels.vpa, value: vpa.id },
                { label: labels.accountNo, value: vpa.accountId },
              ],
            },
            // The id is the full address, handle included. The details for the confirmation come
            // from the row, so they don't depend on the address still existing after the deletion.
            onClick: (): Promise<Answer> => deleteVpa(vpa.id),
          },
        ]}
      />
      <ScreenButton mt="lg" size="md" to="create-vpa">
        {labels.createNewVpa}
      </ScreenButton>
    </>
  ),
  { heading: labels.header, reads: "vpas" },
);
