import { Anchor, Group, Stack } from "@mantine/core";
import { IconCreditCardOff } from "@tabler/icons-react";
import { reading } from "@/base-models/calls/reading";
import { nls as links } from "@/components/creditcard/card-links.texts";
import { fetchCards } from "@/components/creditcard/credit-card-list";
import { accountText } from "@/framework/elements/api/accounts/account";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Card } from "@/framework/elements/api/display/card";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { StatusBadge } from "@/framework/elements/api/display/status-badge";
import { screen, viewModel } from "@/framework/screen";
import { isActiveCard } from "@/records/credit-cards";
import { nls } from "./texts";

const { inactiveCards: labels } = nls;

const inactiveCards = () =>
  viewModel({
    cards: reading(async () => (await fetchCards()).filter((card) => !isActiveCard(card))),
    listed: false,
    list() {
      this.listed = true;
    },
  });

/** Cards that can't be used: new ones wait to be activated. */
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
                  <Anchor
                    component="button"
                    type="button"
                    onClick={() => dashboard.loadComponent(card.cardStatus === "IAT" ? "activate-card" : "card-details", { id: card.id })}
                  >
                    {accountText(card)}
                  </Anchor>
                  <StatusBadge>{links.cardStatus[card.cardStatus]}</StatusBadge>
                </Group>
              ))}
            </Stack>
          </PageSection>
        ) : (
          <Card
            title={labels.cardHeading}
            description={labels.card_description}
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
