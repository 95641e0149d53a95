/*
 * Shows a card that leads to the account activity screen. It has no state, hence the empty model,
 * and takes its wording from the credit card statement texts.
 */
import { IconReceipt } from "@tabler/icons-react";
import { nls } from "@/components/creditcard/card-statement/texts";
import { ScreenCard } from "@/framework/elements/api/links/screen-button";
import { screen } from "@/framework/screen";

const { statements } = nls;

/** Leads to the accounts' statements. */
export default screen(
  () => ({}),
  () => (
    <ScreenCard title={statements.card_title} linkText={statements.card_viewall} icon={<IconReceipt aria-hidden />} to="account-activity" />
  ),
);
