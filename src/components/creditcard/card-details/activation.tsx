import { Switch } from "@mantine/core";
import { observable } from "mobx";
import { useState } from "react";
import { useDashboard } from "@/framework/component";
import { filed } from "@/framework/elements/api/confirm-screen/filed";
import { Modal } from "@/framework/elements/api/display/modal";
import { leaveEntries, waitingNumber } from "@/framework/elements/api/forms/entries";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { type CreditCardRecord, updateCardStatus } from "@/records/credit-cards";
import { ActivationFields, newActivation, reasons } from "../activate-card/activation-fields";
import { nls as activation } from "../activate-card/texts";
import { nls as links } from "../card-links.texts";
import { nls } from "./texts";

const { activateCardHeader } = nls.creditCardDetails;
const { activateCard: labels } = activation;

/** Has an inactive card activated, for a reason. */
export function Activation({ card: { creditCard } }: { card: CreditCardRecord }) {
  const dashboard = useDashboard();
  const [asked, setAsked] = useState(false);
  const [entered] = useState(() => observable(newActivation(), {}, { deep: false }));
  const close = () => setAsked(false);
  const activate = async () => {
    const { reason, comment } = entered;
    const transactionResponse = await updateCardStatus({
      creditCardId: creditCard,
      statusType: "ACT",
      statusUpdateReason: { activateReason: reason },
    }).finally(close);
    const number = waitingNumber(transactionResponse);
    if (number) leaveEntries(number, "activate-card", { id: creditCard }, { reason, comment });
    await dashboard.loadComponent("confirm-screen", {
      transactionResponse,
      transactionName: activateCardHeader,
      ...filed(transactionResponse.serviceID),
      confirmScreenDetails: [
        { label: links.card.cardNumber, value: creditCard },
        { label: labels.reason, value: reason, options: reasons },
        { label: labels.comment, value: comment },
      ],
    });
  };
  return (
    <>
      <Switch label={activateCardHeader} size="md" checked={asked} onChange={() => setAsked(true)} />
      {asked && (
        <Modal title={activateCardHeader} onClose={close}>
          <FormPage submit={labels.activate} onSubmit={activate} onCancel={close}>
            <ActivationFields entered={entered} />
          </FormPage>
        </Modal>
      )}
    </>
  );
}
