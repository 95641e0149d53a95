import { Group } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { PendingApproval } from "@/framework/elements/api/forms/pending-approval";
import { BackButton } from "@/framework/elements/api/links/back-button";
import { type ComponentParams, screen } from "@/framework/screen";
import { toldStatus } from "@/resources/nls/told-statuses";
import { fetchMandate, mandateRows, oneMandate } from "./mandates";
import { nls } from "./texts";

/** Shows one mandate, which can be deleted here. */
export default screen(
  ({ params: { umrn } }: ComponentParams<{ umrn: string }>) => ({
    mandate: reading(() => fetchMandate(umrn)),
  }),
  ({ mandate }, dashboard) => (
    <Loaded reading={mandate}>
      {(data) => (
        <>
          <PendingApproval endpoint={[oneMandate, { umrn: data.umrn }]} />
          <RowSections
            rows={[
              { label: nls.status, value: toldStatus(data.status) },
              { label: nls.requested, value: data.deletionDate },
              ...mandateRows(data),
            ]}
          />
          <Group mt="lg">
            {data.status === "Active" && (
              <ConfirmAction
                size="md"
                label={nls.delete}
                question={nls.popup}
                onClick={() => dashboard.loadComponent("review-nach-mandate", { data: { umrn: data.umrn } })}
              />
            )}
            <BackButton variant="default" />
          </Group>
        </>
      )}
    </Loaded>
  ),
  { heading: nls.title, reads: "mandate" },
);
