import { IconCalculator, IconHomeDollar } from "@tabler/icons-react";
import { Card } from "@/framework/elements/api/card";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "@/resources/nls/loan-action-card";

const { newLoan, loanCalculator } = nls.cardData;

/** The way to a new loan or to the calculators, as the layout says. */
export default screen(
  ({ params }: ComponentParams<{ type?: "new_loan" | "loan_calc" }>) => params,
  ({ type }, dashboard) =>
    type === "new_loan" ? (
      <Card {...newLoan} icon={<IconHomeDollar aria-hidden />} onClick={() => dashboard.loadComponent("loan-film-strip")} />
    ) : (
      <Card
        {...loanCalculator}
        icon={<IconCalculator aria-hidden />}
        onClick={() => dashboard.loadComponent("loan-calculations", {}, dashboard)}
      />
    ),
);
