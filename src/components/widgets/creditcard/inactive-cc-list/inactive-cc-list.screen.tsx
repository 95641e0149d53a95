/*
 * Shows the credit cards for which `isActiveCard` is false, first as a tile with their number and,
 * once that is pressed, as a list in its place. The view model loads the cards and keeps `listed`,
 * which picks one of the two views inside `Loaded`. Pressing a card in the list opens
 * `activate-card` if its status is `IAT` and `card-details` otherwise, with the card's id. Without
 * such cards the tile shows 0 and gets no click handler, so an empty list can't be opened.
 */
import { Anchor, Group, Stack, Text } from "@mantine/core";
import { IconCreditCardOff } from "@tabler/icons-react";
import { reading } from "@/base-models/calls/reading";
import { joinTexts, plural } from "@/base-models/formatters";
import { nls as links } from "@/components/creditcard/card-links.texts";
import { dueText, fetchCards } from "@/components/creditcard/credit-card-list";
import { accountText } from "@/framework/elements/api/accounts/account";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Card } from "@/framework/elements/api/display/card";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { StatusBadge } from "@/framework/elements/api/display/status-badge";
import { screen, viewModel } from "@/framework/screen";
import { type CreditCard, isActiveCard } from "@/records/credit-cards";
import { nls } from "./texts";

const { inactiveCards: labels } = nls;

/** Returns the type of a card and when its bill has to be paid, as far as there is either. */
const whichOf = (card: CreditCard): string => joinTexts([card.cardProduct && links.creditCardType[card.cardProduct], dueText(card)], " · ");

/**
 * The filter is part of the reading, so the tile's count, its description and the list all come
 * from the same array and can't disagree.
 */
const inactiveCards = () =>
  viewModel({
    cards: reading(async () => (await fetchCards()).filter((card) => !isActiveCard(card))),
    listed: false,
    // The view hands this method to the tile as `vm.list` without calling it on `vm`, so `this`
    // has to be bound by `viewModel`. In a plain object it would be lost on the click. Nothing
    // sets `listed` back to false.
    list() {
      this.listed = true;
    },
  });

/** The credit cards that can't be used, including new ones that must be activated. */
export default screen(
  inactiveCards,
  (vm, dashboard) => (
    <Loaded reading={vm.cards}>
      {(cards) =>
        vm.listed ? (
          <PageSection heading={labels.cardHeading}>
            <Stack gap="sm">
              {cards.map((card) => (
                <Group key={card.id.value} justify="space-between">
                  <div>
                    <Anchor
                      component="button"
                      type="button"
                      onClick={() => dashboard.loadComponent(card.cardStatus === "IAT" ? "activate-card" : "card-details", { id: card.id })}
                    >
                      {accountText(card)}
                    </Anchor>
                    <Text size="sm" c="dimmed">
                      {whichOf(card)}
                    </Text>
                  </div>
                  <StatusBadge>{links.cardStatus[card.cardStatus]}</StatusBadge>
                </Group>
              ))}
            </Stack>
          </PageSection>
        ) : (
          <Card
            title={labels.cardHeading}
            description={plural(labels.card_description, cards.length)}
            count={cards.length}
            icon={<IconCreditCardOff aria-hidden />}
            linkText={labels.card_viewall}
            onClick={cards.length ? vm.list : undefined}
          />
        )
      }
    </Loaded>
  ),
  { reads: "cards" },
);
