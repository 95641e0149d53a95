import { Alert } from "@mantine/core";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { nls } from "./external-payment-dashboard/texts";

/** Tells users who can't pay at once, and lets them return to the merchant. */
export const Barred = ({ onDone }: { onDone: () => Promise<void> }) => (
  <>
    <Alert role="status">{nls.epi.barred}</Alert>
    <CallButton size="md" mt="md" onClick={onDone}>
      {nls.epi.done}
    </CallButton>
  </>
);
