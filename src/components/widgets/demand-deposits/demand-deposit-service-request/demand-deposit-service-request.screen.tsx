/*
 * Shows the customer's service requests on two tabs, with buttons for raising a new one and for
 * tracking them. A single reading feeds both tabs, which split it by status and draw their rows
 * with `Requests`. The tracking button passes the same requests on to the list, and appears only
 * if that list can be opened.
 */
import { Button, Tabs } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { canOpen } from "@/framework/elements/api/links/offered";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { screen } from "@/framework/screen";
import { fetchServiceRequests, type NamedServiceRequest } from "@/records/service-requests";
import { nls as list } from "@/resources/nls/service-request-list";
import { nls } from "./texts";

const { serviceRequest: labels } = nls;

/**
 * The tracking button is outside `Loaded`, so it can be pressed before `requests` has a value.
 * `partyData` then carries no requests.
 */
const serviceRequests = () => ({
  requests: reading(fetchServiceRequests),
});

/**
 * The limit for the rows of each tab. The counts in the tabs' titles ignore it: seven open
 * requests give "Open (7)" above five rows.
 */
const most = 5;

/**
 * Takes the first rows as they come and doesn't sort, so the order that `fetchServiceRequests`
 * returns decides which ones are seen.
 */
const Requests = ({ label, rows }: { label: string; rows: NamedServiceRequest[] }) => (
  <Table
    label={label}
    rows={rows.slice(0, most)}
    columns={[
      { key: "name", label: list.serviceRequest.description.description },
      { key: "serviceId", label: labels.referenceNo },
      { key: "creationDate", label: list.serviceRequest.date },
    ]}
    empty={labels.noData}
  />
);

/** The customer's service requests: the open ones, and those that were closed last. */
export default screen(
  serviceRequests,
  ({ requests }, dashboard) => (
    <PageSection heading={labels.title}>
      <Loaded reading={requests}>
        {(all) => {
          // Only "PE" counts as open. The next filter is the exact opposite, so each request is on
          // one tab, and any other status ends up among the closed ones.
          const open = all.filter(({ status }) => status === "PE");
          const closed = all.filter(({ status }) => status !== "PE");
          // With `keepMounted` off, only the table of the selected tab is in the page.
          return (
            <Tabs defaultValue="open" keepMounted={false}>
              <Tabs.List>
                <Tabs.Tab value="open">{format(labels.openRequestsCount, { count: open.length })}</Tabs.Tab>
                <Tabs.Tab value="closed">{format(labels.closedRequestsCount, { count: closed.length })}</Tabs.Tab>
              </Tabs.List>
              <Tabs.Panel value="open" pt="md">
                <Requests label={labels.title} rows={open} />
              </Tabs.Panel>
              <Tabs.Panel value="closed" pt="md">
                <Requests label={labels.title} rows={closed} />
              </Tabs.Panel>
            </Tabs>
          );
        }}
      </Loaded>
      <ScreenButton mt="md" mr="sm" title={labels.raiseNewRequestTitle} to="service-requests-base-main">
        {labels.raiseNewRequest}
      </ScreenButton>
      {canOpen("service-request-list") && (
        <Button
          mt="md"
          variant="default"
          title={labels.trackRequestTitle}
          onClick={() =>
            dashboard.loadComponent("demand-deposits/service-request-list", {
              partyData: requests.value && { serviceRequests: requests.value },
            })
          }
        >
          {labels.trackRequest}
        </Button>
      )}
    </PageSection>
  ),
  { reads: "requests" },
);
