/*
 * Shows the factors that are set up for a segment, or offers to set them up if there are none.
 * `view` reads the segment, its settings and the transactions together, and the page picks its
 * form by whether `maintenance` is null. Both buttons lead through `edit` to the same form.
 */
import { Button } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { RecordPage } from "@/framework/elements/api/forms/record-page";
import { type ComponentParams, screen } from "@/framework/screen";
import type { AuthenticationMaintenance } from "@/records/authentication";
import { fetchSegment } from "@/records/segments";
import { nls } from "../authentication.texts";
import { FactorTable } from "../factor-table";
import { fetchSegementAuthenticationMaintenance, fetchTransactionsForMaintenance } from "../model";

const { labels } = nls;

interface Params {
  /** The type of user. `selectedEntityValue` is the segment. */
  selectedSegmentId: string;
  selectedEntityValue: string;
}

const view = ({ params: { selectedSegmentId, selectedEntityValue }, dashboard }: ComponentParams<Params>) => ({
  found: reading(async () => {
    // The three calls run side by side, and the page needs them all: one failure fails the
    // reading. Missing settings aren't a failure, since they come back as null.
    const [segment, maintenance, transactions] = await Promise.all([
      fetchSegment(selectedEntityValue),
      fetchSegementAuthenticationMaintenance(selectedEntityValue),
      fetchTransactionsForMaintenance(),
    ]);
    return { segment, maintenance, transactions };
  }),
  // Null starts a new record. The role goes along because the form fetches the factors on offer by
  // it.
  edit: (maintenance: AuthenticationMaintenance | null) =>
    dashboard.loadComponent("create-authentication-maintenance", { role: selectedSegmentId, segment: selectedEntityValue, maintenance }),
});

export default screen(
  view,
  ({ found, edit }) => (
    <Loaded reading={found}>
      {({ segment, maintenance, transactions }) =>
        maintenance ? (
          <RecordPage rows={[{ label: labels.userSegments, value: segment.name }]} onEdit={() => edit(maintenance)}>
            <FactorTable maintenances={maintenance.maintenances} transactions={transactions} />
          </RecordPage>
        ) : (
          <EmptyState title={labels.notMaintained}>
            <Button onClick={() => edit(null)}>{labels.setUpNow}</Button>
          </EmptyState>
        )
      }
    </Loaded>
  ),
  { heading: nls.headers.VIEW, reads: "found" },
);
