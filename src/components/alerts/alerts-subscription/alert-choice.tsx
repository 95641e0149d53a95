import { observer } from "mobx-react-lite";
import { useDashboard } from "@/framework/component";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { ChecksField } from "@/framework/elements/api/fields/checks-field";
import { field } from "@/framework/elements/api/fields/field";
import { SwitchField } from "@/framework/elements/api/fields/switch-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { AlertChannel } from "@/records/alerts";
import { nls as forCustomers } from "../manage-alerts-subscription/texts";
import type { Alert } from "../subscriptions";
import { channels } from "./channels";
import { nls } from "./texts";

const { subscription } = nls;
const { alertslist } = subscription;

/** One alert as it is being chosen, for one account where the module has accounts. */
export interface ChosenAlert {
  alert: Alert;
  accountId: string;
  active: boolean;
  /** Chosen before: who gives it up has something to save, too. */
  wasActive: boolean;
  channels: AlertChannel[];
  transactionLimit: number | null;
}

interface Props {
  chosen: ChosenAlert;
  currency: string;
  /** No other one is chosen. */
  required: boolean;
  /** The staff can't know which ways reach the customer's user. */
  forOther: boolean;
}

export const AlertChoice = observer(({ chosen, currency, required, forOther }: Props) => {
  const { userData } = useDashboard();
  const { emailId, phoneNumber } = userData.userProfile ?? {};
  const missing = {
    EMAIL: !forOther && !emailId?.value && subscription.emailNotAvailable,
    SMS: !forOther && !phoneNumber?.value && subscription.smsNotAvailable,
  };
  return (
    <FormSection heading={chosen.alert.description}>
      <SwitchField
        label={alertslist.subscription}
        required={required && forCustomers.subscription.noSelectionMade}
        {...field(chosen, "active")}
      />
      {chosen.active && (
        <>
          <ChecksField
            label={alertslist.deliveryChannels}
            required
            help={[missing.EMAIL, missing.SMS].filter(Boolean).join(" ")}
            options={channels.map((channel) => ({ ...channel, disabled: !!missing[channel.value as keyof typeof missing] }))}
            {...field(chosen, "channels")}
          />
          {chosen.alert.takesLimit && (
            <AmountInput label={alertslist.transactionLimit} currency={currency} {...field(chosen, "transactionLimit")} />
          )}
        </>
      )}
    </FormSection>
  );
});
