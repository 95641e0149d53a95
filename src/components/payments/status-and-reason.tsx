import { Text } from "@mantine/core";
import type { ReactNode } from "react";

/** A table cell with a payment's status and, if it failed, the reason below it. On a phone, both lines stand below the label. */
export const statusAndReason = (status: ReactNode, reason?: string | null) => (
  <div data-lines={!!reason || undefined}>
    {status}
    {reason && <Text size="sm">{reason}</Text>}
  </div>
);
