import { nls } from "@/components/virtual-account/create-move-money.texts";
import { moneyMove } from "@/components/virtual-account/money-move";
import { MoneyMoveForm } from "@/components/virtual-account/money-move-form";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { type ComponentParams, screen } from "@/framework/screen";

/** Moves money between two virtual accounts without leaving the overview. */
export default screen(
  ({ dashboard }: ComponentParams) => moneyMove(dashboard),
  (vm) => (
    <PageSection heading={nls.title}>
      <MoneyMoveForm vm={vm} inWidget />
    </PageSection>
  ),
);
