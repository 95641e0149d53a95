import { IconArrowsRightLeft, IconCash, IconFileDollar, IconQrcode, IconReceipt, IconUsers } from "@tabler/icons-react";
import { reading } from "@/base-models/calls/reading";
import { unlessLate } from "@/base-models/calls/unless-late";
import { configuration } from "@/base-models/constants/constants";
import { format } from "@/base-models/formatters";
import { fetchOnlyList } from "@/base-models/service-base";
import { nls as friends } from "@/components/upi/requested-funds-summary/texts";
import { CardGrid } from "@/framework/elements/api/display/card";
import { ScreenCard } from "@/framework/elements/api/links/screen-button";
import { type ComponentParams, screen } from "@/framework/screen";
import { fetchPayeeGroups } from "@/records/payees";
import { fetchInstructions } from "../payments";
import { nls as scan } from "../scan-to-pay/texts";
import { nls } from "./texts";

const { payments: labels } = nls;

/** Things that the user can do: the screen for each, its title and its icon. */
const actions = [
  ["manage-bill-payments", labels.billpayment.title, IconReceipt],
  ["payments-money-transfer", labels.moneytransfer.title, IconArrowsRightLeft],
  ["issue-demand-draft", labels.demanddraft.title, IconFileDollar],
  ["debtor-money-request", labels.requestmoney.title, IconCash],
  ["scan-to-pay", scan.header, IconQrcode],
  ["requested-funds-summary", friends.componentHeader, IconUsers],
] as const;

/** Screens that are only offered to private customers. */
const isPrivate = new Set<string>(["scan-to-pay", "requested-funds-summary"]);

/**
 * Records that the user can manage: the screen that lists them, its title, and a function that counts them. A count that can't be read is
 * left out.
 */
const kept = [
  ["manage-bill-payments", labels.managebiller.title, () => countOf("registeredBillers")],
  ["manage-payees-billers", labels.managepayees.title, async () => (await fetchPayeeGroups()).length],
  ["debtor-group-list", labels.managedebtor.title, () => countOf("payments/debtors")],
  ["scheduled-payments", labels.scheduledPayments.title, undefined],
  [
    "standing-instructions-list",
    labels.standinginstruction.title,
    async () => (await fetchInstructions({ status: "ACT", type: "REC" })).length,
  ],
] as const;

/** Returns the number of entries in the list at this address. */
const countOf = async <Url extends string>(url: Url): Promise<number> => (await fetchOnlyList<unknown>({ url, showMessage: false })).length;

/** An overview of everything that users can do with payments. */
export default screen(
  (_: ComponentParams) => ({
    counts: reading(async () => {
      const counts = await Promise.all(kept.map(([, , count]) => count && unlessLate(count)));
      return new Map(kept.map(([, title], at) => [title, counts[at]]));
    }),
  }),
  ({ counts }) => (
    <>
      <CardGrid heading={labels.header}>
        {actions.map(
          ([name, title, Icon]) =>
            (!isPrivate.has(name) || configuration.userSegment === "RETAIL") && (
              <ScreenCard key={title} title={title} icon={<Icon aria-hidden />} to={name} />
            ),
        )}
      </CardGrid>
      <CardGrid heading={labels.manage}>
        {kept.map(([name, title]) => {
          const count = counts.value?.get(title);
          return (
            <ScreenCard
              key={title}
              title={title}
              linkText={count === undefined ? undefined : format(labels.viewAll, { count })}
              to={name}
            />
          );
        })}
      </CardGrid>
    </>
  ),
  { reads: "counts" },
);
