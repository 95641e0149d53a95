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

/** The user's choice for one alert and, if the module has accounts, for one account. */
export interface ChosenAlert {
  alert: Alert;
  accountId: string;
  active: boolean;
  /** True if the alert was already active. Deactivating it is then a change that can be saved. */
  wasActive: boolean;
  channels: AlertChannel[];
  transactionLimit: number | null;
}

interface Props {
  chosen: ChosenAlert;
  currency: string;
  /** True for the first alert if none is active, and none was before. The user then has to choose one. */
  required: boolean;
  /** Shows which channels can reach the user. If this isn't known, all can be chosen. */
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
