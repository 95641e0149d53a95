/*
 * Supplies sample elements as a nested object: the outer key names a group, the inner key one
 * example, and the value is the element to render. Nearly everything is fixed data. Only the
 * navigation bar has state: `field` binds it to a module-level observable, so choosing a tab there
 * changes which one is chosen.
 */
import { IconCoins, IconSend } from "@tabler/icons-react";
import { observable } from "mobx";
import { field } from "../fields/field";
import type { Exhibits } from "../gallery/exhibits";
import { ActionWidget } from "../links/action-widget";
import { NavBar } from "../links/nav-bar";
import { Card, CardGrid } from "./card";
import { Disclaimer } from "./disclaimer";
import { EmptyState } from "./empty-state";
import { OutcomeBanner } from "./outcome-banner";
import { PageSection } from "./page-section";
import { Picture } from "./picture";
import { Rows } from "./rows";
import { StatusBadge } from "./status-badge";
import { UtilisationBar } from "./utilisation-bar";

/**
 * Each row has a different form of value: a coded value with its display text, an amount with
 * currency, a date as a string, a code with its options, a list of lines and an empty string. The
 * order matters, because the widget example takes `slice(0, 2)` and so shows just the account
 * number and the amount.
 */
const rows = [
  { label: "Account Number", value: { value: "1", displayValue: "xxxxxxxx0412" } },
  { label: "Amount", value: { amount: 102345.06, currency: "INR" } },
  { label: "Value Date", value: "2026-12-22" },
  { label: "Frequency", value: "M", options: [{ code: "M", description: "Monthly" }] },
  { label: "Address", value: ["14 Lake View Road", "Kothrud", "Pune"] },
  { label: "Not shown", value: "" },
];
/**
 * The cast keeps `chosen` to the ids of the tabs. Without it, the type would widen to `string`,
 * which no longer matches the ids in `options`.
 */
const tabs = observable({ chosen: "transfer" as "transfer" | "payees" | "history" });

/**
 * `satisfies` checks the shape without replacing the inferred type. The empty handlers are needed
 * even though they do nothing: a card shows its `linkText`, here "View all", only if it has an
 * `onClick`. The small print passes a topic, so its text comes from the partial
 * `disclaimer/epi-transaction`.
 */
export default {
  "Page section": {
    "With rows": (
      <PageSection heading="Transfer" aside={<StatusBadge kind="waiting">Pending for Approval</StatusBadge>}>
        <Rows rows={rows} />
      </PageSection>
    ),
  },
  "Navigation bar": {
    "With icons": (
      <NavBar
        label="Payments"
        options={[
          { id: "transfer", label: "Transfer", icon: <IconSend size={18} /> },
          { id: "payees", label: "Beneficiaries" },
          { id: "history", label: "History" },
        ]}
        {...field(tabs, "chosen")}
      >
        What the chosen tab shows
      </NavBar>
    ),
  },
  Cards: {
    "Ways on": (
      <CardGrid heading="Loans">
        <Card title="New loan" description="Apply in ten minutes" icon={<IconCoins />} onClick={() => {}} />
        <Card title="Closed loans" count={3} linkText="View all" onClick={() => {}} />
      </CardGrid>
    ),
  },
  Picture: { "Of the app": <Picture path="icon.svg" alt="Home" /> },
  Widget: {
    "With controls": (
      <ActionWidget header="My accounts" captionText="As of today" expandComponent="accounts" controls={{ search() {}, more() {} }}>
        <Rows rows={rows.slice(0, 2)} />
      </ActionWidget>
    ),
  },
  Outcome: {
    Done: <OutcomeBanner title="Confirmation">Transaction Completed Successfully.</OutcomeBanner>,
    Pending: (
      <OutcomeBanner outcome="pending" title="Under Progress">
        Transfer submitted successfully.
      </OutcomeBanner>
    ),
    Failed: (
      <OutcomeBanner outcome="failed" title="Error">
        Transfer rejected.
      </OutcomeBanner>
    ),
  },
  "Small things": {
    Statuses: (
      <>
        <StatusBadge kind="good">Active</StatusBadge> <StatusBadge kind="bad">Blocked</StatusBadge> <StatusBadge>Draft</StatusBadge>
      </>
    ),
    Utilisation: (
      <UtilisationBar label="Daily limit" used={{ amount: 42000, currency: "INR" }} total={{ amount: 100000, currency: "INR" }} />
    ),
    "Small print": <Disclaimer topic="epi-transaction" />,
    "Nothing yet": <EmptyState title="No standing instruction yet" text="Regular payments are made by themselves once you set them up." />,
  },
} satisfies Exhibits;
