import { Review } from "@/framework/elements/api/forms/review";
import { reviewScreen } from "@/framework/elements/api/forms/review-screen";
import type { Consent } from "@/records/consents";
import { nls as generic } from "@/resources/nls/generic";
import type { AccountOptions } from "./model";
import { nls } from "./texts";
import { states } from "./third-party-consents.screen";
import type { ThirdPartyConsents } from "./view-model";

const { labels, messages } = nls;

interface Data {
  consent: Consent;
  accounts: AccountOptions[];
}

export default reviewScreen<Data, ThirdPartyConsents>(({ consent, accounts }, flow) => (
  <Review
    transactionName={labels.updateThirdPartyConsent}
    banner={labels.confirmMessage}
    rows={[
      { label: labels.applicationAccess, value: consent.description },
      { label: labels.statusLabel, value: states.find(({ value }) => value === consent.granted)?.label },
      ...(consent.granted
        ? [
            { label: labels.mapAllTransactions, value: consent.allTransactions ? generic.common.yes : generic.common.no },
            ...accounts.map(({ kind, options }) => ({
              label: labels[kind],
              value: options.filter(({ value }) => consent.accounts.includes(value)).map(({ label }) => label),
            })),
          ]
        : []),
    ]}
    confirmation={{ successMessage: messages.successMessage }}
    onConfirm={flow?.confirm}
  />
));
