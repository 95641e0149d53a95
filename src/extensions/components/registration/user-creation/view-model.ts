import { observable } from "mobx";
import { reading } from "@/framework/elements/api/calls/reading";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { AccountHolder } from "../user-credentials/view-model";
import { fetchDebitCardList, fetchEnumeration, verifyCard, verifyTransaction } from "./model";

export const userCreation = ({ rootModel: holder, dashboard }: ComponentParams<object, AccountHolder>) => {
  const { hasCard, registrationId } = holder;
  return viewModel({
    hasCard,
    cards: reading(async () => (await fetchDebitCardList(registrationId)).debitCardList),
    types: reading(fetchEnumeration),
    card: observable({ debitCardNumber: holder.debitCardNo.replaceAll(" ", ""), expiry: "", debitCardPin: "" }),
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
