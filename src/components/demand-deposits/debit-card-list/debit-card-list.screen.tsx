/*
 * Shows the debit cards of one account as a carousel and leads from there to a card's details, to
 * the application for a new card and to the page for blocking cards. The account comes from the id
 * parameter until the user chooses one; the getter selected decides between them, and both the
 * reading of the cards and the links rely on it. A change of account clears the cards and reads
 * them again.
 */
import { Group } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import type { Identifier } from "@/base-models/values";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { CardCarousel } from "@/framework/elements/api/display/card-carousel";
import { field } from "@/framework/elements/api/fields/field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import { fetchDebitCards } from "@/records/debit-cards";
import { nls as home } from "../debit-card/texts";
import { DebitCardTile } from "./debit-card-tile";
import { nls } from "./texts";

const { header: labels } = nls;

interface Params {
  /** The account whose cards are shown first. */
  id?: Identifier;
}

/** Returns the accounts that can have debit cards. */
const withCards = ({ accounts = [] }: { accounts?: Account[] }) =>
  accounts.filter(({ productDTO }) => productDTO?.demandDepositProductFacilitiesDTO?.hasATMFacility);

/**
 * If the id is missing, opening the screen reads nothing; the first read then follows from
 * accountChanged, once the account input has set an account.
 */
const debitCardList = ({ params }: ComponentParams<Params>) =>
  viewModel({
    id: params.id,
    account: null as Account | null,
    cards: reading(fetchDebitCards),

    opened() {
      this.read();
    },
    /** The chosen account or, until one is chosen, the one that the list was opened for. */
    get selected(): Identifier | undefined {
      return this.account?.id ?? this.id;
    },
    read() {
      // With no account there is nothing to ask the bank for, and the view leaves out the card
      // area on the same condition.
      if (this.selected) this.cards.read(this.selected.value);
    },
    // Reads this.account through selected, so the new account has to be stored before this runs.
    // Otherwise the previous account's cards would be read again.
    accountChanged() {
      this.cards.clear(); // hides the previous account's cards until the new ones are loaded
      this.read();
    },
  });

/** The debit cards of an account. */
export default screen(
  debitCardList,
  (vm, dashboard) => (
    <>
      <FormSection>
        <AccountInput
          label={labels.selectAccount}
          parser={withCards}
          preselected={vm.id ?? "first"}
          nothing={vm.cards.value?.length === 0}
          {...field(vm, "account", vm.accountChanged)}
        />
      </FormSection>
      {vm.selected && (
        <Loaded reading={vm.cards} empty={labels.noCards}>
          {(cards) => (
            <CardCarousel label={labels.header}>
              {cards.map((card) => (
                <DebitCardTile
                  key={card.cardNo.value}
                  card={card}
                  onClick={() => dashboard.loadComponent("debit-card-details", { ...card })}
                />
              ))}
            </CardCarousel>
          )}
        </Loaded>
      )}
      <Group mt="lg">
        <ScreenButton to="debit-card-apply" params={{ id: vm.selected }}>
          {labels.applyDebitCard}
        </ScreenButton>
        <ScreenButton variant="default" to="debit-card" params={{ id: vm.selected }}>
          {home.debitCard.header}
        </ScreenButton>
      </Group>
    </>
  ),
  { heading: labels.header },
);
