/*
 * Lists the banking events of one channel, with a tab each for SMS and missed calls. Opening the
 * screen and changing the tab both run `search`, which reads the events of the current channel.
 * Opening a row and adding an event both lead to `sms-banking-event`, with either the existing
 * event or a blank one. The channel also decides which columns the table has.
 */
import { Button } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { yesOrNo } from "@/framework/elements/api/display/options";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { BankingEvent } from "@/records/sms-banking";
import { locales } from "./locales";
import { fetchEvents, newBankingEvent } from "./model";
import { nls } from "./texts";

const { labels } = nls.events;

const smsBankingSearch = ({ dashboard }: ComponentParams) =>
  viewModel({
    channel: "SMS" as BankingEvent["channel"],
    events: reading(fetchEvents),

    opened() {
      this.search();
    },
    // Uses the current `channel`, so after a change of tab it has to run once the new value is
    // set.
    search() {
      return this.events.read(this.channel);
    },
    open(event: BankingEvent) {
      return dashboard.loadComponent("sms-banking-event", { event });
    },
    // The event gets its channel from the open tab, and having no id marks it as new.
    create() {
      return this.open(newBankingEvent(this.channel));
    },
  });

/**
 * `vm.open`, `vm.create` and `vm.search` are passed on without being called here, yet they use
 * `this`. They depend on `viewModel` binding its methods.
 */
export default screen(
  smsBankingSearch,
  (vm) => (
    <NavBar
      label={nls.events.navBarDescription}
      options={[
        { id: "SMS", label: labels.smsTabHeading },
        { id: "MISSED_CALL", label: labels.missedCallHeading },
      ]}
      {...field(vm, "channel", vm.search)}
    >
      <Table<BankingEvent>
        label={labels.events}
        rows={vm.events}
        onOpen={vm.open}
        columns={[
          { key: "description", label: labels.eventDescription },
          vm.channel === "SMS" && { key: "input", label: labels.input },
          vm.channel === "SMS" && {
            key: "pinRequired",
            label: labels.pinRequired,
            value: ({ pinRequired }) => yesOrNo(pinRequired),
          },
          vm.channel === "MISSED_CALL" && { key: "contactNumber", label: labels.contactNumber },
          { key: "locale", label: labels.locale, options: locales },
        ]}
      />
      <Button mt="md" onClick={vm.create}>
        {labels.addNew}
      </Button>
    </NavBar>
  ),
  { heading: labels.smsHeading },
);
