/*
 * Loads the customer's prepaid cards, lets one be picked and, once the form is submitted, shows
 * its details below the form. The loaded list already holds all the details, so the summary needs
 * no second call. The select field works with the card's position in the list: choose stores it,
 * and viewSummary turns it back into the card.
 */
import { reading } from "@/base-models/calls/reading";
import { fetchList } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { screen, viewModel } from "@/framework/screen";
import { nls } from "./texts";

const { label: labels } = nls;

/**
 * The displayValue of card labels the option in the select field, and card is also the first row
 * of the summary.
 */
interface PrepaidCard {
  card: Identifier;
  cardStatus: string;
  cardHolderName: string;
  emailId: string;
  totalCashLimit: Amount;
  totalCreditLimit: Amount;
  availableBalance: Amount;
}

const fetchCards = (): Promise<readonly PrepaidCard[]> =>
  fetchList("prepaidCards", {
    url: "prepaidCards",
    version: "cz/v1",
  });

const prepaidCards = () =>
  viewModel({
    cards: reading(fetchCards),
    /** The index of the chosen card in the list. */
    chosen: null as number | null,
    shown: null as PrepaidCard | null,

    // Empties the summary along with the new choice, so that the details of the card shown before
    // don't stay on screen beneath another card's name.
    choose(at: number) {
      this.chosen = at;
      this.shown = null;
    },
    viewSummary() {
      // Both must be set by now: the options come from the loaded list, and the field is required.
      // With chosen at 1, the second card is shown. Position 0 is a valid choice, so only null
      // means that nothing is chosen.
      this.shown = this.cards.value![this.chosen!]!;
    },
  });

/** Shows the details of a prepaid card, such as its limits and available balance. */
export default screen(
  prepaidCards,
  (vm) => (
    <>
      <FormPage losesNothing submit={labels.viewSummary} onSubmit={vm.viewSummary}>
        <FormSection>
          <SelectField<number>
            label={labels.selectCard}
            required={labels.cardError}
            options={optionsFrom(vm.cards, (all) => all.map(({ card }, at) => ({ value: at, label: card.displayValue })))}
            empty={labels.none}
            value={() => vm.chosen}
            onChange={vm.choose}
          />
        </FormSection>
      </FormPage>
      {vm.shown && (
        <PageSection>
          <Rows
            rows={[
              { label: labels.cardNumber, value: vm.shown.card },
              { label: labels.cardStatus, value: vm.shown.cardStatus },
              { label: labels.cardHolderName, value: vm.shown.cardHolderName },
              { label: labels.emailId, value: vm.shown.emailId },
              { label: labels.totalCashLimit, value: vm.shown.totalCashLimit },
              { label: labels.totalCreditLimit, value: vm.shown.totalCreditLimit },
              { label: labels.availableBalance, value: vm.shown.availableBalance },
            ]}
          />
        </PageSection>
      )}
    </>
  ),
  { heading: labels.header, reads: "cards" },
);
