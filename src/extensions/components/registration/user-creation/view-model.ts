import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { Proven } from "../user-credentials/view-model";
import { fetchDebitCardList, fetchEnumeration, verifyCard, verifyTransaction } from "./model";

export const userCreation = ({ rootModel: holder, dashboard }: ComponentParams<object, Proven>) => {
  const { hasCard, registrationId } = holder;
  const typed = holder.debitCardNo.replaceAll(" ", "");
  const card = observable({ debitCardNumber: "", expiry: "", debitCardPin: "" });
  return viewModel({
    hasCard,
    /**
     * The cards from which the customer chooses. The one that was typed in the first step is preselected. It's recognised by its last
     * digits, as the bank may use another ID. If the bank lists none, the typed one is offered.
     */
    cards: reading(
      async () => {
        const listed = (await fetchDebitCardList(registrationId)).filter(({ value }) => value);
        return listed.length ? listed : [{ value: typed, displayValue: holder.debitCardNo }];
      },
      (cards) => {
        card.debitCardNumber ||= cards.find(({ displayValue }) => displayValue?.endsWith(typed.slice(-4)))?.value ?? "";
      },
    ),
    types: reading(fetchEnumeration),
    card,
    transaction: observable({
      partyId: holder.customerId,
      dateOfBirth: "",
      drCrAmount: holder.transactionAmount,
      drCrType: holder.transactionType as string,
    }),

    opened() {
      dashboard.headerName = holder.header;
      if (hasCard) this.cards.read();
      else this.types.read();
    },
    closed() {
      this.card.debitCardPin = "";
    },
    async verify() {
      const { expiry, ...card } = this.card;
      if (hasCard) await verifyCard(registrationId, { ...card, debitCardExpMonth: expiry.slice(0, 2), debitCardExpYear: expiry.slice(2) });
      else await verifyTransaction(registrationId, this.transaction);
      dashboard.loadNamed(holder.last, {}, holder);
    },
  });
};
