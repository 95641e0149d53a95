/*
 * Switches the monthly email statements of one credit card on or off, in two steps. The root model
 * supplies the card, the email address and the present status, from which the screen derives the
 * direction of the change. Proceeding only swaps the text and the button. Confirming sends the
 * opposite status, closes the panel and then loads the confirmation screen.
 */
import { Button, Group } from "@mantine/core";
import { format } from "@/base-models/formatters";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { clickGuard } from "@/framework/elements/api/calls/click-guard";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { nls as cardTexts } from "../card-details/texts";
import { nls as links } from "../card-links.texts";
import type { CardStatement } from "../card-statement/view-model";
import { nls } from "../electronic-statement.texts";

const { eStatement: labels } = nls;

/**
 * The schedule is fixed in the body; only the address and the status vary. The status is the one
 * wanted, not the present one.
 */
const updateSubscriptionForStatement = (cardId: string, primaryEmailId: string, status: "SUBSCRIBED" | "UNSUBSCRIBED"): Promise<Answer> =>
  baseService.update(
    {
      url: "accounts/cards/credit/{cardId}/preferences/eStatement",
      body: { primaryEmailId, frequency: "MNT", dayOfMonth: 1, month: null, daysOfWeek: null, status },
    },
    { cardId },
  );

const eStatement = ({ dashboard, rootModel }: ComponentParams<object, CardStatement>) => {
  // The function is taken off the root model and is later run on its own, so it has to work
  // without being called on that model.
  const { eStatementSubsciptionDetails, closeEStatement } = rootModel;
  const { creditCard, primaryEmailId, status } = eStatementSubsciptionDetails!;
  // Any status other than "S" counts as not subscribed and leads to a subscription.
  const subscribed = status === "S";
  return viewModel({
    subscribed,
    confirmSubscription: false,
    /** Fills the card's number and the email address into a text. */
    about: (text: string) => format(text, { cardId: creditCard.displayValue, emailID: primaryEmailId }),
    hasAddress: !!primaryEmailId,
    // Sends nothing yet, but makes the screen show the confirming text and button.
    proceedSubscriptionForStatement() {
      this.confirmSubscription = true;
    },
    cancelEstatement: closeEStatement,
    async updateSubscriptionForStatement() {
      // The panel closes whether the update succeeds or fails. After a failure the error passes on
      // and the confirmation below is skipped.
      const transactionResponse = await updateSubscriptionForStatement(
        creditCard.value,
        primaryEmailId,
        subscribed ? "UNSUBSCRIBED" : "SUBSCRIBED",
      ).finally(closeEStatement);
      // The name follows the state before the change: a card that was subscribed gets the text for
      // unsubscribing.
      await dashboard.loadComponent("confirm-screen", {
        transactionResponse,
        transactionName: subscribed ? labels.unsubscribeEStatement : labels.eStatement,
        confirmScreenDetails: [
          { label: links.card.cardNumber, value: creditCard },
          { label: cardTexts.creditCardDetails.emailId, value: primaryEmailId },
        ],
        again: { id: creditCard },
      });
    },
  });
};

/** Subscribes to a card's monthly statements by email, or unsubscribes from them. */
export default screen(eStatement, (vm) => {
  // Without an address there is nowhere to send statements, so neither the texts nor the buttons
  // appear.
  if (!vm.hasAddress) return <p>{labels.noSubscriptionData}</p>;
  const { subscribed, confirmSubscription: confirming } = vm;
  return (
    <>
      {subscribed && !confirming && <p>{labels.subscribedText}</p>}
      <p>
        {vm.about(
          confirming
            ? subscribed
              ? labels.unsubscribeCCConfirmText
              : labels.subscribeCCConfirmText
            : subscribed
              ? labels.unsubscribeCCText
              : labels.subscribeCCText,
        )}
      </p>
      <Group justify="end">
        <Button variant="default" onClick={vm.cancelEstatement}>
          {generic.common.cancel}
        </Button>
        {confirming ? (
          <CallButton onClick={vm.updateSubscriptionForStatement} {...clickGuard}>
            {labels.confirm}
          </CallButton>
        ) : (
          <Button onClick={vm.proceedSubscriptionForStatement}>{labels.prodceedEstatement}</Button>
        )}
      </Group>
    </>
  );
});
