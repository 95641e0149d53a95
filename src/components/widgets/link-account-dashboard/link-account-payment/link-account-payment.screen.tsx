/*
 * Renders a card that leads to the payment screen of account aggregation. It reads no data, so its
 * view model is an empty object.
 */
import { IconArrowsExchange } from "@tabler/icons-react";
import { ScreenCard } from "@/framework/elements/api/links/screen-button";
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/aggregate-register-payment";

export default screen(
  () => ({}),
  () => (
    <ScreenCard
      title={nls.header.transferMoney}
      icon={<IconArrowsExchange aria-hidden />}
      linkText={nls.transfer}
      to="account-aggregation-payment"
    />
  ),
);
