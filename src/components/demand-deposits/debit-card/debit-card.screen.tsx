import { Group } from "@mantine/core";
import { format, inLine } from "@/base-models/formatters";
import { useDashboard } from "@/framework/component";
import { accountInquiry } from "@/framework/elements/api/accounts/account-inquiry";
import { filed } from "@/framework/elements/api/confirm-screen/filed";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { StatusBadge } from "@/framework/elements/api/display/status-badge";
import { Table } from "@/framework/elements/api/display/table";
import { InHand } from "@/framework/elements/api/forms/in-hand";
import { wayTo } from "@/framework/elements/api/links/offered";
import { type DebitCard, type FiledCardRequest, fetchDebitCards, isUsableDebitCard } from "@/records/debit-cards";
import { createServiceRequest } from "@/records/service-requests";
import { blocksOf, type ForATime, forATime } from "../blocks";
import { cardRequest } from "../card-request";
import { nls as list } from "../debit-card-list/texts";
import { statusName } from "../debit-cards";
import { nls as common } from "../debit-cards.texts";
import { nls } from "./texts";

const { debitCard: labels } = nls;

function Blocks({ card, place }: { card: DebitCard; place: ForATime }) {
  const dashboard = useDashboard();
  const { temporary, permanent, unblock } = blocksOf(card, place);
  const naming = (label: string) => inLine([label, card.cardNo.displayValue], " ");
  return (
    <Group gap="xs">
      {[temporary, permanent].map(
        (way) =>
          way && (
            <ConfirmAction
              key={way.label}
              size="xs"
              label={way.label}
              heading={naming(way.label)}
              question={`${labels.blockMassege} ${way === permanent ? format(common.blocks.final, { block: way.label }) : common.blocks.forATime}`}
              opens={way.name}
              onClick={() => dashboard.loadNamed(way.name, way.params)}
            />
          ),
      )}
      {unblock && (
        <InHand types={["ACTIVATE_DEBIT_CARD"]} of={card.cardNo} label={unblock.label}>
          <ConfirmAction
            size="xs"
            label={unblock.label}
            heading={naming(unblock.label)}
            question={labels.unBlockMassege}
            transactionName={labels.transactionName}
            about={[{ label: common.debitCards.cardNumber, value: card.cardNo }]}
            confirmation={(sent) => filed((sent as FiledCardRequest).serviceId)}
            onClick={() => createServiceRequest(cardRequest("ACTIVATE_DEBIT_CARD", card))}
          />
        </InHand>
      )}
    </Group>
  );
}

/** The state of an account's cards, and the way to block one or to have it work again. */
export const blocksScreen = (place: ForATime) =>
  accountInquiry({ heading: labels.header, read: (account) => fetchDebitCards(account.id.value) }, ({ answer }, dashboard) => (
    <>
      <p hidden={!answer.value?.length}>
        {format(common.blocks.final, { block: common.buttons.blockCards })} {common.blocks.forATime}
      </p>
      <Table
        label={labels.header}
        rows={answer}
        empty={list.header.noActiveCards}
        columns={[
          { key: "cardNo", label: common.debitCards.cardNumber },
          { key: "validFrom", label: labels.validityFrom },
          { key: "expiryDate", label: labels.validityTo },
          {
            key: "cardStatus",
            label: common.debitCards.status,
            value: (card) => <StatusBadge kind={isUsableDebitCard(card) ? "good" : "bad"}>{statusName(card.cardStatus)}</StatusBadge>,
          },
          {
            key: "blocks",
            label: labels.blockCard,
            value: (card) => card.cardStatus !== "HOTLISTED" && <Blocks card={card} place={place} />,
          },
        ]}
        actions={(card) => [
          { label: labels.manageCard, onClick: wayTo(dashboard, "debit-card-details", { ...card }) },
          isUsableDebitCard(card) && {
            label: labels.resetPin,
            onClick: wayTo(dashboard, "debit-card-reset-pin", { ...card }),
          },
        ]}
      />
    </>
  ));

export default blocksScreen(forATime);
