/*
 * Offers a switch that opens a dialog and activates the card once the customer has confirmed
 * there. The switch shows whether the dialog is open, not the state of the card, so it goes back
 * when the dialog closes. activate() sends the change, saves the entries if the answer has a
 * pending reference, and then moves on to the confirmation.
 */
import { Switch } from "@mantine/core";
import { observable } from "mobx";
import { useState } from "react";
import { reading } from "@/base-models/calls/reading";
import { useDashboard } from "@/framework/component";
import { filed } from "@/framework/elements/api/confirm-screen/filed";
import { Modal } from "@/framework/elements/api/display/modal";
import { pendingReference, saveEntries } from "@/framework/elements/api/forms/entries";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { PendingServiceRequest } from "@/framework/elements/api/forms/pending-service-request";
import { type CreditCardRecord, updateCardStatus } from "@/records/credit-cards";
import { ActivationFields, fetchActivateReasons, newActivation } from "../activate-card/activation-fields";
import { nls as activation } from "../activate-card/texts";
import { nls as links } from "../card-links.texts";
import { nls } from "./texts";

const { activateCardHeader } = nls.creditCardDetails;
const { activateCard: labels } = activation;

/** Activates an inactive card, after asking for the reason. */
export function Activation({ card: { creditCard } }: { card: CreditCardRecord }) {
  const dashboard = useDashboard();
  const [asked, setAsked] = useState(false);
  // Created once and kept, so the entries outlive a closed dialog for as long as this component is
  // mounted. With `deep: false`, the values are stored as they are and not made observable
  // themselves.
  const [entered] = useState(() => observable(newActivation(), {}, { deep: false }));
  const [reasons] = useState(() => reading(fetchActivateReasons));
  // The reasons are requested when the dialog opens, so nothing is loaded for customers who never
  // touch the switch.
  const ask = () => {
    setAsked(true);
    reasons.readOnce();
  };
  const close = () => setAsked(false);
  const activate = async () => {
    const { reason, comment } = entered;
    // The dialog closes whether the call succeeds or fails. A failure is passed on by finally(),
    // so nothing is saved and no confirmation is opened.
    const transactionResponse = await updateCardStatus({
      creditCardId: creditCard,
      statusType: "ACT",
      statusUpdateReason: { activateReason: reason || undefined },
    }).finally(close);
    const number = pendingReference(transactionResponse);
    // Stored under the reference together with the form's name and the card, before the screen
    // changes.
    if (number) saveEntries(number, "activate-card", { id: creditCard }, { reason, comment });
    // The reasons are passed as options so that the row can show a text for the code. As filed()
    // is spread before confirmScreenDetails, the rows listed here take precedence.
    await dashboard.loadComponent("confirm-screen", {
      transactionResponse,
      transactionName: activateCardHeader,
      ...filed(transactionResponse.serviceID),
      confirmScreenDetails: [
        { label: links.card.cardNumber, value: creditCard },
        { label: labels.reason, value: reason, options: reasons.value },
        { label: labels.comment, value: comment },
      ],
    });
  };
  return (
    <>
      <PendingServiceRequest types={["ACTIVATE_CARD"]} of={creditCard} label={activateCardHeader}>
        <Switch label={activateCardHeader} size="md" checked={asked} onChange={ask} />
      </PendingServiceRequest>
      {asked && (
        <Modal title={activateCardHeader} onClose={close}>
          <FormPage submit={labels.activate} onSubmit={activate} onCancel={close}>
            <ActivationFields entered={entered} reasons={reasons} />
          </FormPage>
        </Modal>
      )}
    </>
  );
}
