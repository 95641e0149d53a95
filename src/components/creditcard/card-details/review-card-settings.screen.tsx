/*
 * Shows an approver a requested change to a card's settings next to the card's present values. The
 * card is read first, and presentOf copies the request and replaces the billing day or
 * international usage with what the card has now. Both versions then go through rowsOf, so the
 * rows for before and after line up.
 */
import { reading } from "@/base-models/calls/reading";
import type { Identifier } from "@/base-models/values";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { filed } from "@/framework/elements/api/confirm-screen/filed";
import { yesOrNo } from "@/framework/elements/api/display/options";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import { type CreditCardRecord, type CreditCardRequest, fetchCreditCard } from "@/records/credit-cards";
import { nls as links } from "../card-links.texts";
import { nls as electronic } from "../electronic-statement.texts";
import { nls } from "./texts";

const { creditCardDetails: labels } = nls;
const { eStatement } = electronic;

/** The changes that can be made directly on a card's pages. A request contains one of them. */
interface Settings {
  /**
   * Identifies the card in the rows, and its value is used to read the current record.
   */
  creditCardId: Identifier;
  /**
   * A missing day is falsy, so presentOf then leaves the card's own day out of the comparison.
   */
  billingCycleDay?: number | string;
  /**
   * False is a real request here, so presentOf tests for undefined and not for truthiness. A
   * request with false for a card that has true shows true before and false after.
   */
  isInternationalUsageAllowed?: boolean;
  status?: "SUBSCRIBED" | "UNSUBSCRIBED";
  primaryEmailId?: string;
}

/**
 * Settings that aren't in the request stay undefined, but their rows keep their place. The status
 * is tested first because otherwise a missing one would get the text for unsubscribing.
 */
const rowsOf = ({ creditCardId, billingCycleDay, isInternationalUsageAllowed: abroad, status, primaryEmailId }: Settings) => [
  { label: links.card.cardNumber, value: creditCardId },
  { label: labels.billingCycle, value: billingCycleDay },
  { label: labels.internationalUsage, value: yesOrNo(abroad) },
  { label: eStatement.estatementHeading, value: status && (status === "SUBSCRIBED" ? eStatement.estatement : eStatement.estatementUnsub) },
  { label: labels.emailId, value: primaryEmailId },
];

/** Returns the current values for comparison: the billing day or the international usage, whichever is to change. */
const presentOf = (data: Settings, { billingCycleDay, isInternationalUsageAllowed }: CreditCardRecord): Settings => ({
  ...data,
  ...(data.billingCycleDay && { billingCycleDay }),
  ...(data.isInternationalUsageAllowed !== undefined && { isInternationalUsageAllowed }),
});

/** The approver's review of such a change. */
export default screen(
  ({ params: { data } }: ComponentParams<{ data: Settings; mode?: "approval" }>) => ({
    data,
    present: reading(async () => presentOf(data, await fetchCreditCard(data.creditCardId.value))),
  }),
  ({ data, present }) => (
    <Loaded reading={present}>
      {(before) => (
        <Review
          transactionName={labels.header}
          rows={rowsOf(data)}
          before={rowsOf(before)}
          confirmation={({ serviceID }: CreditCardRequest) => filed(serviceID)}
        />
      )}
    </Loaded>
  ),
  { reads: "present" },
);
