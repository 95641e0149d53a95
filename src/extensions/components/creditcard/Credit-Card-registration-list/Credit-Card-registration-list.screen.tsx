/*
 * Lists the registered cards, with buttons to edit, delete or add a registration. One reading,
 * `known`, supplies both the rows and the card keys that decide whether a row can be edited.
 * Editing and adding open the registration form, while deleting goes to the review at once.
 */
import { reading, rowsFrom } from "@/base-models/calls/reading";
import { unlessLate } from "@/base-models/calls/unless-late";
import { optionsOf } from "@/framework/elements/api/display/options";
import { Table } from "@/framework/elements/api/display/table";
import { toScreen } from "@/framework/elements/api/links/offered";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { type ComponentParams, screen } from "@/framework/screen";
import { fetchCreditCards, isActiveCard, type RegisteredCard } from "@/records/credit-cards";
import { fetchRegistrations } from "../registrations";
import { nls } from "../registrations.texts";

const { creditcard: labels } = nls;

/** Reads the registrations and the keys of the cards that aren't active. Registrations of those can only be deleted. */
async function fetchRegistered() {
  // Both calls run at the same time. The cards may be missing from the result, and the
  // registrations are listed even so.
  const [registrations, cards] = await Promise.all([fetchRegistrations(), unlessLate(() => fetchCreditCards())]);
  // With an active card A and an inactive card B this gives only B's key, so B's row loses its
  // edit action. Without cards it's undefined, and every row can then be edited.
  const inactive = cards?.creditcards?.filter((card) => !isActiveCard(card)).map(({ creditCard }) => creditCard.value);
  return { registrations, inactive };
}

const registrationList = ({ dashboard }: ComponentParams) => ({
  known: reading(fetchRegistered),
  /** Opens the review directly, as deleting needs no form. */
  delete({ registrationId, creditCard, accountId, standingInstruction }: RegisteredCard) {
    // The review gets only these fields. It needs the card's key to fetch the card, since no form
    // has been filled in that could supply it.
    const data = { registrationId, creditCard, accountId, standingInstruction };
    // `isDeletion` is what sets this apart from a change, as both have a `registrationId`.
    return dashboard.loadComponent("review-Credit-Card-registration", { data, isDeletion: true });
  },
});

/** The cards that the customer has registered. */
export default screen(
  registrationList,
  (vm, dashboard) => (
    <>
      <Table
        label={labels.summary}
        rows={rowsFrom(vm.known, ({ registrations }) => registrations)}
        columns={[
          { key: "creditCard", label: labels.creditCardNumber },
          { key: "accountId", label: labels.accountNumber },
          { key: "maximumAmount", label: labels.maximumAmount },
          { key: "validFrom", label: labels.validFrom },
          { key: "validTo", label: labels.validTo },
          { key: "status", label: labels.status, options: optionsOf(nls.statuses) },
        ]}
        actions={(registered) => [
          !vm.known.value?.inactive?.includes(registered.creditCard.value) && {
            label: labels.edit,
            onClick: toScreen(dashboard, "Credit-Card-registration", { registered }),
          },
          { label: labels.delete, question: labels.warning, onClick: () => vm.delete(registered) },
        ]}
      />
      <ScreenButton mt="md" to="Credit-Card-registration">
        {labels.register}
      </ScreenButton>
    </>
  ),
  { heading: labels.manage, reads: "known" },
);
