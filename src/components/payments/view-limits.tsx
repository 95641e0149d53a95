/*
 * Shows a button that opens a dialog with the smallest and largest amount and the number of
 * payments left. `ViewLimits` only keeps whether the dialog is open, and hands its props on to
 * `Limits`, which reads and displays the figures.
 */
import { Button } from "@mantine/core";
import { useState } from "react";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { Modal } from "@/framework/elements/api/display/modal";
import { Rows } from "@/framework/elements/api/display/rows";
import { nls as common } from "@/resources/nls/payments-common";
import { fetchAvailableLimits } from "./payments";
import { nls } from "./view-limits.texts";

interface Props {
  taskCode: string;
  payeeId?: string;
}

/** Tells on demand what may still be paid today. */
export function ViewLimits(props: Props) {
  // `Limits` is mounted only while this is true. The limits are therefore not requested with the
  // page, but once the customer asks for them.
  const [open, setOpen] = useState(false);
  return (
    <>
      <Button variant="subtle" size="compact-md" onClick={() => setOpen(true)}>
        {common.viewLimits}
      </Button>
      {open && (
        <Modal title={common.mylimits} onClose={() => setOpen(false)}>
          <Limits {...props} />
        </Modal>
      )}
    </>
  );
}

/**
 * Without an amount range, the text that there are no limits replaces the rows. The approval
 * notice belongs to the rows and appears only with them.
 */
function Limits({ taskCode, payeeId }: Props) {
  const limits = useReading(() => fetchAvailableLimits(taskCode, payeeId));
  return (
    <Loaded reading={limits}>
      {({ amountRange, maxCount, approvalRequired }) =>
        amountRange ? (
          <>
            <Rows
              rows={[
                { label: nls.minimum, value: amountRange.minTransaction },
                { label: nls.maximum, value: amountRange.maxTransaction },
                { label: nls.count, value: maxCount },
              ]}
            />
            {approvalRequired && <p>{nls.approvalRequired}</p>}
          </>
        ) : (
          <p>{nls.noviewlimits}</p>
        )
      }
    </Loaded>
  );
}
