/*
 * Reads the status of the transaction password and offers to lock it, but only while it's
 * unlocked. Nothing here unlocks it again.
 */
import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { screen } from "@/framework/screen";
import { LockStatus } from "./lock-status";
import { fetchStatus, lock } from "./model";
import { nls } from "./texts";

/**
 * The field name `status` is also given as a string in `reads` below, so both have to be renamed
 * together.
 */
const lockPassword = () => ({
  status: reading(fetchStatus),
});

export default screen(
  lockPassword,
  ({ status }) => (
    <PageSection>
      <Loaded reading={status}>
        {(value) => (
          <>
            <LockStatus {...value} />
            {!value.locked && (
              <ConfirmAction own label={nls.lockbtn} transactionName={nls.pageHeader} messages={nls.nowLocked} onClick={lock} />
            )}
          </>
        )}
      </Loaded>
    </PageSection>
  ),
  { heading: nls.pageHeader, reads: "status" },
);
