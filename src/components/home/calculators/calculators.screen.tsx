/*
 * Draws a grid of cards that lead to the calculators and the locator. The cards come from one
 * constant list, so adding an entry there is enough to show another. The screen has no state and
 * reads nothing.
 */
import { IconCurrencyDollar, IconHomeDollar, IconMapPin, IconPigMoney, IconScale } from "@tabler/icons-react";
import { CardGrid } from "@/framework/elements/api/display/card";
import { ScreenCard } from "@/framework/elements/api/links/screen-button";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

const { pageTitle, calculators: labels } = nls;

/**
 * `name` is both the card's React key and the screen it leads to, so it must be unique and name an
 * existing screen. `Icon` has a capital letter since JSX takes lowercase tags for HTML elements.
 */
const ways = [
  { name: "savings-calculator", title: labels.savings, description: labels.savingsCalculator.growMoney, Icon: IconPigMoney },
  { name: "loan-calculator", title: labels.loan, description: labels.loanCalculator.need, Icon: IconHomeDollar },
  { name: "loan-eligibility-calculator", title: labels.loanEligibility, description: labels.loanEligibilityText, Icon: IconScale },
  { name: "forex-calculator", title: labels.forexCalculator.title, description: labels.forexCalculator.text, Icon: IconCurrencyDollar },
  { name: "locator", title: labels.locator, description: labels.locateBranch, Icon: IconMapPin },
] as const;

/** Links to calculators and to the branch locator, for everybody. */
export default screen(
  () => ({}),
  () => (
    <CardGrid heading={pageTitle.calculators}>
      {ways.map(({ name, title, description, Icon }) => (
        <ScreenCard
          key={name}
          title={title}
          description={description}
          icon={<Icon aria-hidden />}
          linkText={labels.moreDetails}
          to={name}
        />
      ))}
    </CardGrid>
  ),
);
