import { observable } from "mobx";
import type { Identifier } from "@/base-models/values";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { CreditCard } from "@/records/credit-cards";
import type { DebitCard } from "@/records/debit-cards";
import { creditCardPlace, debitCardPlace, newCardDetails, newPinReset, resetPin, validateCardDetails } from "./model";
import { nls } from "./texts";

const { resetPin: labels } = nls;

/** A credit card to begin with, or a debit card in its place. */
type Params = { id?: Identifier } & Partial<DebitCard>;

export const pinReset = ({ dashboard, params }: ComponentParams<Params>) => {
  const { id, cardNo, accountId } = params;
  return viewModel({
    preselected: id,
    debitCard: cardNo && (params as DebitCard),
    card: null as CreditCard | null,
    /** The card is proved, and a code has gone out. */
    validated: false,
    asking: false,
    validation: observable(newCardDetails()),
    reset: observable(newPinReset()),
    again: "",
    code: "",

    opened() {
      dashboard.headerName = cardNo ? labels.debitCardHeading : labels.creditCardHeading;
    },
    /** Nothing of it is kept, whether the PIN was set or not. */
    closed() {
      Object.assign(this, {
        validation: observable(newCardDetails()),
        reset: observable(newPinReset()),
        again: "",
        code: "",
      });
      Object.assign(this, { validated: false, asking: false });
    },
    get place() {
      return cardNo ? debitCardPlace(accountId!.value, cardNo.value) : creditCardPlace(this.card!.id.value);
    },
    async validate() {
      await validateCardDetails(this.validation, this.place);
      this.validated = true;
    },
    async resetPin() {
      const transactionResponse = await resetPin(this.reset, this.code, this.place);
      await dashboard.loadComponent("confirm-screen", {
        transactionResponse,
        transactionName: cardNo ? labels.debitCardHeading : labels.resetPinSuccessMsg,
        serviceNo: transactionResponse.serviceID,
        confirmScreenDetails: [{ label: labels.cardNumber, value: cardNo ?? this.card!.id }],
      });
    },
    /** Other details have to be proved anew. */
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
