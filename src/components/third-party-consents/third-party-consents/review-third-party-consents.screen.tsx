/*
 * Shows a changed consent next to its earlier state and sends it when the user confirms. The rows
 * of both versions are built by rowsOf from the same accounts, so that they can be compared.
 */
import { yesOrNo } from "@/framework/elements/api/display/options";
import { Review } from "@/framework/elements/api/forms/review";
import { reviewScreen } from "@/framework/elements/api/forms/review-screen";
import type { Consent } from "@/records/consents";
import type { AccountOptions } from "./model";
import { nls } from "./texts";
import { states } from "./third-party-consents.screen";

const { labels, messages } = nls;

interface Data {
  consent: Consent;
  before: Consent;
  /**
   * The accounts on offer, needed to turn the ids in a consent into labels.
   */
  accounts: AccountOptions[];
}

/**
 * A consent that isn't granted has just two rows. With accounts of all three types, granting it
 * takes the list from two rows to six.
 */
const rowsOf = ({ description, granted, allTransactions, accounts: chosen }: Consent, accounts: readonly AccountOptions[]) => [
  { label: labels.applicationAccess, value: description },
  { label: labels.statusLabel, value: states.find(({ value }) => value === granted)?.label },
  ...(granted
    ? [
        { label: labels.mapAllTransactions, value: yesOrNo(allTransactions) },
        ...accounts.map(({ kind, options }) => ({
          label: labels[kind],
          value: options.filter(({ value }) => chosen.includes(value)).map(({ label }) => label),
        })),
      ]
    : []),
];

/**
 * The title speaks of a new consent only if it is granted now and wasn't before.
 */
export default reviewScreen<Data>(({ consent, before, accounts }, send) => (
  <Review
    transactionName={consent.granted && !before.granted ? labels.createThirdPartyConsent : labels.updateThirdPartyConsent}
    banner={labels.confirmMessage}
    rows={rowsOf(consent, accounts)}
    before={rowsOf(before, accounts)}
    confirmation={{ successMessage: messages.successMessage }}
    onConfirm={send}
  />
));
