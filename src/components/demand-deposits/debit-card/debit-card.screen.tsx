import { createServiceRequest } from "@/components/service-requests/model";
import { accountInquiry } from "@/framework/elements/api/accounts/account-inquiry";
import { StatusBadge } from "@/framework/elements/api/display/status-badge";
import { Table } from "@/framework/elements/api/display/table";
import { cardRequest } from "../card-request";
import { nls as list } from "../debit-card-list/texts";
import { fetchDebitCardInfo, isUsable, statusName } from "../debit-cards";
import { nls as common } from "../debit-cards.texts";
import { nls } from "./texts";

const { debitCard: labels } = nls;

/** The state of an account's cards, and the way to block one or to have it work again. */
export default accountInquiry(
  { heading: labels.header, read: (account) => fetchDebitCardInfo(account.id.value) },
  ({ answer }, dashboard) => (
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
          value: (card) => <StatusBadge kind={isUsable(card) ? "good" : "bad"}>{statusName(card.cardStatus)}</StatusBadge>,
        },
      ]}
      actions={(card) => [
        isUsable(card) && {
          label: labels.blockCard,
          question: labels.blockMassege,
          onClick: () => dashboard.loadComponent("debit-card-hotlisting", { ...card }),
        },
        card.cardStatus === "INACTIVE" && {
          label: labels.unblockCard,
          question: labels.unBlockMassege,
          transactionName: labels.transactionName,
          confirmation: (sent) => ({ serviceNo: (sent as { serviceId?: string }).serviceId }),
          onClick: () => createServiceRequest(cardRequest("ACTIVATE_DEBIT_CARD", card)),
        },
        { label: labels.manageCard, onClick: () => dashboard.loadComponent("debit-card-details", { ...card }) },
        isUsable(card) && { label: labels.resetPin, onClick: () => dashboard.loadComponent("debit-card-reset-pin", { ...card }) },
      ]}
    />
  ),
);
