/*
 * Moves a card to another billing day, in a dialog behind a button. BillingCycle keeps track of
 * whether the dialog is open and of the number of the last request, while OtherDay sends the
 * change. The result takes one of two ways back: a service request number goes to BillingCycle
 * through onAsked, and a change without a number makes the card be read again through refresh.
 */
import { Button } from "@mantine/core";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { format } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { useDashboard } from "@/framework/component";
import { finishChange } from "@/framework/elements/api/calls/finish-change";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { Modal } from "@/framework/elements/api/display/modal";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { PendingServiceRequest } from "@/framework/elements/api/forms/pending-service-request";
import type { CreditCardRecord } from "@/records/credit-cards";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { nls as generic } from "@/resources/nls/generic";
import { fetchBillCycles, updateBillCycle } from "./model";
import { nls } from "./texts";

const { creditCardDetails: labels } = nls;

interface Props {
  card: CreditCardRecord;
  /** The billing day from a request that was sent back. */
  chosen?: string;
  /** Reads the card again. */
  refresh: () => unknown;
}

interface Dialog extends Props {
  /** Receives the number of the service request, if the bank's staff have to process the change. */
  onAsked: (serviceID: string) => void;
  onClose: () => void;
}

const OtherDay = observer(({ card, chosen = "", refresh, onAsked, onClose }: Dialog) => {
  const dashboard = useDashboard();
  const days = useReading(fetchBillCycles);
  // Starts with the day from the request that was sent back, or with "" so that the customer has
  // to choose one.
  const [entered] = useState(() => observable({ billingCycleDay: chosen }));
  const change = async () => {
    // Closes the dialog on success and on failure alike. After a failure the rest is skipped, so
    // no success is announced.
    const answer = await updateBillCycle(card.creditCard.value, entered.billingCycleDay).finally(onClose);
    const { serviceID } = answer;
    // Given to finishChange() as a callback instead of being called here. It uses only values and
    // functions that still work after the dialog has been removed, which has already happened by
    // then.
    const announce = () => {
      const done = serviceID
        ? format(labels.billingCycleRequested, { refNo: serviceID })
        : format(confirmTexts.confirm.defaultSuccessMessage, { txnName: labels.changeBillingCycle });
      showMessages(null, [done], "CONFIRMATION");
      if (serviceID) onAsked(serviceID);
      else refresh(); // without a number, the change was made at once
    };
    // The last argument keeps what was asked for, for example { id, billingCycleDay: "15" }.
    finishChange(dashboard, answer, labels.changeBillingCycle, announce, { id: card.creditCard, ...entered });
  };
  // The present day isn't offered, as choosing it would change nothing. String() makes it
  // comparable with the codes: for a card with day 15, the option "15" is left out.
  return (
    <Modal title={labels.changeBillingCycle} size="sm" onClose={onClose}>
      <FormPage submit={generic.common.confirm} onSubmit={change} onCancel={onClose}>
        <SelectField
          label={labels.billingCycle}
          required
          options={optionsFrom(days, (all) => all.filter(({ code }) => code !== String(card.billingCycleDay)))}
          {...field(entered, "billingCycleDay")}
        />
      </FormPage>
    </Modal>
  );
});

/** Lets the customer change the day on which the card's statements are closed. */
export function BillingCycle(props: Props) {
  // Opens the dialog at once if a day was handed in. Only the first render counts, so the customer
  // can close the dialog although `chosen` is still set.
  const [changing, setChanging] = useState(!!props.chosen);
  // Empty until a request is filed. It serves as the key of PendingServiceRequest, so a new number
  // makes React discard that component and mount a fresh one, which starts without its former
  // state.
  const [asked, setAsked] = useState("");
  return (
    <div>
      <PendingServiceRequest key={asked} types={["UPDATE_BILL_CYCLE"]} of={props.card.creditCard} label={labels.changeBillingCycle}>
        <Button variant="default" onClick={() => setChanging(true)}>
          {labels.changeBillingCycle}
        </Button>
      </PendingServiceRequest>
      {changing && <OtherDay {...props} onAsked={setAsked} onClose={() => setChanging(false)} />}
    </div>
  );
}
