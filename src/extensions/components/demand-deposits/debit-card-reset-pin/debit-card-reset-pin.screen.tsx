/*
 * Sets a card's PIN in two steps on one screen: entry, then confirmation. The flag verifying picks
 * the step, and the typed PIN stays in entry between them, so that confirm can encrypt and send
 * it. Success leads on to the confirm screen.
 */
import { observable } from "mobx";
import { encrypt } from "@/base-models/plugins/encrypt";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { DebitCardHead } from "@/components/demand-deposits/debit-card-head";
import { nls as cardTexts } from "@/components/demand-deposits/debit-cards.texts";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { DebitCard } from "@/records/debit-cards";
import { nls as generic } from "@/resources/nls/generic";
import { NewPin } from "../new-pin";
import { nls } from "../new-pin.texts";

/**
 * encrypt gives back an array, of which the first element belongs to the one text passed in. Only
 * this result goes into the body, not what was typed.
 */
async function resetPin(cardNo: string, typed: string): Promise<Answer> {
  const [pin] = await encrypt(typed);
  return baseService.add({ url: "debitCards/{cardNo}/pin/reset", version: "cz/v1", body: { pin } }, { cardNo });
}

const pinReset = ({ dashboard, params: card }: ComponentParams<DebitCard>) =>
  viewModel({
    card,
    entry: observable({ pin: "", again: "" }),
    verifying: false,

    /** Clears the PIN whenever the screen is left. */
    closed() {
      Object.assign(this.entry, { pin: "", again: "" });
      this.verifying = false;
    },
    // Sends nothing yet. It swaps the form and sets the heading by hand, as both steps belong to
    // the same screen; their different keys make React mount a new form for each.
    verify() {
      this.verifying = true;
      dashboard.headerName = nls.verifyheaderName;
    },
    // The entry is kept, so the user returns to what was typed.
    back() {
      this.verifying = false;
      dashboard.headerName = nls.headerName;
    },
    async confirm() {
      const transactionResponse = await resetPin(card.cardNo.value, this.entry.pin);
      // Reached only when the reset has succeeded; a rejected call ends the method before this.
      await dashboard.loadComponent("confirm-screen", {
        transactionResponse,
        transactionName: nls.headerName,
        confirmScreenDetails: [{ label: cardTexts.debitCards.cardNumber, value: card.cardNo }],
      });
    },
  });

/** Sets a new PIN for a card, with immediate effect. */
export default screen(
  pinReset,
  (vm) =>
    vm.verifying ? (
      <FormPage key="verify" submit={generic.common.confirm} onSubmit={vm.confirm} onBack={vm.back}>
        <DebitCardHead card={vm.card} />
        <p>{nls.verify}</p>
      </FormPage>
    ) : (
      <FormPage sendsNothing key="entry" onSubmit={vm.verify}>
        <DebitCardHead card={vm.card} />
        <FormSection>
          <NewPin entry={vm.entry} />
        </FormSection>
      </FormPage>
    ),
  { heading: nls.headerName },
);
