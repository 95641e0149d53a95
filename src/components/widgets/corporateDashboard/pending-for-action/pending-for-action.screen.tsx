/*
 * Charts the requests that await approval, one group of kinds at a time. One reading brings the
 * counts of all groups, so changing the group only filters them anew. The counts are read on
 * opening and again after each decision.
 */
import { Stack } from "@mantine/core";
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { afterDecisions } from "@/components/approvals/decisions";
import { filledGroup, groupOf, groups, type KindGroup, kindLabel } from "@/components/approvals/kinds";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Donut } from "@/framework/elements/api/display/donut";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { screen } from "@/framework/screen";
import { fetchCounts } from "@/records/approvals";
import { nls } from "../pending-for-action.texts";

/**
 * Typed loosely because a kind from the bank may have no text here, in which case the lookup gives
 * undefined.
 */
const texts: Record<string, unknown> = nls;

const pendingForAction = () => {
  const choice = observable({ group: null as KindGroup | null });
  return {
    choice,
    counts: reading(
      () => fetchCounts("approval", { sample: "pending-for-action/pending-for-action" }),
      (counts) => {
        // Sets the group only while none is chosen, so a later read doesn't undo the user's
        // choice. Only kinds with a count take part: PAYMENTS with 3 and BULK_FILE with 0 pass on
        // just PAYMENTS.
        choice.group ??= filledGroup(counts.flatMap(({ transactionType, pendingApproval }) => (pendingApproval && transactionType) || []));
      },
    ),
    closed: undefined as (() => void) | undefined,
    // The decisions listener stays active until closed is called.
    opened() {
      this.counts.read();
      this.closed = afterDecisions(() => this.counts.read());
    },
  };
};

/** The number of requests of each kind that await the user's approval. */
export default screen(pendingForAction, ({ choice, counts }) => (
  <PageSection heading={nls.header}>
    <Stack>
      <SelectField
        required
        label={nls.dropDown}
        options={groups.map(({ id, label }) => ({ value: id, label }))}
        {...field(choice, "group")}
      />
      <Loaded reading={counts}>
        {(records) => {
          // Drops records without a kind, with a count of 0 or missing, or from another group, so
          // the donut gets no empty parts.
          const parts = records.flatMap(({ transactionType: kind, pendingApproval: value = 0 }) =>
            kind && value && groupOf(kind) === choice.group ? { name: String(texts[kind] ?? kindLabel(kind)), value } : [],
          );
          // Parts exist only for kinds whose group equals the choice, which is why the group is
          // taken as set here.
          return parts.length ? <Donut label={nls[choice.group!]} parts={parts} /> : <p>{nls.noData}</p>;
        }}
      </Loaded>
    </Stack>
  </PageSection>
));
