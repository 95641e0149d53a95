/*
 * Shows the e-mandates of a chosen card and lets the user delete them all. The screen has two
 * states, told apart by mandates: while it is null there is a form for the card and its expiry,
 * and once a list has arrived there is a table with the actions. manageEMandate moves from the
 * first to the second, and another or reopening the screen moves back. Deleting sends only the
 * card number, so it can't be narrowed to one mandate.
 */
import { Button, Group } from "@mantine/core";
import { observable } from "mobx";
import { showMessages } from "@/base-models/messages";
import { localCurrency } from "@/base-models/money";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { statusName } from "@/components/demand-deposits/debit-cards";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { Table } from "@/framework/elements/api/display/table";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { type BankCard, cardKey, type OfDebitCard } from "../bank-cards";
import { nls as common } from "../bank-cards.texts";
import { CardChoice } from "../card-choice";
import { CardExpiry, type Expiry } from "../card-expiry";
import { nls } from "./texts";

const version = "cz/v1";

/**
 * The service sends every member as text, the amount too, so the table converts it with Number
 * before showing it as money.
 */
interface Mandate {
  name: string;
  startdate: string;
  enddate: string;
  frequency: string;
  amount: string;
  refNo: string;
}

/** Returns the payments that others may collect by the card. The card's expiry date is sent as YYMM. */
const viewMandates = (cardNumber: Identifier, { month, year }: Expiry): Promise<{ ResMandates?: Mandate[] }> =>
  baseService.add({
    url: "brimoradebitCards/eMandate",
    version,
    body: { cardNumber, cardExpDate: `${year}${month}`.slice(2, 7) },
    readOnly: true,
  });

/**
 * The card number is also the key against duplicates, as one deletion covers everything on the
 * card.
 */
const confirmDelete = (cardNumber: Identifier): Promise<Answer> =>
  baseService.add({ url: "brimoradebitCards/eMandateDel", version, dedupeKey: [cardNumber.value], body: { cardNumber } });

/**
 * The chosen card and the expiry are shared with the CardChoice and CardExpiry fields, which fill
 * them in before manageEMandate uses them.
 */
const debitCardMandate = ({ params }: ComponentParams<OfDebitCard>) =>
  viewModel({
    of: params,
    card: null as BankCard | null,
    expiry: observable({ month: "", year: "" }),
    /** Null until the user has asked for them. */
    mandates: null as readonly Mandate[] | null,

    opened() {
      this.mandates = null; // they may have been deleted
    },
    // Empties the expiry object in place rather than replacing it, so whatever holds a reference
    // to it sees the change. The card stays chosen.
    closed() {
      Object.assign(this.expiry, { month: "", year: "" });
    },
    // A reply without ResMandates leaves the form open with a message. An empty array does count
    // as an answer: it opens the table, which then shows its own text for no rows. The year and
    // month are joined and cut, so "2027" and "05" are sent as "2705".
    async manageEMandate() {
      const { ResMandates } = await viewMandates(cardKey(this.card!), this.expiry);
      if (ResMandates) this.mandates = ResMandates;
      else showMessages(null, [nls.none], "INFO");
    },
    // Dropping the list is enough to bring back the form. The card and expiry entered before are
    // still there to be changed.
    another() {
      this.mandates = null;
    },
    // The inner call is to the function of the same name above, not to this method, which can be
    // reached only through the object.
    confirmDelete() {
      return confirmDelete(cardKey(this.card!));
    },
  });

/** Lists the e-mandates of one of the customer's cards, by which others collect payments. They can only be deleted together. */
export default screen(
  debitCardMandate,
  (vm) => {
    const { card, mandates } = vm;
    // Tests for null, not for length: an empty array is truthy and goes on to the table.
    if (!card || !mandates)
      return (
        <FormPage losesNothing submit={nls.show} onSubmit={vm.manageEMandate}>
          <FormSection>
            <CardChoice entered={vm} of={vm.of} />
            <CardExpiry expiry={vm.expiry} />
          </FormSection>
        </FormPage>
      );
    // The delete action is left out when the list is empty, while the button for another card is
    // there either way.
    return (
      <>
        <h2>{card.displayValue}</h2>
        <Table
          label={nls.emandateHeader}
          rows={mandates}
          empty={nls.none}
          columns={[
            { key: "name", label: nls.name },
            { key: "startdate", label: nls.startdate },
            { key: "enddate", label: nls.enddate },
            { key: "frequency", label: nls.frequency },
            { key: "amount", label: nls.amount, value: ({ amount }) => ({ amount: Number(amount), currency: localCurrency() }) },
            { key: "refNo", label: nls.refNo },
          ]}
        />
        <Group mt="md">
          {mandates.length > 0 && (
            <ConfirmAction
              label={nls.deleteAll}
              color="red"
              final
              yes={generic.common.delete}
              question={nls.deleteQuestion}
              transactionName={nls.deleteEmandateHeader}
              confirmation={{
                confirmScreenDetails: [
                  { label: common.cardNum, value: cardKey(card) },
                  { label: common.currentStatus, value: statusName(card.cardStatus) },
                ],
              }}
              onClick={vm.confirmDelete}
            />
          )}
          <Button variant="default" onClick={vm.another}>
            {nls.another}
          </Button>
        </Group>
      </>
    );
  },
  { heading: nls.emandateHeader },
);
