/*
 * Renders one alert row per request, or nothing for an empty list. Each row names the maker and
 * creation date, offers a button that opens that request's detail screen, and passes the remaining
 * fields on to the status display.
 */
import { Alert, Anchor, Group } from "@mantine/core";
import { format, formatDate } from "@/base-models/formatters";
import { makerWithId } from "@/base-models/maker-with-id";
import { useDashboard } from "@/framework/component";
import type { AlikeRequest } from "../model";
import { TransactionStatus } from "../transaction-status";
import { nls } from "./texts";

/** Links to other requests that may be the same by mistake, with their status. */
export function Alike({ requests }: { requests: readonly AlikeRequest[] }) {
  // Must stay above the early return, since React needs the same hooks to run on every render.
  const dashboard = useDashboard();
  if (!requests.length) return null;
  return (
    <Alert color="yellow" role="status">
      {requests.map(({ transactionId, creationDate, ...request }) => (
        <Group key={transactionId} gap="xs">
          {format(nls.alike, { name: makerWithId(request), date: formatDate(creationDate, "dateTimeFormat") })}
          <Anchor component="button" type="button" onClick={() => dashboard.loadComponent("transaction-detail", { transactionId })}>
            {transactionId}
          </Anchor>
          <TransactionStatus {...request} />
        </Group>
      ))}
    </Alert>
  );
}
