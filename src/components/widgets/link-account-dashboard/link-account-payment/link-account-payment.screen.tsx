import { IconArrowsExchange } from "@tabler/icons-react";
import { WayCard } from "@/framework/elements/api/links/way";
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/aggregate-register-payment";

export default screen(
  () => ({}),
  () => (
    <WayCard
      title={nls.header.transferMoney}
      icon={<IconArrowsExchange aria-hidden />}
      linkText={nls.transfer}
      to="account-aggregation-payment"
    />
  ),
);
