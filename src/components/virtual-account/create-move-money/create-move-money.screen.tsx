import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "../create-move-money.texts";
import { moneyMove } from "../money-move";
import { MoneyMoveForm } from "../money-move-form";
import type { MoneyMove } from "../money-moves";

/** Moves money between two virtual accounts of the same real account. */
export default screen(
  ({ dashboard, params }: ComponentParams<{ sentBack?: MoneyMove }>) => moneyMove(dashboard, params.sentBack),
  (vm) => <MoneyMoveForm vm={vm} />,
  { heading: nls.title },
);
