/*
 * Lists an account's debit cards in a table, with buttons and actions that depend on a card's
 * status. The buttons for blocking don't block anything themselves: after a question they open the
 * screen of the service that blocksOf returns. The optional place is handed down from blocksScreen
 * to blocksOf, so it can influence which services a card gets.
 */
import { Group } from "@mantine/core";
import { format, joinTexts } from "@/base-models/formatters";
import { useDashboard } from "@/framework/component";
import { accountInquiry } from "@/framework/elements/api/accounts/account-inquiry";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { StatusBadge } from "@/framework/elements/api/display/status-badge";
import { Table } from "@/framework/elements/api/display/table";
import { toScreen } from "@/framework/elements/api/links/offered";
import type { Service } from "@/framework/elements/api/links/services";
import { type DebitCard, fetchDebitCards, isUsableDebitCard } from "@/records/debit-cards";
import { BlockInHand, Unblock } from "../asked-of-staff";
import { blocksOf, type ForATime } from "../blocks";
import { nls as list } from "../debit-card-list/texts";
import { statusName } from "../debit-cards";
import { nls as cardTexts } from "../debit-cards.texts";
import { nls } from "./texts";

const { debitCard: labels } = nls;

/** Buttons for blocking a card. Here, only the bank's staff can unblock it, even in layers where the card's own page does so at once. */
function Blocks({ card, place }: { card: DebitCard; place?: ForATime }) {
  const dashboard = useDashboard();
  // Either service can be missing, in which case its button is left out below.
  const { temporary, permanent } = blocksOf(card, place);
  // The question says what the block means before the user agrees, and only then does the
  // service's screen open.
  const block = (way: Service, whatItMeans: string) => (
    <ConfirmAction
      size="xs"
      label={way.label}
      heading={joinTexts([way.label, card.cardNo.displayValue], " ")}
      question={`${labels.blockMassege} ${whatItMeans}`}
      opens={way.name}
      onClick={() => dashboard.loadNamed(way.name, way.params)}
    />
  );
  // The temporary block is wrapped in BlockInHand, which shows a request already in progress in
  // place of the button. The permanent block is outside of it, so it stays available meanwhile.
  return (
    <Group gap="xs">
      {temporary && (
        <BlockInHand card={card} place={place}>
          {block(temporary, cardTexts.blocks.forATime)}
        </BlockInHand>
      )}
      {permanent && block(permanent, format(cardTexts.blocks.final, { block: permanent.label }))}
      {card.cardStatus === "INACTIVE" && <Unblock card={card} />}
    </Group>
  );
}

/** Creates the screen that lists an account's cards with their status, and lets the user block and unblock them. */
export const blocksScreen = (place?: ForATime) =>
  accountInquiry({ heading: labels.header, read: (account) => fetchDebitCards(account.id.value) }, ({ answer }, dashboard) => (
    <>
      <p hidden={!answer.value?.length}>
        {format(cardTexts.blocks.final, { block: cardTexts.buttons.blockCards })} {cardTexts.blocks.forATime}
      </p>
      <Table
        label={labels.header}
        rows={answer}
        empty={list.header.noActiveCards}
        columns={[
          { key: "cardNo", label: cardTexts.debitCards.cardNumber },
          { key: "validFrom", label: labels.validityFrom },
          { key: "expiryDate", label: labels.validityTo },
          {
            key: "cardStatus",
            label: cardTexts.debitCards.status,
            // The badge follows isUsableDebitCard, the same check that decides below whether the
            // PIN can be reset, so a card with a bad badge has no reset action.
            value: (card) => <StatusBadge kind={isUsableDebitCard(card) ? "good" : "bad"}>{statusName(card.cardStatus)}</StatusBadge>,
          },
          {
            key: "blocks",
            label: labels.blockCard,
            // A permanent block can't be undone, so a HOTLISTED card gets no buttons: the cell's
            // value is then false instead of an element.
            value: (card) => card.cardStatus !== "HOTLISTED" && <Blocks card={card} place={place} />,
          },
        ]}
        actions={(card) => [
          { label: labels.manageCard, onClick: toScreen(dashboard, "debit-card-details", { ...card }) },
          isUsableDebitCard(card) && {
            label: labels.resetPin,
            onClick: toScreen(dashboard, "debit-card-reset-pin", { ...card }),
          },
        ]}
      />
    </>
  ));

/**
 * Called without a place, so blocksOf gets undefined for it.
 */
export default blocksScreen();
