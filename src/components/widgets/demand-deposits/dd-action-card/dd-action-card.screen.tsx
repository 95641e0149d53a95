import { IconCurrencyDollar } from "@tabler/icons-react";
import { WayCard } from "@/framework/elements/api/links/way";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

export default screen(
  () => nls.demandDeposit.calculator,
  ({ title }) => <WayCard title={title} icon={<IconCurrencyDollar aria-hidden />} to="forex-calculator" />,
);
