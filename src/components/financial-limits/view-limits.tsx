/*
 * Offers a button that opens a dialog with the limits of a payment. The dialog reads the open
 * touch points, lets the user choose one, and passes the choice with the task to two embedded
 * components, `available-limits` and `transfer-view-limits`. If the touch points can't be read,
 * the list is empty: the selector and `transfer-view-limits` are left out, and `available-limits`
 * is shown alone.
 */
import { Box, Button, Group } from "@mantine/core";
import { useState } from "react";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { Component } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { Modal } from "@/framework/elements/api/display/modal";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { fetchOpenTouchPoints } from "@/records/touch-points";
import { nls as generic } from "@/resources/nls/generic";
import { nls as common } from "@/resources/nls/payments-common";
import { nls } from "./view-limits.texts";

interface Payment {
  taskCode: string;
  payeeId?: string;
  network?: string;
}

/**
 * `label` belongs to the button; the remaining properties are passed on to the dialog's content as
 * the payment.
 */
interface Props extends Payment {
  label?: string;
}

/** A button that shows what can be paid now, and by which limits. */
export function ViewLimits({ label = common.viewLimits, ...payment }: Props) {
  // The dialog's content is only mounted while this is true. Closing it therefore discards the
  // chosen touch point, and the next opening starts from the default again.
  const [open, setOpen] = useState(false);
  return (
    <>
      <Button variant="subtle" size="compact-md" title={nls.title} onClick={() => setOpen(true)}>
        {label}
      </Button>
      {open && (
        <Modal title={common.mylimits} onClose={() => setOpen(false)}>
          <MyLimits {...payment} />
          <Group justify="end" mt="md">
            <Button onClick={() => setOpen(false)}>{generic.common.ok}</Button>
          </Group>
        </Modal>
      )}
    </>
  );
}

/** The limits of a payment. What can be paid now is shown even if the touch points can't be loaded. */
function MyLimits({ taskCode, payeeId, network }: Payment) {
  const touchPoints = useReading(() => unlessFailed(fetchOpenTouchPoints, []));
  // Stays undefined until the user chooses, so that the default can be derived from the touch
  // points once they are loaded.
  const [chosen, setChosen] = useState<string>();
  return (
    <Loaded reading={touchPoints}>
      {(all) => {
        // The user's choice comes first, then the touch point marked as `currentLoggedIn`. With
        // two touch points of which the second is marked, the second is shown until the user picks
        // the first.
        const accessPointValue = chosen ?? all.find(({ currentLoggedIn }) => currentLoggedIn)?.id ?? "";
        // If there are touch points but none is chosen or marked, only the selector appears and
        // the limits wait for a choice. The access point is also the `key` of the box, so a new
        // choice mounts the embedded components afresh instead of leaving them with what they read
        // for the previous one.
        return (
          <>
            {!!all.length && (
              <SelectField
                label={nls.touchPoint}
                required
                options={all.map(({ id, description }) => ({ value: id, label: description }))}
                value={accessPointValue}
                onChange={setChosen}
              />
            )}
            {(accessPointValue || !all.length) && (
              <Box key={accessPointValue} mt="md">
                <Component
                  name="available-limits"
                  params={{ type: taskCode, id: payeeId, accessPointValue, besideLimits: !!accessPointValue }}
                  rootModel={{ network }}
                />
                {accessPointValue && <Component name="transfer-view-limits" params={{ taskCode, accessPointValue }} />}
              </Box>
            )}
          </>
        );
      }}
    </Loaded>
  );
}
