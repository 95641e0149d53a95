import { observer } from "mobx-react-lite";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { CheckboxGroup } from "@/framework/elements/api/fields/checkbox-group";
import { field } from "@/framework/elements/api/fields/field";
import { SwitchField } from "@/framework/elements/api/fields/switch-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { AlertChannel } from "@/records/alerts";
import type { Contacts } from "@/records/parties";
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
  /** Chosen before: whoever gives it up has something to save, too. */
  wasActive: boolean;
  channels: AlertChannel[];
  transactionLimit: number | null;
}

interface Props {
  chosen: ChosenAlert;
  currency: string;
  /** No other one is chosen. */
  required: boolean;
  /** Which ways reach the user. For whom nobody knows them, all are open. */
  contacts?: Contacts;
}

export const AlertChoice = observer(({ chosen, currency, required, contacts }: Props) => {
  const missing = {
    EMAIL: contacts && !contacts.email && subscription.emailNotAvailable,
    SMS: contacts && !contacts.mobile && subscription.smsNotAvailable,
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
          <CheckboxGroup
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
