/*
 * Lists the outcome of each requested sweep-in link in a table. The statuses come in through the
 * screen's parameters, as the confirmation of the review passes them on, so nothing is fetched
 * here and the screen can't be opened without them.
 */
import { Button } from "@mantine/core";
import { device } from "@/base-models/device";
import { Table } from "@/framework/elements/api/display/table";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "../multiple-sweep-in-instruction-status.texts";
import { outcomeOf } from "../sweep-in-instruction/outcome";
import type { SweepInStatus } from "../sweep-in-instruction/view-model";

const { label } = nls;

/** The outcome of each requested link. */
const statusList = ({ params }: ComponentParams<{ statuses: SweepInStatus[] }>) => ({
  statuses: params.statuses,
});

/**
 * “NA” replaces only a missing reason or reference; an empty string stays as it is. The heading is
 * a function, so the size of the device is looked up when the heading is needed, not when the
 * module loads.
 */
export default screen(
  statusList,
  ({ statuses }, dashboard) => (
    <>
      <Table
        label={label.caption}
        rows={statuses}
        columns={[
          { key: "accountId", label: label.accountNo },
          { key: "partyName", label: label.partyName },
          { key: "status", label: label.status, value: outcomeOf },
          { key: "failureReason", label: label.failureReason, value: ({ failureReason }) => failureReason ?? label.na },
          { key: "hostRefNo", label: label.hostRefNo, value: ({ hostRefNo }) => hostRefNo ?? label.na },
        ]}
      />
      <Button mt="lg" size="md" onClick={() => dashboard.switchModule()}>
        {nls.action.backToDashboard}
      </Button>
    </>
  ),
  { heading: () => (device.small ? nls.headerSmall : nls.header) },
);
