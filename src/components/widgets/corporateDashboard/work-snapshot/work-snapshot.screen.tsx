/*
 * Shows the user's requests as a donut by status. The counts arrive as one record for each kind,
 * and the view adds them up over all kinds for each of the states. If no sum is above zero, an
 * empty state takes the donut's place, which is also what a failed call leads to.
 */
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Donut } from "@/framework/elements/api/display/donut";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { screen } from "@/framework/screen";
import { fetchCounts } from "@/records/approvals";
import { nls } from "@/resources/nls/maker-work-box";

/**
 * The member is the field of a record that is added up for this part. With as const the members
 * are literal types, so the compiler checks record[member] below.
 */
const states = [
  { name: nls.processed, member: "approved", colour: "#2E7D32" },
  { name: nls.progress, member: "initiated", colour: "#F3A50C" },
  { name: nls.sentBack, member: "modificationRequested", colour: "#1565C0" }, // some banks don't count these separately
  { name: nls.rejected, member: "rejected", colour: "#B71C1C" },
] as const;

const snapshot = () => ({
  /** If the counts can't be read, the snapshot is empty, without a message. */
  counts: reading(() => unlessFailed(() => fetchCounts("created", { sample: "work-box-maker/work-box-maker", showMessage: false }), [])),
});

/** The status of the user's requests, all kinds together. */
export default screen(
  snapshot,
  ({ counts }) => (
    <PageSection heading={nls.title}>
      <Loaded reading={counts}>
        {(records) => {
          const parts = states.flatMap(({ name, member, colour }) => {
            // A record without this count adds 0: records with 2, none and 3 give 5.
            const value = records.reduce((sum, record) => sum + (record[member] ?? 0), 0);
            // Only the part for requests sent back is dropped at zero; the other three stay in the
            // list with the value 0.
            return value || member !== "modificationRequested" ? { name, colour, value } : [];
          });
          // Parts remain even without any requests, so the values have to be checked, not the
          // length of the list.
          return parts.some(({ value }) => value > 0) ? (
            <Donut label={nls.heading} parts={parts} />
          ) : (
            <EmptyState title={nls.noData} text={nls.subData} />
          );
        }}
      </Loaded>
    </PageSection>
  ),
  { reads: "counts" },
);
