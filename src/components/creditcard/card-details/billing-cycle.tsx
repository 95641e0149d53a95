import { Button } from "@mantine/core";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { format } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { useDashboard } from "@/framework/component";
import { settled } from "@/framework/elements/api/calls/settled";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { Modal } from "@/framework/elements/api/display/modal";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import type { CreditCardRecord } from "@/records/credit-cards";
import { nls as generic } from "@/resources/nls/generic";
import { fetchBillCycles, updateBillCycle } from "./model";
import { nls } from "./texts";

const { creditCardDetails: labels } = nls;

interface Props {
  card: CreditCardRecord;
  /** The day that was chosen in a request that was sent back. */
  chosen?: string;
}

const OtherDay = observer(({ card, chosen = "", onClose }: Props & { onClose: () => void }) => {
  const dashboard = useDashboard();
  const days = useReading(fetchBillCycles);
  const [entered] = useState(() => observable({ billingCycleDay: chosen }));
  const change = async () => {
    const answer = await updateBillCycle(card.creditCard.value, entered.billingCycleDay).finally(onClose);
    const announce = () => showMessages(null, [format(labels.billingCycleRequested, { refNo: answer.serviceID })], "CONFIRMATION");
    settled(dashboard, answer, labels.changeBillingCycle, announce, { id: card.creditCard, ...entered });
  };
  return (
    <Modal title={labels.changeBillingCycle} size="sm" onClose={onClose}>
      <FormPage submit={generic.common.confirm} onSubmit={change} onCancel={onClose}>
        <SelectField
          label={labels.billingCycle}
          required
          options={days.value?.filter(({ code }) => code !== String(card.billingCycleDay))}
          source={days}
          {...field(entered, "billingCycleDay")}
        />
      </FormPage>
    </Modal>
  );
});

/** The way to another day that closes the card's statements. */
export function BillingCycle({ card, chosen }: Props) {
  const [changing, setChanging] = useState(!!chosen);
  return (
    <div>
      <Button variant="default" onClick={() => setChanging(true)}>
        {labels.changeBillingCycle}
      </Button>
      {changing && <OtherDay card={card} chosen={chosen} onClose={() => setChanging(false)} />}
    </div>
  );
}
