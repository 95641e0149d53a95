/*
 * Draws a deposit as an account card whose content depends on its status. One that hasn't ended
 * shows its maturity date, with the rate if there is one; a matured one shows a status badge; a
 * closed one shows the badge and the holders' names, but no balance. Clicking the card opens the
 * details page for the user's segment.
 */
import { format, formatDate, joinTexts, rateText } from "@/base-models/formatters";
import { useDashboard } from "@/framework/component";
import { AccountCard } from "@/framework/elements/api/accounts/account-card";
import { StatusBadge } from "@/framework/elements/api/display/status-badge";
import { toScreen } from "@/framework/elements/api/links/offered";
import { depositBalanceOf, type ListedDeposit } from "@/records/deposits";
import { detailsPage } from "./follow-ups";
import { nls as depositTexts } from "./td-details/texts";
import { nls } from "./td-list.texts";

const texts = nls.cardDetails;

/** The key facts of a deposit, on a card that opens its page. */
export function DepositCard({ deposit }: { deposit: ListedDeposit }) {
  const dashboard = useDashboard();
  // Without a list of parties, the deposit itself serves as the only one, so its own partyName is
  // shown.
  const { id, module, holdingPattern, interestRate, maturityDate, status, parties = [deposit] } = deposit;
  const rate = rateText(interestRate);
  const isClosed = status === "CLOSED";
  // When this is true, status is CLOSED or MATURED, and the badge text is looked up by it.
  const hasEnded = isClosed || status === "MATURED";
  return (
    <AccountCard
      account={{ ...deposit, availableBalance: isClosed ? undefined : depositBalanceOf(deposit) }}
      balance={texts.currentBalance}
      traits={[module === "ISL" ? texts.ISL : texts.CON, holdingPattern === "JOINT" && texts.jointAccount]}
      onClick={toScreen(dashboard, detailsPage(), { id })}
    >
      {isClosed && <span>{parties.map(({ partyName }) => partyName).join("/")}</span>}
      {hasEnded && <StatusBadge>{depositTexts.termDepositDetails.cardStatus[status]}</StatusBadge>}
      {maturityDate && !hasEnded && (
        <span>
          {joinTexts([rate && format(texts.rate, { rate }), format(texts.maturing, { maturityDate: formatDate(maturityDate) })], " | ")}
        </span>
      )}
    </AccountCard>
  );
}
