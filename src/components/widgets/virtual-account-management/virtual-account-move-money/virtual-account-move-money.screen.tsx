import { moneyMove } from "@/components/virtual-account/money-move";
import { MoneyMoveForm } from "@/components/virtual-account/money-move-form";
import { type ComponentParams, screen } from "@/framework/screen";

/** Moves money between two virtual accounts without leaving the overview. */
export default screen(
  ({ dashboard }: ComponentParams) => moneyMove(dashboard),
  (vm) => <MoneyMoveForm vm={vm} inWidget />,
);
