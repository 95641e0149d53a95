/*
 * Shows what became of a batch of orders of one kind, and offers ways to go on. The outcomes
 * arrive as parameters, and each is judged by its status alone: accepted, refused or unknown.
 * `endOf` condenses them into one result, which is worked out once and then used for both the
 * banner and the notice. Refused orders can be handed back to the screen they came from, while
 * unknown ones can't.
 */
import { Button, Group } from "@mantine/core";
import { format, withLabel } from "@/base-models/formatters";
import { OutcomeBanner } from "@/framework/elements/api/display/outcome-banner";
import { Table } from "@/framework/elements/api/display/table";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import type { OrderEntry } from "../orders/cart";
import type { OrderKind, OrderOutcome } from "../orders/model";
import { nls } from "./texts";

const { confirm } = confirmTexts;

/**
 * Leads from each kind of order to the screen where it is placed, both for trying refused orders
 * again and for the links at the foot. The links appear in the order of these keys.
 */
const trains = { purchase: "purchase-mutual-fund-train", switch: "switch-funds-global", redeem: "redeem-funds-global" } as const;

/** True if the bank hasn't said whether it accepted the order. Placing it again could then buy twice. */
const isUnknown = ({ status }: OrderOutcome) => status >= 500;
/**
 * Stops short of 500, since those orders may have been accepted after all. What is below 400
 * counts as a success.
 */
const isRefused = ({ status }: OrderOutcome) => status >= 400 && status < 500;

/**
 * The three cases don't overlap: a status of 201 gives success, 422 failed and 503 unknown.
 */
function wordOf(outcome: OrderOutcome): string {
  if (isUnknown(outcome)) return confirm.status.UNKNOWN;
  return isRefused(outcome) ? nls.statuses.failed : nls.statuses.success;
}

/** Returns the names of an order's schemes. For a switch, the scheme that is bought comes first. */
const namesOf = ({ names: [name, into] }: OrderEntry): string[] =>
  into ? [withLabel(nls.switchIn, into), withLabel(nls.switchOut, name)] : [name!];

/**
 * What the caller must pass on opening the screen. The kind applies to all the outcomes, as a
 * batch isn't mixed.
 */
interface Params {
  kind: OrderKind;
  outcomes: readonly OrderOutcome[];
}

/** Returns the outcome of all orders together. */
function endOf({ kind, outcomes }: Params) {
  // One unknown order outweighs any refusals: statuses of 201, 422 and 503 together end as
  // "pending". Were refusals tested first, the message would ask the user to resubmit without a
  // word about the order in doubt. An empty list ends as "done".
  if (outcomes.some(isUnknown)) return { outcome: "pending", text: format(confirm.unknownMessage, { txnName: nls[kind].header }) } as const;
  if (outcomes.some(isRefused)) return { outcome: "failed", text: nls[kind].failed } as const;
  return { outcome: "done", text: nls[kind].done } as const;
}

/** The outcome of each order that was placed. */
export default screen(
  ({ params, dashboard }: ComponentParams<Params>) => {
    const end = endOf(params);
    return {
      ...params,
      end,
      /** The message for a user who has opened another page in the meantime. */
      notice: { text: withLabel(nls[params.kind].header, end.text), severity: end.outcome === "done" ? "DONE" : "ERROR" },
      opened() {
        dashboard.isConfirmScreenVisited = true;
      },
    };
  },
  ({ kind, outcomes, end }, dashboard) => {
    const texts = nls[kind];
    // Leaves out the orders with an unknown outcome, so that the button can't place them twice. If
    // the list is empty, both the button and the column of failure reasons are absent.
    const refused = outcomes.filter(isRefused).map(({ entry }) => entry);
    return (
      <>
        <OutcomeBanner outcome={end.outcome} title={texts.header}>
          {end.text}
        </OutcomeBanner>
        <Table
          label={texts.header}
          rows={outcomes}
          columns={[
            { key: "scheme", label: nls.schemeName, value: ({ entry }) => namesOf(entry), rowHeader: true },
            { key: "amount", label: nls.amount, value: ({ entry }) => entry.amount },
            { key: "referenceNumber", label: nls.referenceNumber, value: ({ referenceNumber }) => referenceNumber },
            { key: "status", label: nls.status, value: wordOf },
            refused.length > 0 && { key: "failureReason", label: nls.failureReason, value: ({ failureReason }) => failureReason },
          ]}
        />
        {refused.length > 0 && (
          <Button mt="lg" size="md" onClick={() => dashboard.loadNamed(trains[kind], { refused })}>
            {nls.resubmit}
          </Button>
        )}
        <p>{nls.further}</p>
        <Group>
          {(Object.keys(trains) as OrderKind[]).map((other) => (
            <ScreenButton key={other} variant="default" title={format(nls.linkTitle, { action: texts.links[other] })} to={trains[other]}>
              {texts.links[other]}
            </ScreenButton>
          ))}
          <Button variant="subtle" title={nls.overviewTitle} onClick={() => dashboard.switchModule("mutual-funds")}>
            {nls.backToOverview}
          </Button>
        </Group>
      </>
    );
  },
  { heading: ({ kind }) => nls[kind].header },
);
