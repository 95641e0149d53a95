/*
 * Shows the parts of an application's page that are loaded by name. If the settings ask for views,
 * a switch selects the summary or the status history, and the panels appear only with the summary.
 * The selected view and the opened panels go through `ShownApplication`, which hands them the same
 * `Tracked` model, so they work on one shared state.
 */
import { Accordion, SegmentedControl } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { NamedComponent } from "@/framework/component";
import type { Tracked } from "../tracked";
import type { Panel } from "../tracker-settings";
import styles from "./application-dashboard-view.module.css";
import { nls } from "./texts";

const headings: Record<Panel, string> = {
  "application-fees-view": nls.fees,
  "application-documents": nls.documents,
  "application-offer": nls.offer,
  "account-summary": nls.accountSummary,
};

/**
 * The order matters: the first entry is both the initial view and the one that has the panels
 * below it. It also applies when the switch is hidden.
 */
const views = [
  { value: "application-details-view", label: nls.applications },
  { value: "application-status-history", label: nls.statusHistory },
];

const ShownApplication = ({ name, tracked }: { name: string; tracked: Tracked }) => {
  const { submissionId, applicationId } = tracked;
  // `isSection` tells a screen that it's embedded. The documents, for example, then leave out
  // their return button.
  const params = { submissionId, applicationId, isSection: true };
  return <NamedComponent key={name} name={name} family="application-tracking" params={params} rootModel={tracked} optional />;
};

/** More about an application: its details or its status history. Except below the history, there is also a section for each panel. */
export const ApplicationSections = observer(({ tracked }: { tracked: Tracked }) => {
  const [view, setView] = useState(views[0]!.value);
  return (
    <>
      {tracked.settings.views && (
        <>
          <SegmentedControl aria-label={nls.view} data={views} value={view} onChange={setView} mb="md" />
          <ShownApplication name={view} tracked={tracked} />
        </>
      )}
      {view === views[0]!.value && <Panels tracked={tracked} />}
    </>
  );
});

const Panels = observer(({ tracked }: { tracked: Tracked }) => {
  // Names of the open panels. A panel's content is mounted only while its name is in here, so a
  // closed panel reads nothing.
  const [open, setOpen] = useState<string[]>([]);
  return (
    <Accordion multiple variant="separated" order={2} classNames={styles} value={open} onChange={setOpen} mb="lg">
      {tracked.panels.map((name) => (
        <Accordion.Item key={name} value={name}>
          <Accordion.Control>{headings[name]}</Accordion.Control>
          <Accordion.Panel>{open.includes(name) && <ShownApplication name={name} tracked={tracked} />}</Accordion.Panel>
        </Accordion.Item>
      ))}
    </Accordion>
  );
});
