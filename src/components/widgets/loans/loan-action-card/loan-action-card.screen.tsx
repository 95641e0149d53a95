import { IconCalculator, IconHomeDollar } from "@tabler/icons-react";
import { Card } from "@/framework/elements/api/display/card";
import { toScreen } from "@/framework/elements/api/links/offered";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "./texts";

const { newLoan, loanCalculator } = nls.cardData;

const tiles: Record<string, object> = {
  new_loan: { ...newLoan, icon: <IconHomeDollar aria-hidden /> },
  loan_calc: { ...loanCalculator, icon: <IconCalculator aria-hidden /> },
};

/** A tile, as described in the dashboard's layout. The layout's texts are used only if the app doesn't know the tile's type. */
interface Tile {
  type: string;
  title: string;
  description?: string;
}

export default screen(
  ({ params }: ComponentParams<Tile>) => params,
  ({ type, title, description }, dashboard) => (
    <Card
      {...{ title, description, ...tiles[type] }}
      onClick={type === "loan_calc" ? toScreen(dashboard, "loan-calculations") : undefined}
    />
  ),
);
