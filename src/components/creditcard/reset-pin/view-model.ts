import { observable } from "mobx";
import type { Identifier } from "@/base-models/values";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { CreditCard } from "@/records/credit-cards";
import type { DebitCard } from "@/records/debit-cards";
import { creditCardPinCalls, debitCardPinCalls, newCardDetails, newPinReset, resetPin, validateCardDetails } from "./model";
import { nls } from "./texts";

const { resetPin: labels } = nls;

/** The credit card that is selected at first, or the debit card whose PIN is to be set. */
type Params = { id?: Identifier } & Partial<DebitCard>;

export const pinReset = ({ dashboard, params }: ComponentParams<Params>) => {
  const { id, cardNo, accountId } = params;
  return viewModel({
    preselected: id,
    debitCard: cardNo && (params as DebitCard),
    card: null as CreditCard | null,
    /** True if the card's details were right and a code was sent. */
    validated: false,
    asking: false,
    validation: observable(newCardDetails()),
    reset: observable(newPinReset()),
    again: "",
    code: "",

    opened() {
      dashboard.headerName = cardNo ? labels.debitCardHeading : labels.creditCardHeading;
    },
    /** Clears all entries, even if the PIN wasn't set. */
    closed() {
      Object.assign(this, {
        validation: observable(newCardDetails()),
        reset: observable(newPinReset()),
        again: "",
        code: "",
      });
      Object.assign(this, { validated: false, asking: false });
    },
    get calls() {
      return cardNo ? debitCardPinCalls(accountId!.value, cardNo.value) : creditCardPinCalls(this.card!.id.value);
    },
    async validate() {
      await validateCardDetails(this.validation, this.calls);
      this.validated = true;
    },
    async resetPin() {
      const transactionResponse = await resetPin(this.reset, this.code, this.calls);
      await dashboard.loadComponent("confirm-screen", {
        transactionResponse,
        transactionName: cardNo ? labels.debitCardHeading : labels.resetPinSuccessMsg,
        serviceNo: transactionResponse.serviceID,
        confirmScreenDetails: [{ label: labels.cardNumber, value: cardNo ?? this.card!.id }],
      });
    },
    /** If the card's details are opened again, they have to be checked again. */
    choose(step: string) {
      if (step === "card") this.validated = false;
    },
    ask() {
      this.asking = true;
    },
    goOn() {
      this.asking = false;
    },
  });
};
