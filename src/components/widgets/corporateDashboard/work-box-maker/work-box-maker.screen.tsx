/*
 * Counts requests by kind and status over a period, and leads from each count to the list behind
 * it. The model reads the counts together with what awaits the user's approval and whether the
 * user has ever decided on a request. The view turns the counts into works, keeps those of one
 * group and draws a card for each; a clicked card calls loadComponentData on the model. A large
 * device then shows the list below the cards, others open it as a separate screen. While the
 * screen is open, a change of sentHere makes the model read again.
 */
import { Group } from "@mantine/core";
import { observable, reaction } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { unlessLate } from "@/base-models/calls/unless-late";
import { getDate } from "@/base-models/dates";
import { device } from "@/base-models/device";
import { format } from "@/base-models/formatters";
import { GroupChoice } from "@/components/approvals/kind-choice";
import { countText, filledGroup, groupOf, type KindGroup, kindLabel, listOf } from "@/components/approvals/kinds";
import { PeriodFilter, recentDays } from "@/components/approvals/period-filter";
import { sentHere } from "@/components/approvals/sent-here";
import { Component, NamedComponent, useDashboard } from "@/framework/component";
import type { DashboardContext } from "@/framework/dashboard-context";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { CardGrid } from "@/framework/elements/api/display/card";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { type ApprovalCount, type ApprovalPeriod, type ApprovalView, decidedOf, fetchCounts } from "@/records/approvals";
import { nls as pending } from "@/resources/nls/corporate-pending-approvals";
import { nls } from "@/resources/nls/maker-work-box";

/**
 * Turns the bank's counts for one kind into the parameters of a card. Absent counts become 0, and
 * the entry for requests sent back is left out when it is 0: approved 2 and initiated 1 give the
 * entries 2, 1 and 0.
 */
const workOf = ({ transactionType = "", approved = 0, initiated = 0, modificationRequested = 0, rejected = 0 }: ApprovalCount) => ({
  kind: transactionType,
  header: kindLabel(transactionType),
  workCount: [
    { status: nls.approved, count: approved },
    { status: nls.initiated, count: initiated },
    ...(modificationRequested ? [{ status: nls.sentBack, count: modificationRequested }] : []),
    { status: nls.rejected, count: rejected },
  ],
});
type Work = ReturnType<typeof workOf>;

/**
 * Makers are excluded whatever their roles. For others, a missing profile or an empty list of
 * roles counts as permission; a list with roles has to include ALL_TRANSACTIONS.
 */
const mayApprove = ({ currentRole, userData: { userProfile } }: DashboardContext) =>
  currentRole !== "maker" && (!userProfile?.roles.length || userProfile.roles.includes("ALL_TRANSACTIONS"));

/**
 * The same sum that the card shows, needed here for the heading of the list and the key of the
 * card.
 */
const totalOf = ({ workCount }: Work) => workCount.reduce((sum, { count }) => sum + count, 0);

const sample = "work-box-maker/work-box-maker";

/** Returns how many requests await the user's approval. Any user may have some: the type of dashboard doesn't show who can approve. */
const countWaiting = async () => {
  // If the answer is late, the empty list takes its place and the result is 0, so this extra
  // number doesn't hold up the cards.
  const counts = await unlessLate(() => fetchCounts("approval", { sample, showMessage: false }), []);
  return counts.reduce((sum, { pendingApproval = 0 }) => sum + pendingApproval, 0);
};

/** True if the user has ever decided on a request. The bank expects a period, so this one begins before any request. */
const hasDecided = async () => {
  const period = { fromDate: "2000-01-01", toDate: getDate("ISO_DATE") };
  const counts = await unlessLate(() => fetchCounts("approved", { period, sample: "my-approved-list", showMessage: false }), []);
  // One decision on a request of any kind is enough.
  return decidedOf(counts).some(({ count }) => count > 0);
};

const makerWorkBox = ({ dashboard }: ComponentParams) => {
  // Does nothing until opened has started a reaction, so it can be called at any time.
  let ignore = () => {};
  return viewModel({
    period: observable(recentDays()),
    group: null as KindGroup | null,
    chosen: null as Work | null,
    found: reading(async (view: ApprovalView, period: ApprovalPeriod) => {
      // The calls run side by side, and the result waits for the slowest. If one rejects, the
      // whole reading fails, and the view then shows OwnApprovals with nothing waiting and nothing
      // decided.
      const [counts, waiting, decided] = await Promise.all([fetchCounts(view, { period, sample }), countWaiting(), hasDecided()]);
      return { counts, waiting, decided };
    }),
    /** Viewers see the requests of all users, others only their own. */
    get view(): ApprovalView {
      return dashboard.currentRole === "viewer" ? "all" : "created";
    },
    // Runs when the screen opens and on each search in the period filter, so it has to cope with
    // being called repeatedly.
    opened() {
      // Passes a plain copy of the period, so that later changes to the observable one don't reach
      // into this call.
      this.found.read(this.view, { ...this.period });
      // Ends the reaction of the previous call; otherwise three searches would leave several
      // reactions behind, each reading again after a single change.
      ignore();
      // The effect doesn't run at the start, only when the value from sentHere changes, so opening
      // the screen doesn't read twice.
      ignore = reaction(
        () => sentHere.get(),
        () => this.found.retry(),
      );
    },
    // Without this, the reaction would go on reading for a screen that is no longer there.
    closed() {
      ignore();
    },
    // The cards call this through their rootModel. The work is stored on any device, but a large
    // one needs no more than that, as the view shows the list for chosen below the cards.
    // Elsewhere the list is loaded as a screen, with the total for its header.
    loadComponentData(work: Work) {
      this.chosen = work;
      if (!device.large) dashboard.loadNamed(listOf(work.kind), { ...this.listParams, kind: work.kind, countForHeader: totalOf(work) });
    },
    // Used for both ways of showing the list, so that they ask for the same view and period.
    get listParams() {
      return { view: this.view, ...this.period };
    },
  });
};

/**
 * Links to the requests that await the user's approval, and to those that the user has decided on. Makers who also approve, and approvers
 * on the phone, have no other links to them.
 */
function OwnApprovals({ waiting, decided }: { waiting: number; decided: boolean }) {
  const dashboard = useDashboard();
  // On a dashboard, a button appears only if there is something behind it. On the separate page,
  // users who may approve get both buttons even with nothing waiting or decided.
  const always = !dashboard.isDashboard && mayApprove(dashboard);
  // Returning early also avoids an empty group that would still take up its margin.
  if (!waiting && !decided && !always) return null;
  return (
    <Group mb="md">
      {(waiting > 0 || always) && (
        <ScreenButton variant="default" to="latest-pending-approvals">
          {waiting ? format(pending.pendingApprovalsDetails.labels.header, { count: String(waiting) }) : pending.navBarDescription}
        </ScreenButton>
      )}
      {(decided || always) && (
        <ScreenButton variant="default" to="my-approved-list">
          {nls.approvedHeader}
        </ScreenButton>
      )}
    </Group>
  );
}

/** The number of requests of each kind, by status. Each kind opens the list of its requests. */
export default screen(
  makerWorkBox,
  (vm, dashboard) => (
    <PageSection
      heading={dashboard.isDashboard ? nls.activityHeader : undefined}
      aside={<PeriodFilter period={vm.period} onSearch={vm.opened} />}
    >
      {vm.found.failed && <OwnApprovals waiting={0} decided={false} />}
      <Loaded reading={vm.found}>
        {({ counts, waiting, decided }) => {
          const all = counts.map(workOf);
          // Until the user picks a group, it is derived from the kinds that have counts; a picked
          // group is kept when another period is read.
          const group = vm.group ?? filledGroup(all.map(({ kind }) => kind));
          const works = all.filter(({ kind }) => groupOf(kind) === group);
          // Compares kinds, not objects, because each render makes new works while chosen is still
          // the one that was clicked. If the kind isn't in the current group or the new counts,
          // the list below the cards disappears.
          const openWork = device.large && works.find(({ kind }) => kind === vm.chosen?.kind);
          // The keys hold more than the kind. A card whose total goes from 3 to 4 is mounted anew
          // with the new parameters, and so is the open list when its period changes.
          return (
            <>
              <OwnApprovals waiting={waiting} decided={decided} />
              <GroupChoice
                value={group}
                onChange={(group) => {
                  vm.group = group;
                }}
              />
              {works.length ? (
                <CardGrid>
                  {works.map((work) => (
                    <Component key={`${work.kind} ${totalOf(work)}`} name="work-box-corporate" params={work} rootModel={vm} />
                  ))}
                </CardGrid>
              ) : (
                <p>{nls.noData}</p>
              )}
              {openWork && (
                <PageSection heading={countText(openWork.kind, totalOf(openWork))}>
                  <NamedComponent
                    key={`${openWork.kind} ${vm.period.fromDate} ${vm.period.toDate}`}
                    name={listOf(openWork.kind)}
                    params={{ ...vm.listParams, kind: openWork.kind }}
                  />
                </PageSection>
              )}
            </>
          );
        }}
      </Loaded>
    </PageSection>
  ),
  { heading: () => nls.activityHeader },
);
