/*
 * Shows the activity of the user's wallet in three tabs. The view model holds the selected tab and
 * a reading for each, and `reads` lists these readings by their keys in the view model. The tab's
 * name selects both its label and its content. Claiming money is the one action here that changes
 * data, and it refreshes the readings it affects.
 */
import { reading } from "@/base-models/calls/reading";
import { Transactions } from "@/framework/elements/api/accounts/transactions";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { clickGuard } from "@/framework/elements/api/calls/click-guard";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { claimMoney, fetchClaims, fetchRequests, fetchTransactions } from "../wallet";
import { nls } from "./texts";

const tabs = ["statement", "requestFunds", "unclaimedFunds"] as const;

interface Params {
  /** The tab that is shown first. By default, it's the statement. */
  identifier?: (typeof tabs)[number];
}

/**
 * `fetchTransactions` is wrapped so that it's called without arguments, whatever the reading
 * passes on.
 */
const walletActivity = ({ params: { identifier = "statement" } }: ComponentParams<Params>) =>
  viewModel({
    tab: identifier,
    statement: reading(() => fetchTransactions()),
    requests: reading(fetchRequests),
    claims: reading(fetchClaims),
    // The claim must be finished before the two readings start, or they could still show the old
    // state. If it fails, neither is read again. Requests to others don't change by it and are
    // left alone.
    async claim() {
      await claimMoney();
      await Promise.all([this.statement.read(), this.claims.read()]);
    },
  });

type Activity = ReturnType<typeof walletActivity>;

const Statement = ({ vm }: { vm: Activity }) => (
  <PageSection heading={nls.statement}>
    <Loaded reading={vm.statement}>
      {(transactions) => <Transactions label={nls.statement} transactions={transactions} empty={nls.noEntries} />}
    </Loaded>
  </PageSection>
);

/**
 * Closing columns of three tables. `as const` keeps the keys as literal types, so they can be
 * checked against the rows.
 */
const money = [
  { key: "amount", label: nls.amount },
  { key: "date", label: nls.date },
  { key: "comments", label: nls.comments },
] as const;

/**
 * The table takes the reading itself as its rows, so no Loaded is needed around it.
 */
const Requests = ({ vm }: { vm: Activity }) => (
  <PageSection heading={nls.requestFunds}>
    <Table
      label={nls.requestFunds}
      rows={vm.requests}
      empty={nls.noRequests}
      columns={[{ key: "requestedFrom", label: nls.requestedFrom }, ...money]}
    />
  </PageSection>
);

/**
 * Either list may be missing from the answer and then counts as empty. The button claims without
 * naming a payment, so it stands beside the heading instead of in a row, and only if something was
 * received.
 */
const Unclaimed = ({ vm }: { vm: Activity }) => (
  <Loaded reading={vm.claims}>
    {({ received = [], sent = [] }) => (
      <>
        <PageSection
          heading={nls.waiting}
          aside={
            received.length > 0 && (
              <CallButton onClick={vm.claim} {...clickGuard}>
                {nls.claim}
              </CallButton>
            )
          }
        >
          <Table label={nls.waiting} rows={received} empty={nls.noneWaiting} columns={[{ key: "sentBy", label: nls.sentBy }, ...money]} />
        </PageSection>
        <PageSection heading={nls.sent}>
          <Table label={nls.sent} rows={sent} empty={nls.noneSent} columns={[{ key: "contact", label: nls.sentTo }, ...money]} />
        </PageSection>
      </>
    )}
  </Loaded>
);

/**
 * Needs an entry for each name in `tabs`.
 */
const contents = { statement: Statement, requestFunds: Requests, unclaimedFunds: Unclaimed };

/** The wallet's transactions, the user's requests to others for money, and money that hasn't been claimed yet. */
export default screen(
  walletActivity,
  (vm) => {
    const Content = contents[vm.tab];
    return (
      <NavBar label={nls.header} options={tabs.map((id) => ({ id, label: nls[id] }))} {...field(vm, "tab")}>
        <Content vm={vm} />
      </NavBar>
    );
  },
  { heading: nls.header, reads: ["statement", "requests", "claims"] },
);
