import { Button } from "@mantine/core";
import { observable } from "mobx";
import { encrypt } from "@/base-models/plugins/encrypt";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { isUsableDebitCard } from "@/records/debit-cards";
import { nls as generic } from "@/resources/nls/generic";
import { type BankCard, cardKey, type OfDebitCard } from "../bank-cards";
import { nls as common } from "../bank-cards.texts";
import { CardChoice } from "../card-choice";
import { CardExpiry, type Expiry } from "../card-expiry";
import { NewPin } from "../new-pin";
import { nls } from "../new-pin.texts";

const version = "cz/v1";

const verifyDetails = (cardNo: string, { month, year }: Expiry): Promise<Answer> =>
  baseService.add(
    {
      url: "tolvdebitcardmanagement/{cardNo}/validation",
      repeatable: true,
      version,
      body: { expiryMonth: month, expiryYear: year },
    },
    { cardNo },
  );

async function confirmDetails(cardNo: string, typed: string): Promise<Answer> {
  const [pin] = await encrypt(typed);
  return baseService.add({ url: "brimoradebitCards/changepin", version, dedupeKey: [cardNo], body: { cardNo, pin } });
}

const instantPin = ({ dashboard, params }: ComponentParams<OfDebitCard>) =>
  viewModel({
    of: params,
    card: null as BankCard | null,
    expiry: observable({ month: "", year: "" }),
    entry: observable({ pin: "", again: "" }),
    /** True once the bank has confirmed the card's expiry date. */
    verified: false,
    /** Changes on each reset, so that the fields are created again and show no errors. */
    round: 0,

    closed() {
      this.reset();
    },
    reset() {
      Object.assign(this.expiry, { month: "", year: "" });
      Object.assign(this.entry, { pin: "", again: "" });
      this.verified = false;
      this.round++;
    },
    async verify() {
      await verifyDetails(this.card!.value, this.expiry);
      this.verified = true;
    },
    async confirm() {
      const card = cardKey(this.card!);
      const transactionResponse = await confirmDetails(card.value, this.entry.pin);
      await dashboard.loadComponent("confirm-screen", {
        transactionResponse,
        transactionName: nls.instantHeader,
        successMessage: nls.confirmMessage,
        home: generic.common.ok,
        confirmScreenDetails: [{ label: common.cardNum, value: card }],
      });
    },
  });

/** Sets a card's PIN, after the user has entered the card's expiry date correctly. */
export default screen(
  instantPin,
  (vm) => {
    const again = (
      <Button variant="subtle" size="md" onClick={vm.reset}>
        {nls.reset}
      </Button>
    );
    return vm.verified ? (
      <FormPage key="pin" onSubmit={vm.confirm} more={again}>
        <FormSection>
          <ReadOnly label={common.cardNum} value={cardKey(vm.card!)} />
          <ReadOnly label={nls.cardExpiryReview} value={`${vm.expiry.month}/${vm.expiry.year}`} />
          <NewPin entry={vm.entry} label={nls.instantPin} again={nls.CPin} />
        </FormSection>
      </FormPage>
    ) : (
      <FormPage key="card" onSubmit={vm.verify} more={again}>
        <FormSection key={vm.round} help={nls.note}>
          <CardChoice entered={vm} of={vm.of} keep={isUsableDebitCard} />
          <CardExpiry expiry={vm.expiry} />
        </FormSection>
      </FormPage>
    );
  },
  { heading: nls.instantHeader },
);
