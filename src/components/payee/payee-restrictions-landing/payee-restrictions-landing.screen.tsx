/*
 * Shows how many payees a segment's users may add per day, or an invitation to set this up if
 * nothing is stored. The parameters name the segment, one reading fetches its numbers and the list
 * of segments, and both views lead to the same form through `edit`.
 */
import { Button } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { RecordPage } from "@/framework/elements/api/forms/record-page";
import { type ComponentParams, screen } from "@/framework/screen";
import type { RestrictedUsers } from "@/records/payee-restrictions";
import { fetchUserSegments } from "@/records/roles";
import { countRows, fetchRestriction } from "../payee-restrictions";
import { nls } from "../payee-restrictions.texts";

/** The number of payees that a segment's users may add per day. */
export default screen(
  ({ params }: ComponentParams<RestrictedUsers>) => ({
    segment: params,
    restriction: reading(async () => {
      // Called before the restriction is awaited, so that neither request waits for the other.
      const segments = unlessFailed(() => fetchUserSegments(params.enterpriseRole), []);
      return { found: await fetchRestriction(params), segments: await segments };
    }),
  }),
  ({ segment, restriction }, dashboard) => (
    <Loaded reading={restriction}>
      {({ found, segments }) => {
        // Editing starts from the numbers that apply next, if there are some: with a total of 10
        // now and 12 in `next`, the form gets 12.
        const edit = () => dashboard.loadComponent("create-payee-restrictions", { ...segment, counts: found?.next ?? found ?? undefined });
        if (!found)
          return (
            <EmptyState title={nls.notMaintained}>
              <Button onClick={edit}>{nls.setUpNow}</Button>
            </EmptyState>
          );
        // `slice(1)` drops the first heading of the second set of rows, because the warning about
        // the effective date takes its place.
        return (
          <RecordPage
            heading={nls.header}
            rows={[
              { label: nls.userSegment, value: segment.segment, options: segments },
              ...countRows(found),
              ...(found.next ? [{ heading: nls.effectiveDateWarning }, ...countRows(found.next).slice(1)] : []),
            ]}
            onEdit={edit}
          />
        );
      }}
    </Loaded>
  ),
  { heading: nls.header, reads: "restriction" },
);
