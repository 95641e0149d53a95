/*
 * Shows one debit card with its services and lets the user turn its international use on or off.
 * The card is read anew from the parameters, and the whole screen is drawn from that reading. A
 * confirmed switch sends the change and then hands over the reading's retry, so that the screen
 * can show the stored state instead of assuming the new one. An optional place varies which ways
 * of blocking and unblocking are offered.
 */
import { Stack } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { withLabel } from "@/base-models/formatters";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { finishChange } from "@/framework/elements/api/calls/finish-change";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { ConfirmSwitch } from "@/framework/elements/api/display/confirm-switch";
import { Services } from "@/framework/elements/api/links/services";
import { type ComponentParams, screen } from "@/framework/screen";
import { type DebitCard, debitCardKeys, fetchDebitCard, isUsableDebitCard } from "@/records/debit-cards";
import { BlockInHand, Unblock } from "../asked-of-staff";
import { blocksOf, type ForATime } from "../blocks";
import { cardServices } from "../card-services";
import { DebitCardHead } from "../debit-card-head";
import { nls } from "./texts";

const { debitCards: labels, buttons } = nls;

/**
 * The new state comes as an argument because the card still holds the old one.
 */
const updateInternationalUsage = (card: DebitCard, isInternationalUsage: boolean): Promise<Answer> => {
  const { accountId, branchId, branchName, cardNo, cardHolderName, expiryDate, cardStatus } = card;
  // Picks the fields one by one, so that others, such as the card's type, stay out of the body.
  const changed = { accountId, branchId, branchName, cardNo, cardHolderName, expiryDate, cardStatus, isInternationalUsage };
  return baseService.update(
    { url: "accounts/demandDeposit/{accountId}/debitCards/{cardNo}/internationalusage/", body: changed },
    debitCardKeys(card),
  );
};

const debitCardDetails = ({ dashboard, params }: ComponentParams<DebitCard>) => ({
  /** The card's current state, as it may have been blocked since the list was read. */
  card: reading(() => fetchDebitCard(params)),
  // Has to be called on the view model, as it reads the card's reading through this.
  async switchInternational(card: DebitCard, on: boolean) {
    const answer = await updateInternationalUsage(card, on);
    // Must follow the update, since a retry before it would read the old state. If the update
    // fails, this line isn't reached.
    await finishChange(dashboard, answer, labels.internationalTransactions, this.card.retry);
  },
});

/** Returns what can be done with a card in its present state. */
const servicesOf = (card: DebitCard, place?: ForATime) => {
  // The place affects just these three entries. They come first in the list, before the card's
  // other services.
  const { temporary, permanent, unblock } = blocksOf(card, place);
  return [temporary, permanent, unblock, ...cardServices(card)];
};

/** A debit card with its services, including those for limits, PINs and blocks, and a switch for international use. */
export const detailsScreen = (place?: ForATime) =>
  screen(
    debitCardDetails,
    (vm) => (
      <Loaded reading={vm.card}>
        {(card) => {
          // Can be missing. False shows a switch labelled Disabled, while undefined shows no
          // switch, so an unknown state isn't presented as off.
          const abroad = card.isInternationalUsage;
          // A card that isn't usable keeps its switch, but disabled, so its state can still be
          // seen. Blocking is offered for usable cards, and the unblock element for inactive ones
          // when there is no place.
          return (
            <Stack gap="lg">
              <Services label={labels.cardDetails} services={servicesOf(card, place)} />
              {isUsableDebitCard(card) && <BlockInHand card={card} place={place} />}
              {!place && card.cardStatus === "INACTIVE" && (
                <div>
                  <Unblock card={card} />
                </div>
              )}
              <DebitCardHead card={card}>
                {typeof abroad === "boolean" && (
                  <ConfirmSwitch
                    label={withLabel(
                      labels.internationalTransactions,
                      abroad ? labels.internationalTransactionsActive : labels.internationalTransactionsDisabled,
                    )}
                    checked={abroad}
                    disabled={!isUsableDebitCard(card)}
                    question={(on) =>
                      on
                        ? { title: labels.internationalFlagMsgHeaderA, text: labels.internationalFlagMsgA, yes: buttons.yesA }
                        : { title: labels.internationalFlagMsgHeaderD, text: labels.internationalFlagMsgD, yes: buttons.yesD }
                    }
                    onChange={(on) => vm.switchInternational(card, on)}
                  />
                )}
              </DebitCardHead>
            </Stack>
          );
        }}
      </Loaded>
    ),
    { heading: nls.header.debitCardDetails, reads: "card" },
  );

/**
 * The variant without a place, the only one that can show the unblock element.
 */
export default detailsScreen();
